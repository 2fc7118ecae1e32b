import { defaultEqualityCheck } from './equality';
import type { FacetOr } from './hooks';
import { mapFacetsLightweight } from './mapping';
import { type Facet, isFacet } from './values';

/** What `compute` makes of settings that may each be a facet: a plain value while none of them is one. */
export function mapSettings<T extends object, M>(
  settings: { readonly [K in keyof T]: FacetOr<T[K]> },
  compute: (settings: T) => M,
): FacetOr<M> {
  const facets = Object.entries<unknown>(settings).filter((entry): entry is [string, Facet<unknown>] =>
    isFacet(entry[1]),
  );
  if (facets.length === 0) return compute(settings as T);
  return mapFacetsLightweight(
    facets.map(([, facet]) => facet),
    (...values) =>
      compute({
        ...(settings as T),
        ...Object.fromEntries(facets.map(([name], index) => [name, values[index]])),
      }),
    defaultEqualityCheck,
  );
}
