import { StartWorldResult, type WorldStartupData, worldStartupFacet } from '#runtime/catalogue/localWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet, type Facet } from '#runtime/facets/values';
import { hasStartFailed } from '../dialogs/unexpectedLaunchErrorModal';

/** The world of this device that the player has wanted to play last: what the game tells of a start is about it. */
export const playedWorldId = createFacet({ initialValue: '' });

export const useIsPlayed = (worldId: Facet<string | null>): Facet<boolean> =>
  useFacetMap((id, playedId) => Boolean(id) && id === playedId, [], [worldId, playedWorldId]);

/** For an end of a start: whether it was this world's. */
const endedWith =
  (is: (startup: WorldStartupData) => boolean) =>
  (worldId: Facet<string | null>): Facet<boolean> =>
    useFacetMap(
      (isPlayed, startup) => isPlayed && is(startup),
      [],
      [useIsPlayed(worldId), useSharedFacet(worldStartupFacet)],
    );

/** Whether the game has refused to start this world for want of packs or a template. */
export const useLacksDependencies = endedWith(
  ({ startLocalWorldResult }) => startLocalWorldResult === StartWorldResult.MissingDependencies,
);

export const useHasStartFailed = endedWith(hasStartFailed);
