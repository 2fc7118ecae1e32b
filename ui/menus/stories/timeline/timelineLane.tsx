/*
 * Draws one lane in layers: a segment for each day, the blocks of play and, while narration is on,
 * a focus cell for each day. Segments go by index and blocks by minutes from the start of the
 * lane, so numberOfSegments and maximumBlockCount must describe the same stretch of time. The
 * level of a segment is worked out from facets, which lets the highlight and the limits change
 * without new props.
 */
import { useContext } from 'react';
import { InteractivePrimitive, type InteractivePrimitiveProps } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '#primitives/layoutPrimitives';
import { Map } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetMemo, useFacetWrap } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { TranslationContext } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { ColorRole } from '#theme/tokens/vocabulary';
import { DarkenLevel } from './darkenLevel';
import type { TimelineBlockData } from './timelinePage';
import './timelineLane.css';

const timelineColorRoles = [
  'dataViz01',
  'dataViz02',
  'dataViz03',
  'dataViz04',
  'dataViz05',
  'dataViz06',
  'dataViz07',
] as const satisfies readonly ColorRole[];

const percent = (part: number) => `${part * 100}%`;
/**
 * A press has no effect; the cell is there to take the focus and be read.
 */
const doNothing = () => {};

/** Lies over a cell of the timeline while it is read aloud. */
export const TimelineFocusCell = (
  narration: Pick<InteractivePrimitiveProps, 'narrationText' | 'getNarrationText'>,
) => (
  <InteractivePrimitive
    {...narration}
    className="timeline-focus-cell"
    classNameFocused={focusOutlineClassName}
    inputLegend={false}
    onClick={doNothing}
  >
    <FocusOutline inset />
  </InteractivePrimitive>
);

/** The ground of a day. */
function TimelineLaneSegment({ darkenLevel }: { darkenLevel: Facet<DarkenLevel> }) {
  // Darker takes the shadow token of neutral80 as its ground, not a background token.
  const { neutral, neutral80 } = useColorTokens();
  return (
    <fast-div
      className={useFacetMap(
        (level) =>
          joinClassNames(
            'timeline-lane-segment',
            neutral.border.base,
            {
              [DarkenLevel.Today]: neutral.background.base,
              [DarkenLevel.Normal]: neutral80.background.base,
              [DarkenLevel.Darker]: neutral80.shadow.base,
            }[level],
          ),
        [neutral, neutral80],
        [darkenLevel],
      )}
    />
  );
}

interface TimelineLaneFocusSegmentProps {
  index: number;
  narrationText: Facet<readonly string[]>;
}

const TimelineLaneFocusSegment = ({ index, narrationText }: TimelineLaneFocusSegmentProps) => (
  <fast-div className="timeline-lane-focus-segment">
    <TimelineFocusCell
      getNarrationText={() => {
        // Read inside the callback, not on render, so the texts are fetched at the moment they are
        // wanted. No value yet, or fewer texts than segments, gives an empty text.
        const texts = narrationText.get();
        return texts === NO_VALUE ? '' : (texts[index] ?? '');
      }}
    />
  </fast-div>
);

interface TimelineBlockProps {
  /** The part of the lane that a minute takes. */
  unitWidth: number;
  color: ColorRole;
  blockData: Facet<TimelineBlockData>;
}

/** The time in which somebody played without a break. */
function TimelineBlock({ unitWidth, color, blockData }: TimelineBlockProps) {
  const { background } = useColorTokens(color);
  // The start is measured from the right edge where text runs from right to left.
  const { isRtl } = useContext(TranslationContext);
  // With a maximumBlockCount of 7200, a block with start 1800 and size 720 begins at 25% and is
  // 10% wide.
  return (
    <fast-div
      className={joinClassNames('timeline-block', background.base)}
      style={{
        [isRtl ? 'right' : 'left']: useFacetMap(
          ({ start }) => percent(start * unitWidth),
          [unitWidth],
          [blockData],
        ),
        width: useFacetMap(({ size }) => percent(size * unitWidth), [unitWidth], [blockData]),
      }}
    />
  );
}

export interface TimelineLaneProps {
  isDarker?: boolean;
  numberOfSegments: number;
  /** How many minutes the lane is long. */
  maximumBlockCount: number;
  /** That of today; -1 for none. */
  highlightedSegment?: FacetOr<number>;
  /** Those before it are darker. */
  blackenedSegmentBefore?: FacetOr<number>;
  /**
   * Those after it are darker; -1 for none.
   */
  blackenedSegmentAfter?: FacetOr<number>;
  blocks: Facet<readonly TimelineBlockData[]>;
  /** Counts on through the colours. */
  blockColor: number;
  /** For each segment. */
  narrationText?: Facet<readonly string[]>;
}

/**
 * One shared facet, so that a lane without texts gets the same default at each render.
 */
const noTexts = createStaticFacet<readonly string[]>([]);

/** When somebody has played, a segment for each day. */
export function TimelineLane({
  isDarker = false,
  numberOfSegments,
  maximumBlockCount,
  highlightedSegment = -1,
  blackenedSegmentBefore = -1,
  blackenedSegmentAfter = -1,
  blocks,
  blockColor,
  narrationText = noTexts,
}: TimelineLaneProps) {
  // Of 7 segments with highlighted 6 and before 2, segments 0 and 1 are Darker, 2 to 5 Normal and
  // 6 Today. With isDarker, 2 to 5 turn Darker too.
  const darkenLevels = useFacetMemo(
    (highlighted, before, after) =>
      Array.from({ length: numberOfSegments }, (_, index) => {
        // Tested first, so today stands out even in a darker lane.
        if (index === highlighted) return DarkenLevel.Today;
        // For after, -1 needs a test of its own, as each index is greater than it; for before it
        // doesn't, as none is smaller.
        const isOutside = index < before || (after !== -1 && index > after);
        return isDarker || isOutside ? DarkenLevel.Darker : DarkenLevel.Normal;
      }),
    [numberOfSegments, isDarker],
    [
      useFacetWrap(highlightedSegment),
      useFacetWrap(blackenedSegmentBefore),
      useFacetWrap(blackenedSegmentAfter),
    ],
  );
  // The roles repeat after seven: blockColor 7 takes the first again. A negative one would find no
  // role and fall back to the first.
  const color = timelineColorRoles[blockColor % timelineColorRoles.length] ?? 'dataViz01';
  return (
    <fast-div className="timeline-lane">
      <Map array={darkenLevels}>{(level) => <TimelineLaneSegment darkenLevel={level} />}</Map>
      <Map array={blocks}>
        {(block) => <TimelineBlock unitWidth={1 / maximumBlockCount} color={color} blockData={block} />}
      </Map>
      {useIsNarrationEnabled() && (
        <fast-div className="timeline-lane-focus-segments">
          {Array.from({ length: numberOfSegments }, (_, index) => (
            // biome-ignore lint/suspicious/noArrayIndexKey: a cell belongs to its day
            <TimelineLaneFocusSegment key={index} index={index} narrationText={narrationText} />
          ))}
        </fast-div>
      )}
    </fast-div>
  );
}
