/*
 * Draws one entry of a list of questions as an accordion: the entry's title is the label, and its
 * paragraphs fill the card inside. The entry and the length of the list come as facets, which are
 * mapped into the label, the narration and the paragraphs. The index is a plain number that the
 * narration, the telemetry and the gap below share.
 */
import { Accordion } from '#kit/controls/switches/accordion';
import { placeInList } from '#kit/shared/placeInList';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Map, Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import type { FAQEntry } from './faqEntries';
import { InfoCard } from './infoCard';
import './velkorsPDPFAQAccordion.css';

interface VelkorsPDPFAQAccordionProps {
  data: Facet<FAQEntry>;
  /**
   * Counts from 0. With five questions the last has index 4, and as 4 is not less than 5 - 1, no
   * gap follows it.
   */
  index: number;
  /** How many questions there are. */
  length: Facet<number>;
  /** The screen's name in telemetry. */
  screenAnalyticsId: string;
}

/** A question that opens to its answer. */
export function VelkorsPDPFAQAccordion({
  data,
  index,
  length,
  screenAnalyticsId,
}: VelkorsPDPFAQAccordionProps) {
  const { t } = useTranslation('VelkorsPDPFAQAccordion');
  const recordButton = useButtonPressedTelemetry();
  return (
    <>
      <Accordion
        label={useFacetMap(({ title }) => title, [], [data])}
        narrationHint={useFacetMap(
          (count) => joinNarration([t('.enumeration', placeInList(index, count)), t('.clickToExpand')]),
          [t, index],
          [length],
        )}
        onChange={(isExpanded) => {
          // Closing calls this too, with false, and is not recorded. The index goes out as text
          // and still counts from 0, so the first question reports "0".
          if (isExpanded)
            recordButton({ button: 'FAQItem', screen: screenAnalyticsId, details: { index: `${index}` } });
        }}
      >
        <InfoCard
          narrationText={useFacetMap(({ text }) => joinNarration([t('.textBlock'), ...text]), [t], [data])}
        >
          <fast-div className="faq-answer">
            <Map array={useFacetMap(({ text }) => text, [], [data])}>
              {(paragraph) => <Text type="paragraphs">{paragraph}</Text>}
            </Map>
          </fast-div>
        </InfoCard>
      </Accordion>
      <Mount when={useFacetMap((count) => index < count - 1, [index], [length])}>
        <Spacing size={2} />
      </Mount>
    </>
  );
}
