import type { Rule } from './rule';

/** Armour that is put on players and horses. */
export const wearing: Rule = {};
