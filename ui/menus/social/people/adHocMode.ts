import { deviceInformationFacet, MultiplayerService } from '../../../runtime/catalogue/runtimeServices';
import { useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import type { Facet } from '../../../runtime/facets/values';

/** While consoles side by side play with each other, without the internet. */
export const useIsAdHocMode = (): Facet<boolean> =>
  useFacetMap(
    ({ activeMultiplayerServiceIds }) => activeMultiplayerServiceIds.includes(MultiplayerService.AdHoc),
    [],
    [useSharedFacet(deviceInformationFacet)],
  );
