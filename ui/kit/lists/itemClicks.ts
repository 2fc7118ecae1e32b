import { type RefObject, useEffect } from 'react';
import { currentValue, useKeptCurrent } from '#runtime/facets/currentValue';
import type { FacetOr } from '#runtime/facets/hooks';

/**
 * A list may put another item into a row while the player clicks there. The click, and the second one of a double
 * click, was for the item before, and so does nothing.
 */
export function useItemClicks(rowRef: RefObject<Element | null>, itemId: FacetOr<string> | undefined): void {
  useKeptCurrent(itemId);
  useEffect(() => {
    const row = rowRef.current;
    if (!row || itemId === undefined) return undefined;
    const getShown = () => currentValue(itemId);
    let pressed = getShown();
    let meant = pressed;
    const press = () => {
      pressed = getShown();
    };
    const click = (event: Event) => {
      const { detail: clicksInARow } = event as MouseEvent;
      if (clicksInARow === 1) meant = pressed;
      if (clicksInARow > 0 && meant !== getShown()) event.stopPropagation();
    };
    row.addEventListener('mousedown', press, true);
    row.addEventListener('touchstart', press, true);
    row.addEventListener('click', click, true);
    return () => {
      row.removeEventListener('mousedown', press, true);
      row.removeEventListener('touchstart', press, true);
      row.removeEventListener('click', click, true);
    };
  }, [rowRef, itemId]);
}
