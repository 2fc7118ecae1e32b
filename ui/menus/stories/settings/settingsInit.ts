import { useRef } from 'react';
import { velkorIdIn } from '#menus/shared/routeVelkorId';
import { velkorsStoriesActionsFacet } from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useVisitEffect } from '#runtime/services/visit';
import { lastPreparation, useLoadStoriesSettings } from '../preparation';

/**
 * Has the game load what it keeps about the Velkor in the path, once per mount, and again for a player who comes back
 * to it from another Velkor. `onStart` is called right before.
 */
export function useVelkorsStoriesSettingsInit(onStart?: () => void): void {
  const load = useLoadStoriesSettings();
  const hasLoaded = useRef(false);
  useVisitEffect(
    ({ params }, last) => {
      const velkorId = velkorIdIn(params);
      if (!velkorId || (hasLoaded.current && last?.velkorId === velkorId)) return;
      hasLoaded.current = true;
      onStart?.();
      load(velkorId);
    },
    [onStart, load],
    [lastPreparation, useFacetMap(() => true, [], [useSharedFacet(velkorsStoriesActionsFacet)])],
  );
}
