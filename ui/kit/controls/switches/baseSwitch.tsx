/*
 * Draws a switch as a track with a thumb, if wanted between the names of its two states, and
 * answers a press by calling `onChange` with the opposite value. It keeps no state of its own: the
 * thumb moves once the caller changes `value`. A press first sets a ref, the track looks at that
 * ref when the value changes, and the end of the slide reads the outcome aloud. A parent that
 * takes the press itself leaves `onChange` out and passes in its own ref.
 */
import { type RefObject, useRef } from 'react';
import { useControlSound } from '#primitives/controlSound';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { focusOutlineClassName } from '#primitives/layoutPrimitives';
import { Text } from '#primitives/text';
import { WhenValue } from '#runtime/facets/components';
import { useKeptCurrent } from '#runtime/facets/currentValue';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useTokenModifiers } from '#theme/tokens/tokenAccess';
import { useLateNarration } from '../../shared/lateNarration';
import type { OptionalText } from '../parts/settingTexts';
import { type SwitchColors, SwitchTrack } from './switchTrack';
import './baseSwitch.css';

/** What a switch needs wherever it stands. */
export interface CommonSwitchProps
  extends SwitchColors,
    Pick<InteractivePrimitiveProps, 'soundEffectHovered' | 'soundEffectFocused' | 'soundEffectPressed'> {
  /**
   * A press does not change it; the caller has to do that in `onChange`, or the thumb stays where
   * it is.
   */
  value: FacetOr<boolean>;
  /** Called with the new value. */
  onChange?: (value: boolean) => void;
  disabled?: FacetOr<boolean>;
  /** Names both states beside the switch. */
  showOnOffText?: boolean;
  /** Read after the new state once the player has switched. */
  onNarrationText?: OptionalText;
  /**
   * The counterpart for a switch that has just been turned off; the text for the other state is
   * left out then.
   */
  offNarrationText?: OptionalText;
  /** Read last while the switch is disabled, such as why it is. */
  disabledNarrationSuffix?: OptionalText;
}

/**
 * What `describe` gets once facets are unwrapped: the props behind `isOn`, `isDisabled` and
 * `suffix` may be facets, the fields here are plain values.
 */
interface State {
  t: ScopedTranslate;
  isOn: boolean;
  isDisabled: boolean;
  suffix: string | undefined;
}

/**
 * Both entries guarded by `isDisabled` are false on an enabled switch, so the suffix can be passed
 * at any time and is used only while disabled.
 */
const describe = ({ t, isOn, isDisabled, suffix }: State) =>
  joinWithPauses([
    t('.elementType'),
    isDisabled && t('.narrationDisabled'),
    t(isOn ? '.on' : '.off'),
    isDisabled && suffix,
  ]);

interface Outcome {
  t: ScopedTranslate;
  isOn: boolean;
  onText: string | undefined;
  offText: string | undefined;
}

/**
 * Picks the extra text by the new state: on with "Take a coat" is read as "On . Take a coat", and
 * `offText` is ignored.
 */
const describeOutcome = ({ t, isOn, onText, offText }: Outcome) =>
  joinWithPauses(isOn ? [t('.on'), onText] : [t('.off'), offText]);

interface BaseSwitchProps extends CommonSwitchProps, Pick<InteractivePrimitiveProps, 'onFocusChanged'> {
  /** Set before a change that the player made elsewhere: only such a change slides and is read aloud. */
  shouldAnimateRef?: RefObject<boolean>;
}

/** The switch itself, without a setting around it; only a picture unless it has an `onChange`. */
export const BaseSwitch = (props: BaseSwitchProps) => (
  <WhenValue data={useFacetWrap(props.value)}>
    <ShownSwitch {...props} />
  </WhenValue>
);

/**
 * `state` is the side the label names, `isOn` the state the switch is in. Both labels stay in
 * place, and the current one is marked by a class that follows the facet.
 */
function StateLabel({ isOn, state }: { isOn: Facet<boolean>; state: boolean }) {
  const { t } = useTranslation('BaseSwitch');
  return (
    <Text
      type="body"
      className={useFacetMap(
        (on) => joinClassNames('base-switch-label', on === state && 'base-switch-label-current'),
        [state],
        [isOn],
      )}
    >
      {t(state ? '.on' : '.off')}
    </Text>
  );
}

/**
 * The props left over in `colors` go to `SwitchTrack`, so a prop added to the switch for another
 * purpose has to be taken out here.
 */
function ShownSwitch({
  value,
  onChange,
  disabled = false,
  showOnOffText = false,
  shouldAnimateRef,
  onNarrationText,
  offNarrationText,
  disabledNarrationSuffix,
  onFocusChanged,
  soundEffectHovered,
  soundEffectFocused,
  soundEffectPressed,
  ...colors
}: BaseSwitchProps) {
  const { t } = useTranslation('BaseSwitch');
  const ownAnimateRef = useRef(false);
  // The press and the track must share one ref. A parent's ref wins, so that a press on the parent
  // makes this thumb slide.
  const shouldSlideRef = shouldAnimateRef ?? ownAnimateRef;
  const isOn = useFacetWrap(value);
  useKeptCurrent(isOn);
  const { narrateText } = useNarrateText();
  // Called at the end of the slide and not at the press, so it describes the state that the switch
  // has reached.
  const getOutcome = useLateNarration(
    { t, isOn: value, onText: onNarrationText, offText: offNarrationText },
    describeOutcome,
  );
  const modifiers = useTokenModifiers();
  return (
    <InteractivePrimitive.Maybe
      isInteractive={onChange !== undefined}
      className={useMapped(
        (isDisabled) => joinClassNames('base-switch', isDisabled && modifiers.disabled),
        [modifiers],
        [disabled],
      )}
      classNameFocused={focusOutlineClassName}
      disabled={disabled}
      inputLegend={t('.toggle')}
      getNarrationText={useLateNarration(
        { t, isOn: value, isDisabled: disabled, suffix: disabledNarrationSuffix },
        describe,
      )}
      soundEffectHovered={useControlSound(soundEffectHovered, 'inherit', 'hover')}
      soundEffectFocused={useControlSound(soundEffectFocused, 'inherit', 'focus')}
      soundEffectPressed={useControlSound(soundEffectPressed, 'inherit', 'toggle')}
      onFocusChanged={onFocusChanged}
      onClick={() => {
        // Set before `onChange`, since the caller may change the value within that call and the
        // track checks the ref on the change. The other way round, the thumb would jump and
        // nothing would be read.
        shouldSlideRef.current = true;
        // Compared with true because the facet may hold no value yet; that counts as off, so the
        // press asks for true.
        onChange?.(isOn.get() !== true);
      }}
    >
      {showOnOffText && <StateLabel isOn={isOn} state={false} />}
      <SwitchTrack
        {...colors}
        isOn={isOn}
        disabled={disabled}
        shouldSlideRef={shouldSlideRef}
        onSlideEnd={() => narrateText(getOutcome())}
      />
      {showOnOffText && <StateLabel isOn={isOn} state />}
    </InteractivePrimitive.Maybe>
  );
}
