const known = new Set<string | undefined>();

/** Tells of an error with its stack, once: a broken part often fails again with each value. */
export function reportNewError(error: unknown, ...details: readonly string[]): void {
  const text = error instanceof Error ? error.stack : String(error);
  if (known.has(text)) return;
  known.add(text);
  console.error(...details, error);
}
