import { defaultEqualityCheck } from './equality';
import type { FacetOr } from './hooks';
import { mapFacetsLightweight } from './mapping';
import { type Facet, isFacet } from './values';

/** What `compute` makes of settings that may each be a facet: a plain value while none of them is one. */
export function mapSettings<T extends object, M>(
  settings: { readonly [K in keyof T]: FacetOr<T[K]> },
  compute: (settings: T) => M,
): FacetOr<M> {
  const names: string[] = [];
  const facets: Facet<unknown>[] = [];
  for (const [name, value] of Object.entries(settings))
    if (isFacet(value)) {
      names.push(name);
      facets.push(value);
    }
  if (facets.length === 0) return compute(settings as T);
  const computeNow = (...values: unknown[]) => {
    const current: Record<string, unknown> = { ...settings };
    for (const [index, name] of names.entries()) current[name] = values[index];
    return compute(current as T);
  };
  return mapFacetsLightweight(facets, computeNow, defaultEqualityCheck);
}
