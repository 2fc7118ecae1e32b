import type { Rule } from './rule';

/** The crafter. */
export const crafting: Rule = {};
