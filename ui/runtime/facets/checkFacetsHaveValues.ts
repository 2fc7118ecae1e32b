/*
 * Answers `NO_VALUE` as soon as one facet lacks a value, otherwise undefined.
 */
import { type Facet, NO_VALUE, type NoValue } from './values';

export const checkFacetsHaveValues = (facets: readonly Facet<unknown>[]): NoValue | undefined =>
  facets.some((facet) => facet.get() === NO_VALUE) ? NO_VALUE : undefined;
