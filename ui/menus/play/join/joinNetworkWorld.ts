import { useCallback } from 'react';
import { useJoinFriendServerTask } from '#menus/social/join/joinFriend';
import {
  networkWorldDetailsFacet,
  networkWorldJoinerFacet,
  thirdPartyWorldListFacet,
} from '#runtime/catalogue/networkWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { engineTask } from '#runtime/services/engineTask';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';

/** The state of each kind of join in the game's record, the command, and the one that forgets it. */
const joins = {
  featuredServer: [
    'joinThirdPartyServerTaskState',
    'joinThirdPartyServer',
    'clearJoinThirdPartyServerTaskState',
  ],
  addedServer: ['joinExternalServerTaskState', 'joinExternalServer', 'clearJoinExternalServerTaskState'],
  lanWorld: ['joinLANServerTaskState', 'joinLanServer', 'clearJoinLANServerTaskState'],
} as const;

/** Joins a world; a failure stays in the game's record for the dialog that tells of it. */
function useJoinTask(kind: keyof typeof joins): (id: string) => void {
  const joiner = useSharedFacet(networkWorldJoinerFacet);
  return useTaskRunner(
    () =>
      function* (id: string) {
        const [state, join, clear] = joins[kind];
        const end = yield* engineTask(joiner, state, (data) => data[join](id));
        end[clear]();
      },
    [joiner, kind],
    [joiner],
  );
}

/** Joins a server that the player has added, without a word in telemetry. */
export const useJoinAddedServer = () => useJoinTask('addedServer');

/** Joins a world that the play screen lists: one in the same network, or a friend's. */
export function useJoinLanOrFriendServer(): (worldId: string, isFriendWorld: boolean) => void {
  const joinLanWorld = useJoinTask('lanWorld');
  const joinFriend = useJoinFriendServerTask();
  return useCallback(
    (worldId, isFriendWorld) => (isFriendWorld ? joinFriend : joinLanWorld)(worldId),
    [joinFriend, joinLanWorld],
  );
}

/** The name in telemetry of the place where servers are joined. */
export const SERVER_TAB = 'ServerTab';

/** Joins a server: a featured one or one that the player has added. */
export function useJoinNetworkServer() {
  const details = useSharedFacet(networkWorldDetailsFacet);
  const recordButton = useButtonPressedTelemetry();
  const joinFeatured = useJoinTask('featuredServer');
  const joinAdded = useJoinTask('addedServer');
  return {
    /** Without an id the one whose details are loaded. */
    thirdParty: useFacetCallback(
      ({ networkDetails }, { thirdPartyWorlds }) =>
        (id: string = networkDetails.id) => {
          recordButton({
            button: 'PlayThirdPartyServer',
            screen: SERVER_TAB,
            details: { joinedServerName: thirdPartyWorlds?.find((server) => server.id === id)?.name ?? '' },
          });
          joinFeatured(id);
        },
      [recordButton, joinFeatured],
      [details, useSharedFacet(thirdPartyWorldListFacet)],
    ),
    /** Without an id the one whose details are loaded. */
    external: useFacetCallback(
      ({ networkDetails }) =>
        (id: string = networkDetails.id) => {
          recordButton({ button: 'PlayExternalServer', screen: SERVER_TAB });
          joinAdded(id);
        },
      [recordButton, joinAdded],
      [details],
    ),
  };
}
