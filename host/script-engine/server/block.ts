/*
 * Gives a view of one place in a dimension, not a snapshot of a block. Only the dimension and the
 * location are stored; type, states, data and container are looked up on each read, so a `Block`
 * kept over several ticks shows what is there now. Changes of type and state all end in
 * `setPermutation`, which has the dimension place the result.
 */
import { BlockInventoryComponent, BlockRecordPlayerComponent } from './blockComponents';
import { BlockPermutation } from './blockPermutation';
import type { BlockComponentReturnType } from './componentTypes';
import type { Container } from './container';
import type { Dimension } from './dimension';
import { OFFSETS } from './directions';
import type { Direction } from './enums';
import { bare } from './identifiers';
import { add, type Vector3 } from './vector';

/** A place in a dimension, as it is whenever it is read. */
export class Block {
  readonly dimension: Dimension;
  readonly location: Readonly<Vector3>;

  constructor(dimension: Dimension, location: Vector3) {
    this.dimension = dimension;
    // Copied, so that a caller who changes its vector later does not move the block.
    this.location = { x: location.x, y: location.y, z: location.z };
  }

  get permutation(): BlockPermutation {
    return this.dimension.permutationAt(this.location);
  }

  get typeId(): string {
    return this.permutation.type.id;
  }

  get isAir(): boolean {
    return this.kind === 'air';
  }

  get isWaterlogged(): boolean {
    // Kept in the block's data and not in its states, so `getAllStates` does not show it. A
    // missing entry counts as dry.
    return this.data.waterlogged === true;
  }

  /** The type id without its namespace. */
  get kind(): string {
    return bare(this.typeId);
  }

  /** What the block remembers beside its states; it is lost with the block. */
  get data(): Record<string, unknown> {
    return this.dimension.dataAt(this.location);
  }

  get container(): Container | undefined {
    return this.dimension.containerAt(this.location);
  }

  setType(blockType: string): void {
    this.setPermutation(BlockPermutation.resolve(blockType));
  }

  setPermutation(permutation: BlockPermutation): void {
    this.dimension.place(this.location, permutation);
  }

  setState(name: string, value: boolean | number | string): void {
    // The other states are kept, but the whole permutation is placed anew.
    this.setPermutation(this.permutation.withState(name, value));
  }

  setWaterlogged(isWaterlogged: boolean): void {
    this.data.waterlogged = isWaterlogged;
  }

  getRedstonePower(): number | undefined {
    // No answer from the rules counts as power 0.
    return this.dimension.world.rules.first('redstonePower', this) ?? 0;
  }

  getComponent<T extends string>(componentId: T): BlockComponentReturnType<T> | undefined {
    // The cast is not checked: the names in `findComponent` must agree with those in
    // `BlockComponents`.
    return this.findComponent(bare(componentId)) as BlockComponentReturnType<T> | undefined;
  }

  private findComponent(name: string) {
    const { container } = this;
    // Each component here wraps a container, so a block without one has none, whatever the name.
    if (container === undefined) return undefined;
    if (name === 'inventory') return new BlockInventoryComponent(this, container);
    if (name === 'record_player' && this.kind === 'jukebox') {
      return new BlockRecordPlayerComponent(this, container);
    }
    return undefined;
  }

  /** The neighbour on that side. */
  beside(side: Direction): Block {
    return new Block(this.dimension, add(this.location, OFFSETS[side]));
  }
}
