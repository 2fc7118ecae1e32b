/*
 * Lists the player's own local worlds and saves one screenshot as the picture of the world that is
 * pressed. The screenshot's id comes from the route and the world's id from the list; the save
 * callback looks up both before it calls the world operation, shows a message and goes back.
 * Without worlds, the list gives way to a message whose button leads to world creation.
 */
import noWorldsArt from '#assets/no-worlds-yet-art.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { ArtMessage } from '#kit/messages/artMessage';
import { useSnackbar } from '#kit/shared/snackbar';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { decodePathValue } from '#router/routePatterns';
import { worldOperationsFacet } from '#runtime/catalogue/localWorlds';
import { screenshotGalleryFacet } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouteParams, useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useOwnedLocalWorlds } from '../worlds/ownedLocalWorlds';
import { ThumbnailWorldList } from '../worlds/thumbnailWorldList';

function SetWorldThumbnailEmptyState() {
  const { t } = useTranslation('SetWorldThumbnailRoute.errorState');
  const { push } = useRouterApi();
  // Used for the button and for its input legend, so the two can't drift apart.
  const label = t('.emptyStateCreateNewButton');
  return (
    <ArtMessage
      title={t('.emptyStateTitle')}
      text={t('.emptyStateText')}
      imgSrc={noWorldsArt}
      buttons={[
        {
          text: label,
          inputLegend: label,
          variant: 'primary',
          narrationSuffix: t('.createNewWorldNarration'),
          gamepadAlias: 'play-cnw-button',
          // Pushing keeps this route in the history, with the screenshot's id still in its path,
          // so the player can come back to it.
          onClick: () => push('/create-new-world'),
        },
      ]}
    />
  );
}

/** Asks which world gets the screenshot for its picture. */
export function SetWorldThumbnailRoute() {
  const { t } = useTranslation('SetWorldThumbnailRoute');
  // Narration texts have a scope of their own, apart from the visible ones, hence the renamed
  // second translator.
  const { t: narrate } = useTranslation('SetWorldThumbnailRoute.narration');
  const { goBack } = useRouterApi();
  const showSnackbar = useSnackbar();
  // Both Mounts below read the same isEmpty facet with opposite conditions, so the list and the
  // empty state are not shown together.
  const { data: worlds, isEmpty } = useOwnedLocalWorlds();
  // The outer parameters are the current values of the facets in the last array, in that order;
  // the inner function is what the list calls with a world's id. Reordering one without the other
  // would mix up the values.
  const save = useFacetCallback(
    (operations, all, { screenshots }, { thumbnailId = '' }) =>
      (worldId: string) => {
        // The operation itself needs only the id. The record is looked up to make sure that the
        // world is still in the list, and for its name in the message.
        const world = all.find(({ id }) => id === worldId);
        // A value from the path may be escaped, so it is decoded before it is compared with the
        // plain ids of the gallery.
        const screenshot = screenshots.find(({ id }) => id === decodePathValue(thumbnailId));
        // The world or the screenshot may be gone by now, or the path may name an unknown id. The
        // press then has no effect: nothing is saved, no message appears and the screen stays
        // open.
        if (!world || !screenshot) return;
        operations.saveScreenshotAsWorldIcon(worldId, screenshot.filePath, screenshot.id);
        // Comes before goBack, and only after both lookups have succeeded, so the message can't
        // name a missing world.
        showSnackbar(t('.successSnackbarMessage', [world.name]));
        goBack();
      },
    [t, showSnackbar, goBack],
    [useSharedFacet(worldOperationsFacet), worlds, useSharedFacet(screenshotGalleryFacet), useRouteParams()],
  );
  return (
    <ZodiredScreenLayout
      title={t('.setWorldThumbnailHeader')}
      screenAnalyticsId="SetWorldThumbnail"
      gamepadAlias="set-world-thumbnail-route"
    >
      <Grid>
        <Mount when={isEmpty} condition={false}>
          <Grid.Row fullHeight>
            <Grid.Column wideSize={12} narrowSize={8}>
              <ScrollView delegateFocusFromMemory alwaysVisibleChildren={<Spacing size={2} />}>
                <NarrationGroup text={joinNarration([narrate('.selectWorld'), narrate('.group')])}>
                  <ThumbnailWorldList
                    localWorlds={worlds}
                    itemRole={narrate('.listItem')}
                    itemInputLegend={t('.select')}
                    hidePlayButton
                    onLocalWorldClick={save}
                  />
                </NarrationGroup>
                <Spacing size={2} />
                <InputLegend.Space />
              </ScrollView>
            </Grid.Column>
          </Grid.Row>
        </Mount>
        <Mount when={isEmpty}>
          <MiddleColumn>
            <Spacing size={2} />
            <SetWorldThumbnailEmptyState />
          </MiddleColumn>
        </Mount>
      </Grid>
    </ZodiredScreenLayout>
  );
}
