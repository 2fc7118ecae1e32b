import { NO_VALUE, type NoValue } from './noValue';

/** True when the value counts as unchanged since the last one that this same check saw. */
export type EqualityCheck<in T> = (value: T) => boolean;
/** Facets take factories, never checks: no two users may share a check's memory. */
export type EqualityCheckFactory<in T> = () => EqualityCheck<T>;

const isEmpty = (value: unknown): value is null | undefined => value === null || value === undefined;

/**
 * The rule that holds everywhere by default: equal numbers, texts, booleans and empty values are no change.
 * Records, arrays and functions always are one, since the game changes them in place.
 */
export const isSamePrimitive = (a: unknown, b: unknown): boolean =>
  a === b && (typeof a !== 'object' || a === null) && typeof a !== 'function';

export const strictEqualityCheck: EqualityCheckFactory<unknown> = () => {
  let last: unknown = NO_VALUE;
  return (value) => {
    if (value === last) return true;
    last = value;
    return false;
  };
};

/** Users know this factory by identity and apply the default rule to their own last value. */
export const defaultEqualityCheck: EqualityCheckFactory<unknown> = () => {
  let last: unknown = NO_VALUE;
  return (value) => {
    if (isSamePrimitive(value, last)) return true;
    last = value;
    return false;
  };
};

/** Shows every part to its own check, so that each remembers its last value, and answers for all. */
function checkParts<Key>(
  checks: Map<Key, EqualityCheck<never>>,
  parts: Iterable<readonly [Key, unknown]>,
  inner: EqualityCheckFactory<never>,
): boolean {
  let unchanged = true;
  for (const [key, part] of parts) {
    let check = checks.get(key);
    if (!check) {
      check = inner();
      checks.set(key, check);
    }
    if (!check(part as never)) unchanged = false;
  }
  return unchanged;
}

export const createUniformObjectEqualityCheck =
  <T>(inner: EqualityCheckFactory<T>): EqualityCheckFactory<Readonly<Record<string, T>> | object> =>
  () => {
    const checks = new Map<string, EqualityCheck<never>>();
    let size = -1;
    return (value) => {
      const entries = Object.entries(value);
      const sameSize = entries.length === size;
      size = entries.length;
      return checkParts(checks, entries, inner) && sameSize;
    };
  };

export const createUniformArrayEqualityCheck =
  <T>(inner: EqualityCheckFactory<T>): EqualityCheckFactory<readonly T[]> =>
  () => {
    const checks = new Map<number, EqualityCheck<never>>();
    let length = -1;
    return (value) => {
      const sameLength = value.length === length;
      length = value.length;
      return checkParts(checks, value.entries(), inner) && sameLength;
    };
  };

/** The record may hold only keys that the table has a factory for. */
export const createObjectWithKeySpecificEqualityCheck =
  <T extends object>(
    spec: { readonly [K in keyof T]-?: EqualityCheckFactory<T[K]> },
  ): EqualityCheckFactory<T> =>
  () => {
    const checks = Object.fromEntries(
      Object.entries<EqualityCheckFactory<never>>(spec).map(([key, factory]) => [key, factory()]),
    );
    return (value) => {
      let unchanged = true;
      for (const [key, part] of Object.entries(value))
        if (!(checks[key] as EqualityCheck<unknown>)(part)) unchanged = false;
      return unchanged;
    };
  };

/** One check, not a factory. Null and undefined are different values here. */
export function createNullableEqualityCheck<T>(
  inner: EqualityCheckFactory<T>,
): EqualityCheck<T | null | undefined> {
  const check = inner();
  let last: T | null | undefined | NoValue = NO_VALUE;
  return (value) => {
    if (isEmpty(value) || isEmpty(last)) {
      if (value === last) return true;
      last = value;
      return false;
    }
    last = value;
    return check(value);
  };
}

/** Null and undefined count as the same, and an empty first value as unchanged. */
export const createOptionalValueEqualityCheck =
  <T>(inner: EqualityCheckFactory<T>): EqualityCheckFactory<T | null | undefined> =>
  () => {
    let check = inner();
    let wasEmpty = true;
    return (value) => {
      if (!isEmpty(value)) {
        wasEmpty = false;
        return check(value);
      }
      if (wasEmpty) return true;
      check = inner();
      wasEmpty = true;
      return false;
    };
  };

export const shallowObjectEqualityCheck = createUniformObjectEqualityCheck(strictEqualityCheck);
export const strictShallowObjectEqualityCheck = shallowObjectEqualityCheck;
export const shallowArrayEqualityCheck = createUniformArrayEqualityCheck(strictEqualityCheck);
export const shallowObjectArrayEqualityCheck = createUniformArrayEqualityCheck(shallowObjectEqualityCheck);
export const nullableShallowObjectEqualityCheck = () =>
  createNullableEqualityCheck(shallowObjectEqualityCheck);
export const nullableShallowArrayEqualityCheck = () => createNullableEqualityCheck(shallowArrayEqualityCheck);
export const nullableShallowObjectArrayEqualityCheck = () =>
  createNullableEqualityCheck(shallowObjectArrayEqualityCheck);
