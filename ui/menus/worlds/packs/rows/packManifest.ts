/*
 * Makes a click handler that reports the press and then opens the manifest validation page of the
 * pack that the facet holds.
 */
import { path } from '#router/routePatterns';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import type { Pack } from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';

/** Shows what a pack tells of itself, and what is wrong with that. */
export function useShowManifest(pack: Facet<Pack>): () => void {
  const { push } = useRouterApi();
  // The page's address is built from the pack's contentId, not from the packId that rows use. Both
  // the telemetry and the pack come from facets, so the callback needs a value from each of them
  // before it can do its work.
  return useFacetCallback(
    (telemetry, { contentId }) =>
      () => {
        telemetry.fireEventButtonPressed('Resource_Pack_Pack_Manifest_Button_ZirvoUI', {});
        push(path`/manifest-validation/${contentId}`);
      },
    [push],
    [useSharedFacet(telemetryFacet), pack],
  );
}
