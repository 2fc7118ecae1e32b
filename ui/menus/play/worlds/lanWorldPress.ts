/*
 * Builds the press handler for worlds hosted by others. The player's notification options decide
 * its course: with the warning turned off it reports the join and starts it, otherwise it opens
 * the warning route and leaves onJoin uncalled.
 */
import { networkWorldTypeSegment } from '#menus/shared/networkWorlds/networkWorldTypeSegment';
import { path } from '#router/routePatterns';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { NetworkWorldType } from '#runtime/catalogue/networkWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useJoinLanOrFriendServer } from '../join/joinNetworkWorld';
import type { ListedNetworkWorld } from './worldTags';

/**
 * Friend worlds use this segment too; on the warning route only the query isFriendWorld=true tells
 * them apart.
 */
const LAN = networkWorldTypeSegment(NetworkWorldType.LAN);

/** Joins a world that somebody else hosts, the first time by way of a warning. `onJoin` is told when it joins at once. */
export function useLanWorldPress(onJoin: (worldId: string) => void): (world: ListedNetworkWorld) => void {
  const { push } = useRouterApi();
  const join = useJoinLanOrFriendServer();
  return useFacetCallback(
    ({ doNotShowMultiplayerOnlineSafetyWarning }) =>
      ({ id, friendWorld }: ListedNetworkWorld) => {
        // The option is a facet value, so a change to it applies to later presses without new
        // handlers being wired up by the caller.
        if (doNotShowMultiplayerOnlineSafetyWarning) {
          onJoin(id);
          join(id, friendWorld);
        } else push(path`/online-play-warning/${LAN}/${id}` + (friendWorld ? '?isFriendWorld=true' : ''));
      },
    [push, join, onJoin],
    [useSharedFacet(notificationOptionsFacet)],
  );
}
