/*
 * Draws a setting as one pressable row with an indicator, a title and an optional description. The
 * value belongs to the caller: a press only calls `onChange` with the opposite, and the row
 * changes when the value that it is given does. Narration, indicator and press handler all read
 * that same value, so they agree with each other.
 */
import { useControlSound } from '#primitives/controlSound';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { focusOutlineClassName, LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetRef, useFacetWrap } from '#runtime/facets/hooks';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { RoleProvider, useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { FieldLabel } from '../formField/fieldTexts';
import { CheckboxIndicator } from './checkboxIndicator';
import './checkbox.css';

interface CheckboxProps
  extends Pick<InteractivePrimitiveProps, 'disabled' | 'gamepadAlias' | 'soundEffectPressed'> {
  value: FacetOr<boolean>;
  title: FacetOr<string>;
  description?: FacetOr<string>;
  /** Called with the new value. */
  onChange?: (value: boolean) => void;
  /** Less high. */
  small?: boolean;
  /** Read after everything else. */
  hintNarration?: FacetOr<string | undefined>;
  /**
   * Colours the background, selects the press sound and is provided to everything inside the row.
   */
  wrapperRole?: RoleName;
}

/** A setting that is on or off, as a row to press. */
export function Checkbox({
  value,
  title,
  description = '',
  onChange,
  disabled = false,
  small = false,
  hintNarration,
  gamepadAlias,
  soundEffectPressed,
  wrapperRole = 'neutral',
}: CheckboxProps) {
  const { t } = useTranslation('Checkbox');
  const { background } = useColorTokens(wrapperRole);
  const valueFacet = useFacetWrap(value);
  // Wrapped because the text may be plain or a facet; both the narration and the check for an
  // empty description need it as a facet.
  const descriptionFacet = useFacetWrap(description);
  // Keeps the latest value at hand for the press handler without a new render; it reads `false` as
  // long as the facet has no value. While the value is `true`, a press calls `onChange(false)`.
  const isChecked = useFacetRef(valueFacet, false);
  // Read in this order: kind of control, title, description, state, hint. Empty parts are dropped,
  // so 'Coordinates' without a description, switched off and with the hint 'For maps', gives
  // 'Check box . Coordinates . not checked . For maps'.
  const narrationText = useFacetMap(
    (isOn, name, details, hint) =>
      joinNarration([t('.elementType'), name, details, t(isOn ? '.labelChecked' : '.labelUnChecked'), hint]),
    [t],
    [valueFacet, useFacetWrap(title), descriptionFacet, useFacetWrap(hintNarration)],
  );
  // The row is the only thing to press and to narrate: the indicator gets no handler, and its own
  // narration is switched off, or the state could be read twice. The description is mounted only
  // while its text isn't empty, so an empty one leaves no element behind, even when its facet
  // changes later.
  return (
    <RoleProvider role={wrapperRole}>
      <InteractivePrimitive
        className={joinClassNames('checkbox', small && 'checkbox-small', background.base)}
        classNameFocused={focusOutlineClassName}
        disabled={disabled}
        gamepadAlias={gamepadAlias}
        inputLegend={t('.toggle')}
        narrationText={narrationText}
        soundEffectPressed={useControlSound(soundEffectPressed, wrapperRole, 'toggle')}
        onClick={() => onChange?.(!isChecked.current)}
      >
        <LightingEffect effect="bevel" left={false} right={false} />
        <Spacing size={2} />
        <fast-div className="checkbox-row">
          <CheckboxIndicator value={value} disabled={disabled} narrationText={false} />
          <fast-div className="checkbox-texts">
            <FieldLabel disabled={disabled}>{title}</FieldLabel>
            <Mount when={useFacetMap((text) => text !== '', [], [descriptionFacet])}>
              <Text type="captionShort" variant="dimmer" className="checkbox-description">
                {description}
              </Text>
            </Mount>
          </fast-div>
        </fast-div>
        <Spacing size={2} />
      </InteractivePrimitive>
    </RoleProvider>
  );
}
