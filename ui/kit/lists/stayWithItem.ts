import { type RefObject, useContext, useRef } from 'react';
import { FocusedIdContext, FocusRootContext, useSetFocus } from '#focus/contexts';
import { findNodeIds } from '#focus/engine/focusElements';
import { type IdOrAlias, ROOT_ID } from '#focus/engine/tree';
import type { ItemId } from '#primitives/listedItem';
import { currentValue } from '#runtime/facets/currentValue';
import { everyFrame } from '#runtime/facets/frames';
import { useFacetEffect, useFacetWrap } from '#runtime/facets/hooks';

/** A row that the list gets only now takes some frames to be filled. */
const MOST_FRAMES = 10;

/** All rows, and what each shows. */
const rows = new Map<Element, ItemId>();

/**
 * When a list changes, the player stays with the item that they were at, and with the same button of its row: else that
 * button would do something else than they think.
 */
export function useStayWithItem(itemId: ItemId, rowRef: RefObject<HTMLElement | null>): void {
  const focusRoot = useContext(FocusRootContext).current;
  const focusedId = useContext(FocusedIdContext);
  const setFocus = useSetFocus();
  const lastId = useRef<unknown>(undefined);
  useFacetEffect(
    (id) => {
      const row = rowRef.current;
      if (!row || id === undefined) return undefined;
      const before = lastId.current;
      lastId.current = id;
      rows.set(row, itemId);
      const forget = () => void rows.delete(row);
      if (before === undefined || before === id) return forget;

      const findFocused = () =>
        [...findNodeIds(row)].indexOf(focusRoot.getElement(focusedId.get() as IdOrAlias)?.id ?? ROOT_ID);
      const button = findFocused();
      if (button < 0) return forget;
      const list = row.closest('.scroll-view-scroller');
      let frame = 0;
      const stop = everyFrame(() => {
        frame += 1;
        const newRow = [...rows.keys()].find(
          (each) => list?.contains(each) && currentValue(rows.get(each)) === before,
        );
        const target = newRow && [...findNodeIds(newRow)][button];
        const hasLeft = findFocused() < 0;
        if (target !== undefined && !hasLeft) setFocus(target);
        if (target !== undefined || hasLeft || frame === MOST_FRAMES) stop();
      });
      return () => {
        stop();
        forget();
      };
    },
    [focusRoot, focusedId, setFocus, itemId, rowRef],
    [useFacetWrap(itemId)],
  );
}
