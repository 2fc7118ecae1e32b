import { vi } from 'vitest';
import { frames } from './time';

/** All texts on screen, without the legend, which follows the focus. */
export const shownText = (): string =>
  [...document.querySelectorAll('.text')]
    .filter((text) => text.checkVisibility() && !text.closest('.input-legend-wrapper'))
    .map(({ textContent }) => textContent)
    .join('\n');

const awaitsPictures = () => [...document.images].some((picture) => !picture.complete);

/** What the page shows once nothing moves any more, with held timers, which stand still while pictures load. */
export async function comeToRest(): Promise<string> {
  const QUIET_FRAMES = 12;
  let shown = '';
  for (let frame = 0; frame < QUIET_FRAMES; frame += 1) {
    vi.advanceTimersByTime(200);
    do await frames();
    while (awaitsPictures());
    if (shownText() !== shown) frame = 0;
    shown = shownText();
  }
  return shown;
}
