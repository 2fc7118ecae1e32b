/*
 * Finds out which player the path asks for, loads them and shows either the profile with its tabs
 * or a screen of its own, such as the friends list. The target drives both the loading and the
 * search for the record, and until there is a record a waiting screen offers the way back. Counted
 * loads are shared through a context with a map of what was reported for them, which lets the
 * telemetry below report once per load. Errors that concern the whole profile replace the main
 * layout and offer a retry.
 */
import { type ComponentType, useEffect, useMemo, useRef } from 'react';
import { useSetFocusWhenPossible } from '#focus/contexts';
import { TabContent } from '#kit/controls/tabs/tabPanel';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { findProfile } from '#menus/social/friends/profileRecords';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { newForEachVisit } from '#router/newForEachVisit';
import { PlayerRelation, ProfileLoadState } from '#runtime/catalogue/enums';
import {
  type PlayerProfile,
  ProfileErrorCode,
  playerProfileFacet,
  userAccountFacet,
} from '#runtime/catalogue/players';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { Mount, UnwrapFacet, With } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouteParams } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { ProfileFollowersListRoute } from './lists/profileFollowersListRoute';
import { ProfileFriendsListRoute } from './lists/profileFriendsListRoute';
import { ProfileLoadsContext } from './oncePerLoad';
import { ProfileMainLayout } from './profileMainLayout';
import { SetFeaturedScreenshotTab } from './setFeaturedScreenshotTab';
import { CompareStatsRoute } from './stats/compareStatsRoute';
import { useLoadProfile } from './target/loadProfile';
import { ProfileErrorState } from './target/profileErrorState';
import { profileScreenErrorCode } from './target/profileErrors';
import { useProfileTarget } from './target/profileTarget';
import { tabButtonAlias } from './target/tabButton';

type Target = ReturnType<typeof useProfileTarget>;

/**
 * Loads the profile whenever it is shown or the player has signed in. The result counts how often, without what is
 * loaded for somebody who is signed out: there is nothing to tell of that.
 */
function useProfileLoads(target: Target): Facet<number> {
  // Starts at 0, so the first load by a signed-in player makes it 1.
  const [count, setCount] = useFacetState(0);
  const { load, isReady } = useLoadProfile();
  useFacetEffect(
    (player) => {
      // Nothing is loaded while a sign-in is going on. When it ends the target changes and the
      // effect runs again, which gives one load instead of one before and one after.
      if (!player || player.isSigningIn) return;
      load(player);
      // The updater may be handed `NO_VALUE` instead of a number, and adding to that would not
      // give a count.
      if (player.isSignedIn) setCount((last) => (last === NO_VALUE ? 1 : last + 1));
    },
    [load, setCount],
    [target, isReady],
  );
  return count;
}

/** What takes the place of a profile's tabs, by the path. */
const screensOfTheirOwn = new Map<string | undefined, ComponentType<{ profile: Facet<PlayerProfile> }>>([
  ['friends-list', ProfileFriendsListRoute],
  ['followers-list', ProfileFollowersListRoute],
  ['compare-stats', CompareStatsRoute],
  ['set-featured-screenshot', SetFeaturedScreenshotTab],
]);

/** Back from it, the focus is on the button that had led there. */
function ScreenOfItsOwn({ tab, profile }: { tab: string | undefined; profile: Facet<PlayerProfile> }) {
  const setFocusWhenPossible = useSetFocusWhenPossible();
  const last = useRef(tab);
  // Leaving 'friends-list' for 'overview' puts the focus on the button of the friends list. The
  // way there does nothing, as 'overview' is not in the map. The old tab has to be compared before
  // it is overwritten.
  useEffect(() => {
    if (last.current !== tab && screensOfTheirOwn.has(last.current))
      setFocusWhenPossible(tabButtonAlias(last.current));
    last.current = tab;
  }, [tab, setFocusWhenPossible]);
  // For a tab there is no entry and nothing is rendered, but the component itself stays mounted,
  // which is how it remembers where the player came from.
  const Screen = screensOfTheirOwn.get(tab);
  return Screen && <Screen profile={profile} />;
}

/** The way back, while the game has no record of the player. */
function AwaitedProfile() {
  const { t } = useTranslation('ProfileRoute');
  return (
    <ZodiredScreenLayout title={t('.headerSelf')} gamepadAlias="profile-route">
      <ScrollView loading />
    </ZodiredScreenLayout>
  );
}

/** A player: who they are, what they have done, and whom they know. */
export const ProfileRoute = newForEachVisit(() => {
  const target = useProfileTarget();
  const count = useProfileLoads(target);
  const profile = useFacetMap(
    // while it is hidden, it stays as it is
    ({ playerProfiles }, player) => (player ? findProfile(playerProfiles, player) : NO_VALUE),
    [],
    [useSharedFacet(playerProfileFacet), target],
  );
  const tab = useFacetMap((params) => params.tab, [], [useRouteParams()]);
  // True for 'stats', for no tab at all and for a name that is not in the map. False for
  // 'friends-list' and the other screens of their own.
  const hasTabs = useFacetMap((name) => !screensOfTheirOwn.has(name), [], [tab]);
  // The context value is made again only if the count facet itself is replaced, not when its
  // number changes. The map thus lives on while the player moves between the tabs and the other
  // screens.
  return (
    <ProfileLoadsContext value={useMemo(() => ({ count, reported: new Map() }), [count])}>
      <Mount when={useFacetMap((record) => record === undefined, [], [profile])}>
        <AwaitedProfile />
      </Mount>
      <With data={profile}>
        {(present) => (
          <>
            <UnwrapFacet data={tab}>{(name) => <ScreenOfItsOwn tab={name} profile={present} />}</UnwrapFacet>
            <TabContent isCurrent={hasTabs}>
              <Profile profile={present} target={target} />
            </TabContent>
          </>
        )}
      </With>
    </ProfileLoadsContext>
  );
});

interface ProfileProps {
  profile: Facet<PlayerProfile>;
  target: Target;
}

/**
 * Empty for oneself, and as long as no name has loaded. Of two accounts the one with the zuid goes
 * first: if it is still loading and the platform's record is there, the platform name is used.
 */
function describeTitle({ state, data }: PlayerProfile): string {
  if (data.relation === PlayerRelation.Self) return '';
  if (data.zuid && state.zntState === ProfileLoadState.Loaded) return data.zntName;
  return data.platformId && state.platformState === ProfileLoadState.Loaded ? data.platformName : '';
}

function Profile({ profile, target }: ProfileProps) {
  const { t } = useTranslation('ProfileRoute');
  const zuid = useFacetMap((player) => (player ? player.zuid : NO_VALUE), [], [target]);
  const { load } = useLoadProfile();
  const errorCode = useFacetMap(
    (current, account, { isOnline }) => profileScreenErrorCode(current, account, isOnline),
    [],
    [profile, useSharedFacet(userAccountFacet), useSharedFacet(deviceInformationFacet)],
  );
  const hasError = useFacetMap((code) => code !== ProfileErrorCode.None, [], [errorCode]);
  // Asks for the profile's record again besides loading the rest. It does not go through
  // `useProfileLoads`, so the count stays as it is after a retry.
  const retry = useFacetCallback(
    (player, profiles) => () => {
      if (!player) return;
      load(player);
      profiles.refetchProfile(player.zuid, player.platformId);
    },
    [load],
    [target, useSharedFacet(playerProfileFacet)],
  );
  // A failed profile gets the general title even if a name is known. An empty name from
  // `describeTitle` leads to the same title, so the heading is never left with a gap for the name.
  const title = useFacetMap(
    (current, failed) => {
      const name = failed ? '' : describeTitle(current);
      return name ? t('.headerOther', [name]) : t('.headerSelf');
    },
    [t],
    [profile, hasError],
  );
  return (
    <ZodiredScreenLayout
      title={title}
      screenAnalyticsId="Profile"
      gamepadAlias="profile-route"
      delegateByAlias="player-card-scroll-view"
      friendsDrawer={useFeatureFlag('zodired.friendsDrawerOnMultipleScreens')}
    >
      <Mount when={hasError}>
        <Grid narrowBreakpointWidth={70}>
          <Spacing size={2} />
          <MiddleColumn>
            <ProfileErrorState errorMessage={errorCode} zuid={zuid} onRetryLoad={retry} />
          </MiddleColumn>
        </Grid>
      </Mount>
      <Mount when={hasError} condition={false}>
        <ProfileMainLayout profile={profile} zuid={zuid} />
      </Mount>
    </ZodiredScreenLayout>
  );
}
