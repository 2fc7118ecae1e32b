/*
 * Builds the achievements page and decides what it shows: a notice for previews, an error when
 * loading has failed, or else the summary beside the lists. The state of loading comes from one
 * shared selector, and useLateLoading adds when the wait counts as slow or as failed. The content
 * is drawn without waiting for the data; a slow load merely adds a narrated message to it. Focus
 * passes from the layout to the landmark around the lists and from there to the list of the
 * current tab, by aliases that have to agree.
 */
import { useRef } from 'react';
import errorPicture from '#assets/achievements-error.png';
import previewPicture from '#assets/achievements-on-preview.png';
import { Landmark } from '#focus/engine/landmark';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { ArtMessage } from '#kit/messages/artMessage';
import { FirstMatch } from '#kit/shared/firstMatch';
import { NarrateText } from '#kit/shared/narrateText';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { Spacing } from '#primitives/spacing';
import { newForEachVisit } from '#router/newForEachVisit';
import { achievementsLoadedSelector, isAnyBetaSelector } from '#runtime/catalogue/selectors';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouteParams } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { AchievementTabs, FilteredAchievements } from './achievementsTabs';
import { useLateLoading } from './lateLoading';
import { AchievementsSummaryPanel } from './summary/achievementsSummaryPanel';
import './achievementsRoute.css';

/** Everything that the player has achieved, and what there is still to do. */
export const Achievements = newForEachVisit(() => {
  const { t } = useTranslation('Achievements');
  const isLoaded = useSharedFacet(achievementsLoadedSelector);
  const { isSlow, hasFailed } = useLateLoading(isLoaded);
  // Pairs a late flag with isLoaded for the two maps below, so that both take their inputs in the
  // same order. as const keeps it a pair and not a list of any length.
  const whileLoading = (late: typeof isSlow) => [late, isLoaded] as const;
  // Being late is not enough: data that arrives after the limit turns this false again, and the
  // error gives way to the content.
  const isMissing = useFacetMap((late, is) => late && !is, [], whileLoading(hasFailed));
  const isComing = useFacetMap((late, is) => late && !is, [], whileLoading(isSlow));
  // The order of the cases decides: a preview shows its notice even if loading has failed too. The
  // alias 'achievments-wrapper' has to be spelled just as at the landmark in Content, or focus
  // does not find its way into the lists.
  return (
    <ZodiredScreenLayout
      title={t('.title')}
      gamepadAlias="achievements-layout-content"
      delegateByAlias="achievments-wrapper"
    >
      <Grid>
        <FirstMatch
          cases={[
            [
              useSharedFacet(isAnyBetaSelector),
              <MiddleColumn key="not-available" wideSize={8} narrowSize={6}>
                <Spacing size={6} />
                <ArtMessage
                  gamepadAlias="ach-not-available-empty-state"
                  imgSrc={previewPicture}
                  title={t('.notAvailableMessageTitle')}
                  text={t('.notAvailableMessage')}
                />
              </MiddleColumn>,
            ],
            [
              isMissing,
              <MiddleColumn key="loading-failed" wideSize={8} narrowSize={6}>
                <Spacing size={6} />
                <ArtMessage
                  gamepadAlias="ach-load-error-empty-state"
                  imgSrc={errorPicture}
                  title={t('.errorMessageTitle')}
                  text={t('.errorMessage')}
                />
              </MiddleColumn>,
            ],
          ]}
        >
          <Mount when={isComing}>
            <NarrateText text={t('.narration.loadingMessage')} />
          </Mount>
          <Content />
        </FirstMatch>
      </Grid>
    </ZodiredScreenLayout>
  );
});

/**
 * Lays the summary beside the lists. In the wide layout they share the columns as 3 and 9, in the
 * narrow one as 3 and 5.
 */
function Content() {
  // Shared by the landmark and the element inside it, so that the landmark knows which part of the
  // page is its own.
  const ref = useRef<HTMLElement>(null);
  // Chooses between one filtered list and a tab for each state; the two are never drawn together.
  const hasFilters = useFeatureFlag('zodired.newAchievementDesign');
  // Follows the route: without a tab it gives 'all-tab-wrapper', with 'locked' it gives
  // 'locked-tab-wrapper'. The lists get the same names from partOf in the tabs module, so the
  // pattern must be changed in both places.
  const listAlias = useFacetMap(({ tab = 'all' }) => `${tab}-tab-wrapper`, [], [useRouteParams()]);
  return (
    <Grid.Row fullHeight>
      <Grid.Column wideSize={3} narrowSize={3}>
        <AchievementsSummaryPanel />
      </Grid.Column>
      <Grid.Column wideSize={9} narrowSize={5}>
        <Landmark
          containerRef={ref}
          alias="achievments-wrapper"
          delegateFocusFromMemory
          delegateFocusByAlias={listAlias}
        >
          <fast-div ref={ref} className="achievements-content">
            {hasFilters ? <FilteredAchievements /> : <AchievementTabs />}
          </fast-div>
        </Landmark>
      </Grid.Column>
    </Grid.Row>
  );
}
