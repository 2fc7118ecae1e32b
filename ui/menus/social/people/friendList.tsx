import { type RefObject, useContext, useRef } from 'react';
import { InputLegend } from '../../../controls/inputLegend/inputLegend';
import { useSetFocus } from '../../../focus/contexts';
import { Pagination } from '../../../kit/controls/pagination/pagination';
import { BevelDivider } from '../../../kit/layout/bevelDivider';
import { SectionList, type SectionListProps } from '../../../kit/lists/sectionList';
import { SectionTitleTag } from '../../../kit/lists/sectionTitleTag';
import { isNintendoPlatform, isPlayStationPlatform } from '../../../kit/permissions/platforms';
import { Spacing } from '../../../primitives/spacing';
import type { Platform } from '../../../runtime/catalogue/deviceEnums';
import { friendsListFacet, userAccountFacet } from '../../../runtime/catalogue/players';
import { useKeptCurrent } from '../../../runtime/facets/currentValue';
import { nextFrame } from '../../../runtime/facets/frames';
import {
  useFacetEffect,
  useFacetMap,
  useFacetMemo,
  useFacetState,
  useFacetUnwrap,
} from '../../../runtime/facets/hooks';
import { useLatestCallback } from '../../../runtime/facets/latestCallback';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { createStaticFacet, type Facet, NO_VALUE } from '../../../runtime/facets/values';
import { PlatformContext } from '../../../runtime/services/devices/deviceContexts';
import { useFeatureFlag } from '../../../runtime/services/features/featureFlags';
import { useIsOnScreen } from '../../../runtime/services/routing';
import { useTranslation } from '../../../runtime/services/translation';
import type { ListedFriend } from '../friends/friendsList';
import { PlayerListItem, type PlayerListItemProps } from '../players/playerListItem';
import type { PlayerPlatform, PlayerRowItem } from '../players/playerRow';
import { AddFriendsButton } from './addFriendsButton';
import { useIsAdHocMode } from './adHocMode';
import { countPages, findFirstRow, listFriendSections } from './friendSections';
import { FriendsDrawerBanners } from './friendsDrawerBanners';
import { OwnProfileRow } from './ownProfileRow';

type Friends = Facet<readonly ListedFriend[]>;

const emptyListFacet: Friends = createStaticFacet([]);

/** The list gets shorter before its rows go. */
const SHORTENED_LIST_DELAY_MS = 30;

function platformName(platform: Platform): PlayerPlatform | undefined {
  if (isPlayStationPlatform(platform)) return 'playstation';
  return isNintendoPlatform(platform) ? 'switch' : undefined;
}

const rowAlias = (sectionIndex: number, index: number) => `friend-list-item-${sectionIndex}-${index}`;

interface PagesOptions {
  drawerOpen: Facet<boolean>;
  loading: Facet<boolean>;
  totalPages: Facet<number>;
  scrollRef: RefObject<HTMLElement | null>;
  focusFirstRow(): void;
}

/** The page that is shown: the first one again each time that the drawer opens. */
function useCurrentPage({ drawerOpen, loading, totalPages, scrollRef, focusFirstRow }: PagesOptions) {
  const setFocus = useSetFocus();
  const [page, setPage] = useFacetState(1);
  const isShown = useFacetMap(
    (isOpen, isOnScreen) => isOpen && isOnScreen,
    [],
    [drawerOpen, useIsOnScreen()],
  );
  useKeptCurrent(isShown);
  const scrollToTop = useLatestCallback(() => {
    if (scrollRef.current) scrollRef.current.scrollTop = 0;
  });
  const startAtTop = useLatestCallback(() => {
    scrollToTop();
    // friends also come and go while the player looks at something else
    if (isShown.get() === true) focusFirstRow();
  });

  useFacetEffect(
    (total) => {
      const current = page.get();
      if (total === 0 || current === NO_VALUE || current <= total) return undefined;
      setPage(total);
      const timer = setTimeout(startAtTop, SHORTENED_LIST_DELAY_MS);
      return () => clearTimeout(timer);
    },
    [page, setPage, startAtTop],
    [totalPages],
  );
  useFacetEffect(
    (isOpen, isLoading) => {
      if (isLoading) return undefined;
      if (!isOpen) scrollToTop();
      if (isShown.get() !== true) return undefined;
      setPage(1);
      // the opening drawer first gives the focus back to what had it last
      return nextFrame(() => setFocus('own-profile'));
    },
    [setPage, setFocus, scrollToTop, isShown],
    [drawerOpen, loading],
  );

  const turnTo = (next: number) => {
    if (next === page.get()) return;
    setPage(next);
    nextFrame(startAtTop);
  };
  return { page, turnTo };
}

interface FriendListProps
  extends Pick<SectionListProps<PlayerRowItem>, 'spinnerBackgroundColor' | 'showSpinnerBorder'>,
    Pick<PlayerListItemProps, 'profileEntryPoint'> {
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
  const isAdHoc = useFacetUnwrap(useIsAdHocMode()) === true;
  const setFocus = useSetFocus();
  const scrollRef = useRef<HTMLElement>(null);
  const totalPages = useFacetMap(countPages, [], [friendsOnline, friendsOffline]);
  const { page, turnTo } = useCurrentPage({
    drawerOpen,
    loading,
    totalPages,
    scrollRef,
    focusFirstRow() {
      const current = sections.get();
      if (current !== NO_VALUE) setFocus(rowAlias(findFirstRow(current), 0));
    },
  });
  const sections = useFacetMemo(
    (current, online, offline, incoming, outgoing, { platformFriends }, account, platform) => {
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
  const header = hasNewDrawer ? undefined : (
    <>
      {!isAdHoc && <FriendsDrawerBanners screenAnalyticsId={screenAnalyticsId} />}
      <OwnProfileRow
        {...row}
        loading={loading}
        testId="friend-list-own-profile"
        heading={
          <>
            <Spacing size={2} />
            <SectionTitleTag role="informativeTint" label={t('.you')} />
          </>
        }
      />
      <Spacing size={2} />
      {!isAdHoc && (
        <>
          <AddFriendsButton screenAnalyticsId={screenAnalyticsId} />
          <Spacing size={2} />
        </>
      )}
    </>
  );
  const footer = !isAdHoc && (
    <>
      {hasNewDrawer && (
        <>
          <Spacing size={2} />
          <BevelDivider />
          <Spacing size={2} />
          <AddFriendsButton screenAnalyticsId={screenAnalyticsId} />
        </>
      )}
      <Spacing size={2} />
      <Pagination
        totalPages={totalPages}
        currentPage={page}
        onChange={turnTo}
        maxIndices={5}
        middleSpacingsSize={2}
        unlockMaxWidth
      />
      <InputLegend.Space />
    </>
  );
  return (
    <SectionList
      {...spinner}
      data={sections}
      loading={loading}
      scrollRef={scrollRef}
      delegateFocusByAlias="own-profile"
      header={header}
      footer={footer}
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
