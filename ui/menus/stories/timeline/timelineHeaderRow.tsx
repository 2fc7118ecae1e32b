/*
 * Draws a row of header cells from a facet of their data. Each cell maps its own facet to a
 * colour, a width and texts, so changed data reach the elements through facets. While narration is
 * on, a focus cell is added to read out the narrationText.
 */
import { Text } from '#primitives/text';
import { Map, Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsNarrationEnabled } from '#runtime/services/narration/narration';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { DarkenLevel } from './darkenLevel';
import type { TimelineHeaderSegmentData } from './headerRows';
import { TimelineFocusCell } from './timelineLane';
import './timelineHeaderRow.css';

function TimelineHeaderSegment({
  headerSegmentData,
}: {
  headerSegmentData: Facet<TimelineHeaderSegmentData>;
}) {
  // The lanes use other shades for the same levels: Today is neutral60 here and neutral there.
  const { neutral, neutral60, neutral80 } = useColorTokens();
  const narration = useFacetMap(({ narrationText }) => narrationText, [], [headerSegmentData]);
  // Held apart because it is both condition and content: an empty text2 leaves out the second
  // Text.
  const text2 = useFacetMap((cell) => cell.text2, [], [headerSegmentData]);
  // A level missing from the lookup would have no background to read, so a new DarkenLevel needs
  // an entry here. A size of 0.4 becomes a width of 40%.
  return (
    <fast-div
      className={useFacetMap(
        ({ darkenLevel }) =>
          joinClassNames(
            'timeline-header-segment',
            neutral.border.base,
            {
              [DarkenLevel.Today]: neutral60,
              [DarkenLevel.Normal]: neutral,
              [DarkenLevel.Darker]: neutral80,
            }[darkenLevel].background.base,
          ),
        [neutral, neutral60, neutral80],
        [headerSegmentData],
      )}
      style={{ width: useFacetMap(({ size }) => `${size * 100}%`, [], [headerSegmentData]) }}
    >
      <Text type="captionShort" align="center">
        {useFacetMap(({ text1 }) => text1, [], [headerSegmentData])}
      </Text>
      <Mount when={useFacetMap(Boolean, [], [text2])}>
        <Text type="captionShort" align="center" variant="dimmer">
          {text2}
        </Text>
      </Mount>
      {useIsNarrationEnabled() && <TimelineFocusCell narrationText={narration} />}
    </fast-div>
  );
}

/** The months or the days above the lanes. */
export const TimelineHeaderRow = ({ rowData }: { rowData: Facet<readonly TimelineHeaderSegmentData[]> }) => (
  <fast-div className="timeline-header-row">
    <Map array={rowData}>{(cell) => <TimelineHeaderSegment headerSegmentData={cell} />}</Map>
  </fast-div>
);
