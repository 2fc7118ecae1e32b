import { batch, isBatching } from './batch';
import {
  defaultEqualityCheck,
  type EqualityCheck,
  type EqualityCheckFactory,
  isSamePrimitive,
} from './equality';
import { NO_VALUE, type NoValue } from './noValue';

export { NO_VALUE, type NoValue } from './noValue';

export type Listener<in T> = (value: T) => void;
export type Unsubscribe = () => void;

/** A value that tells its observers when it changes. */
export interface Facet<out T> {
  get(): T | NoValue;
  /** Calls the listener with the current value, if there is one, and with every later one. */
  observe(listener: Listener<T>): Unsubscribe;
}

export interface WritableFacet<T> extends Facet<T> {
  set(value: T): void;
  setWithCallback(update: (current: T | NoValue) => T | NoValue): void;
}

/** Feeds a facet while somebody observes it; returns what ends the feed. */
export type StartSubscription<T> = (update: (value: T) => void) => Unsubscribe;

interface FacetOptions<T> {
  initialValue: T | NoValue;
  startSubscription?: StartSubscription<T>;
  /** Absent: equal primitives are no change. Null: every value is one. */
  equalityCheck?: EqualityCheckFactory<T> | null;
}

export const createFacet = <T>(options: FacetOptions<T>): WritableFacet<T> => new ValueFacet(options);

export const createStaticFacet = <T>(value: T): Facet<T> => new StaticFacet(value);

export function isFacet(value: unknown): value is Facet<unknown> {
  return (
    typeof value === 'object' &&
    value !== null &&
    typeof (value as Facet<unknown>).observe === 'function' &&
    typeof (value as Facet<unknown>).get === 'function'
  );
}

const doNothing: Unsubscribe = () => {};

class StaticFacet<T> implements Facet<T> {
  constructor(private readonly value: T) {}

  get(): T {
    return this.value;
  }

  observe(listener: Listener<T>): Unsubscribe {
    listener(this.value);
    return doNothing;
  }
}

class ValueFacet<T> implements WritableFacet<T> {
  private current: T | NoValue;
  private count = 0;
  // Most facets have one observer, and there are thousands of them: the list is made for the second.
  private first: Listener<T> | null = null;
  private others: (Listener<T> | null)[] | null = null;
  private notifying = 0;
  private cleanup: Unsubscribe | null = null;
  private readonly initial: T | NoValue;
  private readonly start: StartSubscription<T> | undefined;
  /** Undefined: the default rule. */
  private readonly isUnchanged: EqualityCheck<T> | null | undefined;

  constructor({ initialValue, startSubscription, equalityCheck }: FacetOptions<T>) {
    this.current = initialValue;
    this.initial = initialValue;
    this.start = startSubscription;
    this.isUnchanged =
      equalityCheck === defaultEqualityCheck
        ? undefined
        : (equalityCheck?.() ?? (equalityCheck as null | undefined));
  }

  get(): T | NoValue {
    return this.current;
  }

  set(value: T): void {
    if (this.isUnchanged === undefined ? isSamePrimitive(value, this.current) : this.isUnchanged?.(value))
      return;
    if (isBatching()) this.apply(value);
    else batch(() => this.apply(value));
  }

  setWithCallback(update: (current: T | NoValue) => T | NoValue): void {
    const next = update(this.current);
    if (next === NO_VALUE) this.current = next;
    else this.set(next);
  }

  observe(listener: Listener<T>): Unsubscribe {
    this.count += 1;
    const starts = this.count === 1 && this.start !== undefined;
    if (this.first === null && !this.others?.length) this.first = listener;
    else if (this.others) this.others.push(listener);
    else this.others = [listener];

    let observing = true;
    const stop = () => {
      if (!observing) return;
      observing = false;
      this.remove(listener);
    };
    try {
      if (this.current !== NO_VALUE) listener(this.current);
      if (starts) this.startFeed();
    } catch (error) {
      // nobody could end this observation, and it would keep later values from the others by throwing again
      stop();
      throw error;
    }
    return stop;
  }

  private startFeed(): void {
    // Errors of a value that comes at once wait until there is a cleanup: without one the feed could not end.
    const errors: unknown[] = [];
    let isStarting = true;
    const update = (value: T) => {
      try {
        this.set(value);
      } catch (error) {
        if (!isStarting) throw error;
        errors.push(error);
      }
    };
    this.cleanup = this.start?.(update) ?? null;
    isStarting = false;
    if (errors.length > 0) throw errors[0];
  }

  private apply(value: T): void {
    this.current = value;
    this.notifying += 1;
    try {
      // Each listener gets the value of its own turn: one before it may have set a newer one.
      if (this.first !== null) this.first(value);
      if (this.others !== null) {
        const { others } = this;
        const { length } = others;
        for (let i = 0; i < length && this.current !== NO_VALUE; i += 1) others[i]?.(this.current);
      }
    } finally {
      this.notifying -= 1;
      if (this.notifying === 0 && this.others?.includes(null))
        this.others = this.others.filter((other) => other !== null);
    }
  }

  private remove(listener: Listener<T>): void {
    this.count -= 1;
    if (this.first === listener) this.first = null;
    else if (this.others) {
      const index = this.others.indexOf(listener);
      // A running notification counts on the places in the list.
      if (this.notifying > 0) this.others[index] = null;
      else this.others.splice(index, 1);
    }
    if (this.count === 0 && this.cleanup) {
      const { cleanup } = this;
      this.cleanup = null;
      this.current = this.initial;
      cleanup();
    }
  }
}
