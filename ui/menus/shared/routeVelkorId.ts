import { decodePathValue } from '#router/routePatterns';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useRouteParams } from '#runtime/services/routing';

/** The Velkor that the path names; empty for none. */
export const useRouteVelkorId = (): Facet<string> =>
  useFacetMap(({ velkorId }) => decodePathValue(velkorId ?? ''), [], [useRouteParams()]);
