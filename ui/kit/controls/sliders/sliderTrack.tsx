/*
 * Turns clicks on the track, drags of the thumb and steps from the focus into new values. It
 * reports them through onChange but doesn't keep them: the chosen place comes back through
 * selectedValueIndex. The three kinds of input meet in choose, which notes the choice, tells the
 * owner and has the value read aloud. Because unanswered choices are remembered, quick steps add
 * up even when the owner is slow. While the thumb is held it follows the pointer freely, and
 * ThumbDrag listens for moves and the end of the drag.
 */
import { useRef } from 'react';
import type { SoundName } from '#primitives/currentSound';
import { isMeant } from '#primitives/meantClicks';
import { UnwrapFacet } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetRef, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useTokenModifiers } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { useLateNarration } from '../../shared/lateNarration';
import type { OptionalText } from '../parts/settingTexts';
import { SliderBar, SliderFill } from './sliderBar';
import { useSliderChoices } from './sliderChoices';
import { type SliderFocusProps, useSliderFocus } from './sliderFocus';
import { pointerPercent, snapSliderToStep } from './sliderSteps';
import { SliderThumb } from './sliderThumb';
import { ThumbDrag } from './thumbDrag';
import './sliderTrack.css';

export interface SliderTrackProps extends Pick<SliderFocusProps, 'gamepad' | 'onFocusChanged'> {
  /** Read after each new value. */
  label?: OptionalText;
  onChange: (value: number) => void;
  /**
   * Moves the thumb, except while a pointer is dragging it.
   */
  selectedValueIndex: Facet<number>;
  values: Facet<readonly number[]>;
  disabled?: FacetOr<boolean>;
  onHoverAudioEvent?: SoundName;
  onHoverExitAudioEvent?: SoundName;
  /** Called when a pointer takes the thumb and when it lets go. */
  onDragChange?: (isDragging: boolean) => void;
  showSteps?: FacetOr<boolean>;
  unit?: OptionalText;
  thumbRole?: RoleName;
  trackRole?: RoleName;
  trackOverlayRole?: RoleName;
}

/** What holds the thumb, and where the slider was when it was taken. */
interface Drag {
  finger: number | undefined;
  /**
   * Measured once when the drag begins; the pointer's moves are placed against it.
   */
  rect: DOMRect;
  /** What it chose last: the owner may answer when the pointer is elsewhere again. */
  index: number;
}

interface Choice {
  t: ScopedTranslate;
  values: readonly number[];
  index: number;
  unit: string | undefined;
}

/**
 * For values 0, 25, 50 at index 2 with unit "%", the parts are the text for the current value,
 * "50" and "%".
 */
const describe = ({ t, values, index, unit }: Choice) =>
  joinNarration([t('.currentValue'), `${values[index]}`, unit]);

const describeContext = ({ unit, label }: { unit: string | undefined; label: string | undefined }) =>
  joinNarration([unit, label]);

/** From 0 to 100. */
const percentOfIndex = (index: number, { length }: readonly number[]) =>
  length > 1 ? (Math.min(Math.max(index, 0), length - 1) / (length - 1)) * 100 : 0;

/** The track of a slider with its thumb, and all input on them. */
export function SliderTrack({
  gamepad,
  label,
  onChange,
  selectedValueIndex,
  values,
  disabled = false,
  onFocusChanged,
  onHoverAudioEvent,
  onHoverExitAudioEvent,
  onDragChange,
  showSteps = false,
  unit,
  thumbRole = 'secondary',
  trackRole = 'neutral50',
  trackOverlayRole = 'primary',
}: SliderTrackProps) {
  const { t } = useTranslation('BaseSlider');
  const sliderRef = useRef<HTMLElement>(null);
  const isDisabled = useFacetRef(useFacetWrap(disabled), true);
  const currentIndex = useFacetRef(selectedValueIndex, 0);
  const currentValues = useFacetRef(values, []);
  const choices = useSliderChoices(selectedValueIndex);
  /** No place counts as chosen already while an answer is due: it may lead to another one. */
  const findChosenIndex = () => (choices.getLast() === undefined ? currentIndex.current : -1);

  const { narrateText, preventNarrateText } = useNarrateText();
  const getContext = useLateNarration({ unit, label }, describeContext);
  const choose = (value: number) => {
    // Stands here because clicks and drags don't check for disabled before they report a value.
    if (isDisabled.current) return;
    // Noted before onChange, because an owner that answers at once must find the choice in the
    // list. Added afterwards, it would stay there as unanswered.
    choices.add(currentValues.current.indexOf(value));
    onChange(value);
    // Calls off the text of the former value before the new one is asked for.
    preventNarrateText();
    narrateText(joinNarration([`${value}`, getContext()]));
  };
  const chooseClicked = (event: MouseEvent) => {
    const slider = sliderRef.current;
    if (!slider || !isMeant(event, slider)) return;
    // Measured on the whole slider and not on the element that was hit, since the ground, the
    // marks and the fill share this handler. With left 100 and width 200, a click at 150 is 25
    // percent, which picks 25 from 0, 25, 50, 75, 100.
    const percent = pointerPercent(event.clientX, slider.getBoundingClientRect());
    snapSliderToStep(percent, findChosenIndex(), currentValues.current, choose);
  };

  const { isFocused, onFocus } = useSliderFocus(
    {
      gamepad,
      onFocusChanged(hasFocus) {
        // Steps after the focus returns start from what the owner shows, not from an old choice.
        if (!hasFocus) choices.forget();
        onFocusChanged?.(hasFocus);
      },
      disabled,
      getNarration: useLateNarration({ t, values, index: selectedValueIndex, unit }, describe),
      onStep: (difference) => {
        // Two quick steps right from index 1 reach 2 and then 3, even if the owner still shows 1.
        const index = choices.getLast() ?? currentIndex.current;
        // At the first value a step back looks up index -1, and at the last one a step on looks
        // past the end. Both find undefined and return false.
        const value = currentValues.current[index + difference];
        if (isDisabled.current || value === undefined) return false;
        choose(value);
        return true;
      },
    },
    sliderRef,
  );

  const [drag, setDrag] = useFacetState<Drag | null>(null);
  // Null until the pointer moves, so taking the thumb doesn't make it jump.
  const [heldPercent, setHeldPercent] = useFacetState<number | null>(null);
  const startDrag = (finger?: number) => {
    const slider = sliderRef.current;
    // A second finger or a mouse press can't take over a drag that is under way.
    if (!slider || isDisabled.current || drag.get()) return;
    setDrag({ finger, rect: slider.getBoundingClientRect(), index: findChosenIndex() });
    onDragChange?.(true);
  };
  const moveThumb = (held: Drag, percent: number) => {
    // The thumb takes the exact place while the value snaps: with five values, 40 percent gives
    // 1.6, so index 2 is chosen and the thumb stays at 40.
    setHeldPercent(percent);
    snapSliderToStep(percent, held.index, currentValues.current, (value) => {
      // Changed in place, so the drag goes on as the same object. Without this, further moves
      // within one step would report the same value again.
      held.index = currentValues.current.indexOf(value);
      choose(value);
    });
  };
  const endDrag = () => {
    setDrag(null);
    // Sends the thumb back to the owner's index: released at 40 percent, it goes to 50 if index 2
    // of five is selected.
    setHeldPercent(null);
    onDragChange?.(false);
  };

  // A held place of 0 is a real one, so only null falls through to the index. An index outside the
  // list is drawn at the nearer end, and a list with a single value at 0.
  const percent = useFacetMap(
    (held, index, all) => held ?? percentOfIndex(index, all),
    [],
    [heldPercent, selectedValueIndex, values],
  );
  const modifiers = useTokenModifiers();
  // The held class is set for a drag by mouse, not by finger.
  const className = useFacetMap(
    (isOff, held) =>
      joinClassNames(
        'slider-track',
        isOff && joinClassNames('slider-track-disabled', modifiers.disabled),
        held && held.finger === undefined && 'slider-held',
      ),
    [modifiers],
    [useFacetWrap(disabled), drag],
  );
  const bar = { disabled, values, showSteps: useFacetWrap(showSteps), onClick: chooseClicked };
  return (
    <fast-div ref={sliderRef} className={className}>
      <SliderBar {...bar} role={trackRole} />
      <SliderFill {...bar} role={trackOverlayRole} percent={percent} />
      <SliderThumb
        role={thumbRole}
        disabled={disabled}
        percent={percent}
        isFocused={isFocused}
        hoverSound={onHoverAudioEvent}
        hoverExitSound={onHoverExitAudioEvent}
        onHover={() => onFocus(FocusOrigin.PointerInput)}
        onHold={startDrag}
      />
      <UnwrapFacet data={drag}>
        {(held) => held && <ThumbDrag {...held} onEnd={endDrag} onMove={(place) => moveThumb(held, place)} />}
      </UnwrapFacet>
    </fast-div>
  );
}
