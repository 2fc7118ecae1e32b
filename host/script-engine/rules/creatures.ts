import type { Rule } from './rule';

/** How single kinds of creatures act. */
export const creatures: Rule = {};
