import { useLayoutEffect } from 'react';
import type { FacetOr } from './hooks';
import { observeEach } from './mapping';
import { type Facet, isFacet, NO_VALUE, type NoValue } from './values';

export const currentValue = <T>(value: FacetOr<T>): T | NoValue =>
  isFacet(value) ? (value.get() as T | NoValue) : value;

export const checkFacetsHaveValues = (facets: readonly Facet<unknown>[]): NoValue | undefined =>
  facets.some((facet) => facet.get() === NO_VALUE) ? NO_VALUE : undefined;

const doNothing = () => {};

/** Observes the facets among the values, for handlers to read: unobserved ones may hold an old value. */
export function useKeptCurrent(...values: readonly unknown[]): void {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the values count one by one, not their array
  useLayoutEffect(() => observeEach(values.filter(isFacet), doNothing), [...values]);
}
