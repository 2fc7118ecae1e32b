import { ContainerId } from '#ingame/containers/containerIds';
import { type Item, move, type Slot, spread, swap } from './slots';

const { CURSOR_CONTAINER, INVENTORY_CONTAINER, HOTBAR_CONTAINER } = ContainerId;
const { FURNACE_INGREDIENT_CONTAINER, FURNACE_FUEL_CONTAINER, FURNACE_RESULT_CONTAINER } = ContainerId;

export type Contents = ReadonlyMap<ContainerId, readonly Slot[]>;

const carried = [INVENTORY_CONTAINER, HOTBAR_CONTAINER];

/** For the containers that don't take everything. */
const accepted = new Map<ContainerId, (item: Item) => boolean>([
  [FURNACE_INGREDIENT_CONTAINER, (item) => item.smelted !== undefined],
  [FURNACE_FUEL_CONTAINER, (item) => item.isFuel === true],
  [FURNACE_RESULT_CONTAINER, () => false],
]);

const accepts = (container: ContainerId, { item }: Slot) =>
  item !== undefined && (accepted.get(container)?.(item) ?? true);

/**
 * All items within the player's reach, and the moves that the page asks for. The page goes by what it saw
 * last, so a move that no longer fits does nothing.
 */
export class ContainerStorage {
  readonly ground: Slot[] = [];
  private readonly hand: Slot = { amount: 0 };
  private readonly containers: Map<ContainerId, readonly Slot[]>;
  /** The containers of the open chest or furnace. */
  private opened: readonly ContainerId[] = [];

  constructor(carriedItems: Contents) {
    this.containers = new Map([...carriedItems, [CURSOR_CONTAINER, [this.hand]]]);
  }

  slotsOf(...containers: readonly ContainerId[]): readonly Slot[] {
    return containers.flatMap((container) => this.containers.get(container) ?? []);
  }

  open(contents: Contents): void {
    this.close();
    for (const [container, slots] of contents) this.containers.set(container, slots);
    this.opened = [...contents.keys()];
  }

  /** What the player still holds goes back, and to the ground only when everything is full. */
  close(): void {
    spread(this.hand, this.slotsOf(...carried));
    this.drop();
    this.opened = [];
  }

  take(container: ContainerId, index: number, share: number): void {
    const slot = this.slotsOf(container)[index];
    if (slot && this.hand.amount === 0) move(slot, this.hand, Math.ceil(slot.amount * share));
  }

  placeAll(container: ContainerId, index: number): void {
    const slot = this.slotsOf(container)[index];
    if (!slot || this.hand.amount === 0 || !accepts(container, this.hand)) return;
    if (slot.amount > 0 && slot.item !== this.hand.item) swap(slot, this.hand);
    else move(this.hand, slot);
  }

  placeOne(container: ContainerId, index: number): void {
    const slot = this.slotsOf(container)[index];
    if (slot && accepts(container, this.hand)) move(this.hand, slot, 1);
  }

  /** To the other side of the screen. */
  send(container: ContainerId, index: number): void {
    const slot = this.slotsOf(container)[index];
    if (!slot) return;
    const targets = carried.includes(container) ? this.opened : carried;
    spread(slot, this.slotsOf(...targets.filter((target) => accepts(target, slot))));
  }

  /** Gathers the items that the player holds, or has just put into the slot by the second click. */
  gatherOrSend(container: ContainerId, index: number): void {
    const slot = this.slotsOf(container)[index];
    const source = this.hand.amount > 0 ? this.hand : slot;
    if (!source || source.amount === 0) return;
    const { item } = source;
    const others = this.slotsOf(...this.opened, ...carried).filter(
      (other) => other !== source && other.amount > 0 && other.item === item,
    );
    if (others.length === 0) this.send(container, index);
    else for (const other of [source, ...others]) move(other, this.hand);
  }

  drop(amount = this.hand.amount): void {
    const fallen: Slot = { amount: 0 };
    move(this.hand, fallen, amount);
    if (fallen.amount > 0) this.ground.push(fallen);
  }
}
