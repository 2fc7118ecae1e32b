/*
 * Works out what keeps the player from the multiplayer settings, from the world data, the device
 * and the account. One pure function derives all locks together, and the hook hands out a single
 * one as a facet.
 */
import { isPlayStationPlatform } from '#kit/permissions/platforms';
import { type UserAccountData, userAccountFacet } from '#runtime/catalogue/players';
import { type DeviceInformationData, deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { MultiplayerWarning, type WorldData } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useWorldSettingsData } from '../../page/worldSettingsData';

/**
 * These warnings lock multiplayer even when the world data says that it is supported. Other
 * warnings do not lock it by themselves.
 */
const ruledOutBy: readonly MultiplayerWarning[] = [
  MultiplayerWarning.NON_MULTIPLAYER_SKIN_EQUIPPED,
  MultiplayerWarning.MULTIPLAYER_PRIVILEGES_BLOCKED,
];

function locksOf(
  { multiplayer }: WorldData,
  { platform, isOnline }: DeviceInformationData,
  { hasPremiumNetworkAccess, isSignedInPlatformNetwork }: UserAccountData,
) {
  /** The player can still get the subscription that the console asks for. */
  const isPremiumNetworkMissing =
    isPlayStationPlatform(platform) && !hasPremiumNetworkAccess && isOnline && isSignedInPlatformNetwork;
  /** Nothing on this page brings multiplayer. */
  const isMultiplayerLocked =
    !isPremiumNetworkMissing &&
    (!multiplayer.multiplayerSupported || ruledOutBy.includes(multiplayer.generalWarningState));
  // A missing subscription excludes the full lock, so the switch stays usable and can lead to the
  // offer. With multiplayer supported, no ruling warning and multiplayerGame false, only
  // areSettingsDisabled is true.
  return {
    isPremiumNetworkMissing,
    isMultiplayerLocked,
    areSettingsDisabled: isPremiumNetworkMissing || isMultiplayerLocked || !multiplayer.multiplayerGame,
  };
}

/** One of the things that keep the player from settings of the tab. */
export const useMultiplayerLock = (lock: keyof ReturnType<typeof locksOf>): Facet<boolean> =>
  useFacetMap(
    (...state) => locksOf(...state)[lock],
    [lock],
    [useWorldSettingsData(), useSharedFacet(deviceInformationFacet), useSharedFacet(userAccountFacet)],
  );
