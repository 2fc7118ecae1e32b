import { decodePathValue } from '#router/routePatterns';
import { type VelkorListEntry, velkorsListFacet } from '#runtime/catalogue/velkors';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useRouteParams } from '#runtime/services/routing';
import { PlayScreenTab } from '../playScreen/playScreenTab';

/** The Velkor that the path names, or the empty text; no value while the path is that of another tab. */
export const useSelectedVelkorId = (): Facet<string> =>
  useFacetMap(
    ({ tab, id = '' }) => (tab === PlayScreenTab.Velkors ? decodePathValue(id) : NO_VALUE),
    [],
    [useRouteParams()],
  );

/** Nothing for a Velkor that the player has no part in. */
export const useSelectedVelkor = (): Facet<VelkorListEntry | undefined> =>
  useFacetMap(
    ({ velkors }, selectedId) => velkors?.find(({ world }) => String(world.id) === selectedId),
    [],
    [useSharedFacet(velkorsListFacet), useSelectedVelkorId()],
  );
