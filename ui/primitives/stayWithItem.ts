import { useContext, useEffect, useLayoutEffect, useRef } from 'react';
import { FocusParentStackContext, FocusRootContext } from '#focus/contexts';
import { findItemIds } from '#focus/engine/focusElements';
import { elementOf } from '#focus/engine/nodeKinds';
import { type FocusRootApi, ROOT_ID } from '#focus/engine/tree';
import { currentValue } from '#runtime/facets/currentValue';
import { everyFrame } from '#runtime/facets/frames';
import { type FacetOr, useFacetEffect, useFacetWrap } from '#runtime/facets/hooks';

export type ItemId = FacetOr<string | number | undefined>;

/** A row that a list gets only now takes some frames to be filled. */
const MOST_FRAMES = 10;

/** The groups of controls that show an item. */
const places = new Map<number, ItemId>();

/** Sends the focus after an item that has left its place, to the same control. True if there is nothing left to do. */
function follow(focusRoot: FocusRootApi, groupId: number, item: unknown, isLastTry: boolean): boolean {
  const focusedId = focusRoot.getFocusedWithin(groupId);
  if (focusedId === undefined) return true;
  const findControls = (place: number) => findItemIds().filter((id) => focusRoot.isAncestorOf(place, id));
  const findList = (id: number | undefined) =>
    id && elementOf(focusRoot.getElement(id))?.closest('.scroll-view-scroller');
  const part = findControls(groupId).indexOf(focusedId);
  for (const [place, id] of places) {
    if (place === groupId || currentValue(id) !== item) continue;
    const controls = findControls(place);
    const target = controls[part] ?? (isLastTry ? controls.at(-1) : undefined);
    if (target === undefined || findList(target) !== findList(focusedId)) continue;
    focusRoot.passFocus(focusedId, target);
    return true;
  }
  return false;
}

/**
 * When a list changes, the player stays with the item that they were at, in the innermost group around: else the
 * button that has the focus would do something else than they think.
 */
export function StayWithItem({ id }: { id: ItemId }): null {
  const focusRoot = useContext(FocusRootContext).current;
  const groupId = useContext(FocusParentStackContext).at(-1) ?? ROOT_ID;
  const item = useRef<unknown>(undefined);
  useFacetEffect(
    (current) => {
      const before = item.current;
      const settle = () => {
        item.current = current;
      };
      if (before === undefined || before === current || focusRoot.getFocusedWithin(groupId) === undefined) {
        settle();
        return undefined;
      }
      let frame = 0;
      const stop = everyFrame(() => {
        frame += 1;
        if (!follow(focusRoot, groupId, before, frame === MOST_FRAMES) && frame < MOST_FRAMES) return;
        settle();
        stop();
      });
      return stop;
    },
    [focusRoot, groupId],
    [useFacetWrap(id)],
  );
  useEffect(() => {
    places.set(groupId, id);
    return () => void places.delete(groupId);
  }, [groupId, id]);
  // the last place goes with any item of the list
  useLayoutEffect(() => () => void follow(focusRoot, groupId, item.current, true), [focusRoot, groupId]);
  return null;
}
