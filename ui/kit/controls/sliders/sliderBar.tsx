/*
 * Draws the bar of a slider, and a second copy in another role for the part before the thumb. Both
 * copies take the same click handler, so it makes no difference which one is hit. The fill shifts
 * its window to the left by the rest of the bar and the content to the right by the same length,
 * so the copy stays in line with the bar while the window's edge follows the thumb. At 25 percent
 * both shifts are 0.75 of (100% - 3.2rem), plus 1.6rem.
 */
import { LightingEffect } from '#primitives/layoutPrimitives';
import { type FacetOr, useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { SliderStepMarks } from './sliderStepMarks';
import './sliderBar.css';

interface BarProps {
  role: RoleName;
  disabled: FacetOr<boolean>;
  /**
   * Read by the step marks alone; the ground looks the same for any range.
   */
  values: Facet<readonly number[]>;
  showSteps: Facet<boolean>;
  onClick: (event: MouseEvent) => void;
}

/**
 * The ground and the marks are siblings, so a click on the marks doesn't pass through the ground
 * and each needs onClick itself.
 */
function Bar({ role, disabled, values, showSteps, onClick }: BarProps) {
  const { background, border } = useColorTokens(role);
  return (
    <>
      <fast-div
        className={joinClassNames('slider-bar-ground', background.interactive, border.interactive)}
        onClick={onClick}
      >
        <LightingEffect role={role} disabled={disabled} />
      </fast-div>
      <SliderStepMarks values={values} show={showSteps} onClick={onClick} stepClassName={border.base} />
    </>
  );
}

export const SliderBar = (bar: BarProps) => (
  <fast-div className="slider-bar">
    <Bar {...bar} />
  </fast-div>
);

/** From the thumb to the end of the bar, which is longer than the way of the thumb by half a thumb on each side. */
const restOf = (percent: number) => `(100% - 3.2rem) * ${1 - percent / 100} + 1.6rem`;

/** The part of the bar before the thumb. */
export const SliderFill = ({ percent, ...bar }: BarProps & { percent: Facet<number> }) => (
  <fast-div className="slider-bar slider-fill">
    <fast-div
      className="slider-fill-window slider-moving"
      style={{ left: useFacetMap((share) => `calc(0px - (${restOf(share)}))`, [], [percent]) }}
    >
      <fast-div
        className="slider-fill-content slider-moving"
        style={{ left: useFacetMap((share) => `calc(${restOf(share)})`, [], [percent]) }}
      >
        <Bar {...bar} />
      </fast-div>
    </fast-div>
  </fast-div>
);
