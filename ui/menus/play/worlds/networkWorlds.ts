/*
 * Supplies the LAN worlds and the friend worlds that a menu can list, or an empty list when
 * something stands in the way. Both hooks map a shared runtime facet together with the same
 * permission facet, which blocks as soon as one of its four obstacles is true. LAN worlds also
 * need a device that allows LAN and a hiding option that is off, friend worlds a feature flag.
 */
import { useIsBanned } from '#kit/messages/banned/bannedTexts';
import {
  useIsMissingPremiumNetwork,
  useIsMultiplayerDenied,
  useIsMultiplayerDeniedByPlatform,
} from '#kit/permissions/multiplayerPermission';
import { screenSpecificOptionsFacet } from '#runtime/catalogue/gameOptions';
import { friendworldlistFacet, lanWorldListFacet, type NetworkWorld } from '#runtime/catalogue/networkWorlds';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';

/**
 * One array for both hooks, so a blocked list keeps its identity instead of being a new array on
 * each run.
 */
const none: readonly NetworkWorld[] = [];

/** Whether the player may join worlds of others. */
const useMayJoin = (): Facet<boolean> =>
  useFacetMap(
    (...obstacles) => !obstacles.includes(true),
    [],
    [
      useIsMissingPremiumNetwork(),
      useIsMultiplayerDenied(),
      useIsMultiplayerDeniedByPlatform(),
      useIsBanned(),
    ],
  );

/** The worlds in the local network that the player may see. */
export const useLanWorlds = (): { worlds: Facet<readonly NetworkWorld[]> } => ({
  worlds: useFacetMap(
    ({ lanWorlds }, { isLANAllowed }, { devPlayScreenHideLanWorlds }, mayJoin) =>
      (isLANAllowed && !devPlayScreenHideLanWorlds && mayJoin && lanWorlds) || none,
    [],
    [
      useSharedFacet(lanWorldListFacet),
      useSharedFacet(deviceInformationFacet),
      useSharedFacet(screenSpecificOptionsFacet),
      useMayJoin(),
    ],
  ),
});

/** The worlds of friends, and of their friends, that the player may see. */
export function useFriendWorlds(): Facet<readonly NetworkWorld[]> {
  const areListed = useFeatureFlag('zodired.friendsInWorldsTab');
  // The flag is a plain value, so it has to be a dependency; the permission is a facet and arrives
  // as an argument.
  return useFacetMap(
    ({ friendWorlds }, mayJoin) => (areListed && mayJoin ? friendWorlds : none),
    [areListed],
    [useSharedFacet(friendworldlistFacet), useMayJoin()],
  );
}
