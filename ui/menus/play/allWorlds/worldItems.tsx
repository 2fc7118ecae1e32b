/*
 * Renders one child for each world of a facet, keyed by a drawing place and not by the world's id.
 * The placed list feeds both the keys and each WorldItem, which looks its own world up by place
 * and hands it on as a facet.
 */
import { type ReactNode, useState } from 'react';
import { shallowArrayEqualityCheck } from '#runtime/facets/equality';
import { useFacetMap, useFacetMemo, useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { createWorldPlaces, type ListedWorld } from './worldPlaces';

interface PlacedWorld<W> {
  place: number;
  world: W;
}

interface WorldItemsProps<W> {
  worlds: Facet<readonly W[]>;
  children: (world: Facet<W>, index: number) => ReactNode;
}

/** One child for each world, which stays with it as long as the page is shown. */
export function WorldItems<W extends ListedWorld>({ worlds, children }: WorldItemsProps<W>) {
  // React calls createWorldPlaces once as the initial state, so the memory of places lasts as long
  // as this component.
  const [placesOf] = useState(createWorldPlaces);
  const placed = useFacetMemo(
    (all): PlacedWorld<W>[] => {
      const places = placesOf(all);
      return all.map((world, index) => ({ world, place: places[index] as number }));
    },
    [placesOf],
    [worlds],
  );
  // Lists with equal places in equal order count as the same, so a change within a world reaches
  // its child through the facet.
  const places = useFacetUnwrap(
    useFacetMap((all) => all.map(({ place }) => place), [], [placed]),
    shallowArrayEqualityCheck,
  );
  if (places === NO_VALUE) return null;
  return places.map((place, index) => (
    <WorldItem key={place} place={place} index={index} placed={placed}>
      {children}
    </WorldItem>
  ));
}

interface WorldItemProps<W> extends Pick<WorldItemsProps<W>, 'children'> {
  placed: Facet<readonly PlacedWorld<W>[]>;
  place: number;
  index: number;
}

function WorldItem<W>({ placed, place, index, children }: WorldItemProps<W>) {
  // The place may have left the list before this item is unmounted; NO_VALUE covers that moment.
  const world = useFacetMap(
    (all) => all.find((each) => each.place === place)?.world ?? NO_VALUE,
    [place],
    [placed],
  );
  return children(world, index);
}
