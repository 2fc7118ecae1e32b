import type { Rule } from './rule';

/** Beds outside the overworld. */
export const explosions: Rule = {};
