import type { Rule } from './rule';

/** Nobody can own an animal who is not there. */
export const taming: Rule = {
  tame: (_animal, player) => player.isValid,
};
