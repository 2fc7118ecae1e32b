/*
 * Turns a range, a step and a value into what a SliderTrack needs: the list of values to choose
 * from and the index of the one nearest to the given value. It also narrates the limits as a group
 * and tells the landmark when a drag is going on. The value stays with the owner; choices are
 * reported through the props handed on to the track.
 */
import { useRef } from 'react';
import { Landmark } from '#focus/engine/landmark';
import { type FacetOr, useFacetMap, useFacetMemo, useFacetState, useFacetWrap } from '#runtime/facets/hooks';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { nearestIndex, sliderStepValues } from './sliderSteps';
import { SliderTrack, type SliderTrackProps } from './sliderTrack';

type Range = readonly [min: number, max: number];

/**
 * Kept outside the component, so that the default is the same array at each render.
 */
const wholeRange: Range = [0, 100];

interface Limits {
  t: ScopedTranslate;
  range: Range;
  unit: string | undefined;
}

/**
 * With 0, 100 and "%" the parts are "from", 0, %, "to", 100, %. The unit may be undefined and is
 * passed on as it is.
 */
const describe = ({ t, range: [min, max], unit }: Limits) =>
  joinNarration([t('.minValueIs'), `${min}`, unit, t('.maxValueIs'), `${max}`, unit]);

export interface BaseSliderProps
  extends Omit<SliderTrackProps, 'values' | 'selectedValueIndex' | 'onDragChange'> {
  value: FacetOr<number>;
  range?: FacetOr<Range>;
  /** Between two values. */
  step?: FacetOr<number | undefined>;
}

/** A slider over evenly spaced values, without a setting around it. */
export function BaseSlider({ value, range = wholeRange, step, ...track }: BaseSliderProps) {
  const { t } = useTranslation('BaseSlider');
  const ref = useRef<HTMLElement>(null);
  // The track sets this through onDragChange, and the landmark binds the focus for as long as it
  // is true.
  const [isDragging, setIsDragging] = useFacetState(false);
  // The index below is looked up in this same list, so the two have to be passed on together. With
  // a step of 25 from 0 to 100, the value 50 has the index 2.
  const values = useFacetMemo(
    (limits, size) => sliderStepValues(limits, size),
    [],
    [useFacetWrap<Range>(range), useFacetWrap(step)],
  );
  return (
    <NarrationGroup text={useMappedSettings({ t, range, unit: track.unit }, describe)}>
      <Landmark containerRef={ref} shouldBindFocus={isDragging}>
        <fast-div ref={ref}>
          <SliderTrack
            {...track}
            values={values}
            selectedValueIndex={useFacetMap(nearestIndex, [], [values, useFacetWrap(value)])}
            onDragChange={setIsDragging}
          />
        </fast-div>
      </Landmark>
    </NarrationGroup>
  );
}
