import type { Rule } from './rule';

/** Game commands. */
export const commands: Rule = {};
