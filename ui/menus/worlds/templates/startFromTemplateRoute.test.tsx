/*
 * Plays through the template screen in a browser, against a simulated game whose state the tests
 * read, change and observe. A test opens a tab, acts as the player would, and then waits for a
 * route, a narration or a task state. The waits are needed because the game's answers come later
 * than the press that asks for them. Where a task has to end badly, its ending is chosen before
 * the press that starts it.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { TaskState } from '#runtime/catalogue/enums';
import { testEngine } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { StartFromTemplateRoute } from './startFromTemplateRoute';

/** Shows a tab to a subscriber, in a build with the players' store. */
function show(tab: string) {
  showRoute('/start-from-template/:tab', StartFromTemplateRoute, `/start-from-template/${tab}`);
  // The void drops the new length that push returns, so the callback gives nothing back.
  world.change('core.featureFlags', ({ flags }) => void flags.push('zodired.marketplace.discovery.prod'));
  world.change('zodired.userAccount', (account) => {
    account.isTrovecardSubscriptionActive = true;
  });
}

/**
 * Exact, so that 'Castle 3' can't also match a longer name that begins the same way.
 */
const card = (name: string) => page.getByText(name, { exact: true });
/**
 * Reads afresh at every call. A value kept from before would never show the change that a wait is
 * looking for.
 */
const operations = () => world.read('zodired.worldTemplateOperations');

// One click does both: the download runs, and its end leads on to the new world without another
// press.
test('a template is fetched, and a world begins with it', async () => {
  show('trove-card');
  await userEvent.click(card('Clockwork Garden'));
  await vi.waitFor(() => expect(currentPath()).toBe('/create-new-world/general/t1'));
});

test('a template that comes while another screen lies on top leads on from the way back', async () => {
  show('trove-card');
  await userEvent.click(card('Clockwork Garden'));
  const { history } = world.read('core.router');
  history.push('/warning');
  // Running has to be seen first. The state is idle before the download begins too, so waiting for
  // idle alone could pass at once.
  await vi.waitFor(() => expect(operations().downloadingTaskState).toBe(TaskState.RUNNING));
  await vi.waitFor(() => expect(operations().downloadingTaskState).toBe(TaskState.IDLE));
  // The download has ended by now, yet the route must not have moved while the other screen lies
  // on top.
  expect(currentPath()).toBe('/warning');
  history.goBack();
  await vi.waitFor(() => expect(currentPath()).toBe('/create-new-world/general/t1'));
});

test('a download that lacks room leads to where the player can make some', async () => {
  show('owned-by-me');
  // Waits until the menu item has the focus and counts 20 templates, so the click below finds the
  // list filled.
  await hear(/Mine \(20\) . Menu item . 3 of 3 . Selected$/);
  world.endings.choose('Downloading a template', 'InsufficientStorage');
  await userEvent.click(card('Castle 3'));
  await hear(/^Not enough room/);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/settings/marketplace_debug'));
  // The result must be cleared once the player has dealt with it, or it would still count as a
  // failure.
  expect(operations().downloadingTaskResult).toBeNull();
});

test('a cancelled import is told once, in no dialog', async () => {
  show('owned-by-me');
  const queueSnackbar = vi.fn();
  world.change('zodired.notifications', (notifications) => Object.assign(notifications, { queueSnackbar }));
  world.endings.choose('Importing a template', 'Cancelled');
  await userEvent.click(page.getByText('Import template'));
  // Comparing the whole list of calls checks the text and also that there was just one call.
  await vi.waitFor(() => expect(queueSnackbar.mock.calls).toEqual([['Nothing was imported']]));
  await vi.waitFor(() => expect(document.querySelector('.modal')).toBeNull());
  expect(operations().importingTaskResult).toBeNull();
});

test('the offers are asked for once, however late the game answers, and forgotten in the end', async () => {
  // Holds back every answer by 100 ms, so the screen is drawn before it has any offers.
  vi.spyOn(testEngine, 'answerSoon').mockImplementation((answer) => void setTimeout(answer, 100));
  const states: TaskState[] = [];
  show('featured-creators');
  world.observe('zodired.featuredWorldTemplateList', ({ refreshTaskState }) => states.push(refreshTaskState));
  // The states are compared as a whole, so a second refresh would show up as further entries.
  // Leaving the screen then adds the idle state.
  await vi.waitFor(() => expect(states).toEqual([TaskState.DONE]));
  world.read('core.router').history.goBack();
  await vi.waitFor(() => expect(states).toEqual([TaskState.DONE, TaskState.IDLE]));
});

test('the player looks through many templates page by page, and searches them', async () => {
  show('owned-by-me');
  const count = () => document.querySelectorAll('.template-card-frame').length;
  // The buttons' texts run together without a space, hence 'Back to the topShow more' below.
  const buttons = () => find('.owned-templates-footer').textContent;
  // Pages hold 9 cards, so 20 templates show as 9, then 18, then 20. The last page adds just 2,
  // and the button for more is gone. A search without results empties the footer too.
  await vi.waitFor(() => expect([count(), buttons()]).toEqual([9, 'Show more']));
  await userEvent.click(page.getByText('Show more'));
  await vi.waitFor(() => expect([count(), buttons()]).toEqual([18, 'Back to the topShow more']));
  await userEvent.click(page.getByText('Show more'));
  await vi.waitFor(() => expect([count(), buttons()]).toEqual([20, 'Back to the top']));

  await userEvent.fill(find('[data-testid="owned-by-me-search-field-id"] input'), 'castle');
  await hear(/4 found$/);
  await vi.waitFor(() => expect(count()).toBe(4));
  await userEvent.fill(find('[data-testid="owned-by-me-search-field-id"] input'), 'castles');
  await hear(/None found$/);
  await vi.waitFor(() => expect([count(), buttons()]).toEqual([0, '']));
});
