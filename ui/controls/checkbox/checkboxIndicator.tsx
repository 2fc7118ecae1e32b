/*
 * Draws the square of a check box and makes it pressable when it gets a click handler. The value
 * and the disabled state may each be plain or a facet; both are wrapped as facets, and the class
 * names and the picture of the mark are mapped from them. It keeps no checked state of its own: a
 * press only reports the opposite of the current value, and the square changes once its owner
 * supplies the new one.
 */
import checkGrey from '#assets/checkGrey.png';
import checkWhite from '#assets/checkWhite.png';
import { useControlSound } from '#primitives/controlSound';
import { Image } from '#primitives/image';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffect } from '#primitives/layoutPrimitives';
import { type FacetOr, useFacetMap, useFacetRef, useFacetWrap } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens, useTokenModifiers } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import './checkboxIndicator.css';

interface CheckboxIndicatorProps
  extends Pick<InteractivePrimitiveProps, 'disabled' | 'narrationText' | 'soundEffectPressed'> {
  value: FacetOr<boolean>;
  /** Makes the square itself something to press; called with the new value. */
  onClick?: (value: boolean) => void;
  checkedRole?: RoleName;
  uncheckedRole?: RoleName;
  mountFocusBorder?: boolean;
}

/** The square of a check box. */
export function CheckboxIndicator({
  value,
  disabled = false,
  narrationText,
  onClick,
  soundEffectPressed,
  checkedRole = 'primary',
  uncheckedRole = 'neutral50',
  mountFocusBorder = true,
}: CheckboxIndicatorProps) {
  const colors = useColorTokens();
  const modifiers = useTokenModifiers();
  const valueFacet = useFacetWrap(value);
  const disabledFacet = useFacetWrap(disabled);
  // Read at the moment of the press, so the handler negates the latest value: while it is true,
  // onClick receives false.
  const isChecked = useFacetRef(valueFacet, false);
  const className = useFacetMap(
    (isOn, isDisabled) => {
      // With the default roles a checked square takes its colours from 'primary', an unchecked one
      // from 'neutral50'.
      const { background, border } = colors[isOn ? checkedRole : uncheckedRole];
      return joinClassNames(
        'checkbox-indicator',
        background.interactive,
        border.interactive,
        isDisabled && joinClassNames('checkbox-indicator-disabled', modifiers.disabled),
      );
    },
    [colors, checkedRole, uncheckedRole, modifiers],
    [valueFacet, disabledFacet],
  );
  // The mark stays mounted while unchecked; only a class hides it.
  const markClassName = useFacetMap(
    (isOn) => joinClassNames('checkbox-indicator-mark', !isOn && 'checkbox-indicator-mark-hidden'),
    [],
    [valueFacet],
  );
  // Depends on the disabled state alone, since hiding the mark is left to its class.
  const mark = useFacetMap((isDisabled) => (isDisabled ? checkGrey : checkWhite), [], [disabledFacet]);
  return (
    <InteractivePrimitive.Maybe
      isInteractive={onClick !== undefined}
      className={className}
      classNameFocused={focusOutlineClassName}
      disabled={disabled}
      narrationText={narrationText}
      soundEffectPressed={useControlSound(soundEffectPressed, 'inherit', 'toggle')}
      onClick={() => onClick?.(!isChecked.current)}
    >
      {mountFocusBorder && <FocusOutline disabled={disabled} />}
      <LightingEffect disabled={disabled} />
      <fast-div className={markClassName}>
        <Image src={mark} imageRendering="pixelated" width="100%" />
      </fast-div>
    </InteractivePrimitive.Maybe>
  );
}
