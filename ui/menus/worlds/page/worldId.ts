import { decodePathValue } from '#router/routePatterns';
import { useFacetMap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useRouteParams } from '#runtime/services/routing';

/** The world that the route is about; no value while the route is hidden. */
export const useRouteWorldId = (): Facet<string> =>
  useFacetMap(({ id }) => (id === undefined ? NO_VALUE : decodePathValue(id)), [], [useRouteParams()]);
