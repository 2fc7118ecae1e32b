import { useRef } from 'react';
import { velkorIdIn } from '#menus/shared/routeVelkorId';
import { velkorsStoriesActionsFacet } from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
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
  const loadOnce = useFacetCallback(
    (last) => (velkorId: string) => {
      if (last && last === ours.current) return;
      ours.current = last?.velkorId === velkorId ? last : { velkorId };
      onStart?.();
      load(ours.current);
    },
    [onStart, load],
    [lastPreparation],
  );
  useVisitEffect(
    // only as the player comes: what they go on to may begin anew while this screen is still shown
    ({ params }) => {
      const velkorId = velkorIdIn(params);
      if (velkorId) loadOnce(velkorId);
    },
    [loadOnce],
    [useFacetMap(() => true, [], [useSharedFacet(velkorsStoriesActionsFacet)])],
  );
}
