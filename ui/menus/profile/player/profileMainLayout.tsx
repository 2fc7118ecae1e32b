/*
 * Lays out a profile that can be shown as a card beside either its tabs or the reason why they are
 * kept away. The profile, the account and the privacy record are combined into one error code,
 * which decides between the two, and into a waiting state, which holds back the tab bar and marks
 * the card and the overview as loading. The same code also keeps back the featured screenshot,
 * which reaches the cards through a context. A load is reported from the records themselves, once
 * they allow the profile to be seen.
 */
import { useMemo, useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { useSetFocus } from '#focus/contexts';
import { TabBar } from '#kit/controls/tabs/tabBar';
import { TabPanel } from '#kit/controls/tabs/tabPanel';
import { Grid } from '#kit/layout/grid';
import { profileTabPath } from '#menus/social/friends/profilePaths';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { ProfileLoadState } from '#runtime/catalogue/enums';
import {
  AvatarState,
  type PlayerProfile,
  ProfileErrorCode,
  playerPrivacyFacet,
  userAccountFacet,
} from '#runtime/catalogue/players';
import { playerShowcasedGalleryFacet, screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { PrivacyTag } from '#runtime/catalogue/runtimeServices';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouteParams, useRouterApi, useSearchParams } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useFireTelemetryEvent } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useRecordOfPlayer } from '../recordOfPlayer';
import { useHasShowcase } from '../screenshots/showcase/hasShowcase';
import { FeaturedScreenshotContext } from './card/featuredScreenshot';
import { NarrowPlayerCard, PlayerCard, ReportButtonLocation } from './card/playerCard';
import { useOncePerLoad } from './oncePerLoad';
import { LinkedPlatformAccount } from './overview/linkedPlatformAccount';
import { ProfileOverviewTab } from './overview/profileOverviewTab';
import { ProfileStatsTab } from './stats/profileStatsTab';
import { ProfileErrorState } from './target/profileErrorState';
import {
  hasLinkedPlatformProfile,
  isOwnProfile,
  isPlatformOnlyProfile,
  type Privacy,
  profileAccessErrorCode,
} from './target/profileErrors';

/**
 * The route's screen layout names the same alias as the place where its focus goes, so the two
 * have to change together.
 */
const CARD_ALIAS = 'player-card-scroll-view';

interface ProfileMainLayoutProps {
  profile: Facet<PlayerProfile>;
  /** Of the player whose profile is asked for. */
  zuid: Facet<string>;
}

/**
 * Stands in until there is a record for the player asked for. Viewing counts as allowed so that no
 * refusal flashes up, while `loaded` keeps the tab bar waiting.
 */
const unknownPrivacy: Privacy = { loaded: false, data: { viewTargetProfile: true } };

/** The player's card beside the tabs that tell more. */
export function ProfileMainLayout({ profile, zuid }: ProfileMainLayoutProps) {
  const account = useSharedFacet(userAccountFacet);
  const privacy = useFacetMap(
    (known): Privacy => known ?? unknownPrivacy,
    [],
    [useRecordOfPlayer(playerPrivacyFacet, zuid)],
  );
  const errorCode = useFacetMap(profileAccessErrorCode, [], [profile, account, privacy]);
  const hasError = useFacetMap((code) => code !== ProfileErrorCode.None, [], [errorCode]);
  // Waiting makes sense only where an answer on privacy is to come: for a signed-in player, or one
  // signing in, who looks at somebody else with a zuid. For '1002' it is true until the record has
  // loaded. For one's own profile, or an empty zuid, it is false from the start.
  const isWaiting = useFacetMap(
    (id, current, { isLoggedInWithOrvantaAccount, isSignInInProgress }, { loaded }) =>
      id !== '' &&
      (isLoggedInWithOrvantaAccount || isSignInInProgress) &&
      !isOwnProfile(current) &&
      !isPlatformOnlyProfile(current) &&
      !loaded,
    [],
    [zuid, profile, account, privacy],
  );
  useLoadedTelemetry(profile, privacy);
  const setFocus = useSetFocus();
  // Undefined until the first player is shown. From 1002 to 1003 the focus moves to the card,
  // since what had it before belonged to the other player.
  const shownZuid = useRef<string>(undefined);
  useFacetEffect(
    (id) => {
      // the first one gets the focus with the screen
      if (shownZuid.current !== undefined && shownZuid.current !== id) setFocus(CARD_ALIAS);
      shownZuid.current = id;
    },
    [setFocus],
    [zuid],
  );
  const player = useFacetMap(({ data }) => data, [], [profile]);
  return (
    <FeaturedScreenshotContext value={useFeaturedScreenshot(zuid, errorCode)}>
      <Grid narrowBreakpointWidth={70}>
        <Spacing size={2} />
        <Grid.Row fullHeight>
          <CardColumn profile={profile} isWaiting={isWaiting} />
          <Grid.Column wideSize={8} narrowSize={8}>
            <Mount when={hasError}>
              <ScrollView>
                <NarrowPlayerCard player={player} />
                <Mount when={useFacetMap(hasLinkedPlatformProfile, [], [profile])}>
                  <LinkedPlatformAccount profile={profile} />
                  <Spacing size={2} />
                </Mount>
                <ProfileErrorState errorMessage={errorCode} zuid={zuid} />
                <InputLegend.Space />
              </ScrollView>
            </Mount>
            <Mount when={hasError} condition={false}>
              <Mount when={isWaiting} condition={false}>
                <ProfileTabBar />
              </Mount>
              <TabPanel tab="overview">
                <ProfileOverviewTab profile={profile} loading={isWaiting} />
              </TabPanel>
              <TabPanel tab="stats">
                <ProfileStatsTab profile={profile} />
              </TabPanel>
            </Mount>
          </Grid.Column>
        </Grid.Row>
      </Grid>
    </FeaturedScreenshotContext>
  );
}

/** In narrow windows the card stands above the tabs' content. */
function CardColumn({ profile, isWaiting }: { profile: Facet<PlayerProfile>; isWaiting: Facet<boolean> }) {
  const hasReportButton = useFeatureFlag('zodired.surfaceProfileReportButton');
  // The platform's load state counts as soon as there is a platform id, otherwise the other one:
  // with '7' it is `platformState`, with '' it is `zntState`. A requested avatar keeps the card
  // busy even after the record has loaded.
  const isBusy = useFacetMap(
    ({ state, data }, waits) => {
      const loadState = data.platformId ? state.platformState : state.zntState;
      return waits || loadState === ProfileLoadState.Loading || data.avatarState === AvatarState.Requested;
    },
    [],
    [profile, isWaiting],
  );
  const player = useFacetMap(({ data }) => data, [], [profile]);
  // Stands after the other hooks, so that a change of width does not alter how many of them run.
  // The narrow card is then shown by the overview and by the error view.
  if (useBreakpoint() === 'narrow') return null;
  return (
    <Grid.Column wideSize={4} narrowSize={0}>
      <ScrollView
        loading={isBusy}
        delegateFocusFromMemory
        gamepadAlias={CARD_ALIAS}
        delegateFocusByAlias="player-card-action-button"
      >
        <PlayerCard
          player={player}
          reportLocation={hasReportButton ? ReportButtonLocation.ButtonIfWide : ReportButtonLocation.Options}
        />
        <InputLegend.Space />
      </ScrollView>
    </Grid.Column>
  );
}

const TABS = 'profile-tabs';

/**
 * The values are the same names that the tab panels above and the path use.
 */
const tabs = [
  { value: 'overview', label: '.overviewTabButtonLabel' },
  { value: 'stats', label: '.statsTabButtonLabel' },
] as const;

function ProfileTabBar() {
  const { t } = useTranslation('ProfileRoute');
  const { replace } = useRouterApi();
  const setFocus = useSetFocus();
  // The search parameters go along, so the tab opens for the same player: from
  // /profile/overview?zuid=1002 to /profile/stats?zuid=1002. Replacing the path adds no step to
  // the history, so one step back still leaves the profile.
  const choose = useFacetCallback(
    (params) => (tab: string) => {
      setFocus(TabBar.getFocusAlias(TABS, tab));
      replace(profileTabPath(tab, params));
    },
    [setFocus, replace],
    [useSearchParams()],
  );
  return (
    <TabBar
      gamepadAliasNamespace={TABS}
      enableGamepadShortcuts
      narrationTitle={t('.narration.title')}
      tabs={tabs.map(({ value, label }) => ({ value, label: t(label) }))}
      value={useFacetMap(({ tab }) => tab ?? '', [], [useRouteParams()])}
      onChange={choose}
    />
  );
}

/**
 * With these codes the featured screenshot is withheld too, although the card itself stays on the
 * screen.
 */
const hidesPictures: readonly ProfileErrorCode[] = [
  ProfileErrorCode.NotAllowedToViewProfilesAdult,
  ProfileErrorCode.NotAllowedToViewProfilesChild,
];

function useFeaturedScreenshot(zuid: Facet<string>, errorCode: Facet<ProfileErrorCode>) {
  const hasShowcase = useHasShowcase();
  // Picks the gallery by whose profile it is: the player's own, or the one filled for others.
  // Undefined means that there is no picture to show, and the two facets below turn it into an
  // empty source that is not loading.
  const featured = useFacetMap(
    (id, code, { currentZuid, isLoggedInWithOrvantaAccount }, own, others) => {
      if (!hasShowcase || id === '' || !isLoggedInWithOrvantaAccount || hidesPictures.includes(code))
        return undefined;
      return id === currentZuid ? own : others;
    },
    [hasShowcase],
    [
      zuid,
      errorCode,
      useSharedFacet(userAccountFacet),
      useSharedFacet(screenshotGalleryFacet),
      useSharedFacet(playerShowcasedGalleryFacet),
    ],
  );
  const src = useFacetMap((gallery) => gallery?.featuredScreenshot ?? '', [], [featured]);
  const isLoading = useFacetMap((gallery) => gallery?.isLoadingFeaturedScreenshot ?? false, [], [featured]);
  // Both facets keep their identity, and so does this object. A new picture reaches the cards
  // through the facets, without rendering all users of the context again.
  return useMemo(() => ({ src, isLoading }), [src, isLoading]);
}

function useLoadedTelemetry(profile: Facet<PlayerProfile>, privacy: Facet<Privacy>): void {
  const fireEvent = useFireTelemetryEvent();
  // The check of `loaded` is needed beside the error code, because an unanswered privacy record
  // gives no error either. Unlike `isWaiting`, this waits for the record on one's own profile as
  // well.
  const isLoaded = useFacetMap(
    (current, account, known) =>
      current.state.zntState === ProfileLoadState.Loaded &&
      known.loaded &&
      // not from `errorCode`, which follows these records a moment later
      profileAccessErrorCode(current, account, known) === ProfileErrorCode.None,
    [],
    [profile, useSharedFacet(userAccountFacet), privacy],
  );
  const report = useFacetCallback(
    ({ data }) =>
      () =>
        fireEvent('ProfileLoaded', {
          profileZuid: { value: data.zuid, privacyTag: PrivacyTag.EUPI },
          relationToCurrentUser: { value: data.relation, privacyTag: PrivacyTag.SystemMetadata },
        }),
    [fireEvent],
    [profile],
  );
  // What has been reported is kept by the route, outside this layout, so leaving the tabs and
  // coming back does not report the same load again.
  useOncePerLoad('ProfileLoaded', isLoaded, report);
}
