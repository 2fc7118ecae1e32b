/*
 * Shows friends and friend requests as a sectioned list, with a header in the older drawer and
 * paging below unless consoles play side by side. The friend facets and the current page flow into
 * one memo, where listFriendSections builds the sections that SectionList draws. useCurrentPage
 * owns the page: the footer asks for another through turnTo, and the hook then scrolls up and
 * calls back to focus the first row. That focus relies on row aliases, so the code that makes them
 * and the code that looks them up must count sections alike.
 */
import { useContext, useRef } from 'react';
import { useSetFocusWhenPossible } from '#focus/contexts';
import { SectionList, type SectionListProps } from '#kit/lists/sectionList';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { isNintendoPlatform, isPlayStationPlatform } from '#kit/permissions/platforms';
import { Spacing } from '#primitives/spacing';
import type { Platform } from '#runtime/catalogue/deviceEnums';
import { friendsListFacet, userAccountFacet } from '#runtime/catalogue/players';
import { useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createStaticFacet, type Facet, NO_VALUE } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useTranslation } from '#runtime/services/translation';
import type { ListedFriend } from '../friends/friendsList';
import { PlayerListItem, type PlayerListItemProps } from '../players/playerListItem';
import type { PlayerPlatform, PlayerRowItem } from '../players/playerRow';
import { useCurrentPage } from './currentPage';
import { FriendListFooter } from './friendListFooter';
import { FriendListHeader } from './friendListHeader';
import { countPages, findFirstRow, listFriendSections } from './friendSections';

type Friends = Facet<readonly ListedFriend[]>;

/**
 * Created once for the module, so a list that the caller leaves out is the same facet at every
 * render.
 */
const emptyListFacet: Friends = createStaticFacet([]);

/**
 * Gives undefined on a platform of neither kind; titles and rows then carry no network mark.
 */
function platformName(platform: Platform): PlayerPlatform | undefined {
  if (isPlayStationPlatform(platform)) return 'playstation';
  return isNintendoPlatform(platform) ? 'switch' : undefined;
}

/**
 * Both indexes start at 0, and the section index counts friend sections only, so the first row of
 * the first section is friend-list-item-0-0.
 */
const rowAlias = (sectionIndex: number, index: number) => `friend-list-item-${sectionIndex}-${index}`;

interface FriendListProps
  extends Pick<SectionListProps<PlayerRowItem>, 'spinnerBackgroundColor' | 'showSpinnerBorder'>,
    Pick<PlayerListItemProps, 'profileEntryPoint'> {
  /** Consoles side by side show only who is there. */
  isAdHoc: boolean;
  loading: Facet<boolean>;
  drawerOpen: Facet<boolean>;
  friendsOnline: Friends;
  friendsOffline?: Friends;
  incomingRequests?: Friends;
  outgoingRequests?: Friends;
  screenAnalyticsId: string;
  onItemClick?: PlayerListItemProps['onMainActionClick'];
}

/** The player's friends, page by page, by whether they are there. */
export function FriendList({
  isAdHoc,
  loading,
  drawerOpen,
  friendsOnline,
  friendsOffline = emptyListFacet,
  incomingRequests = emptyListFacet,
  outgoingRequests = emptyListFacet,
  profileEntryPoint,
  screenAnalyticsId,
  onItemClick,
  ...spinner
}: FriendListProps) {
  const { t } = useTranslation('FriendList');
  const hasNewDrawer = useFeatureFlag('zodired.newFriendsDrawer');
  const setFocus = useSetFocusWhenPossible();
  const scrollRef = useRef<HTMLElement>(null);
  // Requests don't count towards the pages, because they are listed on each of them. With no
  // friends at all this is 0.
  const totalPages = useFacetMap(countPages, [], [friendsOnline, friendsOffline]);
  const { page, turnTo } = useCurrentPage({
    drawerOpen,
    loading,
    totalPages,
    scrollRef,
    // Reads sections, which is declared further down. That works because useCurrentPage calls this
    // from a timer or a later frame, when the render has finished, and not while rendering.
    focusFirstRow() {
      const current = sections.get();
      if (current !== NO_VALUE) setFocus(rowAlias(findFirstRow(current), 0));
    },
  });
  // The callback takes its arguments in the order of the facets listed at the end, so the two must
  // change together.
  const sections = useFacetMemo(
    (current, online, offline, incoming, outgoing, { platformFriends }, account, platform) => {
      // The network goes to one place only: into the section titles for a player who isn't signed
      // in, or onto the rows of matching friends for one who is.
      const isSignedIn = account.isLoggedInWithOrvantaAccount;
      const network = platformName(platform);
      return listFriendSections(
        {
          online,
          offline,
          incomingRequests: incoming,
          outgoingRequests: outgoing,
          page: current,
          isPaged: !isAdHoc,
          titlePlatform: isSignedIn ? undefined : network,
          rowPlatform: isSignedIn ? network : undefined,
          platformFriends: platformFriends ?? [],
        },
        t,
      );
    },
    [t, isAdHoc],
    [
      page,
      friendsOnline,
      friendsOffline,
      incomingRequests,
      outgoingRequests,
      useSharedFacet(friendsListFacet),
      useSharedFacet(userAccountFacet),
      useContext(PlatformContext),
    ],
  );

  const row = { profileEntryPoint, screenAnalyticsId, onMainActionClick: onItemClick };
  // This is false in the newer drawer. When present, the header takes up section index 0 of
  // SectionList, so renderItem subtracts one: a row at section 1, index 0 becomes
  // friend-list-item-0-0, the same alias that focusFirstRow asks for.
  const header = !hasNewDrawer && <FriendListHeader {...row} loading={loading} isAdHoc={isAdHoc} />;
  return (
    <SectionList
      {...spinner}
      data={sections}
      loading={loading}
      scrollRef={scrollRef}
      delegateFocusByAlias="own-profile"
      header={header}
      footer={
        !isAdHoc && (
          <FriendListFooter
            screenAnalyticsId={screenAnalyticsId}
            totalPages={totalPages}
            currentPage={page}
            onChange={turnTo}
          />
        )
      }
      sectionSeparator={<Spacing size={2} />}
      renderSectionHeader={(title, role) => <SectionTitleTag label={title} role={role} />}
      renderItem={({ itemFacet, index, sectionIndex, listLengthFacet }) => (
        <PlayerListItem
          {...row}
          item={itemFacet}
          index={index}
          listLength={listLengthFacet}
          gamepadAlias={rowAlias(header ? sectionIndex - 1 : sectionIndex, index)}
          testId="friend-list-friend-profile"
          grayscaleAvatarWhenOffline
          enablePSNLogo
        />
      )}
    />
  );
}
