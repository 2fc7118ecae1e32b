/** Marks a facet that has no value yet; distinct from every value, null and undefined included. */
export const NO_VALUE: unique symbol = Symbol('no value');
export type NoValue = typeof NO_VALUE;
