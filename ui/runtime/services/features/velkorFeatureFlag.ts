import { velkorsFeatureFlagsFacet } from '../../catalogue/velkors';
import { type FacetOr, useFacetMap, useFacetWrap } from '../../facets/hooks';
import { useSharedFacet } from '../../facets/sharedFacets';
import type { Facet } from '../../facets/values';
import type { VelkorFeatureFlag } from './featureFlagNames';

/** Whether the Velkor service, which has flags of its own, has this one active. */
export const useVelkorFeatureFlag = (name: FacetOr<VelkorFeatureFlag>): Facet<boolean> =>
  useFacetMap(
    ({ flags }, wanted) => flags.includes(wanted),
    [],
    [useSharedFacet(velkorsFeatureFlagsFacet), useFacetWrap(name)],
  );
