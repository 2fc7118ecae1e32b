/*
 * Shows a title, a description and a `BaseSwitch` in one panel that can be pressed as a whole. The
 * panel takes the press, the focus and the sounds; the inner switch gets no `onChange`, so it
 * shows the state and reads the outcome after a slide. A ref made here links the two: the press
 * sets it, and the track inside looks at it when the value changes. The value itself stays with
 * the caller.
 */
import { useId, useRef } from 'react';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { useControlSound } from '#primitives/controlSound';
import type { InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { useReachableWhileDisabled } from '#primitives/reachableWhileDisabled';
import { WhenValue } from '#runtime/facets/components';
import { currentValue, useKeptCurrent } from '#runtime/facets/currentValue';
import { useFacetWrap } from '#runtime/facets/hooks';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useLateNarration } from '../../shared/lateNarration';
import { useUnless } from '../../shared/unless';
import { type OptionalText, SettingDescription, SettingTitle } from '../parts/settingTexts';
import { BaseSwitch, type CommonSwitchProps } from './baseSwitch';
import './switch.css';

interface Row {
  t: ScopedTranslate;
  isOn: boolean;
  isDisabled: boolean;
  title: string | undefined;
  description: string | undefined;
  suffix: string | undefined;
  disabledSuffix: string | undefined;
}

/**
 * Entries that are false or undefined leave no gap: an enabled row is read as "Rain . Switch . Off
 * . Wet", a disabled one without a description as "Cheats . Switch . Disabled . On . Locked".
 */
const describe = ({ t, isOn, isDisabled, title, description, suffix, disabledSuffix }: Row) =>
  joinNarration([
    title,
    t('.elementType'),
    isDisabled && t('.narrationDisabled'),
    t(isOn ? '.on' : '.off'),
    description,
    suffix,
    isDisabled && disabledSuffix,
  ]);

export interface SwitchProps extends CommonSwitchProps, Pick<InteractivePrimitiveProps, 'data-testid'> {
  title?: OptionalText;
  description?: OptionalText;
  /** Read after the description. */
  narrationSuffix?: OptionalText;
  /**
   * Sets the look of the panel and is handed to the lookup of its three sounds; the track has its
   * own roles.
   */
  wrapperRole?: RoleName;
}

/** A setting that is on or off; the whole row can be pressed. */
export const Switch = (props: SwitchProps) => (
  <WhenValue data={useFacetWrap(props.value)}>
    <ShownSwitch {...props} />
  </WhenValue>
);

/**
 * `baseSwitch` collects what is passed on untouched, such as the colours and the outcome texts.
 * `onChange` must not slip into it, or the inner switch would become a second control within the
 * row.
 */
function ShownSwitch({
  value,
  onChange,
  title,
  description,
  disabled = false,
  soundEffectHovered,
  soundEffectFocused,
  soundEffectPressed,
  disabledNarrationSuffix,
  narrationSuffix,
  wrapperRole = 'neutral',
  'data-testid': testId,
  ...baseSwitch
}: SwitchProps) {
  const { t } = useTranslation('Switch');
  // Starts as false, so the value that is there at first is shown without a slide.
  const shouldAnimateRef = useRef(false);
  // Goes with `currentValue` in the click handler, which needs the value at the time of the press
  // and not the one from the last render.
  useKeptCurrent(value);
  const getNarration = useLateNarration(
    {
      t,
      isOn: value,
      isDisabled: disabled,
      title,
      description,
      suffix: narrationSuffix,
      disabledSuffix: disabledNarrationSuffix,
    },
    describe,
  );
  // Hover and press sounds are looked up first and then dropped through `useUnless` while
  // disabled. The focus sound is not dropped, as a disabled row can still take the focus.
  const hoverSound = useControlSound(soundEffectHovered, wrapperRole, 'hover');
  const pressSound = useControlSound(soundEffectPressed, wrapperRole, 'toggle');
  return (
    <NarrationGroup getText={getNarration}>
      <SurfacePanel
        role={wrapperRole}
        disabled={disabled}
        focusable={useReachableWhileDisabled(disabled)}
        // enabled, the thumb shows it
        shouldDisplayFocus={disabled}
        inputLegend={useUnless(disabled, t('.toggle'))}
        soundEffectHovered={useUnless(disabled, hoverSound)}
        soundEffectFocused={useControlSound(soundEffectFocused, wrapperRole, 'focus')}
        soundEffectPressed={useUnless(disabled, pressSound)}
        // by its name, the focus comes back to a row that was disabled for a moment
        gamepadAlias={`switch-${useId()}`}
        data-testid={testId}
        onClick={() => {
          // Has to come before `onChange`: a caller that changes the value at once would otherwise
          // find the ref still false, and the thumb would not slide.
          shouldAnimateRef.current = true;
          // A value that is not there yet counts as off, so the press asks for true.
          onChange?.(currentValue(value) !== true);
        }}
      >
        <fast-div className="switch-row">
          <fast-div className="switch-texts">
            <SettingTitle disabled={disabled}>{title}</SettingTitle>
            <SettingDescription>{description}</SettingDescription>
          </fast-div>
          <BaseSwitch
            {...baseSwitch}
            value={value}
            disabled={disabled}
            disabledNarrationSuffix={disabledNarrationSuffix}
            shouldAnimateRef={shouldAnimateRef}
          />
        </fast-div>
      </SurfacePanel>
    </NarrationGroup>
  );
}
