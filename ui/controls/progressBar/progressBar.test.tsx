/*
 * Checks the width and colour helpers with plain numbers, then a rendered bar whose facets change
 * after the first render. The bar stands in a parent of known width, so a fraction can be read off
 * as pixels.
 */
import { expect, test, vi } from 'vitest';
import { createFacet } from '#runtime/facets/values';
import { render } from '#runtime/renderer/render';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { getFillColor, getFillWidth } from './fillColors';
import { ProgressBar } from './progressBar';

// The first two rows lie on either side of the rounding: 0.4 goes down to 0 and 0.5 up to 1.
// Values outside the range are clamped, and NaN counts as 0.
test.each([
  [0.004, '0%'],
  [0.005, '1%'],
  [0.5, '50%'],
  [1.7, '100%'],
  [-0.2, '0%'],
  [Number.NaN, '0%'],
])('the fraction %d fills %s', (fraction, width) => expect(getFillWidth(fraction)).toBe(width));

test('the fill takes the colour of the highest threshold that it reached', () => {
  // The keys are out of order, so the right answers depend on sorting them by number. 0.5 meets
  // its threshold exactly and counts as having reached it.
  const thresholds = { 0.8: 'green', 0: 'red', 0.5: 'orange' };
  expect([0.3, 0.5, 0.95].map((fraction) => getFillColor(fraction, 'blue', thresholds))).toEqual([
    'red',
    'orange',
    'green',
  ]);
  // Below the lowest threshold the plain fill colour remains.
  expect(getFillColor(0.2, 'blue', { 0.5: 'orange' })).toBe('blue');
});

test('the bar follows its values without a new render', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const fraction = createFacet({ initialValue: 0.25 });
  const complement = createFacet<string | boolean>({ initialValue: false });
  // At 400 pixels the fraction 0.25 must measure 100 and 0.75 must measure 300.
  document.body.innerHTML = '<div style="width: 400px"></div>';
  const unmount = render(
    <SemanticTokenCollectionProvider collection={zodiredTokenCollection}>
      <ProgressBar percentage={fraction} fillComplement={complement} />
    </SemanticTokenCollectionProvider>,
    document.querySelector('div'),
  );
  const track = document.querySelector('.progress-bar') as HTMLElement;
  const fill = document.querySelector('.progress-bar-fill') as HTMLElement;
  // Reads the styles anew on each call from elements that were looked up once, so the second look
  // also shows that the bar was updated in place.
  const look = () => ({
    width: fill.offsetWidth,
    track: getComputedStyle(track).backgroundColor,
    isSunken: track.firstElementChild?.classList.contains('reversed'),
  });
  expect(look()).toEqual({ width: 100, track: 'rgb(49, 50, 51)', isSunken: true });
  fraction.set(0.75);
  complement.set(true);
  expect(look()).toEqual({ width: 300, track: 'rgb(255, 179, 102)', isSunken: false });
  fraction.set(2); // only plain values are checked
  expect(warn).not.toHaveBeenCalled();
  unmount();
  warn.mockRestore();
});
