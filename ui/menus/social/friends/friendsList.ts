import { hasConsoleNetwork } from '../../../kit/permissions/platforms';
import { FavoriteStatus, Presence } from '../../../runtime/catalogue/enums';
import {
  type FriendworldlistData,
  friendworldlistFacet,
  type NetworkWorld,
} from '../../../runtime/catalogue/networkWorlds';
import {
  type Friend,
  FriendsLoadingState,
  friendsListFacet,
  type PlayerProfile,
  TitleHistory,
  userAccountFacet,
} from '../../../runtime/catalogue/players';
import { deviceInformationFacet } from '../../../runtime/catalogue/runtimeServices';
import { useFacetMap, useFacetMemo } from '../../../runtime/facets/hooks';
import { sharedSelector, useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { createStaticFacet, type Facet } from '../../../runtime/facets/values';
import { filterArray } from '../../../runtime/lists';
import { useFeatureFlag } from '../../../runtime/services/features/featureFlags';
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

const noWorlds = createStaticFacet<FriendworldlistData>({ friendWorlds: [] });

/** The owners of the worlds that friends have joined. */
function useFriendsOfFriends(isWanted: boolean): Facet<readonly ListedFriend[]> {
  const hasFriendsOfFriends = useFeatureFlag('zodired.friendsOfFriendsInFriendsDrawer');
  const friendWorlds = useSharedFacet(friendworldlistFacet);
  const worlds = useFacetMemo(
    (list) => list.friendWorlds.filter(({ friendOfFriendWorld }) => friendOfFriendWorld),
    [],
    [hasFriendsOfFriends && isWanted ? friendWorlds : noWorlds],
  );
  const owners = useFacetMap(
    (all) => all.map(({ ownerId }) => ({ zuid: ownerId, platformId: ownerId })),
    [],
    [worlds],
  );
  useProfileSubscription(owners);
  return useFacetMap(
    (profiles, all) => profiles.map((profile) => toFriendOfFriend(profile, all)),
    [],
    [usePlayerProfileRecords(owners), worlds],
  );
}

const hasPlayed = ({ titleHistory }: Friend) => titleHistory === TitleHistory.HasPlayed;
const isOnline = ({ presence }: Friend) => presence === Presence.Online || presence === Presence.Away;
const isOffline = ({ presence }: Friend) => presence === Presence.Offline;

/** Whether one of the two services is in this state. */
const useIsAnyList = (state: FriendsLoadingState) =>
  useFacetMap(
    ({ zntLoadingState, platformLoadingState }) =>
      zntLoadingState === state || platformLoadingState === state,
    [state],
    [useSharedFacet(friendsListFacet)],
  );

export function useFriendsList(withFriendsOfFriends = false) {
  const friends = useFacetMemo(
    (own, others) => [...own, ...others],
    [],
    [useSharedFacet(ownFriendsSelector), useFriendsOfFriends(withFriendsOfFriends)],
  );
  return {
    /** All of them, also those who never played this game. */
    friends,
    friendsOnline: useFacetMemo(
      (all) => filterArray(all, (friend) => isOnline(friend) && hasPlayed(friend)),
      [],
      [friends],
    ),
    friendsOffline: useFacetMemo(
      (all) => filterArray(all, (friend) => isOffline(friend) && hasPlayed(friend)),
      [],
      [friends],
    ),
    isLoading: useIsAnyList(FriendsLoadingState.Loading),
    isReady: useIsAnyList(FriendsLoadingState.Ready),
    isUnavailable: useIsAnyList(FriendsLoadingState.Unavailable),
  };
}
