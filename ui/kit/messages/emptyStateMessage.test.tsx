/*
 * Mounts the empty-state message in a browser page and checks focus, narration, the moment it
 * appears and the size of its buttons. Facets are changed after the mount, so updates are covered
 * and not only the first render. The size cases need real layout, hence the viewport changes and
 * the measuring.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { createFacet, NO_VALUE } from '#runtime/facets/values';
import { hear, pressGamepad, showScreen, spoken, world } from '../../../host/testing/showScreen';
import { frames } from '../../../host/testing/time';
import { type EmptyStateButton, EmptyStateMessage } from './emptyStateMessage';

const panel = () => document.querySelector('.empty-state-wrapper');

test('takes the focus itself only while nothing inside it can, and reads all its texts', async () => {
  const buttons = createFacet<readonly EmptyStateButton[]>({ initialValue: [] });
  const onClick = vi.fn();
  showScreen(<EmptyStateMessage title="No worlds" text="Create one" buttons={buttons} />);
  await vi.waitFor(() => expect(spoken).toEqual(['No worlds . Text . Create one']));
  const title = document.querySelector('.text');
  // The empty list mounted no button, so the panel itself was read first; the button that arrives
  // now has to take the focus over.
  buttons.set([{ text: 'Create', onClick }]);
  await hear('Create . Button .');
  // toBe compares identity: the title must still be the same element, so a change of focus may not
  // rebuild the content.
  expect(document.querySelector('.text')).toBe(title);
  pressGamepad('A');
  await vi.waitFor(() => expect(onClick).toHaveBeenCalledTimes(1));
});

test('waits for all that it was given', () => {
  const title = createFacet<string>({ initialValue: NO_VALUE });
  showScreen(<EmptyStateMessage title={title} text="Create one" />);
  expect(panel()).toBeNull();
  // An empty string is a value, unlike NO_VALUE, so it lets the panel appear.
  title.set('');
  expect(panel()?.textContent).toBe('Create one');
});

test.each([
  ['one button', 1, Platform.DOV32, [32], true],
  ['two buttons', 2, Platform.DOV32, [25, 25], true],
  ['three buttons', 3, Platform.DOV32, [28, 28, 28], true],
  ['three buttons on a phone', 3, Platform.IOS, [21, 21, 21], false],
])('%s', async (_name, count, platform, widths, areWrapped) => {
  await page.viewport(platform === Platform.IOS ? 340 : 1280, 720);
  await frames();
  const text = 'Look for other players to join in their worlds, wherever these may be';
  showScreen(<EmptyStateMessage buttons={Array.from({ length: count }, () => ({ text }))} />);
  world.change('core.deviceInformation', (device) => {
    device.platform = platform;
  });
  // Sizes are compared in rem and rounded, so 32 covers about 31.5 to 32.5 times the root font
  // size.
  const rem = Number.parseFloat(getComputedStyle(document.documentElement).fontSize);
  const measure = (selector: string, side: 'width' | 'height') =>
    Array.from(document.querySelectorAll(selector), (element) =>
      Math.round(element.getBoundingClientRect()[side] / rem),
    );
  expect(measure('.button', 'width')).toEqual(widths);
  expect(measure('.button-label-text', 'height').every((height) => height > 2)).toBe(areWrapped);
  await page.viewport(1280, 720);
});
