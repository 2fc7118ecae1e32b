/*
 * Runs the sign-in screens in a browser and checks where their buttons lead, how the pictures
 * react to a feature flag, and what is narrated. The navigation cases mount a small app with a
 * blank home screen below the prompt, then compare the newest history entry with the expected
 * address. The narration cases mount a single route instead.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { AppShell } from '#app/appShell';
import { Route } from '#router/route';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { showRoute } from '../../../../host/testing/showRoute';
import { find, hear, report, showPage, world } from '../../../../host/testing/showScreen';
import { options } from '../../../../host/ui/world/options';
import { CapeIncentiveReceivedTransientRoute } from './capeIncentiveReceivedTransientRoute';
import { FirstTimeSignInRoute } from './firstTimeSignInRoute';
import {
  SignInAchievementsRoute,
  SignInAddFriendRoute,
  SignInWorldsFriendsServersRoute,
} from './signInRoutes';

/**
 * Joins path and query of the newest history entry. With an empty history the result is the text
 * "undefinedundefined", so a comparison fails instead of throwing.
 */
const path = () => {
  const { pathname, search } = world.read('core.router').history.list.at(-1) ?? {};
  return `${pathname}${search}`;
};

/**
 * Home is the default route and draws nothing; it is there so that going back has a place to land,
 * which the cases see as /home.
 */
function open(prompt: string): void {
  showPage(
    <AppShell defaultRoute="/home" semanticCollection={zodiredTokenCollection}>
      <Route route="/home" component={() => null} />
      <Route route="/sign-in-achievements" component={SignInAchievementsRoute} />
      <Route route="/sign-in-add-friend" component={SignInAddFriendRoute} />
      <Route route="/sign-in-worlds-friends-servers" component={SignInWorldsFriendsServersRoute} />
      <Route route="/first-time-sign-in/:version?" component={FirstTimeSignInRoute} />
      <Route route="/cape" component={CapeIncentiveReceivedTransientRoute} />
    </AppShell>,
    options(report),
  );
  // Pushed on top of home, not opened as the first entry, because the buttons that go back need an
  // entry below.
  world.read('core.router').history.push(prompt);
}

// The redirect is treated differently by each prompt. Achievements passes it to the sign-in but
// ignores it on "Maybe later", adding a friend drops it altogether, and the worlds prompt follows
// it even when the player declines, falling back to /home without one.
test.each([
  [
    '/sign-in-achievements?redirectTo=%2Fachievements%3Fa%3D1',
    'Sign in',
    '/sign-in?signInSource=SignInAchievementsScreen_ZirvoUI&redirectTo=%2Fachievements%3Fa%3D1',
  ],
  ['/sign-in-achievements', 'Sign in', '/sign-in?signInSource=SignInAchievementsScreen_ZirvoUI'],
  ['/sign-in-achievements?redirectTo=/achievements', 'Maybe later', '/home'],
  ['/sign-in-add-friend?redirectTo=/play', 'Sign in', '/sign-in?signInSource=SignInAddFriendScreen_ZirvoUI'],
  ['/sign-in-worlds-friends-servers?redirectTo=/play/all', 'Maybe later', '/play/all'],
  ['/sign-in-worlds-friends-servers', 'Maybe later', '/home'],
  ['/first-time-sign-in', 'Sign in', '/sign-in?signInSource=FirstTimeSignInScreen_ZirvoUI'],
  ['/first-time-sign-in/hero', 'Sign in', '/sign-in?signInSource=FirstTimeSignInScreen_ZirvoUI'],
  [
    '/first-time-sign-in/incentive',
    'Sign in and get the cape',
    '/sign-in?signInSource=FirstTimeSignInScreen_ZirvoUI_CapeIncentive&redirectTo=%2Fcape-incentive-received-transient',
  ],
  ['/cape', 'Go to the dressing room', '/persona?itemId=99ea16b5-87fa-4bf1-b84d-1a97af77e23d'],
])('%s: “%s” leads to %s', async (prompt, label, target) => {
  open(prompt);
  // Takes the last exact match, so a label that also stands earlier on the page does not make the
  // click ambiguous.
  await userEvent.click(page.getByText(label, { exact: true }).last());
  await vi.waitFor(() => expect(path()).toBe(target));
});

test('a picture stands still when the player wants no moving screens, or the game none here', () => {
  const picture = () => find<HTMLImageElement>('img.sign-in-prompt-picture').src;
  open('/sign-in-add-friend');
  expect(picture()).toContain('.gif');
  // Changes the flag while the prompt is open, so the picture has to switch from the animation to
  // the still image without a new visit.
  world.change('core.featureFlags', (features) => {
    features.flags = ['zodired.disableAnimatedSignInScreens'];
  });
  expect(picture()).toContain('.png');
});

test('the terms of an offer are read and written like the rest of it', async () => {
  showRoute('/first-time-sign-in/:version?', FirstTimeSignInRoute, '/first-time-sign-in/incentive');
  // The pattern fixes the order: the end of the offer's text, then the terms, then the button that
  // has the focus.
  await hear(/within a minute. . Terms of the offer . Sign in and get the cape . Button/);
  // Compares computed sizes, since the terms sit inside a link and could take a different size
  // from the paragraphs around them.
  const sizeOf = (text: RegExp) => getComputedStyle(page.getByText(text).element()).fontSize;
  expect(sizeOf(/^Terms/)).toBe(sizeOf(/within a minute/));
});

test('players hear what they have got before they are asked where to go', async () => {
  showRoute('/cape', CapeIncentiveReceivedTransientRoute, '/cape');
  // The message has to come before the name of the focused button in the same narration.
  await hear(/Your new cape hangs in the dressing room.* Go to the dressing room . Button/);
});
