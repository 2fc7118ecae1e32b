import { decodePathValue } from '../../../router/routePatterns';
import { useFacetMap } from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';
import { useRouteParams } from '../../../runtime/services/routing';

/** Whose permissions the screen shows. */
export const useSelectedPlayerId = (): Facet<string> =>
  useFacetMap(({ playerId = '' }) => decodePathValue(playerId), [], [useRouteParams()]);
