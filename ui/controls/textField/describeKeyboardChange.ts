/*
 * Turns one change of a field's text into a sentence for narration, with the changed characters
 * spelled out before the whole text.
 */
import type { VirtualKeyboardChange } from '#runtime/bridge/virtualKeyboard';
import type { ScopedTranslate } from '#runtime/services/translation';

/**
 * Spreading goes by code points, so '😀' stays whole where `split('')` would halve it.
 */
const spell = (characters: string) => [...characters].join(' ');

/** What a change of a field's text sounds like; nothing where no character came or went. */
export function describeKeyboardChange(
  text: string,
  { addedChars, removedChars, invalidChars }: VirtualKeyboardChange,
  t: ScopedTranslate,
): string | undefined {
  const added = spell(addedChars);
  const removed = spell(removedChars);
  const rejected = invalidChars && ` ${spell(invalidChars)} ${t('.invalidNarration')}`;
  const wholeText = text && ` . . ${text}`;
  if (added && removed) return `${removed} ${t('.replacedNarration')} ${added}${rejected}${wholeText}`;
  if (added) return `${added} ${t('.addedNarration')}${rejected}${wholeText}`;
  // Refused characters go unmentioned here.
  if (removed) return `${removed} ${t('.removedNarration')}${wholeText}`;
  return undefined;
}
