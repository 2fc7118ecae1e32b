/*
 * Gives scripts the clock of the current world, looked up at each use, and a watchdog signal that
 * belongs to this module, not to a world.
 */
import { currentWorld } from './currentWorld';
import { EventSignal } from './eventSignal';

interface WatchdogTerminateBeforeEvent {
  cancel: boolean;
}

export const system = {
  beforeEvents: { watchdogTerminate: new EventSignal<WatchdogTerminateBeforeEvent>() },

  get currentTick(): number {
    return currentWorld().tick;
  },

  waitTicks(ticks: number): Promise<void> {
    return currentWorld().waitTicks(ticks);
  },
};
