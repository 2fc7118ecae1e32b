export type Compare<T> = (a: T, b: T) => number;

/** A sorted copy; equal elements keep their order. */
export const stableSort = <T>(list: readonly T[], compare: Compare<T>): T[] => [...list].sort(compare);
