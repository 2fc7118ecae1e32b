import { type BlockStates, defaultStates } from '../data/blockStates';
import { isConductor, isLiquid, solidSpanOf } from '../data/blockTypes';
import { bare, blockId } from './identifiers';

export type { BlockStates };

/** A block type with its states; never changes. */
export class BlockPermutation {
  readonly type: { readonly id: string };
  /** The lower and upper end of what stops a body in the block, or nothing. */
  readonly solidSpan: readonly [bottom: number, top: number] | undefined;
  readonly isLiquid: boolean;
  /** Whether the block takes up redstone power and hands it on to what touches it. */
  readonly isConductor: boolean;
  private readonly states: BlockStates;

  private constructor(id: string, states: BlockStates) {
    this.type = { id };
    this.states = states;
    this.solidSpan = solidSpanOf(bare(id), states);
    this.isLiquid = isLiquid(bare(id));
    this.isConductor = this.solidSpan !== undefined && isConductor(bare(id));
  }

  static resolve(blockName: string, states: BlockStates = {}): BlockPermutation {
    const id = blockId(blockName);
    return new BlockPermutation(id, { ...defaultStates(bare(id)), ...states });
  }

  getAllStates(): Record<string, boolean | number | string> {
    return { ...this.states };
  }

  getState(name: string): boolean | number | string | undefined {
    return this.states[name];
  }

  withState(name: string, value: boolean | number | string): BlockPermutation {
    return new BlockPermutation(this.type.id, { ...this.states, [name]: value });
  }

  matches(blockName: string, states: BlockStates = {}): boolean {
    return (
      this.type.id === blockId(blockName) &&
      Object.entries(states).every(([name, value]) => this.states[name] === value)
    );
  }
}
