/*
 * Shows the legal texts that come with the store's offers for Core or Plus, in one block or two.
 * The second block depends on whether there are extra terms, and that also settles how the first
 * one is announced. Each block introduces itself briefly and reads out its text on a press.
 */
import { NarratedBlock } from '#kit/shared/narratedBlock';
import { placeInList } from '#kit/shared/placeInList';
import { Text } from '#primitives/text';
import { offerRepositoryFacet } from '#runtime/catalogue/velkors';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import './terms.css';

/** The store's terms for the plan. */
export function Terms({ isPlus }: { isPlus: boolean }) {
  const offers = useSharedFacet(offerRepositoryFacet);
  const terms = useFacetMap(
    (store) => (isPlus ? store.plusSubscriptionTerms : store.coreSubscriptionTerms),
    [isPlus],
    [offers],
  );
  // May be empty, in which case there is no second block.
  const extraTerms = useFacetMap(
    (store) => (isPlus ? store.plusSubscriptionTermsExtra : store.coreSubscriptionTermsExtra),
    [isPlus],
    [offers],
  );
  // The extra terms are unwrapped outermost because the first block has to know of them: with an
  // extra text it is announced as one of two, without it as the only one, with no place in a list.
  return (
    <UnwrapFacet data={extraTerms}>
      {(extra) => (
        <>
          <UnwrapFacet data={terms}>
            {(text) => <TermsBlock text={text} index={0} length={extra ? 2 : 1} />}
          </UnwrapFacet>
          {extra && <TermsBlock text={extra} index={1} length={2} />}
        </>
      )}
    </UnwrapFacet>
  );
}

interface TermsBlockProps {
  text: string;
  /**
   * Counts from 0: the main terms have 0, the extra ones 1.
   */
  index: number;
  /**
   * How many blocks there are in all. With 1, the place in the list is left out of the narration.
   */
  length: number;
}

/** Long as they are, players hear first what these texts are, and press to have them read. */
function TermsBlock({ text, index, length }: TermsBlockProps) {
  const { t } = useTranslation('VelkorsPurchaseSubscriptionRoute');
  // The text itself isn't part of `narrationText`, so this is how a listener gets to hear it.
  const { narrateText } = useNarrateText();
  return (
    <NarratedBlock
      inputLegend={t('.select')}
      narrationText={joinNarration([
        t('.termsAndConditionsTextBlock.name'),
        t('.termsAndConditionsTextBlock.role'),
        length > 1 && t('.termsAndConditionsTextBlock.enum', placeInList(index, length)),
        t('.termsAndConditionsTextBlock.hint'),
      ])}
      onClick={() => narrateText(text)}
    >
      <fast-div className="terms-block">
        <Text type="captionLong" variant="dimmer">
          {text}
        </Text>
      </fast-div>
    </NarratedBlock>
  );
}
