import { type PropsWithChildren, useContext, useRef } from 'react';
import { FocusParentStackContext, FocusRootContext, useSetFocusWhenPossible } from '#focus/contexts';
import { ROOT_ID } from '#focus/engine/tree';
import { FocusGroup } from '#focus/focusGroup';
import { ListedItem } from '#primitives/listedItem';
import { nextFrame } from '#runtime/facets/frames';
import { useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

interface EntryPlaceProps {
  /** All posts or comments around. */
  list: Facet<readonly { readonly id: string }[]>;
  /** From 0. */
  index: number;
  /** Names the control of an entry that the focus is sent to. */
  aliasAt(index: number): string;
  /** The same for a player whose entry was the last one. */
  aliasWhenEmpty?: string;
}

/** Where a post or comment stands in its list. A player whose entry goes comes to what takes its place. */
export const EntryPlace = ({ children, ...place }: PropsWithChildren<EntryPlaceProps>) => (
  <FocusGroup>
    <GoOnAfterEntry {...place} />
    <ListedItem id={useFacetMap((entries) => entries[place.index]?.id, [place.index], [place.list])}>
      {children}
    </ListedItem>
  </FocusGroup>
);

function GoOnAfterEntry({ list, index, aliasAt, aliasWhenEmpty }: EntryPlaceProps) {
  const [listId = ROOT_ID, groupId = ROOT_ID] = useContext(FocusParentStackContext).slice(-2);
  const focusRoot = useContext(FocusRootContext).current;
  const setFocus = useSetFocusWhenPossible();
  const entryId = useRef<string>(undefined);
  useFacetEffect(
    (entries) => {
      const before = entryId.current;
      entryId.current = entries[index]?.id;
      const isGone = before !== undefined && !entries.some(({ id }) => id === before);
      if (!isGone || focusRoot.getChosenWithin(groupId) === undefined) return;
      const target = Math.min(index, entries.length - 1);
      const alias = target >= 0 ? aliasAt(target) : aliasWhenEmpty;
      // the other entries have yet to see that the list has changed, or go with it when the player comes for another one
      if (alias) nextFrame(() => focusRoot.getElement(listId) && setFocus(alias));
    },
    [focusRoot, listId, groupId, index, aliasAt, aliasWhenEmpty, setFocus],
    [list],
  );
  return null;
}
