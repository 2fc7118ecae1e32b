import type { Rule } from './rule';

/** Components that creatures have beside health and inventory. */
export const componentData: Rule = {};
