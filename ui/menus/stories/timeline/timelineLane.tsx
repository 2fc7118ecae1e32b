import { useContext } from 'react';
import { InteractivePrimitive } from '../../../primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName } from '../../../primitives/layoutPrimitives';
import { Map } from '../../../runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetMemo, useFacetWrap } from '../../../runtime/facets/hooks';
import { createStaticFacet, type Facet } from '../../../runtime/facets/values';
import { joinClassNames } from '../../../runtime/renderer/classNames';
import { useIsNarrationEnabled } from '../../../runtime/services/narration/narration';
import { TranslationContext } from '../../../runtime/services/translation';
import { useColorTokens } from '../../../theme/tokens/tokenAccess';
import type { ColorRole } from '../../../theme/tokens/vocabulary';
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

interface LaneSegmentData {
  darkenLevel: DarkenLevel;
  narrationText: string;
}

const percent = (part: number) => `${part * 100}%`;
const doNothing = () => {};

/** Lies over a cell of the timeline while it is read aloud. */
export const TimelineFocusCell = ({ narrationText }: { narrationText: Facet<string> }) => (
  <InteractivePrimitive
    className="timeline-focus-cell"
    classNameFocused={focusOutlineClassName}
    inputLegend={false}
    narrationText={narrationText}
    onClick={doNothing}
  >
    <FocusOutline inset />
  </InteractivePrimitive>
);

/** The ground of a day. */
function TimelineLaneSegment({ laneSegmentData }: { laneSegmentData: Facet<LaneSegmentData> }) {
  const { neutral, neutral80 } = useColorTokens();
  return (
    <fast-div
      className={useFacetMap(
        ({ darkenLevel }) =>
          joinClassNames(
            'timeline-lane-segment',
            neutral.border.base,
            {
              [DarkenLevel.Today]: neutral.background.base,
              [DarkenLevel.Normal]: neutral80.background.base,
              [DarkenLevel.Darker]: neutral80.shadow.base,
            }[darkenLevel],
          ),
        [neutral, neutral80],
        [laneSegmentData],
      )}
    />
  );
}

const TimelineLaneFocusSegment = ({ laneSegmentData }: { laneSegmentData: Facet<LaneSegmentData> }) => (
  <fast-div className="timeline-lane-focus-segment">
    <TimelineFocusCell
      narrationText={useFacetMap(({ narrationText }) => narrationText, [], [laneSegmentData])}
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
  const { isRtl } = useContext(TranslationContext);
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
  blackenedSegmentAfter?: FacetOr<number>;
  blocks: Facet<readonly TimelineBlockData[]>;
  /** Counts on through the colours. */
  blockColor: number;
  /** For each segment. */
  narrationText?: Facet<readonly string[]>;
}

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
  const segments = useFacetMemo(
    (highlighted, before, after, texts) =>
      Array.from({ length: numberOfSegments }, (_, index): LaneSegmentData => {
        const isOutside = index < before || (after !== -1 && index > after);
        const ground = isDarker || isOutside ? DarkenLevel.Darker : DarkenLevel.Normal;
        return {
          darkenLevel: index === highlighted ? DarkenLevel.Today : ground,
          narrationText: texts[index] ?? '',
        };
      }),
    [numberOfSegments, isDarker],
    [
      useFacetWrap(highlightedSegment),
      useFacetWrap(blackenedSegmentBefore),
      useFacetWrap(blackenedSegmentAfter),
      narrationText,
    ],
  );
  const color = timelineColorRoles[blockColor % timelineColorRoles.length] ?? 'dataViz01';
  return (
    <fast-div className="timeline-lane">
      <Map array={segments}>{(segment) => <TimelineLaneSegment laneSegmentData={segment} />}</Map>
      <Map array={blocks}>
        {(block) => <TimelineBlock unitWidth={1 / maximumBlockCount} color={color} blockData={block} />}
      </Map>
      {useIsNarrationEnabled() && (
        <fast-div className="timeline-lane-focus-segments">
          <Map array={segments}>{(segment) => <TimelineLaneFocusSegment laneSegmentData={segment} />}</Map>
        </fast-div>
      )}
    </fast-div>
  );
}
