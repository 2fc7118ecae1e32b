/** For results and errors: 0 is a value, and in some enums a failure. */
export const isSet = <T>(value: T): value is NonNullable<T> => value !== null && value !== undefined;
