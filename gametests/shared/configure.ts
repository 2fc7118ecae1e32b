import type { RegistrationBuilder } from '@brickmoor/server-gametest';

export interface TestOptions {
  readonly structure?: string;
  readonly setupTicks?: number;
  readonly maxTicks?: number;
}

const SETTERS = { structure: 'structureName', setupTicks: 'setupTicks', maxTicks: 'maxTicks' } as const;

/** Sets the options in the order in which they are given, then the tags. */
export function configure(
  registration: RegistrationBuilder,
  options: TestOptions,
  ...tags: readonly string[]
): void {
  for (const option of Object.keys(options) as (keyof TestOptions)[]) {
    registration[SETTERS[option]](options[option] as never);
  }
  for (const tag of tags) registration.tag(tag);
}
