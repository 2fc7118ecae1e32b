import { type DependencyList, useMemo } from 'react';
import { defaultEqualityCheck } from './equality';
import type { FacetOr } from './hooks';
import { type Inputs, type Mapping, mapFacetsLightweight } from './mapping';
import { createStaticFacet, type Facet, isFacet } from './values';

/** What a property that may be a facet holds. */
export type Plain<V> = V extends Facet<infer T> ? T : V;

/**
 * `useFacetMap` over values that may each be a facet: the result is plain while all of them are, for then there is
 * nothing to follow. Many values are clearer by name: `useMappedSettings`.
 */
export function useMapped<M, const V extends readonly unknown[]>(
  mapping: (...values: { [K in keyof V]: Plain<V[K]> }) => M,
  dependencies: DependencyList,
  values: V,
  derive = mapFacetsLightweight,
): FacetOr<M> {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's list, and each value by itself
  return useMemo(() => {
    const map = mapping as unknown as Mapping<Inputs, M>;
    if (!values.some(isFacet)) return map(...values) as M;
    const inputs = values.map((value) => (isFacet(value) ? value : createStaticFacet(value)));
    return derive(inputs, map, defaultEqualityCheck);
  }, [derive, ...dependencies, ...values]);
}
