import type { RegistrationBuilder } from '@brickmoor/server-gametest';

export interface TestOptions {
  readonly structure?: string;
  readonly setupTicks?: number;
  readonly maxTicks?: number;
}

/** Sets what is given, then the tags. */
export function configure(
  registration: RegistrationBuilder,
  { structure, setupTicks, maxTicks }: TestOptions,
  ...tags: readonly string[]
): void {
  if (structure !== undefined) registration.structureName(structure);
  if (setupTicks !== undefined) registration.setupTicks(setupTicks);
  if (maxTicks !== undefined) registration.maxTicks(maxTicks);
  for (const tag of tags) registration.tag(tag);
}
