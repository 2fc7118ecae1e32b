import type { Block } from '../../server/block';
import { type Dimension, keyOf } from '../../server/dimension';
import { opposite, SIDES } from '../../server/directions';
import type { Direction } from '../../server/enums';
import { fedBy, isDust, pointsTo } from './dust';
import { FULL_POWER, sourceOf } from './sources';

/** The power at all places of a dimension, until a block changes there or the tick ends. */
export class Power {
  readonly tick: number;
  private readonly levels = new Map<string, number>();

  constructor(dimension: Dimension) {
    this.tick = dimension.world.tick;
    const dust = dimension.blocksOf('redstone_wire');
    for (const each of dust) this.raise(each, this.fromSources(each));
    for (let level = FULL_POWER; level > 1; level--) {
      for (const each of dust) {
        if (this.levelOf(each) === level) for (const next of fedBy(each)) this.raise(next, level - 1);
      }
    }
  }

  private levelOf({ location }: Block): number {
    return this.levels.get(keyOf(location)) ?? 0;
  }

  private raise(dust: Block, level: number): void {
    this.levels.set(keyOf(dust.location), Math.max(this.levelOf(dust), level));
  }

  private fromSources(dust: Block): number {
    return strongest((side) => {
      const neighbour = dust.beside(side);
      if (neighbour.permutation.isConductor) return chargeOf(neighbour);
      return isDust(neighbour) ? 0 : this.given(neighbour, opposite(side));
    });
  }

  /** What a block that is no conductor gives to its neighbour on that side. */
  private given(block: Block, side: Direction): number {
    if (block.dimension.world.isPulsed(block.location)) return FULL_POWER;
    if (isDust(block)) return pointsTo(block, side) ? this.levelOf(block) : 0;
    const source = sourceOf(block);
    return source?.feeds(block, side) ? source.power(block) : 0;
  }

  /** What the block gets from its neighbour on that side. */
  from(block: Block, side: Direction): number {
    const neighbour = block.beside(side);
    if (neighbour.permutation.isConductor) return this.within(neighbour);
    return this.given(neighbour, opposite(side));
  }

  /** What the block gets from all around. */
  into(block: Block): number {
    return strongest((side) => this.from(block, side));
  }

  /** The power that a conductor has taken up. */
  private within(conductor: Block): number {
    const fromDust = strongest((side) => {
      const neighbour = conductor.beside(side);
      return isDust(neighbour) ? this.given(neighbour, opposite(side)) : 0;
    });
    return Math.max(chargeOf(conductor), fromDust);
  }

  /** The power that can be read off the block. */
  at(block: Block): number {
    if (isDust(block)) return this.levelOf(block);
    if (block.permutation.isConductor) return this.within(block);
    return sourceOf(block)?.power(block) ?? this.into(block);
  }
}

const strongest = (powerOn: (side: Direction) => number): number => Math.max(...SIDES.map(powerOn));

/** The power that sources have charged a conductor with; unlike that of dust it goes on into dust. */
function chargeOf(conductor: Block): number {
  return strongest((side) => {
    const neighbour = conductor.beside(side);
    const source = sourceOf(neighbour);
    return source?.charges(neighbour, opposite(side)) ? source.power(neighbour) : 0;
  });
}
