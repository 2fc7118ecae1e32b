export type Compare<T> = (a: T, b: T) => number;

export const findFirst = <T>(
  list: readonly T[],
  predicate: (element: T, index: number, list: readonly T[]) => boolean,
): T | undefined => list.find(predicate);

/** A sorted copy; equal elements keep their order. */
export const stableSort = <T>(list: readonly T[], compare: Compare<T>): T[] => [...list].sort(compare);
