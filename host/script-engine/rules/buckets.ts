import type { Rule } from './rule';

/** Buckets that are emptied, filled or used to catch fish. */
export const buckets: Rule = {};
