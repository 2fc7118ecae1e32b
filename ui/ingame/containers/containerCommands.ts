/*
 * Translates gestures on a slot into the game's container commands. Two tables do the work: one
 * names the command for a gesture, with and without items in hand, the other the arguments that go
 * before the slot's own. sendGesture joins them and calls the game.
 */
import { getCommand } from '#runtime/bridge/hostCommands';
import type { ContainerId } from './containerIds';
import { cursorSlot } from './containerQueries';

export const getContainerCommand = (name: string) => getCommand('zodiredGameplayContainerCommands', name);

/** What each command takes before the container and number of the slot. */
const firstArguments = {
  takeAllItems: cursorSlot,
  takeHalfItems: cursorSlot,
  placeAllItems: cursorSlot,
  placeOneItem: cursorSlot,
  autoPlaceItems: [],
  coalesceOrAutoPlaceItems: [],
};
/**
 * Taken from the table's keys, so a gesture cannot name a command whose first arguments are not
 * listed.
 */
type SlotCommand = keyof typeof firstArguments;

export type SlotGesture = 'select' | 'selectWithShift' | 'selectSecondary' | 'doubleClick';

/**
 * A double click with empty hands has no second entry and sends nothing.
 */
const commandsByGesture: Readonly<
  Record<SlotGesture, readonly [holding: SlotCommand, emptyHanded?: SlotCommand]>
> = {
  select: ['placeAllItems', 'takeAllItems'],
  selectWithShift: ['placeAllItems', 'autoPlaceItems'],
  selectSecondary: ['placeOneItem', 'takeHalfItems'],
  doubleClick: ['coalesceOrAutoPlaceItems'],
};

/** Asks the game for what a gesture on a slot means. */
export function sendGesture(
  gesture: SlotGesture,
  isHolding: boolean,
  container: ContainerId | undefined,
  slot: number | undefined,
): void {
  const [holding, emptyHanded] = commandsByGesture[gesture];
  const name = isHolding ? holding : emptyHanded;
  // Compared with undefined because slot 0 is a valid slot.
  if (name === undefined || container === undefined || slot === undefined) return;
  getContainerCommand(name)(...firstArguments[name], container, slot);
}
