import type { ReactNode } from 'react';
import { shallowArrayEqualityCheck } from '../../../runtime/facets/equality';
import { useFacetMap, useFacetUnwrap } from '../../../runtime/facets/hooks';
import { type Facet, NO_VALUE } from '../../../runtime/facets/values';

interface Listed {
  readonly id: string;
  readonly friendWorld?: boolean;
}

/** A friend's world can be in the local network, too, and is then listed twice. */
const keyOf = ({ id, friendWorld = false }: Listed) => `${friendWorld} ${id}`;

interface WorldItemsProps<W> {
  worlds: Facet<readonly W[]>;
  children: (world: Facet<W>, index: number) => ReactNode;
}

/**
 * One child for each world, which it keeps when the list changes around it: worlds of others come and go, and the
 * player who is about to press must not find another one under the finger.
 */
export function WorldItems<W extends Listed>({ worlds, children }: WorldItemsProps<W>) {
  const keys = useFacetUnwrap(
    useFacetMap((all) => all.map(keyOf), [], [worlds]),
    shallowArrayEqualityCheck,
  );
  if (keys === NO_VALUE) return null;
  return keys.map((key, index) => (
    <WorldItem key={key} name={key} index={index} worlds={worlds}>
      {children}
    </WorldItem>
  ));
}

function WorldItem<W extends Listed>({
  name,
  index,
  worlds,
  children,
}: WorldItemsProps<W> & { name: string; index: number }) {
  const world = useFacetMap((all) => all.find((each) => keyOf(each) === name) ?? NO_VALUE, [name], [worlds]);
  return children(world, index);
}
