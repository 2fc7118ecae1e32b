import { createContext, useContext, useLayoutEffect, useState } from 'react';
import { FocusParentStackContext, FocusRootContext } from '#focus/contexts';
import { findItemIds } from '#focus/engine/focusElements';
import { elementOf } from '#focus/engine/nodeKinds';
import { type FocusRootApi, ROOT_ID } from '#focus/engine/tree';
import { scheduleTask } from '#runtime/facets/batch';
import { currentValue } from '#runtime/facets/currentValue';
import { everyFrame } from '#runtime/facets/frames';
import { type FacetOr, useFacetEffect, useFacetWrap } from '#runtime/facets/hooks';
import { useReplaceHeard } from '#runtime/services/narration/narration';

export type ItemId = FacetOr<string | number | undefined>;

/** Names the list around. */
export const ItemListContext = createContext<string | undefined>(undefined);

/** A row that a list gets only now takes some frames to be filled. */
const MOST_FRAMES = 10;

/** A group of controls for an item. */
interface Place {
  readonly groupId: number;
  id: ItemId;
  list: string | undefined;
  /** What the player was at when the focus was here. */
  item: unknown;
  replaceHeard(): void;
}

const places = new Set<Place>();

const labelOf = (focusRoot: FocusRootApi, id: number) => elementOf(focusRoot.getElement(id))?.textContent;

/**
 * Sends the focus after the item of a place, to the same control: to that of the same label, for the item may have other
 * controls before it than what is in the old place now. True if there is nothing left to do.
 */
function follow(
  focusRoot: FocusRootApi,
  place: Place,
  isLastTry: boolean,
  labelBefore?: string | null,
): boolean {
  const focusedId = focusRoot.getChosenWithin(place.groupId);
  if (focusedId === undefined) return true;
  const label = labelBefore ?? labelOf(focusRoot, focusedId);
  const { getBindingAncestorId, isAncestorOf, passFocus } = focusRoot;
  const newPlace = [...places].find(
    (other) =>
      other !== place &&
      other.list === place.list &&
      currentValue(other.id) === place.item &&
      getBindingAncestorId(other.groupId) === getBindingAncestorId(place.groupId),
  );
  if (!newPlace) return false;
  const findControls = ({ groupId }: Place) => findItemIds().filter((id) => isAncestorOf(groupId, id));
  const controls = findControls(newPlace);
  const target =
    (label && controls.find((id) => labelOf(focusRoot, id) === label)) ||
    (controls[findControls(place).indexOf(focusedId)] ?? (isLastTry ? controls.at(-1) : undefined));
  if (target === undefined || !focusRoot.isFocusable(target)) return false;
  newPlace.item = place.item;
  passFocus(focusedId, target);
  place.replaceHeard();
  return true;
}

/**
 * When a list changes, the player stays with the item that they were at, in the innermost group around: else the
 * button that has the focus would do something else than they think.
 */
export function StayWithItem({ id }: { id: ItemId }): null {
  const focusRoot = useContext(FocusRootContext).current;
  const groupId = useContext(FocusParentStackContext).at(-1) ?? ROOT_ID;
  const list = useContext(ItemListContext);
  const replaceHeard = useReplaceHeard();
  const [place] = useState<Place>(() => ({ groupId, id, list, item: undefined, replaceHeard }));
  Object.assign(place, { id, list, replaceHeard });
  useFacetEffect(
    (current) => {
      const focusedId = focusRoot.getChosenWithin(groupId);
      const label = focusedId === undefined ? undefined : labelOf(focusRoot, focusedId);
      if (place.item === undefined || focusedId === undefined) place.item = current;
      let frame = 0;
      const tryToFollow = () => {
        const isLastTry = frame === MOST_FRAMES;
        if (follow(focusRoot, place, isLastTry, label) || isLastTry) place.item = current;
        frame += 1;
      };
      if (place.item === current) return undefined;
      // the other places have yet to see that the list has changed
      scheduleTask(tryToFollow);
      const stop = everyFrame(() => (place.item === current ? stop() : tryToFollow()));
      return stop;
    },
    [focusRoot, groupId, place],
    [useFacetWrap(id)],
  );
  useLayoutEffect(() => {
    places.add(place);
    return () => {
      places.delete(place);
      // the last place goes with any item of the list
      follow(focusRoot, place, true);
    };
  }, [focusRoot, place]);
  return null;
}
