import { Direction } from '../server/enums';
import { isInBlock } from '../server/vector';
import type { Rule } from './rule';

/** Command blocks, which only know how to count the entities of one type that lie on top of them. */
export const commandBlocks: Rule = {
  powerChanged(block, isPowered) {
    if (block.kind !== 'command_block' || !isPowered) return;
    const { dimension, location } = block.beside(Direction.Up);
    block.data.successCount = dimension
      .getEntities({ type: String(block.data.counts) })
      .filter((entity) => isInBlock(entity.location, location)).length;
  },
};
