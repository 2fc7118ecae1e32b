import { type ComponentType, useMemo } from 'react';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { type PlayerIds, usePlayerProfileRecord } from '#menus/social/friends/profileRecords';
import { Spacing } from '#primitives/spacing';
import { PlayerRelation, ProfileLoadState } from '#runtime/catalogue/enums';
import {
  type PlayerProfile,
  ProfileErrorCode,
  playerProfileFacet,
  userAccountFacet,
} from '#runtime/catalogue/players';
import { deviceInformationFacet } from '#runtime/catalogue/runtimeServices';
import { Mount, UnwrapFacet, WhenValue } from '#runtime/facets/components';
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

/** Keeps the last value while there is none, as on screens that the player has left for a moment. */
function useLastValue<T>(facet: Facet<T | undefined>): Facet<T> {
  const [last, setLast] = useFacetState<T>(NO_VALUE);
  useFacetEffect(
    (value) => {
      if (value !== undefined) setLast(() => value as T);
    },
    [setLast],
    [facet],
  );
  return last;
}

/** Loads the profile whenever it is opened, shows another player, or the player has signed in. */
function useProfileLoads(target: Facet<PlayerIds>): Facet<number> {
  const [loads, setLoads] = useFacetState(0);
  const { load, isReady } = useLoadProfile();
  const isSigningIn = useFacetMap(
    ({ isSignInInProgress }) => isSignInInProgress,
    [],
    [useSharedFacet(userAccountFacet)],
  );
  useFacetEffect(
    (ids, isBusy) => {
      if (isBusy) return;
      load(ids);
      setLoads((count) => (count === NO_VALUE ? 1 : count + 1));
    },
    [load, setLoads],
    [target, isSigningIn, isReady],
  );
  return loads;
}

/** What takes the place of a profile's tabs, by the path. */
const screensOfTheirOwn = new Map<string | undefined, ComponentType<{ profile: Facet<PlayerProfile> }>>([
  ['friends-list', ProfileFriendsListRoute],
  ['followers-list', ProfileFollowersListRoute],
  ['compare-stats', CompareStatsRoute],
  ['set-featured-screenshot', SetFeaturedScreenshotTab],
]);

/** A player: who they are, what they have done, and whom they know. */
export function ProfileRoute() {
  const target = useProfileTarget();
  const loads = useProfileLoads(target);
  const profile = useLastValue(usePlayerProfileRecord(target));
  const params = useRouteParams();
  const tab = useLastValue(useFacetMap((current) => current.tab, [], [params]));
  const zuid = useLastValue(useFacetMap((ids): string | undefined => ids.zuid, [], [target]));
  const count = useFacetMap(
    (number, current) => (screensOfTheirOwn.has(current.tab) ? NO_VALUE : number),
    [],
    [loads, params],
  );
  return (
    <ProfileLoadsContext value={useMemo(() => ({ count, reported: new Map() }), [count])}>
      <WhenValue data={profile}>
        <UnwrapFacet data={tab}>
          {(name) => {
            const Screen = screensOfTheirOwn.get(name);
            return Screen ? (
              <Screen profile={profile} />
            ) : (
              <Profile profile={profile} zuid={zuid} target={target} />
            );
          }}
        </UnwrapFacet>
      </WhenValue>
    </ProfileLoadsContext>
  );
}

interface ProfileProps {
  profile: Facet<PlayerProfile>;
  zuid: Facet<string>;
  target: Facet<PlayerIds>;
}

function describeTitle({ state, data }: PlayerProfile): string {
  if (data.relation === PlayerRelation.Self) return '';
  if (data.zuid && state.zntState === ProfileLoadState.Loaded) return data.zntName;
  return data.platformId && state.platformState === ProfileLoadState.Loaded ? data.platformName : '';
}

function Profile({ profile, zuid, target }: ProfileProps) {
  const { t } = useTranslation('ProfileRoute');
  const { load } = useLoadProfile();
  const errorCode = useFacetMap(
    (current, account, { isOnline }) => profileScreenErrorCode(current, account, isOnline),
    [],
    [profile, useSharedFacet(userAccountFacet), useSharedFacet(deviceInformationFacet)],
  );
  const hasError = useFacetMap((code) => code !== ProfileErrorCode.None, [], [errorCode]);
  const retry = useFacetCallback(
    (ids, profiles) => () => {
      load(ids);
      profiles.refetchProfile(ids.zuid, ids.platformId);
    },
    [load],
    [target, useSharedFacet(playerProfileFacet)],
  );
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
