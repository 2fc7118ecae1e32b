/*
 * Offers the way back in two forms that share one `onClick`: a button in the bar and a shortcut on
 * the gamepad's B. The shortcut is there whichever device is in use, while the button comes and
 * goes with the input method. An optional spacer takes the button's place when it goes.
 */
import { useContext } from 'react';
import { useIsAnyModalVisible } from '#controls/modal/modalVisibility';
import { BackArrow } from '#primitives/backArrow';
import { Shortcut, type ShortcutOptions } from '#primitives/shortcut';
import { TitleBarButton, type TitleBarButtonProps } from '#primitives/titleBar';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { InputMethodContext } from '#runtime/services/devices/deviceContexts';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import './barButtons.css';

interface BackButtonProps extends Pick<TitleBarButtonProps, 'disabled' | 'role'> {
  onClick: () => void;
  /** Keeps the bar's height while the button is not needed. */
  showEmptySpaceWhenGamepad?: boolean;
  /** Read last, such as where the button leads. */
  hint?: string;
  /** For dark bars. */
  light?: boolean;
}

/** Leads back, by a button for pointers and by the gamepad's own. */
export function BackButton({
  onClick,
  disabled,
  role,
  showEmptySpaceWhenGamepad = false,
  hint,
  light,
}: BackButtonProps) {
  const { t } = useTranslation('BackButton');
  const inputLegend = t('.back');
  const { isPointerSupported, isFocusInputGamepad } = useContext(InputMethodContext);
  // The button goes only when there is no pointer and the focus input is a gamepad. With a
  // pointer, or with keyboard focus, it stays.
  const isButtonNeeded = useFacetMap(
    (hasPointer, isGamepad) => hasPointer || !isGamepad,
    [],
    [isPointerSupported, isFocusInputGamepad],
  );
  // A visible modal turns the shortcut off, so that B does not also leave the screen behind it.
  // The `disabled` prop is not used here: it disables just the button, and B still leads back.
  const shortcut = useFacetMap(
    (isModalVisible): ShortcutOptions => ({
      button: GamepadButton.B,
      inputLegend,
      disabled: isModalVisible,
    }),
    [inputLegend],
    [useIsAnyModalVisible()],
  );
  // The spacer is mounted on the same facet with `condition={false}`, so either the button or the
  // spacer is there, never both.
  return (
    <>
      <Shortcut options={shortcut} onClick={onClick} />
      <Mount when={isButtonNeeded}>
        <TitleBarButton
          role={role}
          disabled={disabled}
          inputLegend={inputLegend}
          narrationText={joinWithPauses([t('.narrationGoBack'), t('.narrationComponentType'), hint])}
          testId="navigation-bar-layout-back-button"
          onClick={onClick}
        >
          <BackArrow disabled={disabled} light={light} />
        </TitleBarButton>
      </Mount>
      {showEmptySpaceWhenGamepad && (
        <Mount when={isButtonNeeded} condition={false}>
          <fast-div className="back-button-space" />
        </Mount>
      )}
    </>
  );
}
