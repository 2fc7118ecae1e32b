/*
 * Shows the seed templates as a grid of picture cards and writes the pressed one into the data of
 * the new world. `useSeedGallery` decides what there is to show and how far loading is; `Gallery`
 * turns that into the grid, a spoken loading message or a failure message. A card changes the
 * shared creation data and then leaves the screen, so the screen the player returns to finds the
 * seed there. The failure message leads back by the same `goBack`, without touching that data.
 */
import missingImage from '#assets/missing_image_asset.png';
import errorArt from '#assets/vazerar-cropped.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Card } from '#kit/cards/card';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { DeferredGridList } from '#kit/lists/deferredGridList';
import { ArtMessage } from '#kit/messages/artMessage';
import { FirstMatch } from '#kit/shared/firstMatch';
import { NarrateText } from '#kit/shared/narrateText';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { newForEachVisit } from '#router/newForEachVisit';
import { createNewWorldFacet, type SeedTemplate } from '#runtime/catalogue/worldCreation';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { useSeedGallery } from './seedGallery';

/**
 * Named twice, as the layout's `delegateByAlias` and as the grid's own alias; the two must stay
 * equal for the layout to find the grid.
 */
const gridAlias = 'seed-templates-grid';

/** Where a player picks what a new world grows from, by a picture of it. */
export const SeedTemplatesRoute = newForEachVisit(() => {
  const { t } = useTranslation('SeedTemplatesRoute');
  return (
    <ZodiredScreenLayout title={t('.title')} gamepadAlias="seed-layout-content" delegateByAlias={gridAlias}>
      <PaintMarker type="contentful" renderingCompleted />
      <Grid>
        <Gallery />
      </Grid>
    </ZodiredScreenLayout>
  );
});

function Gallery() {
  const { t } = useTranslation('SeedTemplatesRoute');
  // `hasFailed` comes from a failed fetch or from ten seconds without being ready, and replaces
  // the grid. `isSlow` adds nothing but narration, and the grid stays in place beneath it.
  const { templates, isReady, hasFailed, isSlow } = useSeedGallery();
  // A narrow screen gets two columns instead of three, with smaller gaps to match.
  const isNarrow = useBreakpoint() === 'narrow';
  return (
    <>
      <Mount when={isSlow}>
        <NarrateText text={t('.narration.loadingMessage')} />
      </Mount>
      <FirstMatch cases={[[hasFailed, <FailureMessage key="failure" />]]}>
        <Grid.Row fullHeight>
          <Grid.Column wideSize={12} narrowSize={8}>
            <DeferredGridList
              gamepadAlias={gridAlias}
              data={templates}
              loading={useFacetMap((ready) => !ready, [], [isReady])}
              columns={isNarrow ? 2 : 3}
              firstRowSeparatorVertical={<Spacing size={4} />}
              itemSeparatorHorizontal={<Spacing size={isNarrow ? 1 : 3} />}
              itemSeparatorVertical={<Spacing size={isNarrow ? 2 : 4} />}
              renderItem={({ itemFacet }) => <SeedTemplateCard template={itemFacet} />}
              footer={
                <>
                  <InputLegend.Space />
                  <Spacing size={4} />
                </>
              }
              renderTracker={(isCompleted) => (
                <PaintMarker type="meaningful" renderingCompleted={isCompleted} />
              )}
            />
          </Grid.Column>
        </Grid.Row>
      </FirstMatch>
    </>
  );
}

/**
 * Takes the place of the grid, so its one button has an alias of its own for the gamepad.
 */
function FailureMessage() {
  const { t } = useTranslation('SeedTemplatesRoute');
  const { goBack } = useRouterApi();
  return (
    <MiddleColumn fullHeight wideSize={8} narrowSize={8}>
      <Spacing size={6} />
      <ArtMessage
        title={t('.errorMessageTitle')}
        text={t('.errorMessageBody')}
        imgSrc={errorArt}
        buttons={[
          {
            text: t('.errorBackButtonText'),
            inputLegend: t('.errorBackButtonInputLegend'),
            gamepadAlias: 'seed-temp-empty-state',
            onClick: goBack,
          },
        ]}
      />
    </MiddleColumn>
  );
}

/** A seed with a picture of what grows from it; a press takes both for the new world. */
function SeedTemplateCard({ template }: { template: Facet<SeedTemplate> }) {
  const { t } = useTranslation('SeedTemplateCard');
  const { t: tRoute } = useTranslation('SeedTemplatesRoute');
  const { goBack } = useRouterApi();
  // The outer function receives the current creation data and template, the inner one is the press
  // handler. Both facets are therefore read without rendering the card again when they change.
  const choose = useFacetCallback(
    (creation, { seedValue, image }) =>
      () => {
        // Written straight into the object that the facet holds, not into a copy. Both fields must
        // be set before `goBack`, since that leaves the screen.
        creation.worldData.advanced.worldSeed = seedValue;
        creation.worldPreviewImagePath = image ?? '';
        goBack();
      },
    [goBack],
    [useSharedFacet(createNewWorldFacet), template],
  );
  const title = useFacetMap((current) => current.title, [], [template]);
  // Undefined and the empty string both count as no picture, in line with the `||` that picks
  // `missingImage` below. In that case the image is drawn pixelated; a real picture keeps the
  // default rendering.
  const hasPicture = useFacetMap(({ image }) => Boolean(image), [], [template]);
  return (
    <Card
      itemId={useFacetMap(({ seedValue }) => seedValue, [], [template])}
      inputLegend={tRoute('.selectTemplateInputLegend')}
      narrationSuffix={t('.narrationSuffix')}
      onClick={choose}
    >
      <Image
        src={useFacetMap(({ image }) => image || missingImage, [], [template])}
        aspectRatio={Image.AspectRatio['16:9']}
        imageRendering={useFacetMap((has) => (has ? '' : 'pixelated'), [], [hasPicture])}
      />
      <Card.Information narrationText={title}>
        <Text type="body">{title}</Text>
      </Card.Information>
    </Card>
  );
}
