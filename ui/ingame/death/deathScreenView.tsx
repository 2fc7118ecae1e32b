/*
 * Draws the death screen from facets and keeps no state of its own. The stage decides which parts
 * are seen and whether the buttons take presses, while hardcore mode swaps texts, aliases and the
 * meaning of both buttons. All parts stay rendered and change only by class name, which lets them
 * fade. Presses from buttons, shortcut and mouse go to the callbacks of the parent, which check
 * the stage again before they act.
 */
import { type PropsWithChildren, useRef } from 'react';
import { Button } from '#controls/button/button';
import { Landmark } from '#focus/engine/landmark';
import { removeFormattingCodes } from '#primitives/formattingCodes';
import { LoadingSpinner } from '#primitives/image';
import { Shortcut } from '#primitives/shortcut';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { GamepadButton, MouseButton } from '#runtime/catalogue/deviceEnums';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useWindowEvent } from '#runtime/facets/windowEvent';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import { useTranslation } from '#runtime/services/translation';
import { GameplayInputLegend } from '../gameplayInputLegend';
import { areButtonsEnabled, type DeathScreenPart, DeathScreenStage, isPartShown } from './deathStages';
import './deathScreenView.css';

const PRESS_SOUND = 'random.click';

/**
 * The callbacks may be called in any stage, since the shortcut and the mouse listener are not tied
 * to the disabled state of the buttons. Whoever passes them must do the checking.
 */
interface DeathScreenViewProps {
  onClickRespawn: () => void;
  onClickGameMenu: () => void;
  onClickExit: () => void;
  /**
   * May hold formatting codes: they are rendered on the screen but removed for narration.
   */
  deathInfo: Facet<string>;
  stage: Facet<DeathScreenStage>;
  isScreenAnimationEnabled: Facet<boolean>;
  /**
   * Hides the secondary button and also disables it; its shortcut goes on working.
   */
  isSecondaryButtonVisible: Facet<boolean>;
  isHardcoreMode: Facet<boolean>;
}

/** One value for ordinary worlds and one for those with a single life. */
const useByWorld = <T,>(isHardcoreMode: Facet<boolean>, ordinary: T, hardcore: T): Facet<T> =>
  useFacetMap((isHardcore) => (isHardcore ? hardcore : ordinary), [ordinary, hardcore], [isHardcoreMode]);

/**
 * The stage and the animation flag come from the view's own props, so a part cannot drift from the
 * types used there.
 */
type PartProps = PropsWithChildren<
  Pick<DeathScreenViewProps, 'stage' | 'isScreenAnimationEnabled'> & {
    part: DeathScreenPart;
    className?: string;
  }
>;

/** Fades with the stages. */
function Part({ part, className, stage, isScreenAnimationEnabled, children }: PartProps) {
  // Visibility is looked up per part. In ContentEnd, for instance, `buttons` gets the hidden class
  // while the overlay around it is still shown.
  const partClassName = useFacetMap(
    (current, isAnimated) =>
      joinClassNames(
        className,
        'death-screen-part',
        isAnimated && 'death-screen-animated',
        !isPartShown(part, current) && 'death-screen-part-hidden',
      ),
    [part, className],
    [stage, isScreenAnimationEnabled],
  );
  return <fast-div className={partClassName}>{children}</fast-div>;
}

export function DeathScreenView({
  onClickRespawn,
  onClickGameMenu,
  onClickExit,
  deathInfo,
  stage,
  isScreenAnimationEnabled,
  isSecondaryButtonVisible,
  isHardcoreMode,
}: DeathScreenViewProps) {
  // Shared by Landmark and the wrapper element, so the landmark covers the whole screen.
  const ref = useRef<HTMLElement>(null);
  const { t } = useTranslation('gameplay.DeathScreen');
  // The column takes the top and side insets; the bottom one is used by the spinner, which has its
  // own margins.
  const { top, right, bottom, left } = useSafeZone();
  const fading = { stage, isScreenAnimationEnabled };

  // End is no overlay stage, so it loses the shown class and gains the leaving one in the same
  // change. Background keeps the shown class, so the overlay remains under the game menu.
  const className = useFacetMap(
    (current, isAnimated) =>
      joinClassNames(
        'death-screen',
        isAnimated && 'death-screen-animated',
        isPartShown('overlay', current) && 'death-screen-shown',
        current === DeathScreenStage.End && 'death-screen-leaving',
        current === DeathScreenStage.Hidden && 'death-screen-gone',
      ),
    [],
    [stage, isScreenAnimationEnabled],
  );
  // Not the same as being hidden. In ContentEnd and End the buttons fade out with their enabled
  // look, and in ContentPrompt they are both hidden and disabled.
  const areDisabled = useFacetMap((current) => !areButtonsEnabled(current), [], [stage]);
  // An invisible button still takes up its room in the column, so it has to be disabled as well or
  // it could be pressed unseen.
  const isSecondaryDisabled = useFacetMap(
    (isVisible, isDisabled) => !isVisible || isDisabled,
    [],
    [isSecondaryButtonVisible, areDisabled],
  );

  const narrationTitle = useByWorld(isHardcoreMode, t('.narrationTitle'), t('.gameOverNarrationTitle'));
  // Follows both facets, so a new death message or a change of world type alters what is read out
  // without a new render of the view.
  const narration = useFacetMap(
    (title, info) => joinNarration([title, removeFormattingCodes(info)]),
    [],
    [narrationTitle, deathInfo],
  );

  // Serves as the button's text and as the legend of its shortcut, so the two cannot differ.
  const secondaryLabel = useByWorld(isHardcoreMode, t('.gameMenu'), t('.spectateWorldButton'));
  const secondaryAlias = useByWorld(
    isHardcoreMode,
    'gameplay/death-game-menu',
    'gameplay/death-spectate-world',
  );
  // With a single life the main button leaves the world, as there is no ordinary respawn to offer.
  // In other worlds it respawns.
  const onClickPrimary = useFacetCallback(
    (isHardcore) => () => (isHardcore ? onClickExit() : onClickRespawn()),
    [onClickExit, onClickRespawn],
    [isHardcoreMode],
  );
  // Spectating goes through the same callback as a respawn, so it passes the same stages:
  // ContentEnd, then Respawning until the player lives.
  const onClickSecondary = useFacetCallback(
    (isHardcore) => () => (isHardcore ? onClickRespawn() : onClickGameMenu()),
    [onClickRespawn, onClickGameMenu],
    [isHardcoreMode],
  );
  // Y stands for spectating and START for the game menu. This is how a gamepad player reaches the
  // second action while its button is hidden.
  const shortcut = useFacetMap(
    (isHardcore, inputLegend) => ({
      button: isHardcore ? GamepadButton.Y : GamepadButton.START,
      inputLegend,
    }),
    [],
    [isHardcoreMode, secondaryLabel],
  );
  // Listens on the window in every stage, even while the screen is hidden. The parent's check for
  // ContentButton is what stops a stray press from opening the menu.
  useWindowEvent('mousedown', ({ button }) => {
    if (button === MouseButton.Back) onClickGameMenu();
  });

  // The narration is read when it is asked for. The shortcut stands outside the fading parts, so
  // the stages do not remove it.
  return (
    <Landmark containerRef={ref} delegateFocusByAlias="gameplay/death-respawn">
      <Shortcut options={shortcut} onClick={onClickSecondary} />
      <fast-div ref={ref} className={className} data-testid="wrapper">
        <NarrationGroup getText={() => narration.get()}>
          <fast-div
            className="death-screen-column"
            style={{ marginTop: `${top}px`, marginRight: `${right}px`, marginLeft: `${left}px` }}
          >
            <fast-div className="death-screen-space-above" />
            <Part part="message" className="death-screen-message" {...fading}>
              <Text type="header3" align="center" shadow>
                {useByWorld(isHardcoreMode, t('.youDied'), t('.gameOverTitle'))}
              </Text>
              <Text.FormattingCodes type="body" align="center" overflowWrap="break-word" shadow>
                {deathInfo}
              </Text.FormattingCodes>
            </Part>
            <fast-div className="death-screen-space-between" />
            <Part part="buttons" {...fading}>
              <Button
                variant="hero"
                onClick={onClickPrimary}
                disabled={areDisabled}
                inputLegend={useByWorld(
                  isHardcoreMode,
                  t('.respawnInputLegend'),
                  t('.exitWorldButtonInputLegend'),
                )}
                gamepadAlias={useByWorld(
                  isHardcoreMode,
                  'gameplay/death-respawn',
                  'gameplay/death-exit-world',
                )}
                soundEffectPressed={PRESS_SOUND}
              >
                {useByWorld(isHardcoreMode, t('.respawn'), t('.exitWorldButton'))}
              </Button>
            </Part>
            {/* keeps its room: it may appear by a tap on the button above, which must stay under the finger */}
            <fast-div
              className={useFacetMap(
                (isVisible) => (isVisible ? '' : 'death-screen-part-hidden'),
                [],
                [isSecondaryButtonVisible],
              )}
            >
              <Part part="buttons" className="death-screen-secondary" {...fading}>
                <Spacing size={1} />
                <Button
                  onClick={onClickSecondary}
                  disabled={isSecondaryDisabled}
                  gamepadAlias={secondaryAlias}
                  soundEffectPressed={PRESS_SOUND}
                >
                  {secondaryLabel}
                </Button>
              </Part>
            </fast-div>
            <Spacing size={3} />
            <fast-div className="death-screen-space-below" />
          </fast-div>
          <Part part="spinner" {...fading}>
            <fast-div
              className="death-screen-spinner"
              style={{ marginRight: `${right}px`, marginBottom: `${bottom}px`, marginLeft: `${left}px` }}
            >
              <LoadingSpinner />
              <Spacing size={1} />
              <Text type="body">{useByWorld(isHardcoreMode, t('.respawning'), t('.savingWorld'))}</Text>
            </fast-div>
          </Part>
          <Part part="legend" {...fading}>
            <GameplayInputLegend />
          </Part>
        </NarrationGroup>
      </fast-div>
    </Landmark>
  );
}
