export interface Item {
  readonly name: string;
  readonly image: string;
  /** What a furnace makes of it. */
  readonly smelted?: Item;
  readonly isFuel?: boolean;
}

/** A place for one stack of items; free while the amount is 0. */
export interface Slot {
  item?: Item;
  amount: number;
}

export const LARGEST_STACK = 64;

/** Moves as many items as fit beside what lies there; beside other items, none. */
export function move(from: Slot, to: Slot, amount = from.amount): void {
  if (from === to || (to.amount > 0 && to.item !== from.item)) return;
  const moved = Math.min(amount, from.amount, LARGEST_STACK - to.amount);
  Object.assign(to, { item: from.item, amount: to.amount + moved });
  from.amount -= moved;
}

export function swap(one: Slot, other: Slot): void {
  const kept = { ...one };
  Object.assign(one, other);
  Object.assign(other, kept);
}

/** Moves a stack into several slots: beside its like first, then into free ones. */
export function spread(from: Slot, places: readonly Slot[]): void {
  for (const place of places) if (place.amount > 0) move(from, place);
  for (const place of places) move(from, place);
}
