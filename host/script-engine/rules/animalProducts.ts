import type { Rule } from './rule';

/** Milk and wool. */
export const animalProducts: Rule = {};
