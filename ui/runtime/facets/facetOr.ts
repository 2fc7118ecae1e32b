import type { Facet } from './values';

/** A property that takes a plain value or a facet of it; `useFacetWrap` turns either into a facet. */
export type FacetOr<T> = T | Facet<T>;
