/*
 * Shows four difficulties as cards, or as list items in a narrow window, and leads on with
 * survival mode and the picked difficulty. A press records its telemetry event first and then
 * calls the callback from useGoOn, which is given the step name worldChoice and createAndStart.
 * The flag isOnItsWay from the same hook as createAndStart feeds the world error component, so
 * waiting and failure show on this screen.
 */
import easyImage from '#assets/easy-card.png';
import hardImage from '#assets/hard-card.png';
import normalImage from '#assets/normal-card.png';
import peacefulImage from '#assets/peaceful-card.png';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { GameMode } from '#runtime/catalogue/enums';
import { Difficulty } from '#runtime/catalogue/worldCreation';
import { useIsNarrowWindow } from '#runtime/services/scale/breakpoints';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useCreateAndStartNewPlayerWorld } from './createFirstWorld';
import { useGoOn, useIsNewPlayerPathVariantActive } from './newPlayerPath';
import { NewPlayerPathDifficultyCard, NewPlayerPathDifficultyListItem } from './newPlayerPathChoices';
import { NewPlayerPathWorldError } from './newPlayerPathWorldError';

const screen = 'NewPlayerPathDifficulty';
/**
 * The screen, its scroll view and the easy entry in the levels list share this alias. It has to
 * stay the same in all of them for focus to be delegated to the easy card.
 */
const easyAlias = 'new-player-path-route-difficulty/easy';

/**
 * The order here is the order on screen and supplies groupIndex. Each key also picks the icon and
 * the texts, so 'hard' leads to '.hardTitle' and '.hardDescription'; a new level needs both texts
 * and an icon of that name.
 */
const levels = [
  { key: 'peaceful', event: 'Peaceful', difficulty: Difficulty.PEACEFUL, image: peacefulImage },
  { key: 'easy', event: 'Easy', difficulty: Difficulty.EASY, image: easyImage, gamepadAlias: easyAlias },
  { key: 'normal', event: 'Normal', difficulty: Difficulty.NORMAL, image: normalImage },
  { key: 'hard', event: 'Hard', difficulty: Difficulty.HARD, image: hardImage },
] as const;

/** How hard a new player wants to survive. */
export function NewPlayerPathDifficultyRoute() {
  const { t } = useTranslation('NewPlayerPathRoute.Difficulty');
  const recordButton = useButtonPressedTelemetry();
  const { createAndStart, isOnItsWay } = useCreateAndStartNewPlayerWorld();
  const goOn = useGoOn('worldChoice', createAndStart);
  const inputLegend = t(useIsNewPlayerPathVariantActive() ? '.select' : '.createInputLegend');
  const isNarrow = useIsNarrowWindow(48);
  const Choice = isNarrow ? NewPlayerPathDifficultyListItem : NewPlayerPathDifficultyCard;
  // The rest of each level, its image and for easy also the gamepadAlias, is spread onto the
  // choice. The React key set here is read again as choice.key for the wide layout's columns,
  // where four columns of 3 add up to the same 12 that the single narrow-window column takes.
  const choices = levels.map(({ key, event, difficulty, ...level }, index) => (
    <Choice
      key={key}
      {...level}
      iconType={key}
      title={t(`.${key}Title`)}
      description={t(`.${key}Description`)}
      inputLegend={inputLegend}
      groupIndex={index}
      groupSize={levels.length}
      onClick={() => {
        recordButton({ button: event, screen });
        goOn(GameMode.SURVIVAL, difficulty);
      }}
    />
  ));
  return (
    <ZodiredScreenLayout
      title={t('.title')}
      screenAnalyticsId={screen}
      gamepadAlias="new-player-path-route-difficulty"
      delegateByAlias={easyAlias}
    >
      <PaintMarker type="contentful" renderingCompleted />
      <PaintMarker type="meaningful" renderingCompleted />
      <NewPlayerPathWorldError isOnItsWay={isOnItsWay} />
      <ScrollView delegateFocusByAlias={easyAlias} delegateFocusFromMemory>
        <Grid nonFullScreen centerContentVertically>
          <Grid.Row>
            {isNarrow ? (
              <Grid.Column wideSize={12} narrowSize={8}>
                {choices}
              </Grid.Column>
            ) : (
              choices.map((choice) => (
                <Grid.Column key={choice.key} wideSize={3} narrowSize={2}>
                  {choice}
                </Grid.Column>
              ))
            )}
          </Grid.Row>
        </Grid>
        <InputLegend.Space extraSpace={<Spacing size={2} />} />
      </ScrollView>
    </ZodiredScreenLayout>
  );
}
