import type { Rule } from './rule';

/** Air under water. */
export const breathing: Rule = {};
