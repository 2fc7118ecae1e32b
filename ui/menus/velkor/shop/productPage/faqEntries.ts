import type { OfferRepositoryData } from '#runtime/catalogue/velkors';
import type { ScopedTranslate } from '#runtime/services/translation';

/** A question and the paragraphs of its answer. */
export interface FAQEntry {
  title: string;
  text: readonly string[];
}

/** What people ask before they buy; what it costs only once the store has told both prices. */
export function faqEntries(
  t: ScopedTranslate,
  { coreSubscriptionPrice, plusSubscriptionPrice }: OfferRepositoryData,
): FAQEntry[] {
  const entry = (name: string): FAQEntry => ({
    title: t(`.FAQ.${name}.title`),
    text: [t(`.FAQ.${name}.description`)],
  });
  const cost = {
    title: t('.FAQ.Cost.title'),
    text: [
      t('.FAQ.Cost.description1'),
      t('.FAQ.Cost.description2', [coreSubscriptionPrice]),
      t('.FAQ.Cost.description3', [plusSubscriptionPrice]),
    ],
  };
  const hasPrices = coreSubscriptionPrice !== '' && plusSubscriptionPrice !== '';
  return [
    entry('Velkors'),
    entry('PersonalServer'),
    ...(hasPrices ? [cost] : []),
    entry('Friends'),
    entry('Expiry'),
    entry('HowMany'),
  ];
}
