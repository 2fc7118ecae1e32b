export type Compare<T> = (a: T, b: T) => number;

type Predicate<T> = (element: T, index: number, list: readonly T[]) => boolean;

export const findFirst = <T>(list: readonly T[], predicate: Predicate<T>): T | undefined =>
  list.find(predicate);

export const filterArray = <T>(list: readonly T[], predicate: Predicate<T>): T[] => list.filter(predicate);

/** A sorted copy; equal elements keep their order. */
export const stableSort = <T>(list: readonly T[], compare: Compare<T>): T[] => [...list].sort(compare);
