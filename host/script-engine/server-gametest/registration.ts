/*
 * Collects the tests that scripts register until they are taken over. Registering puts an entry
 * with default options into a shared list at once, and the builder that comes back goes on
 * changing that same entry. Options chained onto the call therefore reach the entry even though it
 * is already listed. Taking the registrations empties the list.
 */
import type { DimensionType } from '../server/dimensionTypes';
import { namespaced } from '../server/identifiers';
import type { Vector3 } from '../server/vector';
import type { Test } from './test';

export const Tags = {
  suiteDefault: 'suite:default',
  suiteDisabled: 'suite:disabled',
} as const;

export interface Registration {
  readonly className: string;
  readonly testName: string;
  readonly body: (test: Test) => unknown;
  /** The options in the order in which they were given. */
  readonly options: string[];
  structureName: string;
  maxTicks: number;
  setupTicks: number;
  padding: number;
  required: boolean;
  batch: string | undefined;
  location: { readonly position: Vector3; readonly dimensionId: string } | undefined;
  readonly tags: string[];
}

const DEFAULT_MAX_TICKS = 100;

/**
 * Shared by the whole module, so tests from different scripts end up in one list, in the order of
 * their calls.
 */
const registrations: Registration[] = [];

/** Hands over what was registered since the last call. */
export const takeRegistrations = (): Registration[] => registrations.splice(0);

export class RegistrationBuilder {
  private readonly registration: Registration;

  constructor(registration: Registration) {
    this.registration = registration;
  }

  /**
   * The name is noted even if the value equals the default, so the options tell what was asked
   * for. An option given twice is listed twice, and its last value holds.
   */
  private with(option: string, values: Partial<Registration>): this {
    this.registration.options.push(option);
    Object.assign(this.registration, values);
    return this;
  }

  structureName(structureName: string): this {
    return this.with('structureName', { structureName });
  }

  maxTicks(maxTicks: number): this {
    return this.with('maxTicks', { maxTicks });
  }

  setupTicks(setupTicks: number): this {
    return this.with('setupTicks', { setupTicks });
  }

  padding(padding: number): this {
    return this.with('padding', { padding });
  }

  required(required: boolean): this {
    return this.with('required', { required });
  }

  batch(batch: string): this {
    return this.with('batch', { batch });
  }

  structureLocation(position: Vector3, dimension: DimensionType | string): this {
    // A dimension may come as an id or as a type object; both end up as one namespaced id.
    const dimensionId = namespaced(typeof dimension === 'string' ? dimension : dimension.typeId);
    return this.with('structureLocation', { location: { position, dimensionId } });
  }

  tag(tag: string): this {
    // The assignment replaces the whole array, so the earlier tags have to be copied into the new
    // one.
    return this.with('tag', { tags: [...this.registration.tags, tag] });
  }
}

export function register(
  className: string,
  testName: string,
  body: (test: Test) => void,
): RegistrationBuilder {
  // These values hold for whatever the builder is not told. Test b of class A, for instance, looks
  // for the structure A:b and has 100 ticks.
  const registration: Registration = {
    className,
    testName,
    body,
    options: [],
    structureName: `${className}:${testName}`,
    maxTicks: DEFAULT_MAX_TICKS,
    setupTicks: 0,
    padding: 0,
    required: true,
    batch: undefined,
    location: undefined,
    tags: [],
  };
  registrations.push(registration);
  return new RegistrationBuilder(registration);
}

export function registerAsync(
  className: string,
  testName: string,
  body: (test: Test) => Promise<void>,
): RegistrationBuilder {
  // A function that returns a promise may stand where one returning void is expected. The entry
  // types the result as unknown, so a caller can still find the promise there.
  return register(className, testName, body);
}
