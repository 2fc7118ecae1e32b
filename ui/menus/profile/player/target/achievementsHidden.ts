import { isPlayStationPlatform } from '#kit/permissions/platforms';
import { buildSettingsFacet } from '#runtime/catalogue/gameOptions';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** Previews have no achievements, and some consoles show them by themselves. */
export const useIsAchievementsHidden = (): Facet<boolean> =>
  useFacetMap(
    ({ platform }, { isAnyBeta }) => isPlayStationPlatform(platform) || isAnyBeta,
    [],
    [useSharedFacet(deviceInformationFacet), useSharedFacet(buildSettingsFacet)],
  );
