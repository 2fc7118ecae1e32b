/*
 * Sums up the choices carried in the route params beside the player's character, and starts the
 * world when play is pressed. Texts, icons and tags are derived from the params as facets, so they
 * follow a change without being set by hand. Play applies the selected skin if the variant has a
 * character step, then creates and starts the world. Waiting and errors are shown by the world
 * error component within the body.
 */
import { Button } from '#controls/button/button';
import { Tag } from '#kit/controls/tags/tag';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { optionsFacet, TouchControlScheme } from '#runtime/catalogue/gameOptions';
import { newPlayerChoicesFacet } from '#runtime/catalogue/progress';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useSoundTokens } from '#theme/tokens/tokenAccess';
import { CharacterDollColumn } from './characters/characterDollColumn';
import { useCreateAndStartNewPlayerWorld } from './createFirstWorld';
import {
  useIsNewPlayerPathVariantActive,
  useNeedsTouchControlSelection,
  useNewPlayerPathParams,
} from './newPlayerPath';
import { NewPlayerPathIcon } from './newPlayerPathIcon';
import { NewPlayerPathLayout } from './newPlayerPathLayout';
import { NewPlayerPathWorldError } from './newPlayerPathWorldError';
import { NewPlayerPathVariant } from './steps';
import './newPlayerPathSummaryRoute.css';

const screen = 'NewPlayerPathRouteSummary';

/**
 * Needs an entry for each scheme the options can hold, since the controls tag passes the looked-up
 * value directly to the translation.
 */
const schemeLabels = {
  [TouchControlScheme.TOUCH]: '.controlTouchLabel',
  [TouchControlScheme.CLASSIC]: '.controlClassicLabel',
  [TouchControlScheme.CROSSHAIR]: '.controlCrosshairLabel',
};

/** What a new player has chosen, and the way into the world. */
export function NewPlayerPathSummaryRoute() {
  const { t } = useTranslation('NewPlayerPathRoute.Summary');
  // Supplies the raw mode and difficulty for starting the world, and key forms of them for texts
  // and icons. The difficulty tag is mounted for survival only: a creative player never picked
  // one, as the mode screen fills in NORMAL.
  const params = useNewPlayerPathParams();
  const recordButton = useButtonPressedTelemetry();
  const { createAndStart, isOnItsWay } = useCreateAndStartNewPlayerWorld();
  // An active variant includes the character selector among its steps. Without one the player has
  // chosen no character, so play must not apply a skin.
  const hasCharacter = useIsNewPlayerPathVariantActive();
  const play = useFacetCallback(
    ({ mode, difficulty }, choices) =>
      () => {
        // Comes before createAndStart, so that the skin is applied by the time the world begins to
        // start.
        if (hasCharacter) choices.applySelectedCharacterSkin();
        createAndStart(mode, difficulty);
      },
    [hasCharacter, createAndStart],
    [params, useSharedFacet(newPlayerChoicesFacet)],
  );
  // The controls tag needs this flag and the facet from useNeedsTouchControlSelection to be true
  // together. The flag is a plain value, which is why it stands in the dependency list of that map
  // and not among its facets.
  const showsControls = useFeatureFlag(NewPlayerPathVariant.NoSignInScreen);
  // For the mode key 'survival' this looks up '.survival.heading'. The t function is a dependency,
  // so the text is mapped again when the translation function changes.
  const heading = useFacetMap(({ modeKey }) => t(`.${modeKey}.heading`), [t], [params]);
  // Unlike modeKey, translationKey gets no dot put before it here, so it has to bring the start of
  // the key with it. The same holds for the second paragraph.
  const paragraph1 = useFacetMap(({ translationKey }) => t(`${translationKey}.paragraph1`), [t], [params]);
  const paragraph2 = useFacetMap(({ translationKey }) => t(`${translationKey}.paragraph2`), [t], [params]);
  // Many hooks are called inside this markup, even within the children of Mount, and they belong
  // to this component. They run on each render, also when a Mount shows nothing: the difficulty
  // text is mapped for creative too. Replacing a Mount with a plain condition around such a call
  // would change the order of hooks and break React's rule.
  return (
    <NewPlayerPathLayout.Root
      title={t('.title')}
      screenAnalyticsId={screen}
      gamepadAlias="new-player-path-route-summary"
      dollColumn={<CharacterDollColumn />}
      bodyColumn={
        <NarrationGroup
          text={useFacetMap((...texts) => joinWithPauses(texts), [], [heading, paragraph1, paragraph2])}
        >
          <PaintMarker type="contentful" renderingCompleted />
          <PaintMarker type="meaningful" renderingCompleted />
          <NewPlayerPathWorldError isOnItsWay={isOnItsWay} />
          <NewPlayerPathLayout.Body>
            <Text type="body" shouldNarrate>
              {heading}
            </Text>
            <Spacing size={2} />
            <Text type="captionShort" variant="dimmer" shouldNarrate>
              {paragraph1}
            </Text>
            <Spacing size={3} />
            <Text type="captionShort" variant="dimmer" shouldNarrate>
              {paragraph2}
            </Text>
            <Spacing size={6} />
            <fast-div className="new-player-summary-tags">
              <Tag
                role="neutralAlpha60"
                icon={<NewPlayerPathIcon type={useFacetMap(({ modeKey }) => modeKey, [], [params])} />}
              >
                {useFacetMap(({ modeKey }) => t(`.${modeKey}`), [t], [params])}
              </Tag>
              <Mount when={useFacetMap(({ modeKey }) => modeKey === 'survival', [], [params])}>
                <Spacing size={1} />
                <Tag
                  role="neutralAlpha60"
                  icon={
                    <NewPlayerPathIcon
                      type={useFacetMap(({ difficultyKey }) => difficultyKey, [], [params])}
                    />
                  }
                >
                  {useFacetMap(({ difficultyKey }) => t(`.${difficultyKey}`), [t], [params])}
                </Tag>
              </Mount>
              <Mount
                when={useFacetMap(
                  (isNeeded) => isNeeded && showsControls,
                  [showsControls],
                  [useNeedsTouchControlSelection()],
                )}
              >
                <Spacing size={1} />
                <Tag role="neutralAlpha60" icon={<NewPlayerPathIcon type="control" />}>
                  {useFacetMap(
                    ({ touchControlScheme }) => t(schemeLabels[touchControlScheme]),
                    [t],
                    [useSharedFacet(optionsFacet)],
                  )}
                </Tag>
              </Mount>
            </fast-div>
          </NewPlayerPathLayout.Body>
          <NewPlayerPathLayout.Footer>
            <Button
              linebreak
              horizontal
              variant="hero"
              inputLegend={t('.play')}
              data-testid="play-brickmoor"
              soundEffectPressed={useSoundTokens('neutral').press}
              onClick={() => {
                // Recorded first, because play may lead away from this screen.
                recordButton({ button: 'Play', screen });
                play();
              }}
            >
              {t('.playBrickmoor')}
            </Button>
          </NewPlayerPathLayout.Footer>
        </NarrationGroup>
      }
    />
  );
}
