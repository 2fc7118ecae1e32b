import { joinWithPauses } from '#runtime/services/narration/narrationReading';

/** What one element says of itself, with what is read around it. */
interface NarrationRecord {
  text?: string;
  as?: string;
  after?: string;
  before?: string;
}

function narrationOf(element: Element): NarrationRecord {
  const attribute = (name: string) => element.getAttribute(name) || undefined;
  const record = {
    before: attribute('data-narrate-before'),
    text: attribute('data-narrate') ?? element.textContent ?? '',
    as: attribute('data-narrate-as'),
    after: attribute('data-narrate-after'),
  };
  return Object.fromEntries(Object.entries(record).filter(([, text]) => text !== undefined));
}

/** Reads what is marked for narration inside a panel, in the order in which it stands there. */
export const collectNarrationAttributes = (root: Element): NarrationRecord[] =>
  Array.from(root.querySelectorAll('[data-narrate]'), narrationOf);

export const joinNarrationParts = (records: readonly NarrationRecord[]): string =>
  joinWithPauses(
    records
      .flatMap(({ before, text, as, after }) => [before, text, as, after])
      .filter((part) => part !== undefined),
  );

/** All that is marked inside a panel as one text; nothing before the panel is there. */
export const readMarkedTexts = (panel: Element | null): string =>
  panel ? joinNarrationParts(collectNarrationAttributes(panel)) : '';
