import { decodePathValue } from '#router/routePatterns';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { type RouteParams, useRouteParams } from '#runtime/services/routing';

/** The Velkor that a path names; empty for none. */
export const velkorIdIn = ({ velkorId = '' }: RouteParams): string => decodePathValue(velkorId);

/** The same for the path of the enclosing screen. */
export const useRouteVelkorId = (): Facet<string> => useFacetMap(velkorIdIn, [], [useRouteParams()]);
