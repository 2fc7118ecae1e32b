import type { Rule } from './rule';

/** Block items that are placed, and seeds that are planted. */
export const placing: Rule = {};
