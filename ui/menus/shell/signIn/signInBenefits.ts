/*
 * Gives the list of an account's benefits as a facet of translated texts that follows the
 * platform.
 */
import { useContext } from 'react';
import { isPlayStationPlatform } from '#kit/permissions/platforms';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import type { ScopedTranslate } from '#runtime/services/translation';

/**
 * Keys are relative, so the caller's t must be scoped to a route that has these texts.
 */
const benefits = ['.signInList1', '.signInList2', '.signInList3', '.signInList4'] as const;
/**
 * Shorter than the general list, and it opens with the line that closes the other one.
 */
const benefitsOnPlayStation = ['.signInList4', '.signInList2PS', '.signInList3PS'] as const;

/** What an account brings the player on this device. */
export const useSignInBenefits = (t: ScopedTranslate): Facet<readonly string[]> =>
  useFacetMap(
    (platform) => (isPlayStationPlatform(platform) ? benefitsOnPlayStation : benefits).map((key) => t(key)),
    [t],
    [useContext(PlatformContext)],
  );
