/*
 * Draws a bevelled track with a fill whose width and colour follow the given values. Plain values
 * and facets are first brought into one form, and each style is then mapped from it, so a facet
 * can change the bar without a new render. The helpers beside it do the rounding, the clamping and
 * the choice by threshold.
 */
import { LightingEffect } from '#primitives/layoutPrimitives';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import { type ColorThresholds, getFillColor, getFillWidth } from './fillColors';
import './progressBar.css';

const trackColor = '#313233';
const complementColor = '#ffb366';

interface ProgressBarProps {
  /** The filled fraction, 0 to 1. */
  percentage: FacetOr<number>;
  tall?: FacetOr<boolean>;
  fillColor?: FacetOr<string>;
  fillColorThresholds?: ColorThresholds;
  /** The colour of the unfilled part; true for the usual one. */
  fillComplement?: FacetOr<string | boolean>;
}

export function ProgressBar({
  percentage,
  tall = false,
  fillColor = '#2e6be5',
  fillColorThresholds,
  fillComplement = false,
}: ProgressBarProps) {
  // Looks at plain numbers only, not into a facet. The warning doesn't stop the drawing: the width
  // is clamped later, so 1.7 still gives a full bar.
  if (typeof percentage === 'number' && (percentage < 0 || percentage > 1)) {
    console.warn('Percentage needs to be a valid number from 0 to 1');
  }
  const fraction = useFacetWrap(percentage);
  const complement = useFacetWrap(fillComplement);
  const width = useFacetMap(getFillWidth, [], [fraction]);
  const color = useFacetMap(
    (value, base) => getFillColor(value, base, fillColorThresholds),
    [fillColorThresholds],
    [fraction, useFacetWrap(fillColor)],
  );
  // A string is taken as the colour itself, true picks the usual complement, and false leaves the
  // plain track.
  const track = useFacetMap(
    (value) => (typeof value === 'string' ? value : value ? complementColor : trackColor),
    [],
    [complement],
  );
  const className = useMapped(
    (isTall) => (isTall ? 'progress-bar progress-bar-tall' : 'progress-bar'),
    [],
    [tall],
  );
  // Compared with false itself, so a colour string counts as a complement just as true does, and
  // the bevel of the track is then not reversed.
  const isSunken = useFacetMap((value) => value === false, [], [complement]);
  return (
    <fast-div className={className} style={{ backgroundColor: track }}>
      <LightingEffect effect="bevel" thin reversed={isSunken} />
      <fast-div className="progress-bar-fill" style={{ width, backgroundColor: color }}>
        <LightingEffect effect="bevel" thin right={false} />
      </fast-div>
    </fast-div>
  );
}
