import type { Block } from '../server/block';
import { NUMBERED_SIDES } from '../server/directions';
import { beside } from './circuits/sides';
import { breakUp } from './dripstone';
import type { Rule } from './rule';

const facingOf = ({ permutation }: Block) =>
  NUMBERED_SIDES[Number(permutation.getState('facing_direction'))] ?? 'Up';

/** Pistons that push the one block in front of them, or break it when it is brittle. */
export const pistons: Rule = {
  powerChanged(block, isPowered) {
    if (block.kind !== 'piston' || !isPowered) return;
    const pushed = beside(block, facingOf(block));
    const target = beside(pushed, facingOf(block));
    if (pushed.kind === 'pointed_dripstone') breakUp(pushed);
    else if (pushed.permutation.solidSpan && target.isAir) {
      target.setPermutation(pushed.permutation);
      pushed.setType('air');
    }
  },
};
