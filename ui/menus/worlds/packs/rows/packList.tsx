/*
 * Turns a facet of packs into rows keyed by pack id. The list renders again only when the ids or
 * their order change; other changes to a pack reach its row through facets looked up by id. All
 * rows of a list share one expansion state.
 */
import { memo, type ReactNode } from 'react';
import type { Pack } from '#runtime/catalogue/templatesAndPacks';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { shallowArrayEqualityCheck } from '#runtime/facets/equality';
import { useFacetMap, useFacetMemo, useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { type ExpandedPackState, useExpandedPackState } from './expandedPack';

/** What a row gets from its list. */
export interface PackRow {
  packId: string;
  pack: Facet<Pack>;
  /** From 0. */
  index: Facet<number>;
  expansion: ExpandedPackState;
}

type Places = ReadonlyMap<string, { pack: Pack; index: number }>;

/**
 * Map keys are unique: should two packs share an id, one row remains, with the data and index of
 * the later one.
 */
const placesOf = (packs: readonly Pack[]): Places =>
  new Map(packs.map((pack, index) => [pack.id, { pack, index }]));

interface PackListProps {
  packs: Facet<readonly Pack[]>;
  children: (row: PackRow) => ReactNode;
}

/** One row for each pack, which stays the same row wherever its pack moves. */
export function PackList({ packs, children }: PackListProps): ReactNode {
  const expansion = useExpandedPackState();
  const places = useFacetMemo(placesOf, [], [packs]);
  const ids = useFacetUnwrap(
    useFacetMap((all) => [...all.keys()], [], [places]),
    shallowArrayEqualityCheck,
  );
  // Before the packs have arrived there is nothing to draw, which differs from an empty list only
  // in here.
  if (ids === NO_VALUE) return null;
  return ids.map((packId) => (
    <PackListEntry key={packId} packId={packId} places={places} expansion={expansion}>
      {children}
    </PackListEntry>
  ));
}

interface PackListEntryProps extends Pick<PackRow, 'packId' | 'expansion'>, Pick<PackListProps, 'children'> {
  places: Facet<Places>;
}

/**
 * The memo helps only as long as the caller passes the same children function; a new one renders
 * every row again.
 */
const PackListEntry = memo(function PackListEntry({
  packId,
  places,
  expansion,
  children,
}: PackListEntryProps) {
  const pack = useFacetMap((all) => all.get(packId)?.pack ?? NO_VALUE, [packId], [places]);
  // Index 0 survives the ?? check. Once the pack has left the list, NO_VALUE stands in for
  // undefined, so the row's facets never carry a missing pack.
  const index = useFacetMap((all) => all.get(packId)?.index ?? NO_VALUE, [packId], [places]);
  return <DeferredMount>{children({ packId, pack, index, expansion })}</DeferredMount>;
});
