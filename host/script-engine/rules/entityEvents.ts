import type { Rule } from './rule';

/** Events that change a creature, and companions that come with it. */
export const entityEvents: Rule = {};
