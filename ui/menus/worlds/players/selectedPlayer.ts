import { decodePathValue, path } from '#router/routePatterns';
import { worldPlayersListFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';

/** Whose permissions the screen shows. */
export const useSelectedPlayerId = (): Facet<string> =>
  useFacetMap(({ playerId = '' }) => decodePathValue(playerId), [], [useRouteParams()]);

/** The name goes with the id: whoever has left still has one, and nobody gets the name of another. */
export function useSelectedPlayer() {
  const playerId = useSelectedPlayerId();
  const players = useSharedFacet(worldPlayersListFacet);
  const [known, setKnown] = useFacetState({ id: '', name: '', isHosting: false });
  useFacetEffect(
    (selected, list) => {
      const player = list.players.find(({ id }) => id === selected);
      if (player) setKnown({ id: player.id, name: player.name, isHosting: player.isHosting });
    },
    [setKnown],
    [playerId, players],
  );
  return useFacetMap(
    (selected, player) => (player.id === selected ? player : { id: selected, name: '', isHosting: false }),
    [],
    [playerId, known],
  );
}

/** Leads to the player's own permissions, where there is always something to show. */
export function useGoToOwnPage(): () => void {
  const { replace } = useRouterApi();
  return useFacetCallback(
    ({ localPlayerID }) =>
      () =>
        replace(path`/player-permissions/${localPlayerID}`),
    [replace],
    [useSharedFacet(worldPlayersListFacet)],
  );
}
