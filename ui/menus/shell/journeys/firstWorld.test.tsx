/*
 * Walks a new player by gamepad from the choice of a mode to the entry into a created world,
 * checking at each stop what is narrated. The way leaves the menus once, for the sign-in page, and
 * returns to pick a character. Each pair in a walk holds the buttons to press and the narration
 * expected afterwards; an empty first entry checks the starting place.
 */
import { expect, test, vi } from 'vitest';
import { showMenus } from '../../../../host/testing/showMenus';
import { currentPath } from '../../../../host/testing/showRoute';
import { pressGamepad, world } from '../../../../host/testing/showScreen';
import { holdTimers } from '../../../../host/testing/time';
import { walk } from '../../../../host/testing/walk';
import { signInScreen } from '../../../../host/ui/signInScreen';
import { NewPlayerPathVariant } from '../newPlayer/steps';

test('from the first start to a running world', async () => {
  // Comes before the menus are shown, so that their timers are held from the start.
  holdTimers();
  const did = vi.fn();
  showMenus('/new-player-path', did);
  // long enough to hear on a busy machine, too, what the game is doing
  world.stepMs = 3000;
  world.change('core.featureFlags', (features) => {
    features.flags = [NewPlayerPathVariant.AllScreens];
  });
  // A signed-out account is what puts the sign-in step between difficulty and character.
  world.change('zodired.userAccount', (account) => {
    account.isLoggedInWithOrvantaAccount = false;
  });
  await walk([
    ['', /^How do you want to play\? . Survival/],
    ['A', /^How hard should it be\? . Easy/],
    ['RIGHT RIGHT', /^Hard/],
    ['A', /^Sign in . Sign in, and there is more to play: .* . Sign in . Button/],
    // a way back that keeps the choice
    ['B', /^How hard should it be\? . Hard/],
    ['A', /^Sign in/],
  ]);

  // Pressed outside the walk, because the result to wait for is a new path and not a narration.
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toMatch(/^\/sign-in\?/));
  // The sign-in screen is given the query alone, so the path in front of it is cut off.
  signInScreen(world, String(currentPath()).replace('/sign-in', '')).buttons['Sign in']?.();

  await walk([
    ['', /^Who do you want to be\? .* . Ada . Option . 1 of 9 . Selected/],
    ['RIGHT A', /^Bram . Option . 2 of 9 . Selected/],
    ['DOWN DOWN', /^Next . Button/],
    ['A', /^Ready to play . Get through the first night .* . Play Brickmoor . Button/],
    ['A', /^Creating the world... . Dialog/],
  ]);
  // Entering the world follows some time after the dialog appears, so the call is waited for.
  await vi.waitFor(() => expect(did).toHaveBeenCalledWith(expect.stringMatching(/^enters the world/)));
});
