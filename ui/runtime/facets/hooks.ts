import {
  type Context,
  createContext,
  type DependencyList,
  type RefObject,
  useCallback,
  useContext,
  useEffect,
  useLayoutEffect,
  useMemo,
  useRef,
  useState,
} from 'react';
import { defaultEqualityCheck, type EqualityCheckFactory, isSamePrimitive } from './equality';
import { FailContext } from './fail';
import {
  computeNow,
  type Inputs,
  type Mapping,
  mapFacetsCached,
  mapFacetsLightweight,
  multiObserve,
  observeEach,
  type ValuesOf,
} from './mapping';
import {
  createFacet,
  createStaticFacet,
  type Facet,
  isFacet,
  NO_VALUE,
  type NoValue,
  type WritableFacet,
} from './values';

/** A property that takes a plain value or one that changes. */
export type FacetOr<T> = T | Facet<T>;
type Cleanup = () => void;
// biome-ignore lint/suspicious/noConfusingVoidType: an effect that returns nothing is typed void
type EffectResult = void | Cleanup;

type UseDerivedFacet = <M, const I extends Inputs>(
  mapping: Mapping<I, M>,
  dependencies: DependencyList,
  inputs: I,
  check?: EqualityCheckFactory<M> | null,
) => Facet<M>;

function createUseDerivedFacet(derive: typeof mapFacetsLightweight): UseDerivedFacet {
  // biome-ignore lint/correctness/noComponentHookFactories: called twice, at module level, below
  return function useDerivedFacet(mapping, dependencies, inputs, check = defaultEqualityCheck) {
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's list, and each input by itself
    return useMemo(() => derive(inputs, mapping, check), [check, ...dependencies, ...inputs]);
  };
}

/** A derived facet without a value of its own: for nearly every derived value. */
export const useFacetMap = createUseDerivedFacet(mapFacetsLightweight);
/** A derived facet that computes once for all its observers: for expensive mappings with several. */
export const useFacetMemo = createUseDerivedFacet(mapFacetsCached);

export type FacetSetter<T> = (value: T | ((current: T | NoValue) => T | NoValue)) => void;

export function useFacetState<T>(
  initialValue: T | NoValue,
  check: EqualityCheckFactory<T> | null = defaultEqualityCheck,
): [WritableFacet<T>, FacetSetter<T>] {
  const [pair] = useState((): [WritableFacet<T>, FacetSetter<T>] => {
    const facet = createFacet<T>({ initialValue, equalityCheck: check });
    const set: FacetSetter<T> = (value) =>
      typeof value === 'function'
        ? facet.setWithCallback(value as (current: T | NoValue) => T | NoValue)
        : facet.set(value);
    return [facet, set];
  });
  return pair;
}

export function useFacetReducer<T, A>(
  reducer: (state: T | NoValue, action: A) => T | NoValue,
  initialValue: T | NoValue,
  check: EqualityCheckFactory<T> | null = defaultEqualityCheck,
): [Facet<T>, (action: A) => void] {
  const [state] = useFacetState(initialValue, check);
  const dispatch = useCallback(
    (action: A) => state.setWithCallback((current) => reducer(current, action)),
    [reducer, state],
  );
  return [state, dispatch];
}

/** Sets one field by giving the facet a new record. */
export function useFacetPropSetter<T extends object, K extends keyof T>(
  facet: WritableFacet<T>,
  key: K,
): (value: T[K]) => void {
  return useCallback(
    (value) =>
      facet.setWithCallback((current) => ({ ...(current === NO_VALUE ? ({} as T) : current), [key]: value })),
    [facet, key],
  );
}

/** Renders the component again on each change: only where its structure depends on the value. */
export function useFacetUnwrap<T>(
  value: FacetOr<T>,
  check: EqualityCheckFactory<T> = defaultEqualityCheck,
): T | NoValue {
  // The wrapper is new for every delivery: the game changes records in place and sends them again.
  const [held, hold] = useState<{ value: T | NoValue }>(() => ({
    value: isFacet(value) ? (value as Facet<T>).get() : value,
  }));
  // biome-ignore lint/correctness/useExhaustiveDependencies: what is held matters only as the observation starts
  useLayoutEffect(() => {
    if (!isFacet(value)) return;
    const facet = value as Facet<T>;
    const isUnchanged = check === defaultEqualityCheck ? undefined : check();
    // compared with what is shown: the value may be another facet's, or have changed since the render
    let last = held.value;
    if (last !== NO_VALUE) isUnchanged?.(last);
    let observing = false;
    const stop = facet.observe((next) => {
      // the check sees every value, the first one too
      const unchanged = isUnchanged ? isUnchanged(next) && last !== NO_VALUE : isSamePrimitive(next, last);
      if (unchanged || (!observing && next === last)) return;
      last = next;
      hold({ value: next });
    });
    observing = true;
    return stop;
  }, [value, check]);
  return isFacet(value) ? held.value : value;
}

/** The same facet for as long as the plain value stays the same. */
export function useFacetWrap<T>(value: FacetOr<T>): Facet<T> {
  return useMemo(() => (isFacet(value) ? (value as Facet<T>) : createStaticFacet(value)), [value]);
}

type UseFacetEffect = <const I extends Inputs>(
  effect: (...values: ValuesOf<I>) => EffectResult,
  dependencies: DependencyList,
  inputs: I,
) => void;

export function createUseFacetEffect(useEffectPrimitive: typeof useEffect): UseFacetEffect {
  // biome-ignore lint/correctness/noComponentHookFactories: called twice, at module level, below
  return function useEffectOverFacets<const I extends Inputs>(
    effect: (...values: ValuesOf<I>) => EffectResult,
    dependencies: DependencyList,
    inputs: I,
  ) {
    const fail = useContext(FailContext);
    useEffectPrimitive(() => {
      if (inputs.length === 0) return;
      let cleanup: EffectResult;
      let lastRun = 0;
      const end = () => {
        const last = cleanup;
        cleanup = undefined;
        last?.();
      };
      const run = (...values: ValuesOf<I>) => {
        end();
        lastRun += 1;
        const thisRun = lastRun;
        const ownCleanup = effect(...values);
        // an effect that changes its own input has already been followed by the next run
        if (thisRun === lastRun) cleanup = ownCleanup;
        else ownCleanup?.();
      };
      const runSafely = (...values: ValuesOf<I>) => {
        try {
          run(...values);
        } catch (error) {
          // what fails at once is a faulty screen; later it is a value that the running one can do without
          if (lastRun > 1) throw error;
          fail(error);
        }
      };
      // One input acts inside its own notification; several act once, when the batch ends.
      const stop =
        inputs.length === 1
          ? (inputs[0] as Facet<unknown>).observe(runSafely as (value: unknown) => void)
          : multiObserve(runSafely, inputs);
      return () => {
        stop();
        end();
      };
    }, [...dependencies, ...inputs]);
  };
}

export const useFacetEffect = createUseFacetEffect(useEffect);
export const useFacetLayoutEffect = createUseFacetEffect(useLayoutEffect);

/**
 * For what happens once per mount: `step` gets the inputs' values, and each later change, until it returns true.
 */
export function useEffectUntilDone<const I extends Inputs>(
  step: (...values: ValuesOf<I>) => boolean,
  dependencies: DependencyList,
  inputs: I,
): void {
  const isDone = useRef(false);
  useFacetEffect(
    (...values: ValuesOf<I>) => {
      if (isDone.current) return;
      // already while it runs: a command of the game often changes the inputs at once
      isDone.current = true;
      isDone.current = step(...values);
    },
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's list, checked there
    dependencies,
    inputs,
  );
}

/**
 * A handler over the inputs' values of the moment it is called. While one of them has no value it calls
 * nothing and returns the default result. The inputs stay observed, so that the game keeps sending them.
 */
export function useFacetCallback<M, A extends unknown[], const I extends Inputs>(
  callback: (...values: ValuesOf<I>) => (...args: A) => M,
  dependencies: DependencyList,
  inputs: I,
  ...defaultResult: [M] | []
): (...args: A) => M | NoValue {
  const latestInputs = useRef(inputs);
  latestInputs.current = inputs;
  // biome-ignore lint/correctness/useExhaustiveDependencies: inputs count one by one, not their array
  useLayoutEffect(() => observeEach(inputs, () => {}), inputs);
  const fallback = defaultResult.length ? defaultResult[0] : NO_VALUE;
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's list, checked there
  return useCallback(
    (...args: A) => {
      const handle = computeNow(latestInputs.current, callback);
      return handle === NO_VALUE ? fallback : handle(...args);
    },
    [fallback, ...dependencies],
  );
}

/** The facet's latest value, to be read in handlers. */
export function useFacetRef<T>(facet: Facet<T>): RefObject<T | NoValue>;
export function useFacetRef<T>(facet: Facet<T>, fallback: T): RefObject<T>;
export function useFacetRef<T>(facet: Facet<T>, ...fallback: [T] | []): RefObject<T | NoValue> {
  const initial = facet.get();
  const ref = useRef<T | NoValue>(initial === NO_VALUE && fallback.length ? fallback[0] : initial);
  useFacetEffect(
    (value) => {
      ref.current = value;
    },
    [],
    [facet],
  );
  return ref;
}

/** A context that always gives a facet: outside a provider, one with the default value. */
export const createFacetContext = <T>(defaultValue: T): Context<Facet<T>> =>
  createContext<Facet<T>>(createStaticFacet(defaultValue));
