/*
 * Tells whether a friend can be joined, and carries the join out. A click runs as a generator task
 * that pauses at each question, first about leaving the current world, then about mobile data, and
 * joins after the last one. The join then takes one of two ways: from a world, a single call makes
 * the game leave and join; from the menus, a task starts the join, follows its state and clears it
 * afterwards.
 */
import { useIsCellularDataBlocked } from '#kit/permissions/cellularData';
import { useIsMultiplayerBlocked } from '#kit/permissions/multiplayerPermission';
import { inGameFacet, leaveGameFacet } from '#runtime/catalogue/inGame';
import { networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { type Friend, userAccountFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { ask } from '#runtime/services/ask';
import { engineTask } from '#runtime/services/engineTask';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { EndHostingMultiplayerSessionModal } from './endHostingMultiplayerSessionModal';
import { LeaveWorldThenJoinModal } from './leaveWorldThenJoinModal';
import { useAskForMobileData } from './mobileDataBlockedModal';

/** Whether the account lets the player join others. */
export const useCanPlayWithOthers = (): Facet<boolean> =>
  useFacetMap(
    ({ userPermissions }, isBlocked) => userPermissions.multiplayer.allowed && !isBlocked,
    [],
    [useSharedFacet(userAccountFacet), useIsMultiplayerBlocked()],
  );

/**
 * Looser than Friend, so that records without these fields fit, too. A missing or null
 * isInSameGame doesn't prevent joining, only true does; a missing server id does prevent it.
 */
type Joinable = Partial<Pick<Friend, 'playingOnServerId'>> & { readonly isInSameGame?: boolean | null };

export const useCanJoinFriend = (friend: Facet<Joinable>): Facet<boolean> =>
  useFacetMap(
    ({ playingOnServerId, isInSameGame }, canPlay) =>
      canPlay && Boolean(playingOnServerId) && isInSameGame !== true,
    [],
    [friend, useCanPlayWithOthers()],
  );

/** Joins from the menus; a failure stays in the game's record for the dialog that tells of it. */
export function useJoinFriendServerTask(): (serverId: string) => void {
  const joiner = useSharedFacet(networkWorldJoinerFacet);
  return useTaskRunner(
    () =>
      function* (serverId: string) {
        const end = yield* engineTask(joiner, 'joinFriendServerState', (data) =>
          data.joinFriendServer(serverId),
        );
        // Reached once the task has handed back its end. Clearing the state keeps it from being
        // taken for the result of a later join.
        end.clearJoinFriendServerTaskState();
      },
    [joiner],
    [joiner],
  );
}

/** Joins without a question; the game itself leaves the world that the player is in. */
export function useJoinFriend(): (serverId: string) => void {
  const joinFromMenus = useJoinFriendServerTask();
  return useFacetCallback(
    ({ isInGame }, game) =>
      (serverId: string) =>
        isInGame ? game.leaveGameThenJoinFriendsWorld(serverId) : joinFromMenus(serverId),
    [joinFromMenus],
    [useSharedFacet(inGameFacet), useSharedFacet(leaveGameFacet)],
  );
}

/** The click handler of every button that leads to where a friend plays. */
export function useJoinFriendClick(serverId: Facet<string>): () => void {
  const join = useJoinFriend();
  const showEndHosting = EndHostingMultiplayerSessionModal.useShowModal();
  const showLeaveWorld = LeaveWorldThenJoinModal.useShowModal();
  const askForMobileData = useAskForMobileData();
  const isCellularDataBlocked = useIsCellularDataBlocked();
  return useTaskRunner(
    ({ isInGame, isInMultiplayerSession, isHosting }, id) =>
      function* () {
        // At most one of these questions is asked. A player who hosts a multiplayer session is
        // asked about ending it, and anyone else in a world about leaving; from the menus neither
        // comes up.
        if (isInGame && isInMultiplayerSession && isHosting)
          yield* ask(showEndHosting, (answer) => ({ onContinue: answer(true) }));
        else if (isInGame) yield* ask(showLeaveWorld, (answer) => ({ joinWorld: answer(true) }));
        // Read at this point and not at the click, because the player may have taken a while to
        // answer the question above and the connection may have changed since.
        if (isCellularDataBlocked.get() === true) yield* askForMobileData();
        // A dialog that is closed without a yes ends the task at its yield, so this line needs no
        // check of the answers.
        join(id);
      },
    [join, showEndHosting, showLeaveWorld, askForMobileData, isCellularDataBlocked],
    [useSharedFacet(inGameFacet), serverId, isCellularDataBlocked],
  );
}
