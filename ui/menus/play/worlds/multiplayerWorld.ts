import { useIsBanned } from '#kit/messages/banned/bannedTexts';
import { useIsMissingPremiumNetwork, useIsMultiplayerDenied } from '#kit/permissions/multiplayerPermission';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** Whether the player may not enter a world because others could join it. */
export const useIsMultiplayerWorldDisabled = (isMultiplayerWorld: Facet<boolean>): Facet<boolean> =>
  useFacetMap(
    (isMultiplayer, isBanned, isDenied) => isMultiplayer && (isBanned || isDenied),
    [],
    [isMultiplayerWorld, useIsBanned(), useIsMultiplayerDenied()],
  );

/** Whether nobody can join a world that is open to others. */
export const useIsMultiplayerWorldOffline = (isMultiplayerWorld: Facet<boolean>): Facet<boolean> =>
  useFacetMap(
    (isMultiplayer, isDisabled, isMissingNetwork, { isOnline }) =>
      isMultiplayer && !isDisabled && (isMissingNetwork || !isOnline),
    [],
    [
      isMultiplayerWorld,
      useIsMultiplayerWorldDisabled(isMultiplayerWorld),
      useIsMissingPremiumNetwork(),
      useSharedFacet(deviceInformationFacet),
    ],
  );
