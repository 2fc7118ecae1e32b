/**
 * Gives a new array of the accepted items in their order; the given one stays unchanged.
 */
export const filterArray = <T>(
  items: readonly T[],
  predicate: (item: T, index: number, items: readonly T[]) => boolean,
): T[] => items.filter(predicate);
