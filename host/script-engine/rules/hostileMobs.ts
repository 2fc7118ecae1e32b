import type { Rule } from './rule';

/** Monsters that go after players and hit them. */
export const hostileMobs: Rule = {};
