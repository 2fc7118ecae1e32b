/*
 * Draws one icon with and without its canvas in a screenshot build, and checks the class names,
 * the rem lengths and the shared style element.
 */
import { expect, test, vi } from 'vitest';
import { showWithEngine } from '../../../host/testing/showWithEngine';
import { createMaskIcon } from './maskIcon';

test('builds for screenshot tests keep the masks as rules, each once', () => {
  // Must come before createMaskIcon(), which works out the lengths at once: 12 / 0.5 = 24 units
  // become 2.4rem.
  vi.stubEnv('VISUAL_REGRESSION_TEST', 'true');
  const Bell = createMaskIcon({
    displayName: 'IconBell',
    src: 'bell.png',
    width: 9,
    height: 10,
    scale: 0.5,
    canvasWidth: 12,
    canvasHeight: 12,
  });
  const box = showWithEngine([<Bell key="full" />, <Bell key="trimmed" trimCanvas />]);
  const icons = Array.from(box.children as HTMLCollectionOf<HTMLElement>, ({ className, style }) => [
    className.trim(),
    style.width,
  ]);
  expect(icons).toEqual([
    ['mask-icon IconBell_canvas', '2.4rem'],
    ['mask-icon IconBell_default', '1.8rem'],
  ]);
  // Both icons offer both rules, but the second finds the class names there and adds nothing.
  expect(document.getElementById('__VISUAL_REGRESSION_TEST_ICON_STYLE_CACHE__')?.textContent).toBe(
    '.IconBell_default {-webkit-mask-image:url(bell.png);-webkit-mask-size:100% 100%}' +
      '.IconBell_canvas {-webkit-mask-image:url(bell.png);-webkit-mask-size:75% 83%}',
  );
});
