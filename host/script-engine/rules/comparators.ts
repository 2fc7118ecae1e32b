import type { Rule } from './rule';

/** Comparators and what they read. */
export const comparators: Rule = {};
