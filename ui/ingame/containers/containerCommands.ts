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
type SlotCommand = keyof typeof firstArguments;

export type SlotGesture = 'select' | 'selectWithShift' | 'selectSecondary' | 'doubleClick';

const commandsByGesture: Readonly<
  Record<SlotGesture, readonly [holding: SlotCommand, emptyHanded?: SlotCommand]>
> = {
  select: ['placeAllItems', 'takeAllItems'],
  selectWithShift: ['placeAllItems', 'autoPlaceItems'],
  selectSecondary: ['placeOneItem', 'takeHalfItems'],
  doubleClick: ['coalesceOrAutoPlaceItems'],
};

const doNothing = () => {};

/** Looks up the commands for a slot; the returned function asks the game for what a gesture means. */
export function getSlotActions(
  container: ContainerId | undefined,
  slot: number | undefined,
): (gesture: SlotGesture, isHolding: boolean) => void {
  if (container === undefined || slot === undefined) return doNothing;
  const commands = new Map(
    Object.entries(firstArguments).map(([name, first]) => {
      const command = getContainerCommand(name);
      return [name, () => command(...first, container, slot)];
    }),
  );
  return (gesture, isHolding) => {
    const [holding, emptyHanded] = commandsByGesture[gesture];
    const name = isHolding ? holding : emptyHanded;
    if (name) commands.get(name)?.();
  };
}
