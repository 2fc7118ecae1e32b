/*
 * Draws the title bar of a dialog and ties the B button to it. The title goes both to the
 * narration and to the visible text. `hideCloseButton` becomes one facet, from which the shortcut,
 * the visibility and the legend are derived, so that they change together.
 */
import { Shortcut } from '#primitives/shortcut';
import { Text } from '#primitives/text';
import { TitleBar } from '#primitives/titleBar';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useModalNarrationPart } from './modalNarration';

interface ModalHeaderProps {
  /** The title. */
  children: FacetOr<string>;
  onBack?: () => void;
  onClose?: () => void;
  titlebarGamepadAlias?: FacetOr<string>;
  closeButtonNarrationSuffix?: FacetOr<string>;
  /** The button keeps its place, but neither it nor the gamepad closes the dialog. */
  hideCloseButton?: FacetOr<boolean>;
  role?: RoleName;
}

const { Back, Close } = TitleBar.Buttons;

export function ModalHeader({
  children,
  onBack,
  onClose,
  titlebarGamepadAlias,
  closeButtonNarrationSuffix,
  hideCloseButton = false,
  role = 'neutral',
}: ModalHeaderProps) {
  // Both legends are fetched even if neither button is drawn, because hooks must run in the same
  // order on every render.
  const backLegend = Back.useLocalization().t('.inputLegend');
  const closeLegend = Close.useLocalization().t('.inputLegend');
  // Accepts a plain boolean as well as a facet, so the code below has one form to deal with.
  const isHidden = useFacetWrap(hideCloseButton);
  useModalNarrationPart(children);

  const shortcut = useFacetMap(
    (isCloseHidden) => ({
      button: GamepadButton.B,
      inputLegend: onBack ? backLegend : closeLegend,
      disabled: isCloseHidden || !onClose,
    }),
    [onBack, onClose, backLegend, closeLegend],
    [isHidden],
  );
  // `visibility` keeps the room of the button, so the title doesn't shift; the empty string takes
  // the inline style away again.
  const visibility = useFacetMap((isCloseHidden) => (isCloseHidden ? 'hidden' : ''), [], [isHidden]);
  const ownLegend = useFacetMap((isCloseHidden) => !isCloseHidden && closeLegend, [closeLegend], [isHidden]);
  // The click handler prefers `onBack` to `onClose`, the same order in which the legend of the
  // shortcut is chosen.
  return (
    <>
      <Shortcut options={shortcut} onClick={() => (onBack ?? onClose)?.()} />
      <TitleBar
        role={role}
        gamepadAlias={titlebarGamepadAlias}
        left={onBack && <Back.Component onClick={() => onBack()} />}
        right={
          onClose && (
            <fast-div style={{ visibility }}>
              <Close.Component
                // without the event, which `hideModal` would take for a dialog
                onClick={() => onClose()}
                narrationSuffix={closeButtonNarrationSuffix}
                testId="closeModalTestId"
                disabled={isHidden}
                inputLegend={ownLegend}
              />
            </fast-div>
          )
        }
      >
        <Text type="body" role={role} overflowEllipsis>
          {children}
        </Text>
      </TitleBar>
    </>
  );
}
