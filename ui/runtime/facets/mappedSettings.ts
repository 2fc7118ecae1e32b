import { useMemo } from 'react';
import { defaultEqualityCheck } from './equality';
import type { FacetOr } from './hooks';
import type { Plain } from './mapped';
import { mapFacetsLightweight } from './mapping';
import { type Facet, isFacet } from './values';

/** The settings with the values of their facets. */
export type PlainSettings<S> = { [K in keyof S]: Plain<S[K]> };

export function mapSettings<S extends object, M>(
  settings: S,
  compute: (settings: PlainSettings<S>) => M,
  derive = mapFacetsLightweight,
): FacetOr<M> {
  const names: string[] = [];
  const facets: Facet<unknown>[] = [];
  for (const [name, value] of Object.entries(settings))
    if (isFacet(value)) {
      names.push(name);
      facets.push(value);
    }
  if (facets.length === 0) return compute(settings as PlainSettings<S>);
  const computeNow = (...values: unknown[]) => {
    const current = { ...settings } as Record<string, unknown>;
    for (const [index, name] of names.entries()) current[name] = values[index];
    return compute(current as PlainSettings<S>);
  };
  return derive(facets, computeNow, defaultEqualityCheck);
}

/**
 * `useMapped` for many values, or a list of any length: `compute` takes them by name. Give the same names and the
 * same function on each render.
 */
export function useMappedSettings<S extends object, M>(
  settings: S,
  compute: (settings: PlainSettings<S>) => M,
  derive = mapFacetsLightweight,
): FacetOr<M> {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the settings count one by one, not their record
  return useMemo(() => mapSettings(settings, compute, derive), [compute, derive, ...Object.values(settings)]);
}
