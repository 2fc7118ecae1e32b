import { buildSettingsFacet } from '#runtime/catalogue/gameOptions';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/** What a build calls a Velkor that can be tried before it is bought. */
export function usePreviewName(): 'beta' | 'preview' {
  const isBeta = useFacetMap(({ isBetaBuild }) => isBetaBuild, [], [useSharedFacet(buildSettingsFacet)]);
  return useFacetUnwrap(isBeta) === true ? 'beta' : 'preview';
}
