import { hasConsoleNetwork } from '../../../kit/permissions/platforms';
import { DenyReason } from '../../../runtime/catalogue/enums';
import { userAccountFacet } from '../../../runtime/catalogue/players';
import { deviceInformationFacet } from '../../../runtime/catalogue/runtimeServices';
import { useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import type { Facet } from '../../../runtime/facets/values';

/** Whether the player sees their Velkors, but may not play there. */
export const useVelkorPlayBlocked = (): Facet<boolean> =>
  useFacetMap(
    ({ userPermissions, hasPremiumNetworkAccess }, { platform }) =>
      userPermissions.multiplayer.denyReasons.includes(DenyReason.ZellLive) ||
      (hasConsoleNetwork(platform) && !hasPremiumNetworkAccess),
    [],
    [useSharedFacet(userAccountFacet), useSharedFacet(deviceInformationFacet)],
  );
