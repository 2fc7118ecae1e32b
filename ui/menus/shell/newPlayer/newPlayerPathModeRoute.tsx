/*
 * Offers survival and creative as two cards and stores the choice in the shared
 * newPlayerChoicesFacet. Survival leads to the difficulty screen, while creative goes straight on
 * with a fixed difficulty through the callback from useGoOn. Since creative can therefore start a
 * world from here, this screen also mounts the world error component.
 */
import creativeImage from '#assets/creative-card.png';
import survivalImage from '#assets/survival-card.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { GameMode } from '#runtime/catalogue/enums';
import { newPlayerChoicesFacet } from '#runtime/catalogue/progress';
import { Difficulty } from '#runtime/catalogue/worldCreation';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useOncePerVisit } from '#runtime/services/visit';
import { forgetUnstartedWorld, useCreateAndStartNewPlayerWorld } from './createFirstWorld';
import { useGoOn, useIsNewPlayerPathVariantActive } from './newPlayerPath';
import { NewPlayerPathModeCard } from './newPlayerPathChoices';
import { NewPlayerPathWorldError } from './newPlayerPathWorldError';
import { difficultyPath } from './steps';

const screen = 'NewPlayerPathMode';
/**
 * Given to the screen, the scroll view and the survival card alike, so that focus is delegated to
 * that card. A change in just one of these places would leave the delegation without its target.
 */
const survivalAlias = 'new-player-path-route-mode/survival';

/** The first choice of a new player: to survive, or to build without limits. */
export function NewPlayerPathModeRoute() {
  const { t } = useTranslation('NewPlayerPathRoute.Mode');
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  const choices = useSharedFacet(newPlayerChoicesFacet);
  // Coming to this screen means choosing anew, so a world left unstarted from an earlier choice is
  // dropped. It runs through the once-per-visit hook and not in the render body, where it would be
  // repeated with each render. The two empty lists say that it depends on no value and no facet of
  // this component.
  useOncePerVisit(
    () => {
      forgetUnstartedWorld();
      return true;
    },
    [],
    [],
  );
  const { createAndStart, isOnItsWay } = useCreateAndStartNewPlayerWorld();
  const goOn = useGoOn('worldChoice', createAndStart);
  // Writes false explicitly, because a player may have picked creative before, come back and now
  // choose survival. No world is made here: the difficulty is still open, so the path pushed
  // carries neither mode nor difficulty.
  const survive = useFacetCallback(
    (data) => () => {
      data.setIsCreative(false);
      push(difficultyPath);
    },
    [push],
    [choices],
  );
  // Creative has no difficulty screen, yet the later step paths and createAndStart take a mode and
  // a difficulty together, so NORMAL fills the second place. The choice is stored before going on,
  // so that it is already set when the next step or the world start begins.
  const build = useFacetCallback(
    (data) => () => {
      data.setIsCreative(true);
      goOn(GameMode.CREATIVE, Difficulty.NORMAL);
    },
    [goOn],
    [choices],
  );
  return (
    <ZodiredScreenLayout
      title={t('.title')}
      screenAnalyticsId={screen}
      gamepadAlias="new-player-path-route-mode"
      delegateByAlias={survivalAlias}
    >
      <PaintMarker type="contentful" renderingCompleted />
      <PaintMarker type="meaningful" renderingCompleted />
      <NewPlayerPathWorldError isOnItsWay={isOnItsWay} />
      <ScrollView delegateFocusByAlias={survivalAlias} delegateFocusFromMemory>
        <Grid maxWidth={96} centerContentVertically>
          <Grid.Row>
            <Grid.Column wideSize={1} narrowSize={0} />
            <Grid.Column wideSize={5} narrowSize={4}>
              <NewPlayerPathModeCard
                gamepadAlias={survivalAlias}
                title={t('.survivalTitle')}
                iconType="survival"
                description={t('.survivalDescription')}
                inputLegend={t('.survivalInputLegend')}
                image={survivalImage}
                groupIndex={0}
                groupSize={2}
                onClick={() => {
                  recordButton({ button: 'SurvivalCard', screen });
                  survive();
                }}
              />
            </Grid.Column>
            <Grid.Column wideSize={5} narrowSize={4}>
              <NewPlayerPathModeCard
                title={t('.creativeTitle')}
                iconType="creative"
                description={t('.creativeDescription')}
                inputLegend={t(useIsNewPlayerPathVariantActive() ? '.select' : '.creativeInputLegend')}
                image={creativeImage}
                groupIndex={1}
                groupSize={2}
                onClick={() => {
                  // The card is recorded before build runs, since build may leave this screen.
                  recordButton({ button: 'CreativeCard', screen });
                  build();
                }}
              />
            </Grid.Column>
          </Grid.Row>
        </Grid>
        <InputLegend.Space extraSpace={<Spacing size={2} />} />
      </ScrollView>
    </ZodiredScreenLayout>
  );
}
