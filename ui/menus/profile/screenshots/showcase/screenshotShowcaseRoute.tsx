/*
 * Shows the showcase of the player named in the query, for looking only. A visit asks the game for
 * that player's gallery and featured screenshot and records whose they are; the grid then draws
 * from the record kept for that player, not from whatever the game happens to hold. A click on a
 * filled slot leads on to the details of that screenshot, with the same player in the query.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { newForEachVisit } from '#router/newForEachVisit';
import { playerShowcasedGalleryFacet } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { setOwner, useRecordOfPlayer } from '../../recordOfPlayer';
import { useSampleScreenshot } from '../sampleScreenshot';
import { showcaseDetailsPath, useShowcaseQuery } from '../screenshotPaths';
import { ScreenshotShowcaseGrid, showcaseItemAlias } from './screenshotShowcaseGrid';
import { arrangeShowcase } from './showcase';

/** What another player shows to others. */
export const ScreenshotShowcaseRoute = newForEachVisit(() => {
  const { t } = useTranslation('ScreenshotShowcaseRoute');
  const { push } = useRouterApi();
  const gallery = useSharedFacet(playerShowcasedGalleryFacet);
  const query = useShowcaseQuery();
  const zuid = useFacetMap((player) => player.zuid, [], [query]);
  // Has no value to show while the game holds the gallery of another player, hence the checks for
  // a missing record below.
  const own = useRecordOfPlayer(playerShowcasedGalleryFacet, zuid);
  // The owner recorded here is what the details route compares with its own query, so loading a
  // gallery without setting the owner would let it pass for the last player's.
  const load = useFacetCallback(
    ({ loadGallery, loadFeaturedScreenshot }) =>
      (id: string) => {
        loadGallery(id);
        loadFeaturedScreenshot(id);
        setOwner(playerShowcasedGalleryFacet, id);
      },
    [],
    [gallery],
  );
  // not the gallery itself, which changes as it loads
  const canLoad = useFacetMap(() => true, [], [gallery]);
  // A visit without a zuid loads nothing and leaves the recorded owner as it is.
  useVisitEffect(
    (visit) => {
      const id = visit.query.get('zuid');
      if (id) load(id);
    },
    [load],
    [canLoad],
  );
  // A missing record counts as loading, since the request for this player may not have taken
  // effect yet. An empty id never does: nothing is requested for it, and the spinner would not
  // end.
  const isLoading = useFacetMap(
    (current, id) =>
      id !== '' && (!current || current.isLoadingScreenshots || current.isLoadingFeaturedScreenshot),
    [],
    [own, zuid],
  );
  // Used both above and below the scroll view.
  const spacingWhileLoading = (
    <Mount when={isLoading}>
      <Spacing size={2} />
    </Mount>
  );
  return (
    <ZodiredScreenLayout
      title={useFacetMap(({ playerName }) => t('.header', [playerName]), [t], [query])}
      screenAnalyticsId="ScreenshotShowcase"
      gamepadAlias="screenshot-showcase-route"
      delegateByAlias="screenshot-showcase-scroll-view"
    >
      <Grid>
        <Grid.Row fullHeight>
          <Grid.Column wideSize={12} narrowSize={8}>
            {spacingWhileLoading}
            <ScrollView
              loading={isLoading}
              flexShrinkWrapper
              delegateFocusFromMemory
              gamepadAlias="screenshot-showcase-scroll-view"
              delegateFocusByAlias={showcaseItemAlias(0)}
            >
              <Spacing size={2} />
              <ScreenshotShowcaseGrid
                variant="view"
                showcase={useFacetMemo((current) => arrangeShowcase(current?.screenshots ?? []), [], [own])}
                featuredScreenshotEmptyImgSrc={useSampleScreenshot(zuid)}
                onScreenshotSlotClick={useFacetCallback(
                  ({ loadShowcasedScreenshot }, player) =>
                    (_slot, screenshot) => {
                      // Empty slots report their clicks too, but there is nothing to open for them
                      // here.
                      if (!screenshot) return;
                      // The featured screenshot was already requested with the gallery, so only
                      // one marked as showcased is loaded on its own.
                      if (screenshot.showcased) loadShowcasedScreenshot(screenshot.id);
                      push(showcaseDetailsPath(screenshot.id, player));
                    },
                  [push],
                  [gallery, query],
                )}
              />
              <Spacing size={2} />
              <InputLegend.Space />
            </ScrollView>
            {spacingWhileLoading}
          </Grid.Column>
        </Grid.Row>
      </Grid>
    </ZodiredScreenLayout>
  );
});
