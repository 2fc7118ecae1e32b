import { hasConsoleNetwork } from '#kit/permissions/platforms';
import { FavoriteStatus, Presence } from '#runtime/catalogue/enums';
import { friendworldlistFacet, type NetworkWorld } from '#runtime/catalogue/networkWorlds';
import {
  type Friend,
  FriendsLoadingState,
  friendsListFacet,
  type PlayerProfile,
  TitleHistory,
  userAccountFacet,
} from '#runtime/catalogue/players';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetMap } from '#runtime/facets/hooks';
import { sharedSelector, useSharedFacet } from '#runtime/facets/sharedFacets';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { usePlayerProfileRecords, useProfileSubscription } from './profileRecords';

export interface ListedFriend extends Friend {
  /** Owns a world where a friend plays, and is no friend of the player. */
  readonly isFriendOfFriend?: boolean;
}

/** Of the online service and of the console's own network, as far as the player is signed in. */
const ownFriendsSelector = sharedSelector(
  (
    { zntFriends, platformFriends },
    { isLoggedInWithOrvantaAccount },
    { platform },
  ): readonly ListedFriend[] => [
    ...((isLoggedInWithOrvantaAccount && zntFriends) || []),
    ...((hasConsoleNetwork(platform) && platformFriends) || []),
  ],
  [friendsListFacet, userAccountFacet, deviceInformationFacet],
);

/** Those who have played this game, for others can't be met in it. */
const playersWith = (...presences: readonly Presence[]) =>
  sharedSelector(
    (friends) =>
      friends.filter(
        ({ presence, titleHistory }) =>
          titleHistory === TitleHistory.HasPlayed && presences.includes(presence),
      ),
    [ownFriendsSelector],
  );
const ownFriendsOnlineSelector = playersWith(Presence.Online, Presence.Away);
const ownFriendsOfflineSelector = playersWith(Presence.Offline);

const toFriendOfFriend = ({ data }: PlayerProfile, worlds: readonly NetworkWorld[]): ListedFriend => ({
  isFriendOfFriend: true,
  zuid: data.zuid,
  platformId: '',
  callsign: data.zntName || data.platformName,
  gamerIcon: data.zntProfilePic || data.platformProfilePic,
  presence: Presence.Online,
  presenceMessage: '',
  favoriteStatus: FavoriteStatus.UNKNOWN,
  titleHistory: TitleHistory.HasPlayed,
  titleName: data.titleName,
  playingOnServerId: worlds.find(({ ownerId }) => ownerId === data.zuid)?.id,
  isInSameGame: false,
});

const nobody = createStaticFacet<readonly never[]>([]);

/** The owners of the worlds that friends have joined. */
function useFriendsOfFriends(isWanted: boolean): Facet<readonly ListedFriend[]> {
  const isShown = useFeatureFlag('zodired.friendsOfFriendsInFriendsDrawer') && isWanted;
  const worlds = useFacetMap(
    ({ friendWorlds }) => friendWorlds.filter(({ friendOfFriendWorld }) => friendOfFriendWorld),
    [],
    [useSharedFacet(friendworldlistFacet)],
  );
  const owners = useFacetMap(
    (all) => all.map(({ ownerId }) => ({ zuid: ownerId, platformId: ownerId })),
    [],
    [worlds],
  );
  const friendsOfFriends = useFacetMap(
    (profiles, all) => profiles.map((profile) => toFriendOfFriend(profile, all)),
    [],
    [usePlayerProfileRecords(owners), worlds],
  );
  useProfileSubscription(isShown ? owners : nobody);
  return isShown ? friendsOfFriends : nobody;
}

/** Whether one of the two services is in this state. */
const useIsAnyList = (state: FriendsLoadingState) =>
  useFacetMap(
    ({ zntLoadingState, platformLoadingState }) =>
      zntLoadingState === state || platformLoadingState === state,
    [state],
    [useSharedFacet(friendsListFacet)],
  );

type Friends = readonly ListedFriend[];

/** Without others the very list goes on: a copy of a long one costs at every change. */
const withOthers = (own: Friends, others: Friends): Friends =>
  others.length > 0 ? [...own, ...others] : own;

export function useFriendsList(withFriendsOfFriends = false) {
  const friendsOfFriends = useFriendsOfFriends(withFriendsOfFriends);
  return {
    /** All of them, also those who never played this game. */
    friends: useFacetMap(withOthers, [], [useSharedFacet(ownFriendsSelector), friendsOfFriends]),
    friendsOnline: useFacetMap(withOthers, [], [useSharedFacet(ownFriendsOnlineSelector), friendsOfFriends]),
    friendsOffline: useSharedFacet(ownFriendsOfflineSelector),
    isLoading: useIsAnyList(FriendsLoadingState.Loading),
    isReady: useIsAnyList(FriendsLoadingState.Ready),
    isUnavailable: useIsAnyList(FriendsLoadingState.Unavailable),
  };
}
