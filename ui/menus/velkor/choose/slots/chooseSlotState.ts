/*
 * Sends the choice of a slot to the game and follows the answer. `select` leaves the idle state,
 * the effect on the slots facet ends the selecting with success or error, and `reset` leads back
 * to idle from every state.
 */
import { velkorSlotsFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback, useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

export enum ChooseSlotState {
  IDLE = 0,
  SELECTING_SLOT = 1,
  SLOT_SELECTED = 2,
  ERROR = 3,
}

const { IDLE, SELECTING_SLOT, SLOT_SELECTED, ERROR } = ChooseSlotState;

/** How far the choice of a slot has come. */
export function useChooseSlotState() {
  const slots = useSharedFacet(velkorSlotsFacet);
  const [state, setState] = useFacetState<ChooseSlotState>(IDLE);
  const select = useFacetCallback(
    (picker, current) => (index: number) => {
      // A second click, or one after an error, does nothing until `reset` has been called.
      if (current !== IDLE) return;
      // first, for the game may answer at once
      setState(SELECTING_SLOT);
      picker.selectSlot(index);
    },
    [setState],
    [slots, state],
  );
  const reset = useFacetCallback(
    (picker) => () => {
      setState(IDLE);
      picker.reset();
    },
    [setState],
    [slots],
  );
  useFacetEffect(
    ({ isSlotSelected, didFailToActivateSlot }) => {
      // Flags that the game reports while no selection is under way must not move the state.
      if (state.get() !== SELECTING_SLOT) return;
      if (isSlotSelected) setState(SLOT_SELECTED);
      else if (didFailToActivateSlot) setState(ERROR);
    },
    [state, setState],
    [slots],
  );
  return { state, select, reset };
}
