import type { Rule } from './rule';

/** Axes that strip, hoes that till, shovels that make paths. */
export const toolUse: Rule = {};
