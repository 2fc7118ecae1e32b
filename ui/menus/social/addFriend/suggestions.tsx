/*
 * Shows three accordions of players to befriend: recommended, recently played with, and followers.
 * One layout effect watches all three lists and decides between a single spinner and the
 * accordions. Once players have been seen with nothing loading, the spinner doesn't come back
 * while this component stays mounted, so a later refresh leaves the accordions in place.
 */
import { type RefObject, useRef } from 'react';
import {
  AddFriendSource,
  followersListFacet,
  ProfileEntryPoint,
  recentlyPlayedWithListFacet,
  recommendedFriendsListFacet,
} from '#runtime/catalogue/players';
import { Mount } from '#runtime/facets/components';
import { useFacetLayoutEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { AddFriendAccordion, AddFriendAccordionType } from './addFriendAccordion';
import { PlayersSpinner } from './playersSpinner';

const { recommendedFriends, recentlyPlayedWith, followers } = AddFriendAccordionType;

interface AddFriendSuggestionsProps {
  scrollViewRef: RefObject<HTMLElement | null>;
}

/** Players whom the player may know. */
export function AddFriendSuggestions({ scrollViewRef }: AddFriendSuggestionsProps) {
  const recommended = useSharedFacet(recommendedFriendsListFacet);
  const recent = useSharedFacet(recentlyPlayedWithListFacet);
  const following = useSharedFacet(followersListFacet);
  // Has no value until the effect has looked at the lists, so that neither the spinner nor the
  // accordions are chosen too early.
  const [isLoading, setIsLoading] = useFacetState<boolean>(NO_VALUE);
  // A ref will do, since only the effect below reads and writes it; what is drawn depends on
  // isLoading.
  const haveCome = useRef(false);
  useFacetLayoutEffect(
    (...lists) => {
      // One list that still loads is enough to count as loading, even if the other two are ready.
      const loads = lists.some((list) => list.isLoading);
      // from then on the player may be among them while the game looks for more
      haveCome.current ||= !loads && lists.some(({ playerList }) => playerList.length > 0);
      // On a first load this is true and the spinner shows. When all are ready and one has
      // players, haveCome turns true, and a reload then gives true && false, so the accordions
      // stay. If all come back empty, haveCome stays false and the next load shows the spinner
      // again.
      setIsLoading(loads && !haveCome.current);
    },
    [setIsLoading],
    [recommended, recent, following],
  );
  // The count goes with the places 0 to 2 below: another accordion needs both changed.
  const common = { scrollViewRef, count: 3 };
  return (
    <>
      <Mount when={isLoading}>
        <PlayersSpinner />
      </Mount>
      <Mount when={isLoading} condition={false}>
        <AddFriendAccordion
          {...common}
          type={recommendedFriends}
          place={0}
          expandedDefaultState
          players={useFacetMap(({ playerList }) => playerList, [], [recommended])}
          addFriendLocation={AddFriendSource.ADDFRIENDS_RECOMMENDEDFRIENDS}
          profileEntryPoint={ProfileEntryPoint.AddFriends_RecommendedFriends}
        />
        <AddFriendAccordion
          {...common}
          type={recentlyPlayedWith}
          place={1}
          players={useFacetMap(({ playerList }) => playerList, [], [recent])}
          addFriendLocation={AddFriendSource.ADDFRIENDS_RECENTLYPLAYEDWITH}
          profileEntryPoint={ProfileEntryPoint.AddFriends_RecentlyPlayedWith}
        />
        <AddFriendAccordion
          {...common}
          type={followers}
          place={2}
          players={useFacetMap(({ playerList }) => playerList, [], [following])}
          addFriendLocation={AddFriendSource.ADDFRIENDS_FOLLOWERS}
          profileEntryPoint={ProfileEntryPoint.AddFriends_Followers}
        />
      </Mount>
    </>
  );
}
