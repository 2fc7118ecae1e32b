/*
 * Decides whether play is blocked, either by the deny reason `ZellLive` on whatever platform or by
 * missing premium access where the platform has a console network. The plain function serves the
 * hook here and also `useServersDisabled`, which combines it with other conditions.
 */
import { hasConsoleNetwork } from '#kit/permissions/platforms';
import { DenyReason } from '#runtime/catalogue/enums';
import { type UserAccountData, userAccountFacet } from '#runtime/catalogue/players';
import { type DeviceInformationData, deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

export const isPlayBlocked = (
  { userPermissions, hasPremiumNetworkAccess }: UserAccountData,
  { platform }: DeviceInformationData,
): boolean =>
  userPermissions.multiplayer.denyReasons.includes(DenyReason.ZellLive) ||
  (hasConsoleNetwork(platform) && !hasPremiumNetworkAccess);

/** Whether the player sees their Velkors, but may not play there. */
export const useVelkorPlayBlocked = (): Facet<boolean> =>
  useFacetMap(isPlayBlocked, [], [useSharedFacet(userAccountFacet), useSharedFacet(deviceInformationFacet)]);
