/*
 * Puts the character step together: the grid to choose from, the doll of the chosen one, and the
 * buttons Next and Skip. A press on a thumbnail stores the choice in the shared facet at once, so
 * Next has only to lead on with the mode and difficulty from the route. Skip first goes back to
 * the first character and then takes the same way. Both buttons record their press before they
 * act.
 */
import { Button } from '#controls/button/button';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { newPlayerChoicesFacet } from '#runtime/catalogue/progress';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useIsShortWindow } from '#runtime/services/scale/breakpoints';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useSoundTokens } from '#theme/tokens/tokenAccess';
import { CharacterDollColumn } from './characters/characterDollColumn';
import { CharacterGrid } from './characters/characterGrid';
import { useGoOn, useNewPlayerPathParams } from './newPlayerPath';
import { NewPlayerPathLayout } from './newPlayerPathLayout';
import { NewPlayerPathSkipButton } from './newPlayerPathSkipButton';

/**
 * Names the screen in its own analytics and in the records of both buttons, so that these can be
 * matched.
 */
const screen = 'NewPlayerPathRouteCharacterSelector';
/**
 * The layout hands its focus to this alias and the grid gives it to its first thumbnail; if the
 * two differed, focus would not find the character.
 */
const firstCharacterAlias = 'new-player-path-route-character-selector/first-character';

/** Whom a new player wants to be. */
export function NewPlayerPathCharacterSelectorRoute() {
  const { t } = useTranslation('NewPlayerPathRoute.CharacterSelector');
  const recordButton = useButtonPressedTelemetry();
  const goOn = useGoOn('characterSelector');
  // The character is not passed on, since it is already stored in the shared choices; only mode
  // and difficulty go into the next path.
  const next = useFacetCallback(
    ({ mode, difficulty }) =>
      () =>
        goOn(mode, difficulty),
    [goOn],
    [useNewPlayerPathParams()],
  );
  const skip = useFacetCallback(
    (choices) => () => {
      // Skipping puts the first character in place of one picked before. With an empty list the
      // choice stays as it is, and the path still goes on.
      const [first] = choices.selectableCharacters;
      if (first) choices.setSelectedCharacter(first.id);
      // Comes last, so that the choice is stored before the screen is left.
      next();
    },
    [next],
    [useSharedFacet(newPlayerChoicesFacet)],
  );
  // A facet, not a plain boolean, so the class and the spacing below take it through
  // `useFacetMap`.
  const isShort = useIsShortWindow();
  return (
    <NewPlayerPathLayout.Root
      title={t('.title')}
      screenAnalyticsId={screen}
      gamepadAlias="new-player-path-route-character-selector"
      delegateByAlias={firstCharacterAlias}
      navbarRight={
        <NewPlayerPathSkipButton
          onClick={() => {
            recordButton({ button: 'Skip', screen });
            skip();
          }}
        />
      }
      dollColumn={<CharacterDollColumn />}
      bodyColumn={
        <NarrationGroup text={t('.controlChangeDoesNotAffectGamePlay')}>
          <PaintMarker type="contentful" renderingCompleted />
          <PaintMarker type="meaningful" renderingCompleted />
          <NewPlayerPathLayout.Body
            className={useFacetMap((isLow) => (isLow ? 'new-player-body-compact' : ''), [], [isShort])}
          >
            <CharacterGrid gamepadAlias={firstCharacterAlias} />
            <Spacing.Facet size={useFacetMap((isLow) => (isLow ? 1 : 3), [], [isShort])} />
            <Text type="captionShort" variant="dimmer" align="center" shouldNarrate>
              {t('.controlChangeDoesNotAffectGamePlay')}
            </Text>
          </NewPlayerPathLayout.Body>
          <NewPlayerPathLayout.Footer>
            <Button
              linebreak
              horizontal
              variant="primary"
              inputLegend={t('.next')}
              data-testid="character-selector-next"
              soundEffectPressed={useSoundTokens('neutral').press}
              onClick={() => {
                // Unlike Skip, this leaves the selection alone, whether the player has changed it
                // or not.
                recordButton({ button: 'Next', screen });
                next();
              }}
            >
              {t('.next')}
            </Button>
          </NewPlayerPathLayout.Footer>
        </NarrationGroup>
      }
    />
  );
}
