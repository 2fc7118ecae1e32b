import { cancelScheduledTask, scheduleTask, type Task } from './batch';
import { defaultEqualityCheck, type EqualityCheckFactory, isSamePrimitive } from './equality';
import { reportNewError } from './newErrors';
import {
  createFacet,
  type Facet,
  type Listener,
  NO_VALUE,
  type NoValue,
  type StartSubscription,
  type Unsubscribe,
} from './values';

export type Inputs = readonly Facet<unknown>[];
/** The values that a list of facets carries, in its order. */
export type ValuesOf<I extends Inputs> = { [K in keyof I]: I[K] extends Facet<infer T> ? T : never };
/** Computes a value, or `NO_VALUE` to deliver nothing. */
export type Mapping<I extends Inputs, M> = (...values: ValuesOf<I>) => M | NoValue;

/** Passes on what the check calls a change; without a check, everything. */
function changesOnly<M>(update: Listener<M>, check?: EqualityCheckFactory<M> | null): Listener<M | NoValue> {
  if (check === defaultEqualityCheck) {
    let last: M | NoValue = NO_VALUE;
    return (result) => {
      if (result === NO_VALUE || isSamePrimitive(result, last)) return;
      last = result;
      update(result);
    };
  }
  const isUnchanged = check?.();
  return (result) => {
    if (result !== NO_VALUE && !isUnchanged?.(result)) update(result);
  };
}

export function mapIntoObserveSingle<T, M>(
  input: Facet<T>,
  mapping: (value: T) => M | NoValue,
  check?: EqualityCheckFactory<M> | null,
): StartSubscription<M> {
  return (update) => {
    const deliver = changesOnly(update, check);
    return input.observe((value) => deliver(mapping(value)));
  };
}

export function mapIntoObserveArray<I extends Inputs, M>(
  inputs: I,
  mapping: Mapping<I, M>,
  check?: EqualityCheckFactory<M> | null,
): StartSubscription<M> {
  return (update) => {
    const deliver = changesOnly(update, check);
    return multiObserve((...values: ValuesOf<I>) => deliver(mapping(...values)), inputs);
  };
}

/** Observes all of the facets or, if one of them throws at once, none. */
export function observeEach(
  facets: readonly Facet<unknown>[],
  listener: (value: unknown, index: number) => void,
): Unsubscribe {
  const stops: Unsubscribe[] = [];
  const stopAll = () => {
    for (const stop of stops) stop();
  };
  try {
    for (const [index, facet] of facets.entries())
      stops.push(facet.observe((value) => listener(value, index)));
  } catch (error) {
    stopAll();
    throw error;
  }
  return stopAll;
}

/** Calls back once all inputs have values, then once for each batch that changes some of them. */
export function multiObserve<I extends Inputs>(
  callback: (...values: ValuesOf<I>) => void,
  inputs: I,
): Unsubscribe {
  const slots: unknown[] = inputs.map(() => NO_VALUE);
  let ready = false;
  const run: Task = () => {
    ready ||= !slots.includes(NO_VALUE);
    if (ready) callback(...(slots as unknown as ValuesOf<I>));
  };
  const stop = observeEach(inputs, (value, index) => {
    slots[index] = value;
    if (ready) scheduleTask(run);
    else run();
  });
  return () => {
    cancelScheduledTask(run);
    stop();
  };
}

/** The mapping over the inputs' values of this moment. One that can't use them has no value, and the screen lives. */
export function computeNow<I extends Inputs, M>(inputs: I, mapping: Mapping<I, M>): M | NoValue {
  const values = inputs.map((input) => input.get());
  if (values.includes(NO_VALUE)) return NO_VALUE;
  try {
    return mapping(...(values as unknown as ValuesOf<I>));
  } catch (error) {
    reportNewError(error);
    return NO_VALUE;
  }
}

const subscriptionTo = <I extends Inputs, M>(
  inputs: I,
  mapping: Mapping<I, M>,
  check?: EqualityCheckFactory<M> | null,
): StartSubscription<M> =>
  inputs.length === 1
    ? mapIntoObserveSingle(inputs[0] as Facet<unknown>, mapping as (value: unknown) => M | NoValue, check)
    : mapIntoObserveArray(inputs, mapping, check);

/** Keeps no value of its own: most values on screen have one observer, which would only copy it. */
class LightweightFacet<I extends Inputs, M> implements Facet<M> {
  constructor(
    protected readonly inputs: I,
    protected readonly mapping: Mapping<I, M>,
    private readonly check: EqualityCheckFactory<M> | null | undefined,
  ) {}

  get(): M | NoValue {
    return computeNow(this.inputs, this.mapping);
  }

  observe(listener: Listener<M>): Unsubscribe {
    return subscriptionTo(this.inputs, this.mapping, this.check)(listener);
  }
}

/** Begins with what is known: for the mapping, inputs without value are undefined until all have one. */
class PartlyKnownFacet<I extends Inputs, M> extends LightweightFacet<I, M> {
  override get(): M | NoValue {
    const values = this.inputs.map((input) => {
      const value = input.get();
      return value === NO_VALUE ? undefined : value;
    });
    return this.mapping(...(values as unknown as ValuesOf<I>));
  }
}

export const mapFacetsLightweight = <I extends Inputs, M>(
  inputs: I,
  mapping: Mapping<I, M>,
  check?: EqualityCheckFactory<M> | null,
): Facet<M> => new LightweightFacet(inputs, mapping, check);

export const mapKnownFacets: typeof mapFacetsLightweight = (inputs, mapping, check) =>
  new PartlyKnownFacet(inputs, mapping, check);

function cached<I extends Inputs, M>(
  inputs: I,
  mapping: Mapping<I, M>,
  startSubscription: StartSubscription<M>,
): Facet<M> {
  const held = createFacet<M>({ initialValue: NO_VALUE, startSubscription });
  return {
    get() {
      if (held.get() === NO_VALUE) {
        const value = computeNow(inputs, mapping);
        if (value !== NO_VALUE) held.set(value);
      }
      return held.get();
    },
    observe: (listener) => held.observe(listener),
  };
}

export const mapFacetSingleCached = <T, M>(
  input: Facet<T>,
  mapping: (value: T) => M | NoValue,
  check?: EqualityCheckFactory<M> | null,
): Facet<M> =>
  cached([input], mapping as Mapping<[Facet<T>], M>, mapIntoObserveSingle(input, mapping, check));

export const mapFacetArrayCached = <I extends Inputs, M>(
  inputs: I,
  mapping: Mapping<I, M>,
  check?: EqualityCheckFactory<M> | null,
): Facet<M> => cached(inputs, mapping, mapIntoObserveArray(inputs, mapping, check));

/** One value for all observers, computed once for each change. */
export const mapFacetsCached = <I extends Inputs, M>(
  inputs: I,
  mapping: Mapping<I, M>,
  check?: EqualityCheckFactory<M> | null,
): Facet<M> => cached(inputs, mapping, subscriptionTo(inputs, mapping, check));
