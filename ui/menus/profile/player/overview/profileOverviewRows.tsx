/*
 * Puts together the overview of a profile: an optional feedback prompt, a banner for followers,
 * the linked platform account, and rows that lead to friends, followers, screenshots and
 * achievements. Feature flags and whether the profile is the viewer's own decide which of these
 * appear. The rows read their numbers from shared facets, while the profile facet supplies names,
 * relation and ids. Most rows share one row component, and the two screenshot rows also share a
 * hook that prepares their texts.
 */
import { useContext } from 'react';
import noAchievements from '#assets/achievements-on-preview.png';
import { Button } from '#controls/button/button';
import { Icons } from '#kit/icons/icons';
import { BevelDivider } from '#kit/layout/bevelDivider';
import { ListItem } from '#kit/lists/listItem';
import { ArtMessage } from '#kit/messages/artMessage';
import { Banner } from '#kit/messages/banner/banner';
import { canOpenWebLinks } from '#kit/permissions/platforms';
import { useOpenHelp } from '#kit/shared/openHelp';
import { nameOf } from '#menus/social/friends/profileRecords';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { HelpLink, PlayerRelation, ProfileLoadState } from '#runtime/catalogue/enums';
import {
  followersListFacet,
  type PlayerFollowingListData,
  type PlayerProfile,
  playerFollowingListFacet,
} from '#runtime/catalogue/players';
import {
  playerAchievementsFacet,
  playerShowcasedGalleryFacet,
  screenshotGalleryFacet,
} from '#runtime/catalogue/progress';
import { isAnyBetaSelector, playerAchievementsLoadedSelector } from '#runtime/catalogue/selectors';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { showcaseQuery } from '../../screenshots/screenshotPaths';
import { useHasShowcase } from '../../screenshots/showcase/hasShowcase';
import { useIsAchievementsHidden } from '../target/achievementsHidden';
import { hasLinkedPlatformProfile, isOwnProfile } from '../target/profileErrors';
import { useTabButton } from '../target/tabButton';
import { LinkedPlatformAccount } from './linkedPlatformAccount';
import { OverviewRow } from './overviewRow';

interface ProfileProps {
  profile: Facet<PlayerProfile>;
}

/** The drawer beside the profile shows the player's own friends. */
const useHasFriendsDrawer = () => useFeatureFlag('zodired.friendsDrawerOnMultipleScreens');

/** What a player has on their profile, each with the way to it. */
export function ProfileOverviewRows({ profile }: ProfileProps) {
  const isOwn = useFacetMap(isOwnProfile, [], [profile]);
  // On one's own profile the drawer takes the place of the friends row; on another player's
  // profile the row stays, as the drawer shows the viewer's friends.
  const hasDrawer = useHasFriendsDrawer();
  const hasGallery = useFeatureFlag('zodired.screenshotsGallery');
  const hasShowcase = useHasShowcase();
  // The friends row is left out in one case alone: own profile with drawer. Followers and the full
  // gallery belong to one's own profile, the showcase to other players'. The hooks inside the
  // markup are called on each render, whatever the mounts show, and must not move behind a
  // condition.
  return (
    <>
      {useFeatureFlag('zodired.profileFeedback') && <FeedbackPrompt />}
      <FollowBackBanner profile={profile} />
      <Mount when={useFacetMap(hasLinkedPlatformProfile, [], [profile])}>
        <LinkedPlatformAccount profile={profile} />
        <Spacing size={2} />
      </Mount>
      <Mount when={useFacetMap((own) => !own || !hasDrawer, [hasDrawer], [isOwn])}>
        <FriendsRow profile={profile} />
      </Mount>
      <Mount when={isOwn}>
        <FollowersRow />
        {hasGallery && <ScreenshotsRow />}
      </Mount>
      <Mount when={isOwn} condition={false}>
        {hasShowcase && <ShowcaseRow profile={profile} />}
      </Mount>
      <AchievementsRow isOwn={isOwn} />
    </>
  );
}

/**
 * Shown only where the platform can open web links, since the button leads to a help page.
 */
function FeedbackPrompt() {
  const { t } = useTranslation('ProfileRoute');
  const openHelp = useOpenHelp(HelpLink.ProfileFeedbackMain);
  return (
    <Mount when={useFacetMap(canOpenWebLinks, [], [useContext(PlatformContext)])}>
      <Button Icon={Icons.ExternalLink} inputLegend={t('.feedbackButton')} onClick={openHelp}>
        {t('.feedbackButton')}
      </Button>
      <Text type="captionShort">{t('.feedbackText')}</Text>
      <Spacing size={2} />
    </Mount>
  );
}

function FollowBackBanner({ profile }: ProfileProps) {
  const { t } = useTranslation('ProfileRoute');
  // Holds only for a one-sided relation, where the player follows the viewer but not the other way
  // round. The relation is not looked at before zntState is Loaded, so the banner does not appear
  // while the profile is loading.
  const isFollower = useFacetMap(
    ({ state, data }) =>
      state.zntState === ProfileLoadState.Loaded && data.relation === PlayerRelation.Follower,
    [],
    [profile],
  );
  return (
    <Mount when={isFollower}>
      <Banner role="informative">
        <Banner.Text>
          {useFacetMap(({ data }) => t('.addFollowerBackBanner', [nameOf(data)]), [t], [profile])}
        </Banner.Text>
      </Banner>
      <Spacing size={2} />
    </Mount>
  );
}

/**
 * An empty list that is still loading does not count as having no friends, which keeps the row
 * from being disabled too early.
 */
const hasNoFriends = ({ isLoading, playerList }: PlayerFollowingListData) =>
  !isLoading && playerList.length === 0;

/**
 * The press handler and the gamepad alias, which the row requires, come from the spread
 * useTabButton.
 */
function FriendsRow({ profile }: ProfileProps) {
  const { t } = useTranslation('ProfileRoute');
  // The same flag decides on the wording. With the drawer this row is mounted just for other
  // players, so the name in the label is theirs and tells their friends from the viewer's own.
  const isNamed = useHasFriendsDrawer();
  const following = useSharedFacet(playerFollowingListFacet);
  // Made a string once, since both the value and the narration need it as text.
  const count = useFacetMap(({ playerList }) => `${playerList.length}`, [], [following]);
  return (
    <OverviewRow
      Icon={Icons.Friends}
      label={useFacetMap(
        ({ data }) => (isNamed ? t('.friendsItemLabelWithName', [nameOf(data)]) : t('.friendsItemLabel')),
        [t, isNamed],
        [profile],
      )}
      value={count}
      narration={useFacetMap(
        ({ data }, friends) =>
          isNamed
            ? t('.friendsNarrationWithName', [nameOf(data), friends])
            : t('.friendsNarration', [friends]),
        [t, isNamed],
        [profile, count],
      )}
      inputLegend={t('.friendsInputLegend')}
      isLoading={useFacetMap(({ isLoading }) => isLoading, [], [following])}
      disabled={useFacetMap(hasNoFriends, [], [following])}
      {...useTabButton('friends-list')}
    />
  );
}

function FollowersRow() {
  const { t } = useTranslation('ProfileRoute');
  const hasDrawer = useHasFriendsDrawer();
  // While loading, the count is 0 even if an older list is still there. The row then shows 0 and
  // is disabled, as no loading flag is passed to it.
  const count = useFacetMap(
    ({ isLoading, playerList }) => (isLoading ? 0 : playerList.length),
    [],
    [useSharedFacet(followersListFacet)],
  );
  // rows that can be pressed have an edge of their own
  const isBelowFlatRow = useFacetMap(
    (following, followers) => !hasDrawer && hasNoFriends(following) && followers === 0,
    [hasDrawer],
    [useSharedFacet(playerFollowingListFacet), count],
  );
  // The divider appears if the friends row is above and neither row can be pressed: no drawer,
  // friends loaded with none, and followers at 0. With the drawer there is no friends row above,
  // so no divider is needed, and this row shows its own icon instead of just keeping the place
  // free.
  return (
    <>
      <Mount when={isBelowFlatRow}>
        <BevelDivider role="neutral80" />
      </Mount>
      <OverviewRow
        Icon={Icons.Followers}
        isIconShown={hasDrawer}
        label={t('.followersItemLabel')}
        value={useFacetMap((followers) => `${followers}`, [], [count])}
        narration={useFacetMap((followers) => t('.followersNarration', [`${followers}`]), [t], [count])}
        inputLegend={t('.followersInputLegend')}
        disabled={useFacetMap((followers) => followers === 0, [], [count])}
        {...useTabButton('followers-list')}
      />
    </>
  );
}

/**
 * The part that the viewer's own gallery and another player's showcase have in common, which lets
 * one hook serve both.
 */
interface Gallery {
  count: number;
  maxScreenshots: number;
  isLoadingCount: boolean;
}

/**
 * Returns the props that the two gallery rows share, to be spread into the row. Label, alias and
 * press handler are left to the caller.
 */
function useGalleryRow(gallery: Facet<Gallery>) {
  const { t } = useTranslation('ProfileRoute');
  // Builds the argument list for useFacetMap, so that value and narration differ in their key
  // alone. The tuple type from as const is what allows it to be spread into the call. With count
  // 12 and maxScreenshots 50, both texts receive '12' and '50'.
  const describe = (key: '.listItemFractionValue' | '.screenshotsNarration') =>
    [
      ({ count, maxScreenshots }: Gallery) => t(key, [`${count}`, `${maxScreenshots}`]),
      [t, key],
      [gallery],
    ] as const;
  return {
    Icon: Icons.Album,
    value: useFacetMap(...describe('.listItemFractionValue')),
    narration: useFacetMap(...describe('.screenshotsNarration')),
    inputLegend: t('.screenshotsInputLegend'),
    isLoading: useFacetMap(({ isLoadingCount }) => isLoadingCount, [], [gallery]),
  };
}

/**
 * Has no disabled state, so the gallery can be opened even with no screenshots in it.
 */
function ScreenshotsRow() {
  const { t } = useTranslation('ProfileRoute');
  const { push } = useRouterApi();
  return (
    <>
      <Spacing size={2} />
      <OverviewRow
        {...useGalleryRow(useSharedFacet(screenshotGalleryFacet))}
        label={t('.screenshotsItemLabel')}
        gamepadAlias="profile-screenshots-button"
        onClick={() => push('/screenshot-gallery')}
      />
    </>
  );
}

function ShowcaseRow({ profile }: ProfileProps) {
  const { t } = useTranslation('ProfileRoute');
  const { push } = useRouterApi();
  const gallery = useSharedFacet(playerShowcasedGalleryFacet);
  // The outer function takes the profile and returns the press handler. Zuid, name and relation
  // travel in the query, so the showcase route learns from its path whose pictures to show.
  const open = useFacetCallback(
    ({ data: { zuid, zntName, relation } }) =>
      () =>
        push(`/screenshot-showcase?${showcaseQuery({ zuid, playerName: zntName, relation })}`),
    [push],
    [profile],
  );
  // Disabled only after loading has ended with a count of 0; while it is loading, the row can
  // still be pressed.
  return (
    <>
      <Spacing size={2} />
      <OverviewRow
        {...useGalleryRow(gallery)}
        label={t('.showcaseItemLabel')}
        gamepadAlias="profile-showcase-button"
        disabled={useFacetMap(({ count, isLoadingCount }) => !isLoadingCount && count === 0, [], [gallery])}
        onClick={open}
      />
    </>
  );
}

/**
 * The preview message and the row have separate conditions, so the message does not replace the
 * row.
 */
function AchievementsRow({ isOwn }: { isOwn: Facet<boolean> }) {
  const { t } = useTranslation('ProfileRoute');
  const { push } = useRouterApi();
  const achievements = useSharedFacet(playerAchievementsFacet);
  // Both must hold: achievements are not hidden, and they have been loaded. That keeps the numbers
  // below from being shown before they arrive.
  const isShown = useFacetMap(
    (isHidden, isLoaded) => !isHidden && isLoaded,
    [],
    [useIsAchievementsHidden(), useSharedFacet(playerAchievementsLoadedSelector)],
  );
  // Pairs what has been reached with its maximum, as the strings that the translations take: 30 of
  // 120 achievements gives done as '30' and '120'. Value, narration and the cell at the row's end
  // read the same pairs, so they cannot disagree.
  const counts = useFacetMap(
    ({ data }) => ({
      done: [`${data.achievementsUnlocked}`, `${data.maxAchievements}`],
      renown: [`${data.currentRenown}`, `${data.maxRenown}`],
    }),
    [],
    [achievements],
  );
  // On another player's profile the row still shows the numbers but is disabled, as the path it
  // opens names no player. The narration includes the renown because the cell that shows it is a
  // child of the row and not part of its value.
  return (
    <>
      <Mount when={useSharedFacet(isAnyBetaSelector)}>
        <Spacing size={2} />
        <ArtMessage
          title={t('.achievementsInPreviewTitle')}
          text={t('.achievementsInPreviewDesc')}
          imgSrc={noAchievements}
        />
      </Mount>
      <Mount when={isShown}>
        <Spacing size={2} />
        <OverviewRow
          Icon={Icons.Achievements}
          label={t('.achievementsItemLabel')}
          value={useFacetMap(({ done }) => t('.listItemFractionValue', done), [t], [counts])}
          narration={useFacetMap(
            ({ done, renown }) =>
              joinNarration([t('.achievementsNarration', done), t('.renownNarration', renown)]),
            [t],
            [counts],
          )}
          inputLegend={t('.achievementsInputLegend')}
          gamepadAlias="profile-achievements-button"
          disabled={useFacetMap((own) => !own, [], [isOwn])}
          onClick={() => push('/achievements')}
        >
          <ListItem.Cell direction="row">
            <Icons.Renown />
            <Spacing size={1} />
            <Text type="captionShort" variant="dimmer">
              {useFacetMap(({ renown }) => t('.listItemFractionValue', renown), [t], [counts])}
            </Text>
          </ListItem.Cell>
        </OverviewRow>
      </Mount>
    </>
  );
}
