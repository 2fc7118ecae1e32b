/*
 * Checks in a browser that each listed dialog closes by its close button, by Escape and by gamepad
 * B. A case shows its page once, then for each way clicks through to the dialog, waits for its
 * title, closes it and waits for the title to go.
 */
import { expect, test, vi } from 'vitest';
import { type Locator, page, userEvent } from 'vitest/browser';
import { showMenus } from '../../../../host/testing/showMenus';
import { pressGamepad } from '../../../../host/testing/showScreen';

const options = page.getByTestId('options-button');

/** One of each make, with the buttons that lead to it. */
test.each<[kind: string, path: string, title: string, ...buttons: Locator[]]>([
  ['a question', '/edit-world/w1/general', 'Delete this world?', page.getByText('Delete world')],
  ['a list of options', '/screenshot-gallery', 'Order', page.getByText('Newest first')],
  ['a menu', '/profile/overview', 'Options', options],
  [
    'what a menu opens',
    '/profile/overview',
    'Share your profile',
    options,
    page.getByText('Share my profile'),
  ],
])('%s closes by mouse, keys and gamepad', async (_, path, title, ...buttons) => {
  showMenus(path);
  // Gives undefined when no dialog with a title bar is in the document, which is how closing is
  // noticed.
  const shownTitle = () => document.querySelector('.modal .title-bar')?.textContent;
  for (const close of [
    () => userEvent.click(page.getByTestId('closeModalTestId')),
    () => userEvent.keyboard('{Escape}'),
    () => pressGamepad('B'),
  ]) {
    for (const button of buttons) await userEvent.click(button.first());
    await vi.waitFor(() => expect(shownTitle()).toBe(title));
    await close();
    await vi.waitFor(() => expect(shownTitle()).toBeUndefined());
  }
});
