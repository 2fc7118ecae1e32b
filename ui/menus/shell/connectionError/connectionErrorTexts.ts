import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useSearchParams } from '#runtime/services/routing';

/** A text of the error, which the game puts into the query; empty if there is none. */
export function useErrorText(key: string): Facet<string> {
  return useFacetMap((params) => params.get(key) ?? '', [key], [useSearchParams()]);
}

export function errorDetailsPath(errorDetails: string, codeword: string): string {
  const path = `/disconnected/details?errorDetails=${encodeURIComponent(errorDetails)}`;
  return codeword === '' ? path : `${path}&codeword=${encodeURIComponent(codeword)}`;
}
