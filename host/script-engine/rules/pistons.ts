import { frontOf } from './circuits/sides';
import { breakUp } from './dripstone';
import type { Rule } from './rule';

/** Pistons that push the one block in front of them, or break it when it is brittle. */
export const pistons: Rule = {
  powerChanged(block, isPowered) {
    if (block.kind !== 'piston' || !isPowered) return;
    const pushed = block.beside(frontOf(block));
    const target = pushed.beside(frontOf(block));
    if (pushed.kind === 'pointed_dripstone') breakUp(pushed);
    else if (pushed.permutation.solidSpan && target.isAir) {
      target.setPermutation(pushed.permutation);
      pushed.setType('air');
    }
  },
};
