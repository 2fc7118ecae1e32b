/*
 * Tests the social drawer in a whole app shell: opened by button, key or route, closed again, and
 * left for a profile. Each test shows a page over a simulated world, acts as the player with
 * mouse, keyboard or gamepad, and then checks the focus, what is heard, the DOM or the router's
 * history. Some tests also change the world directly, to play the part of the game.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { AppShell } from '#app/appShell';
import { Button } from '#controls/button/button';
import { FriendsDrawerContext } from '#menus/shared/frame/friendsDrawer';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { Route } from '#router/route';
import { FriendsLoadingState } from '#runtime/catalogue/players';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { testEngine } from '../../../../host/testing/engine';
import {
  focusedText,
  hear,
  pressGamepad,
  report,
  showPage,
  world,
} from '../../../../host/testing/showScreen';
import { frames, holdTimers, passTime } from '../../../../host/testing/time';
import { toHistoryEntry } from '../../../../host/ui/navigationHistory';
import { everything } from '../../../../host/ui/world/everything';
import { FriendsDrawerRoute } from './friendsDrawerRoute';
import { LayoutFriendsButton } from './layoutFriendsButton';
import { SocialDrawerHost } from './socialDrawerHost';

/**
 * Provided through context, which is how the layout of a screen gets its drawer and its friends
 * button.
 */
const drawer = { Host: SocialDrawerHost, LayoutFriendsButton };
/**
 * One screen serves for home and profile, so that a difference between them comes from the route
 * alone.
 */
const Screen = () => (
  <ZodiredScreenLayout title="Screen" friendsDrawer>
    <Button>Play</Button>
  </ZodiredScreenLayout>
);

/** Shows a page with screens that have the drawer, and the screen that is nothing else. */
function show(path: string, ...flags: string[]) {
  // Fresh values for each call, which are changed below before the page sees them.
  const { values } = everything(world, testEngine, report, () => {});
  // There is always a home entry beneath the shown path, so that going back has somewhere to lead.
  // For /home the list is therefore /home, /home.
  Object.assign(values['core.router'].history, { list: [toHistoryEntry('/home'), toHistoryEntry(path)] });
  showPage(
    <FriendsDrawerContext value={drawer}>
      <AppShell defaultRoute="/home" semanticCollection={zodiredTokenCollection}>
        <Route route="/home" component={Screen} />
        <Route route="/profile/:tab" component={Screen} />
        <Route route="/friends-drawer" component={FriendsDrawerRoute} />
      </AppShell>
    </FriendsDrawerContext>,
    {
      ...values,
      'core.featureFlags': { flags: ['zodired.friendsDrawer', ...flags] },
      'core.animation': { screenAnimationEnabled: false },
    },
  );
  // Narration is on so that tests can wait for what is heard, which also tells them that the
  // drawer has its content.
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = true;
  });
}

/**
 * With the search included, since the profile's zuid is in it.
 */
const paths = () => world.read('core.router').history.list.map(({ pathname, search }) => pathname + search);
/**
 * Reads the class from the DOM at once and doesn't wait; where the drawer opens only after a
 * delay, the check goes into waitFor.
 */
const isOpen = () => document.querySelector('.drawer-layer-open') !== null;

// Runs once with the friends flag alone and once with the flags for parties added; the steps are
// the same for both.
test.each([
  ['friends', []],
  ['friends and parties', ['zodired.newFriendsDrawer', 'zodired.parties']],
])('the drawer of %s begins with the player, and closes as it opens: by key, too', async (_, flags) => {
  show('/home', ...flags);
  await userEvent.click(page.getByTestId('zodired-screen-layout-friends-button'));
  await hear(/MossyAnvil/);
  pressGamepad('B');
  // Can be checked straight away, because show turns the screen animations off.
  expect(isOpen()).toBe(false);
  // The same key does both: the first press opens the drawer, the second closes it.
  for (const isOpened of [true, false]) {
    await userEvent.keyboard('y');
    expect(isOpen()).toBe(isOpened);
  }
  // Still the two entries from show: this drawer is part of the screen and adds nothing to the
  // history.
  expect(paths()).toHaveLength(2);
});

// Turning a page replaces the friends on it, so the focus has to land on the new page's first one:
// KnitOne on page 2, Quillfeather back on page 1.
test('a page is turned to its first friend, by button and by trigger', async () => {
  show('/home');
  await userEvent.click(page.getByTestId('zodired-screen-layout-friends-button'));
  await userEvent.click(page.getByText('2', { exact: true }));
  pressGamepad();
  await vi.waitFor(() => expect(focusedText()).toContain('KnitOne'));
  pressGamepad('LEFT_TRIGGER');
  await vi.waitFor(() => expect(focusedText()).toContain('Quillfeather'));
});

// Guards the place of the player in the list: a reload must neither return to page 1 nor drop the
// focus.
test('the player stays with a friend while the game looks the friends up again by itself', async () => {
  show('/home');
  await userEvent.click(page.getByTestId('zodired-screen-layout-friends-button'));
  await userEvent.click(page.getByText('2', { exact: true }));
  pressGamepad();
  await vi.waitFor(() => expect(focusedText()).toContain('KnitOne'));
  // Plays a full reload, Loading and then Ready, with some frames after each so that a wrong move
  // of the focus would have time to happen.
  for (const zntLoadingState of [FriendsLoadingState.Loading, FriendsLoadingState.Ready]) {
    world.change('zodired.friendsListFacet', (friends) => Object.assign(friends, { zntLoadingState }));
    await frames(5);
  }
  await vi.waitFor(() => expect(focusedText()).toContain('KnitOne'));
});

// A list that stays loading too long is given up on, and late friends don't appear under the
// player's hands, only at the next opening.
test('friends who have come too late are there when the drawer opens again', async () => {
  show('/home');
  await userEvent.click(page.getByTestId('zodired-screen-layout-friends-button'));
  const friend = page.getByText('Quillfeather');
  await expect.element(friend).toBeVisible();
  // Sets both loading states together, so that neither source alone can make the list count as
  // ready.
  const setState = (state: FriendsLoadingState) =>
    world.change('zodired.friendsListFacet', (friends) =>
      Object.assign(friends, { zntLoadingState: state, platformLoadingState: state }),
    );
  // Timers are held before the loading begins, so that the wait of 11 seconds passes in the test's
  // own time.
  holdTimers();
  setState(FriendsLoadingState.Loading);
  await passTime(11_000);
  expect(friend.query()).toBeNull();
  // The friends are ready now, yet the open drawer must go on without them.
  setState(FriendsLoadingState.Ready);
  await passTime(100);
  expect(friend.query()).toBeNull();
  pressGamepad('B');
  expect(isOpen()).toBe(false);
  await userEvent.keyboard('y');
  // Opening anew is what brings them in.
  await vi.waitFor(() => expect(friend.query()).not.toBeNull());
});

// From home the profile is added, and the drawer stays open beneath it. From another profile the
// drawer closes and the new profile replaces the old entry, so the list stays at two.
test.each([
  ['/home', true, ['/home', '/home', '/profile/overview?zuid=1001']],
  ['/profile/friends?zuid=1000', false, ['/home', '/profile/overview?zuid=1001']],
])('opened from %s, a profile leads back there', async (from, staysOpen, expected) => {
  show(from, 'zodired.friendsDrawerOnMultipleScreens');
  await userEvent.click(page.getByTestId('zodired-screen-layout-friends-button'));
  await userEvent.click(page.getByText('Quillfeather'));
  expect(paths()).toEqual(expected);
  const { history } = world.read('core.router');
  history.goBack();
  // After going back, home in the first case still has its drawer open; in the second, the home
  // entry underneath never had one open.
  expect(isOpen()).toBe(staysOpen);
  // A push makes a new visit, unlike going back, and a new visit starts with the drawer closed.
  history.push('/elsewhere');
  history.push('/home');
  expect(isOpen()).toBe(false);
});

// Here the drawer is a route of its own, so closing it has to remove its entry: /home,
// /friends-drawer becomes /home.
test('the drawer that the game opens over something leaves it as it was', async () => {
  show('/friends-drawer?context=start');
  await hear(/MossyAnvil/);
  pressGamepad('B');
  await vi.waitFor(() => expect(paths()).toEqual(['/home']));
});

// Covers a route that closes and is covered by another screen before it could leave.
test('the drawer that has closed under another screen leaves nothing behind, and opens anew', async () => {
  show('/friends-drawer');
  const { history } = world.read('core.router');
  await hear(/MossyAnvil/);
  pressGamepad('B');
  // Pushed right after the press, before the timer that goes back has had its turn.
  history.push('/profile/friends');
  await frames(2);
  // The closed drawer's entry stays while it lies beneath, as going back now would take away the
  // profile instead.
  expect(paths()).toEqual(['/home', '/friends-drawer', '/profile/friends']);
  history.goBack();
  // Once it is on top again, the closed drawer leaves by itself, so a single step back ends at
  // home.
  await vi.waitFor(() => expect(paths()).toEqual(['/home']));
  history.push('/friends-drawer');
  await vi.waitFor(() => expect(isOpen()).toBe(true));
  // This time the drawer is left open under the profile, and a second visit to the same route must
  // open its own.
  history.push('/profile/friends');
  history.push('/friends-drawer');
  await vi.waitFor(() => expect(isOpen()).toBe(true));
});
