/*
 * Runs the members tab and the opted-out route in a browser, with the game's data replaced by a
 * test world. The cases follow a player through a search, a press on a row, the way to the
 * settings and a change of rights, and judge by the text shown, the text read aloud, the current
 * path or the focus. Where the world is changed in the middle of a case, the screen has to follow
 * without being opened again.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { useIsRouteActive } from '#runtime/services/routing';
import { finger, mouse } from '../../../../host/testing/pointers';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { focusedText, hear, pressGamepad, switchDevice, world } from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { VelkorsStoriesMembersTab } from './velkorsStoriesMembersTab';
import { VelkorsStoriesOptedOutMembersRoute } from './velkorsStoriesOptedOutMembersRoute';

const Tab = () => <VelkorsStoriesMembersTab isStoriesRouteActive={useIsRouteActive()} />;
const show = () => showRoute('/members/:velkorId', Tab, '/members/71');

// The click on Owner takes the focus out of the field after typing. QUILL is in capitals and still
// finds its one match, as the search compares in lower case.
test('a search lists whom it has found and says how many there are', async () => {
  show();
  await expect.element(page.getByText('TinLantern')).toBeVisible();
  await userEvent.click(page.getByTestId('member-search-field-id'));
  await userEvent.keyboard('QUILL');
  await userEvent.click(page.getByText('Owner', { exact: true }));
  await hear('Search . Result . One member was found');
  await expect.element(page.getByText('TinLantern')).not.toBeVisible();
});

// Quillfeather does not contain OTTER, so the search that is being left would take away the very
// row under the pointer. The press must still reach that member's profile.
test.each([
  ['a mouse', InputMethod.MOUSE, mouse, frames],
  // at once, for a busy machine would make a long press of it
  ['a finger', InputMethod.TOUCH, finger, () => {}],
])('%s that leaves the search for a member opens the one it has pressed', async (...device) => {
  const [, method, pointer, hold] = device;
  show();
  await expect.element(page.getByText('TinLantern')).toBeVisible();
  await userEvent.click(page.getByTestId('member-search-field-id'));
  await userEvent.keyboard('OTTER');
  switchDevice(method);
  const pressed = pointer.down(page.getByText('Quillfeather').element());
  await hold(10);
  await Promise.all([pressed, pointer.up()]);
  await vi.waitFor(() => expect(currentPath()).toMatch(/^\/profile/));
  expect(currentPath()).toContain('1001');
});

// Waiting for TinLantern first matters: on a screen that has not been drawn yet, the missing
// button would prove nothing.
test('only the owner who holds the screen manages the members, in the settings of the game', async () => {
  show();
  await userEvent.click(page.getByText('Manage members'));
  await vi.waitFor(() => expect(currentPath()).toBe('/settings/members/71'));
  world.read('core.router').history.goBack();
  world.change('core.splitScreen', (screen) => Object.assign(screen, { isPrimaryUser: false }));
  await expect.element(page.getByText('TinLantern')).toBeVisible();
  await vi.waitFor(() => expect(page.getByText('Manage members').query()).toBeNull());
});

// The management button appears above a list that already has the focus. The three frames leave
// time for a focus that jumps late to show itself before it is compared.
test('the owner keeps their place among the members when the game tells late that they manage them', async () => {
  show();
  const tellOfOwner = (isPrimaryUser: boolean) =>
    world.change('core.splitScreen', (screen) => Object.assign(screen, { isPrimaryUser }));
  tellOfOwner(false);
  await expect.element(page.getByText('TinLantern')).toBeVisible();
  pressGamepad('DOWN');
  await hear(/MossyAnvil . Button/);
  pressGamepad('DOWN', 'DOWN');
  await hear(/TinLantern . Button/);
  tellOfOwner(true);
  await expect.element(page.getByText('Manage members')).toBeVisible();
  await frames(3);
  expect(focusedText()).toContain('TinLantern');
});

// Taking out those who have not opted in empties the list while the route is open, so the message
// has to replace rows already drawn.
test('the members who are not on the timeline are listed, or it says that there are none', async () => {
  showRoute('/opted-out/:velkorId', VelkorsStoriesOptedOutMembersRoute, '/opted-out/71');
  await hear(/CloudHarbour . Button .* 1 of 2/);
  world.change('zodired.velkorsStories.players', (data) =>
    Object.assign(data, { players: data.players.filter(({ hasOptedIn }) => hasOptedIn) }),
  );
  await hear(/All members are on the timeline/);
});
