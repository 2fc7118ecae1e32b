import { type PropsWithChildren, useContext, useRef } from 'react';
import {
  FocusedIdContext,
  FocusParentStackContext,
  FocusRootContext,
  useSetFocusWhenPossible,
} from '#focus/contexts';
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

/**
 * Where a post or comment stands in its list. When the list changes, the player stays with the one that they were at,
 * or comes to what takes its place: else the button that has the focus would do something else than they think.
 */
export const EntryPlace = ({ children, ...place }: PropsWithChildren<EntryPlaceProps>) => (
  <FocusGroup>
    <StayWithEntry {...place} />
    <ListedItem id={useFacetMap((entries) => entries[place.index]?.id, [place.index], [place.list])}>
      {children}
    </ListedItem>
  </FocusGroup>
);

function StayWithEntry({ list, index, aliasAt, aliasWhenEmpty }: EntryPlaceProps) {
  const groupId = useContext(FocusParentStackContext).at(-1) ?? ROOT_ID;
  const focusRoot = useContext(FocusRootContext).current;
  const setFocus = useSetFocusWhenPossible();
  const isPlayerHere = useRef(false);
  const entryId = useRef<string>(undefined);
  useFacetEffect(
    (focused) => {
      const id = focusRoot.getElement(focused)?.id ?? ROOT_ID;
      // from a dialog, the player comes back to where they were
      const isInDialog = focusRoot.getBindingAncestorId(id) !== focusRoot.getBindingAncestorId(groupId);
      if (id !== ROOT_ID && !isInDialog) isPlayerHere.current = focusRoot.isAncestorOf(groupId, id);
    },
    [focusRoot, groupId],
    [useContext(FocusedIdContext)],
  );
  useFacetEffect(
    (entries) => {
      const before = entryId.current;
      entryId.current = entries[index]?.id;
      if (!isPlayerHere.current || before === entryId.current) return;
      const newIndex = entries.findIndex(({ id }) => id === before);
      const target = newIndex >= 0 ? newIndex : Math.min(index, entries.length - 1);
      isPlayerHere.current = target === index;
      const alias = target >= 0 ? aliasAt(target) : aliasWhenEmpty;
      // the other entries have yet to see that the list has changed
      if (alias) nextFrame(() => setFocus(alias));
    },
    [index, aliasAt, aliasWhenEmpty, setFocus],
    [list],
  );
  return null;
}
