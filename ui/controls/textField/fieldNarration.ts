import { joinNarration } from '#runtime/services/narration/narrationReading';
import type { ScopedTranslate } from '#runtime/services/translation';

/** The visible texts of a field; each may be absent. */
interface FieldTexts {
  label: string | undefined;
  value: string;
  placeholder: string | undefined;
  description: string | undefined;
}

const contentOf = ({ value, placeholder }: FieldTexts, t: ScopedTranslate) =>
  value || placeholder || t('.empty');

/** What a field says while it can be used; `hint` comes last. */
export const describeField = (texts: FieldTexts, hint: string | undefined, t: ScopedTranslate): string =>
  joinNarration([texts.label, t('.narrationComponentType'), contentOf(texts, t), texts.description, hint]);

/** What a field says while it can't be used; empty texts keep their pause here. */
export const describeDisabledField = (
  texts: FieldTexts,
  reason: string | undefined,
  t: ScopedTranslate,
): string =>
  [texts.label, t('.narrationComponentType'), t('.disabled'), contentOf(texts, t), texts.description, reason]
    .filter((part) => part !== undefined)
    .join(' . ');
