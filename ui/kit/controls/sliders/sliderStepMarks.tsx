import { Mount } from '#runtime/facets/components';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import './sliderStepMarks.css';

interface MarksProps {
  values: Facet<readonly number[]>;
  onClick: (event: MouseEvent) => void;
  /** Colours the marks. */
  stepClassName: string | undefined;
}

interface SliderStepMarksProps extends MarksProps {
  show: Facet<boolean>;
}

/** Marks each value of a slider on its track, but for the two at the ends. */
export const SliderStepMarks = ({ show, ...marks }: SliderStepMarksProps) => (
  <Mount when={show}>
    <Marks {...marks} />
  </Mount>
);

function Marks({ values, onClick, stepClassName }: MarksProps) {
  const count = useFacetUnwrap(useFacetMap((all) => Math.max(0, all.length - 2), [], [values]));
  const mark = joinClassNames('slider-step-mark', stepClassName);
  return (
    <fast-div className="slider-step-marks" onClick={onClick}>
      {Array.from({ length: count === NO_VALUE ? 0 : count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: all marks are alike
        <fast-div key={index} className={mark} />
      ))}
      <fast-div className="slider-step-end" />
    </fast-div>
  );
}
