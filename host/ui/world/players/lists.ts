/*
 * Fills the lists of friends, followed players, followers, recommendations and recent players, and
 * answers the search for a callsign. The rows come from the shared people; several lists take
 * clones, and the friends get a title history on top. Refreshing a list passes through a loading
 * state and returns to ready without touching its rows, whereas a search works out new rows when
 * its wait is over.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { FriendsLoadingState, SearchCallResult, TitleHistory } from '#runtime/catalogue/players';
import {
  everybody,
  followed,
  followers,
  friends,
  newcomer,
  platformFriend,
  recentPlayers,
  strangers,
} from '../people';
import { stateOf } from '../stateOf';
import type { World } from '../world';

/**
 * The most rows that one search returns.
 */
const FOUND = 6;

/** Friends, followers, people met before and people not met yet. */
export function playerLists(world: World) {
  const searching = stateOf(world, 'zodired.callsignSearch');
  const following = stateOf(world, 'zodired.playerFollowingList');
  const list = stateOf(world, 'zodired.friendsListFacet');
  // `newcomer` is recognised below by identity, not by id, so the comparison has to happen on the
  // original object before it is spread into a new row.
  const { HasPlayed, NotPlayed } = TitleHistory;

  return {
    'zodired.friendsListFacet': {
      zntFriends: [...friends, newcomer].map((friend) => ({
        ...friend,
        titleHistory: friend === newcomer ? NotPlayed : HasPlayed,
      })),
      platformFriends: [{ ...platformFriend, titleHistory: HasPlayed }],
      zntLoadingState: FriendsLoadingState.Ready,
      platformLoadingState: FriendsLoadingState.Ready,
      // Both patches name the loading state alone, so the rows on show stay in place during the
      // refresh.
      userControlledUpdateGameList: () =>
        list.work({ zntLoadingState: FriendsLoadingState.Loading }, () => ({
          zntLoadingState: FriendsLoadingState.Ready,
        })),
    },
    'zodired.playerFollowingList': {
      isLoading: false,
      playerList: [...friends.slice(0, 8), followed],
      load: () => following.work({ isLoading: true }, () => ({ isLoading: false })),
    },
    'zodired.followersList': { isLoading: false, playerList: structuredClone(followers) },
    'zodired.recommendedFriendsList': { isLoading: false, playerList: structuredClone(strangers) },
    'zodired.recentlyPlayedWithList': {
      isLoading: false,
      playerList: structuredClone(recentPlayers),
      recentlyPlayedWith: structuredClone(recentPlayers),
    },
    'zodired.callsignSearch': {
      isLoading: false,
      searchResults: [],
      searchResultsOverride: false,
      zellAPICallResult: SearchCallResult.Success,
      /** "err" fails, and "none" finds nobody. */
      search: (text) =>
        searching.work({ isLoading: true }, () => {
          // Lower case on both sides makes the search ignore case, and the special words work in
          // any case, too.
          const wanted = text.toLowerCase();
          // Matches come first and strangers fill up the rest to six rows: "bee" gives BeeKeeper
          // and then Yarrow, Zinnia, AcornCap, BrassBell and Candlewick. A text that matches
          // nobody therefore still shows strangers.
          const matching = everybody.filter(({ callsign }) => callsign.toLowerCase().includes(wanted));
          const hasFailed = wanted === 'err';
          // An empty text needs its own check because `includes('')` is true for every callsign.
          // It ends like "none", as a success with no rows; only "err" reports an error.
          const isUnknown = hasFailed || wanted === 'none' || wanted === '';
          return {
            isLoading: false,
            zellAPICallResult: hasFailed ? SearchCallResult.ZellAPIError : SearchCallResult.Success,
            searchResults: isUnknown ? [] : structuredClone([...matching, ...strangers].slice(0, FOUND)),
          };
        }),
    },
  } satisfies Partial<FacetValues>;
}
