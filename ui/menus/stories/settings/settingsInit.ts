import { useRef } from 'react';
import { velkorIdIn } from '#menus/shared/routeVelkorId';
import { velkorsStoriesActionsFacet } from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useVisitEffect } from '#runtime/services/visit';
import { lastPreparation, type Preparation, useLoadStoriesSettings } from '../preparation';

/**
 * Has the game load what it keeps about the Velkor in the path, once per mount, and again for a player who comes back
 * to it after the game has begun anew, with another Velkor or the same. `onStart` is called right before.
 */
export function useVelkorsStoriesSettingsInit(onStart?: () => void): void {
  const load = useLoadStoriesSettings();
  const ours = useRef<Preparation>(undefined);
  useVisitEffect(
    ({ params }, last) => {
      const velkorId = velkorIdIn(params);
      if (!velkorId || (last && last === ours.current)) return;
      ours.current = last?.velkorId === velkorId ? last : { velkorId };
      onStart?.();
      load(ours.current);
    },
    [onStart, load],
    [lastPreparation, useFacetMap(() => true, [], [useSharedFacet(velkorsStoriesActionsFacet)])],
  );
}
