import type { Block } from '../server/block';
import { frontOf } from './circuits/sides';
import { breakUp } from './dripstone';
import type { Rule } from './rule';

/** How many blocks in a row a piston moves. */
const STRENGTH = 12;

/** Pistons that push the blocks in front of them, or break the first when it is brittle. */
export const pistons: Rule = {
  powerChanged(block, isPowered) {
    if (block.kind !== 'piston' || !isPowered) return;
    const front = frontOf(block);
    let free = block.beside(front);
    if (free.kind === 'pointed_dripstone') {
      breakUp(free);
      return;
    }
    const row: Block[] = [];
    while (free.permutation.solidSpan && row.length < STRENGTH) {
      row.push(free);
      free = free.beside(front);
    }
    if (!free.isAir) return;
    for (const pushed of row.reverse()) {
      free.setPermutation(pushed.permutation);
      pushed.setType('air');
      free = pushed;
    }
  },
};
