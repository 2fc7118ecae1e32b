/*
 * Draws the people tab of the social drawer: the player's friends, or a message in their place.
 * Account, device and list facets are boiled down to one state name; PeopleTab unwraps it and
 * hands it to PeopleTabContent, which first asks peopleTabMessage for a replacement and draws rows
 * only if there is none. The same state, still as a facet, also decides the wording of the title.
 * On Nintendo platforms an open drawer also asks the game to refresh the list.
 */
import { useHideFriendsCount } from '#kit/permissions/friendsPermission';
import { isNintendoPlatform } from '#kit/permissions/platforms';
import { useTimeoutFlag } from '#kit/shared/timeoutFlag';
import { MessageView } from '#menus/shared/messageView';
import { Spacing } from '#primitives/spacing';
import { friendsListFacet, ProfileEntryPoint, userAccountFacet } from '#runtime/catalogue/players';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import type { DrawerContentProps } from '../drawer/drawerHost';
import { DrawerPage } from '../drawer/drawerPage';
import { useOpenProfileFromDrawer } from '../drawer/openProfileFromDrawer';
import { SocialDrawerTab } from '../drawer/socialDrawerTab';
import { SocialDrawerTabEmptyState } from '../drawer/socialDrawerTabEmptyState';
import { useFriendsList } from '../friends/friendsList';
import { FriendList } from './friendList';
import { OwnProfileItem } from './ownProfileItem';
import { peopleTabMessage } from './peopleTabMessage';
import { type PeopleTabState, peopleTabState } from './peopleTabState';

/**
 * Ten seconds, in milliseconds. The flag made from it is the last thing peopleTabState looks at,
 * so an earlier reason such as being offline wins over a slow list.
 */
const LOADING_TIMEOUT_MS = 10_000;

type FriendsList = ReturnType<typeof useFriendsList>;

/**
 * Gathers what peopleTabState needs into one facet, while the rules themselves stay a plain
 * function. The feature flag is an ordinary value and so a dependency; the six other inputs are
 * facets, and their order must match the parameters of the mapping function.
 */
function usePeopleTabState(
  { isReady, isUnavailable, friendsOnline, friendsOffline }: FriendsList,
  isDrawerOpen: Facet<boolean>,
) {
  const hasFriendsDrawer = useFeatureFlag('zodired.friendsDrawer');
  // Readiness is part of the condition because two empty lists alone could also mean that nothing
  // has come yet. A ready list with no one online and two friends offline is not empty.
  const isListEmpty = useFacetMap(
    (ready, online, offline) => ready && online.length === 0 && offline.length === 0,
    [],
    [isReady, friendsOnline, friendsOffline],
  );
  return useFacetMap(
    (account, device, loading, isEmpty, isListUnavailable, hasTimedOut) =>
      peopleTabState({
        hasFriendsDrawer,
        account,
        device,
        loading,
        isListEmpty: isEmpty,
        isListUnavailable,
        hasTimedOut,
      }),
    [hasFriendsDrawer],
    [
      useSharedFacet(userAccountFacet),
      useSharedFacet(deviceInformationFacet),
      useSharedFacet(friendsListFacet),
      isListEmpty,
      isUnavailable,
      // its message stays until the drawer opens again
      useTimeoutFlag(isReady, LOADING_TIMEOUT_MS, isDrawerOpen),
    ],
  );
}

/** This console tells of its friends only when it is asked. */
function useConsoleRefresh(isDrawerOpen: Facet<boolean>) {
  const friends = useSharedFacet(friendsListFacet);
  const refresh = useFacetCallback((list) => () => list.userControlledUpdateGameList(), [], [friends]);
  // The last facet is mapped to a constant, so the effect depends on the friends facet having a
  // value but not on what is in it. Depending on the list itself would risk that the answer to one
  // refresh starts the next.
  useVisitEffect(
    (_visit, isOpen, { platform }) => {
      if (isOpen && isNintendoPlatform(platform)) refresh();
    },
    [refresh],
    [isDrawerOpen, useSharedFacet(deviceInformationFacet), useFacetMap(() => true, [], [friends])],
  );
}

interface PeopleTabContentProps extends DrawerContentProps {
  /**
   * Already unwrapped, so a new state renders the content again, while the lists inside friends
   * are still facets.
   */
  state: PeopleTabState;
  friends: FriendsList;
}

function PeopleTabContent({ state, friends, ...props }: PeopleTabContentProps) {
  const { screenAnalyticsId } = props;
  const { t } = useTranslation('PeopleTab');
  const hasNewDrawer = useFeatureFlag('zodired.newFriendsDrawer');
  const hasParties = useFeatureFlag('zodired.parties');
  const onItemClick = useOpenProfileFromDrawer(props.closeFriendsDrawer);
  const message = peopleTabMessage(state, t);
  // All hooks of this component are called above this return, since React needs the same hooks in
  // the same order on each render, whether or not there is a message.
  if (message) return <MessageView>{message}</MessageView>;

  // Ad-hoc mode gets a reduced tab: no offline friends and no click handler are passed to the
  // list, and the player's own row has no banner.
  const isAdHoc = state === 'ad-hoc-mode';
  // An empty list also changes which flag brings up the player's own row: the one for parties
  // instead of the one for the new drawer.
  const isEmpty = state === 'empty-friends-list';
  const row = { screenAnalyticsId, profileEntryPoint: ProfileEntryPoint.FriendsDrawer };
  return (
    <>
      {(isEmpty ? hasParties : hasNewDrawer) && (
        <>
          <OwnProfileItem
            {...row}
            loading={friends.isLoading}
            onProfileItemClick={onItemClick}
            showBanner={!isAdHoc}
          />
          <Spacing size={2} />
        </>
      )}
      {isEmpty ? (
        <MessageView>
          <SocialDrawerTabEmptyState tab={SocialDrawerTab.People} />
        </MessageView>
      ) : (
        <FriendList
          {...row}
          isAdHoc={isAdHoc}
          loading={friends.isLoading}
          drawerOpen={props.isDrawerOpen}
          friendsOnline={friends.friendsOnline}
          friendsOffline={isAdHoc ? undefined : friends.friendsOffline}
          spinnerBackgroundColor="transparent"
          showSpinnerBorder={false}
          onItemClick={isAdHoc ? undefined : onItemClick}
        />
      )}
    </>
  );
}

/** The player's friends, or why they can't be shown and what helps. */
export function PeopleTab(props: DrawerContentProps) {
  const { closeFriendsDrawer, isDrawerOpen } = props;
  const { t } = useTranslation('PeopleTab');
  const hasParties = useFeatureFlag('zodired.parties');
  const friends = useFriendsList(true);
  const currentState = usePeopleTabState(friends, props.isDrawerOpen);
  // Both forms are needed: the title follows the facet, while the content needs the plain value to
  // choose what to draw.
  const state = useFacetUnwrap(currentState);
  useConsoleRefresh(isDrawerOpen);

  // Counts online friends only, and as text because it fills a place in the translations: three
  // online and five offline give "3".
  const count = useFacetMap(({ length }) => `${length}`, [], [friends.friendsOnline]);
  // The amount belongs to the state 'friends-list' alone; ad-hoc mode shows a list too, but keeps
  // the plain title.
  const title = useFacetMap(
    (current, online) => (current === 'friends-list' ? t('.titleWithAmount', [online]) : t('.title')),
    [t],
    [currentState, count],
  );
  // When the friends count is to be hidden, the second entry is false instead of a text, so the
  // number is not spoken.
  const narration = useFacetMap(
    (online, isHidden) =>
      joinWithPauses([t('.friendsDrawerName'), !isHidden && t('.numberOfFriends', [online])]),
    [t],
    [count, useHideFriendsCount()],
  );
  // Until the facets have delivered a first state, unwrapping gives NO_VALUE and this is false,
  // which React draws as nothing.
  const content = state !== NO_VALUE && <PeopleTabContent {...props} state={state} friends={friends} />;
  // With parties switched on the content stands without a DrawerPage, so the title and the close
  // button from here don't appear; the narration is the same in both cases.
  return (
    <NarrationGroup text={narration}>
      {hasParties ? (
        content
      ) : (
        <DrawerPage
          title={title}
          closeButtonHint={t('.closeButtonNarrationHint')}
          onClose={closeFriendsDrawer}
        >
          {content}
        </DrawerPage>
      )}
    </NarrationGroup>
  );
}
