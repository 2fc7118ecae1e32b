import { useRef } from 'react';
import { decodePathValue, path } from '#router/routePatterns';
import { playerPermissionsFacet, worldPlayersListFacet } from '#runtime/catalogue/players';
import {
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetRef,
  useFacetState,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';

/** Whose permissions the screen shows. */
export const useSelectedPlayerId = (): Facet<string> =>
  useFacetMap(({ playerId = '' }) => decodePathValue(playerId), [], [useRouteParams()]);

interface SelectedPlayer {
  id: string;
  name: string;
  isHosting: boolean;
}

const nobody: SelectedPlayer = { id: '', name: '', isHosting: false };

/** The name goes with the id: whoever has left still has one, and nobody gets the name of another. */
export function useSelectedPlayer(): Facet<SelectedPlayer> {
  const playerId = useSelectedPlayerId();
  const players = useSharedFacet(worldPlayersListFacet);
  const [known, setKnown] = useFacetState(nobody);
  useFacetEffect(
    (selected, list) => {
      const player = list.players.find(({ id }) => id === selected);
      if (player) setKnown({ id: player.id, name: player.name, isHosting: player.isHosting });
    },
    [setKnown],
    [playerId, players],
  );
  return useFacetMap(
    (selected, player) => (player.id === selected ? player : { ...nobody, id: selected }),
    [],
    [playerId, known],
  );
}

/** Whoever left the world while they were selected, until the game has taken its word back. */
export function useLeftPlayer(): Facet<SelectedPlayer | undefined> {
  const selected = useFacetRef(useSelectedPlayer(), nobody);
  const [left, setLeft] = useFacetState<SelectedPlayer | undefined>(undefined);
  // of a word that the game has kept from before, nobody knows whom it is about
  const wasHere = useRef(false);
  useFacetEffect(
    (hasLeft) => {
      setLeft(hasLeft && wasHere.current ? selected.current : undefined);
      wasHere.current = !hasLeft;
    },
    [selected, setLeft],
    [
      useFacetMap(
        ({ selectedPlayerLeftFlag }) => selectedPlayerLeftFlag,
        [],
        [useSharedFacet(playerPermissionsFacet)],
      ),
    ],
  );
  return left;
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
