import type { Rule } from './rule';

/** Blocks that hurt who stands on or in them. */
export const hazards: Rule = {};
