import type { Rule } from './rule';

/** Potion effects: what they do to damage, to health over time, and how they end. */
export const effects: Rule = {};
