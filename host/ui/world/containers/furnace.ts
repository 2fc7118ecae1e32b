/*
 * Simulates a furnace on an interval that runs only as long as something burns or can be lit.
 * `light` starts it, each `tick` takes fuel, advances the smelting and reports through `onTick`,
 * and a tick without fire stops it.
 */
import { type Item, LARGEST_STACK, type Slot } from './slots';

const TICK_MS = 50;
/**
 * 16000 / 50 gives 320 ticks for a piece of fuel and 80 for an item, so one piece smelts four.
 */
const FUEL_TICKS = 16_000 / TICK_MS;
const SMELTING_TICKS = 4000 / TICK_MS;

/** Two decimals, since the screen shows the numbers as they are. */
const share = (part: number, whole: number) => Math.round((part / whole) * 100) / 100;

/** Smelts while it has fuel; what has caught fire burns out. */
export class Furnace {
  readonly ingredient: Slot = { amount: 0 };
  readonly fuel: Slot = { amount: 0 };
  readonly result: Slot = { amount: 0 };
  private fuelTicks = 0;
  private smeltingTicks = 0;
  private smelting: Item | undefined;
  private timer: ReturnType<typeof setInterval> | undefined;

  constructor(private readonly onTick: () => void) {}

  get progress() {
    return {
      litProgress: share(this.fuelTicks, FUEL_TICKS),
      burnProgress: share(this.smeltingTicks, SMELTING_TICKS),
    };
  }

  /** Call it when something was put in. Without work the furnace stops by itself. */
  light(): void {
    this.timer ??= setInterval(() => this.tick(), TICK_MS);
  }

  private tick(): void {
    const { ingredient, fuel, result } = this;
    const product = ingredient.amount > 0 ? ingredient.item?.smelted : undefined;
    // A full result stack, or another item lying there, blocks the work.
    const hasWork =
      product && (result.amount === 0 || (result.item === product && result.amount < LARGEST_STACK));
    // Fuel is taken only when there is something to smelt.
    if (this.fuelTicks === 0 && hasWork && fuel.amount > 0) {
      fuel.amount -= 1;
      this.fuelTicks = FUEL_TICKS;
    }
    // Half-done work is lost when the fire goes out or the ingredient changes.
    if (!hasWork || this.fuelTicks === 0 || this.smelting !== ingredient.item) this.smeltingTicks = 0;
    this.smelting = ingredient.item;

    if (this.fuelTicks === 0) {
      clearInterval(this.timer);
      // Cleared so that `light` can start a new interval.
      this.timer = undefined;
    } else {
      this.fuelTicks -= 1;
      if (hasWork) this.smeltingTicks += 1;
      if (this.smeltingTicks === SMELTING_TICKS) {
        this.smeltingTicks = 0;
        ingredient.amount -= 1;
        Object.assign(result, { item: product, amount: result.amount + 1 });
      }
    }
    this.onTick();
  }
}
