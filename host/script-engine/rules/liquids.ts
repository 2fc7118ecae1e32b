import type { Rule } from './rule';

/** Water from buckets, and how it flows. */
export const liquids: Rule = {};
