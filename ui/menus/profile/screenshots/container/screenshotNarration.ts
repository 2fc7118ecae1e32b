import { placeInList } from '#kit/shared/placeInList';
import type { Screenshot } from '#runtime/catalogue/progress';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import type { ScopedTranslate } from '#runtime/services/translation';

/** What a press on a card does: look at the screenshot, select it, or change what stands in the slot. */
export type ScreenshotVariant = 'view' | 'select' | 'manage';

interface CardPlace {
  /** From 0. */
  index: number;
  length: number;
  suffix: string;
}

interface ScreenshotCard extends CardPlace {
  variant: ScreenshotVariant;
  label: string;
  screenshot: Screenshot;
  isSelected: boolean;
}

/** Reads a card; `t` knows the texts that are only read. */
export function describeScreenshot(t: ScopedTranslate, card: ScreenshotCard): string {
  const { variant, label, screenshot, isSelected, index, length, suffix } = card;
  const featured = screenshot.featured && t('.featured');
  const showcased = screenshot.showcased && t('.showcased');
  const parts = {
    view: [label, t('.cardRole'), featured, showcased],
    select: [t(isSelected ? '.checked' : '.notChecked'), t('.checkboxRole'), featured, showcased],
    manage: [label, featured || showcased, t('.cardRole')],
  };
  return joinNarration([...parts[variant], t('.enumeration', placeInList(index, length)), suffix]);
}

export const describeEmptySlot = (
  t: ScopedTranslate,
  { label, index, length, suffix }: CardPlace & { label: string },
): string => joinNarration([label, t('.cardRole'), t('.enumeration', placeInList(index, length)), suffix]);
