import { inGameFacet } from '#runtime/catalogue/inGame';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** Whether going online would cost mobile data; a player who is in a world has agreed to that. */
export const useIsCellularDataBlocked = (): Facet<boolean> =>
  useFacetMap(
    ({ isInGame }, { onlyCellularAvailable, showCellularDataFee }) =>
      !isInGame && onlyCellularAvailable && showCellularDataFee,
    [],
    [useSharedFacet(inGameFacet), useSharedFacet(deviceInformationFacet)],
  );
