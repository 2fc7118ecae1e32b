import type { Rule } from './rule';

/** Dust, torches, repeaters, levers and buttons. */
export const redstone: Rule = {};
