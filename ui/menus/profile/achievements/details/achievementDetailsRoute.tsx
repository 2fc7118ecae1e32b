/*
 * Turns the id in the route into the page of one achievement, with its loading, failure and
 * not-found cases. A wait that lasts too long swaps the page for an error message. The page looks
 * the achievement up by id, shows a skeleton until there is one, and goes back if loading ends
 * without it. Once found, it is passed to the card and, where a reward can be shown, to the reward
 * beside it. Focus is handed down by alias, from the layout to the details wrapper, then to the
 * reward column and its button.
 */
import { useContext, useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Landmark } from '#focus/engine/landmark';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { FirstMatch } from '#kit/shared/firstMatch';
import { NarrateText } from '#kit/shared/narrateText';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { newForEachVisit } from '#router/newForEachVisit';
import { decodePathValue } from '#router/routePatterns';
import { type Achievement, achievementsFacet } from '#runtime/catalogue/progress';
import { achievementByIdSelector, achievementsLoadedSelector } from '#runtime/catalogue/selectors';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { RouteParamsContext, useRouterApi } from '#runtime/services/routing';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { roundProgressCount } from '../achievements';
import { useLateLoading } from '../lateLoading';
import { AchievementDetails, AchievementSkeleton } from './achievementDetails';
import { AchievementReward } from './achievementReward';

/** One achievement, and what the player gets for it. */
export const AchievementDetailsRoute = newForEachVisit(() => {
  const { t } = useTranslation('AchievementDetailsRoute');
  const id = useFacetMap((params) => decodePathValue(params.id ?? ''), [], [useContext(RouteParamsContext)]);
  // The wait ends as soon as this one achievement is in the data, even if the rest is still
  // loading. It also ends when loading is done and the id is not there, so an unknown id leads to
  // the way back in AchievementPage and not to the error.
  const isShown = useFacetMap(
    ({ data }, isLoaded, shownId) => isLoaded || data.achievements.some((each) => each.id === shownId),
    [],
    [useSharedFacet(achievementsFacet), useSharedFacet(achievementsLoadedSelector), id],
  );
  // Both flags watch isShown, with limits of 1500 and 10,000. The loading message is mounted only
  // while the first is set and the second is not, so it goes away when the error takes the page's
  // place.
  const { isSlow, hasFailed } = useLateLoading(isShown);
  return (
    <ZodiredScreenLayout
      title={t('.title')}
      gamepadAlias="achievements-details-layout-content"
      delegateByAlias="achievements-details-wrapper"
    >
      <Mount when={useFacetMap((late, failed) => late && !failed, [], [isSlow, hasFailed])}>
        <NarrateText text={t('.narration.loadingMessage')} />
      </Mount>
      <FirstMatch
        cases={[
          [
            hasFailed,
            <Grid key="failed">
              <MiddleColumn wideSize={8} narrowSize={6}>
                <Spacing size={2} />
                <EmptyStateMessage gamepadAlias="ach-details-empty-state" text={t('.errorMessage')} />
              </MiddleColumn>
            </Grid>,
          ],
        ]}
      >
        <UnwrapFacet data={id}>{(current) => <AchievementPage id={current} />}</UnwrapFacet>
      </FirstMatch>
    </ZodiredScreenLayout>
  );
});

function AchievementPage({ id }: { id: string }) {
  const { goBack } = useRouterApi();
  const lookup = useSharedFacet(achievementByIdSelector(id));
  // Going back waits for isLoaded, because until then a missing achievement may just not have
  // arrived. Without that check the page would leave while its data was still on the way.
  useVisitEffect(
    (_visit, { isLoaded, achievement }) => {
      if (isLoaded && !achievement) goBack();
    },
    [goBack],
    [lookup],
  );
  // The achievement can show before isLoaded is true, but the paint marker waits for it. If
  // loading ends with no achievement, the skeleton stays up until the player is taken back.
  return (
    <UnwrapFacet data={lookup}>
      {({ isLoaded, achievement }) => (
        <>
          {achievement ? <Details achievement={achievement} /> : <LoadingDetails />}
          {isLoaded && <PaintMarker type="meaningful" renderingCompleted />}
        </>
      )}
    </UnwrapFacet>
  );
}

const LoadingDetails = () => (
  <Grid>
    <MiddleColumn wideSize={8} narrowSize={6}>
      <Spacing size={2} />
      <AchievementSkeleton />
    </MiddleColumn>
  </Grid>
);

/**
 * Builds the one text that is read out for the page, in the order state, date, name, description,
 * renown, progress. A renown of 0 is left out together with its label.
 */
function describe(
  { isLocked, dateUnlocked, name, description, renown, progress, progressTarget }: Achievement,
  { t, f }: ReturnType<typeof useTranslation>,
): string {
  // Progress is read out only while locked and strictly between 0 and 1. A progress of 0.256 is
  // read as 26%, and 0.996 is rounded to 100% although the achievement is still under way.
  const isUnderWay = isLocked && progress > 0 && progress < 1;
  const count = `${roundProgressCount(progress, progressTarget)}`;
  return joinWithPauses([
    t(isLocked ? '.narration.locked' : '.narration.completed'),
    dateUnlocked > 0 && f.formatDate(dateUnlocked),
    name,
    description,
    ...(renown === 0 ? [] : [t('.narration.renown'), `${renown}`]),
    ...(isUnderWay
      ? [
          t('.narration.progress'),
          t('.narration.percentage', [count, `${progressTarget}`]),
          `${Math.round(progress * 100)}%`,
        ]
      : []),
  ]);
}

function Details({ achievement }: { achievement: Achievement }) {
  const ref = useRef<HTMLElement>(null);
  const translation = useTranslation('AchievementDetailsRoute');
  const hasRewards = useFeatureFlag('zodired.achievementsReward');
  const canTrack = useFeatureFlag('zodired.newAchievementDesign');
  const { id, hasReward, isRewardOwned, isLocked, rewardName, rewardImage } = achievement;
  // The flag alone is not enough: without both a name and an image for the reward, the page uses
  // the layout with the card alone.
  const showsReward = hasRewards && Boolean(rewardName) && Boolean(rewardImage);
  const setTrackedStatus = useFacetCallback(
    (achievements) => (isTracked: boolean) => achievements.setTrackedStatus(id, isTracked),
    [id],
    [useSharedFacet(achievementsFacet)],
  );
  // With a reward the two columns take 8 + 4 = 12 wide, or 5 + 3 = 8 narrow. Without one, a spacer
  // of 2 and a card of 8 leave 2 of those 12 on the other side, and 1 + 6 leaves 1 of 8, which
  // keeps the card in the middle.
  return (
    <NarrationGroup text={describe(achievement, translation)}>
      <Grid>
        <Landmark
          containerRef={ref}
          alias="achievements-details-wrapper"
          delegateFocusFromMemory
          delegateFocusByAlias="reward-wrapper"
        >
          <fast-div ref={ref} className="achievement-details">
            <Grid.Row fullHeight>
              {!showsReward && <Grid.Column wideSize={2} narrowSize={1} />}
              <Grid.Column wideSize={8} narrowSize={showsReward ? 5 : 6}>
                <ScrollView>
                  <Spacing size={2} />
                  <AchievementDetails
                    achievement={achievement}
                    setTrackedStatus={canTrack ? setTrackedStatus : undefined}
                    completedOnAnotherPlatform={hasRewards && hasReward && isRewardOwned && isLocked}
                  />
                  <Spacing size={2} />
                  <InputLegend.Space />
                </ScrollView>
              </Grid.Column>
              {showsReward && (
                <Grid.Column wideSize={4} narrowSize={3}>
                  <ScrollView gamepadAlias="reward-wrapper" delegateFocusByAlias="reward-button">
                    <Spacing size={2} />
                    <AchievementReward achievement={achievement} />
                    <Spacing size={2} />
                    <InputLegend.Space />
                  </ScrollView>
                </Grid.Column>
              )}
            </Grid.Row>
          </fast-div>
        </Landmark>
      </Grid>
    </NarrationGroup>
  );
}
