/*
 * Runs the two connection error routes in a browser and checks them by what is narrated, where the
 * gamepad leads and how the text is laid out. The routes get their texts from the search part of
 * the address, so a test shows the route first and then pushes an address with the parameters it
 * needs.
 */
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { hear, pressGamepad, showScreen, world } from '../../../../host/testing/showScreen';
import { ConnectionErrorDetailsRoute } from './connectionErrorDetailsRoute';
import { ConnectionErrorRoute } from './connectionErrorRoute';

const open = (search: string) => world.read('core.router').history.push(`/screen${search}`);
/**
 * Reads the newest history entry, which is the address the last press led to.
 */
const location = () => {
  const { pathname, search } = world.read('core.router').history.list.at(-1) ?? {};
  return `${pathname}${search}`;
};

test('an error is told, and leads to its details and to help', async () => {
  showScreen(<ConnectionErrorRoute />);
  open('?titleMessage=Lost&errorMessage=No+answer&codeword=X-1&errorDetails=a b&learnMoreURL=/help/lost');
  await hear('Lost . Text . No answer . Codeword for support: X-1 . Back to menu . Button .');
  pressGamepad('RIGHT', 'A');
  // The space typed as it is in the first address has become %20 here, so the values are encoded
  // again for the link.
  await expect.poll(location).toBe('/disconnected/details?errorDetails=a%20b&codeword=X-1');
  world.read('core.router').history.goBack();
  await hear(/Show details/);
  pressGamepad('RIGHT', 'A');
  await expect.poll(location).toBe('/help/lost');
});

test('an error without texts leads back', async () => {
  showScreen(<ConnectionErrorRoute />);
  open('');
  // The $ makes sure that nothing is narrated after the one button.
  await hear(/Back to menu . Button .$/);
  expect(document.querySelectorAll('.button')).toHaveLength(1);
  pressGamepad('B');
  // The pushed entry is gone and just the one from the start is left.
  expect(world.read('core.router').history.list).toHaveLength(1);
});

test('details keep their lines', async () => {
  showScreen(<ConnectionErrorDetailsRoute />);
  open(`?codeword=X-1&errorDetails=${encodeURIComponent('Timeout\n    at connect')}`);
  const details = page.getByText('at connect');
  await expect.element(details).toBeVisible();
  // Counts lines by their position: the rectangles of the selected text have two different tops if
  // the line break is kept, and one if it collapses into a space.
  const range = document.createRange();
  range.selectNodeContents(details.element());
  expect(new Set(Array.from(range.getClientRects(), ({ top }) => top)).size).toBe(2);
  await expect.element(page.getByText('X-1')).toBeVisible();
});
