import type { Rule } from './rule';

/** Eggs that hatch where they are used. */
export const spawnEggs: Rule = {};
