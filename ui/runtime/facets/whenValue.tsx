import type { ReactNode } from 'react';
import { useFacetMap, useFacetUnwrap } from './hooks';
import { type Facet, NO_VALUE } from './values';

/** Draws nothing until the facet has a value; later values don't render it again. */
export function WhenValue({ facet, children }: { facet: Facet<unknown>; children?: ReactNode }) {
  const hasValue = useFacetUnwrap(useFacetMap(() => true, [], [facet]));
  return hasValue === true ? children : null;
}

/** Draws what `children` makes of the facet's value, again on each new one; nothing without a value. */
export function UnwrapFacet<T>({ data, children }: { data: Facet<T>; children: (value: T) => ReactNode }) {
  const value = useFacetUnwrap(data);
  return value === NO_VALUE ? null : children(value as T);
}
