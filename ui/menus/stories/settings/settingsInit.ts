import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { velkorsStoriesActionsFacet } from '#runtime/catalogue/velkorStories';
import { useEffectUntilDone } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/** Has the game load what it keeps about the Velkor in the path, once per mount. */
export const useVelkorsStoriesSettingsInit = (): void =>
  useEffectUntilDone(
    (actions, velkorId) => {
      if (!velkorId) return false;
      actions.clearSettingsStatus();
      actions.init(velkorId);
      return true;
    },
    [],
    [useSharedFacet(velkorsStoriesActionsFacet), useRouteVelkorId()],
  );
