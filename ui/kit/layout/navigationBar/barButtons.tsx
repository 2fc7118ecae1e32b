/*
 * Holds the smaller items of the navigation bar: buttons for the menu, for deleting and for
 * debugging, and a divider. Each button wraps `TitleBarButton`, passes the caller's props through
 * and adds its own picture and translated texts. The divider draws two lighting effects side by
 * side, one left with its left edge and one with its right.
 */
import deleteIcon from '#assets/Delete_Neutral20.png';
import debugIcon from '#assets/debug-icon.png';
import filterIcon from '#assets/filter.png';
import hamburgerIcon from '#assets/hamburger.png';
import { Image } from '#primitives/image';
import { LightingEffect } from '#primitives/layoutPrimitives';
import { Shortcut } from '#primitives/shortcut';
import { TitleBarButton, type TitleBarButtonProps } from '#primitives/titleBar';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { useTranslation } from '#runtime/services/translation';
import './barButtons.css';

/**
 * The props that all three buttons share. The legend is not among them, as each button translates
 * its own.
 */
interface BarButtonProps
  extends Pick<TitleBarButtonProps, 'disabled' | 'focusGridIndex' | 'role' | 'narrationText'> {
  onClick: () => void;
}

interface MenuButtonProps extends BarButtonProps, Pick<TitleBarButtonProps, 'selected'> {
  type?: 'hamburger' | 'filter';
  'data-testid'?: TitleBarButtonProps['testId'];
}

/** Opens and closes a sidebar. */
export function MenuButton({
  type = 'hamburger',
  narrationText,
  'data-testid': testId,
  ...button
}: MenuButtonProps) {
  const { t } = useTranslation('NavigationBarLayout.MenuButton');
  const inputLegend = t('.inputLegend');
  const isHamburger = type === 'hamburger';
  // Only the hamburger listens to START, so a filter button in the same bar does not answer to it
  // as well. The shortcut calls the same `onClick` that the spread hands to the button.
  return (
    <>
      {isHamburger && (
        <Shortcut options={{ button: GamepadButton.START, inputLegend }} onClick={button.onClick} />
      )}
      <TitleBarButton
        {...button}
        inputLegend={inputLegend}
        narrationText={narrationText ?? t('.narration')}
        testId={testId}
      >
        <Image
          className="menu-button-icon"
          src={isHamburger ? hamburgerIcon : filterIcon}
          imageRendering="pixelated"
        />
      </TitleBarButton>
    </>
  );
}

/**
 * `narrationText` is taken out of the spread so that the translated text can stand in for a
 * missing one. The `??` replaces only null and undefined, so an empty string from the caller is
 * kept.
 */
export function DeleteButton({ narrationText, ...button }: BarButtonProps) {
  const { t } = useTranslation('NavigationBarLayout.DeleteButton');
  return (
    <TitleBarButton
      {...button}
      inputLegend={t('.inputLegend')}
      narrationText={narrationText ?? t('.narration')}
    >
      <Image src={deleteIcon} width="2.4rem" height="2.4rem" imageRendering="pixelated" />
    </TitleBarButton>
  );
}

/**
 * Unlike the delete button it can also be `selected`, which reaches `TitleBarButton` through the
 * spread.
 */
export function DebugButton({
  narrationText,
  ...button
}: BarButtonProps & Pick<TitleBarButtonProps, 'selected'>) {
  const { t } = useTranslation('NavigationBarLayout.DebugButton');
  return (
    <TitleBarButton
      {...button}
      inputLegend={t('.inputLegend')}
      narrationText={narrationText ?? t('.narration')}
    >
      <Image className="bar-button-picture" src={debugIcon} imageRendering="pixelated" />
    </TitleBarButton>
  );
}

/** Parts the items of the bar. */
export const Divider = () => (
  <fast-div className="navigation-bar-divider">
    <LightingEffect effect="bevel" reversed interactive={false} top={false} right={false} bottom={false} />
    <LightingEffect reversed interactive={false} top={false} left={false} bottom={false} />
  </fast-div>
);
