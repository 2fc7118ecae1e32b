/*
 * Joins friends' worlds from the play screen and checks what stands between the press and the
 * join: a warning about online play, a failed attempt, or a question about mobile data. The mock
 * given to showMenus records what is asked of the game, so a join shows up there as a text
 * beginning with "joins".
 */
import { expect, test, vi } from 'vitest';
import { showMenus } from '../../../../host/testing/showMenus';
import { pressGamepad, world } from '../../../../host/testing/showScreen';
import { holdTimers } from '../../../../host/testing/time';
import { walk } from '../../../../host/testing/walk';

const setFlags = (...flags: string[]) =>
  world.change('core.featureFlags', (features) => {
    features.flags = flags;
  });

test('from the play screen to a friend’s world', async () => {
  holdTimers();
  const did = vi.fn();
  showMenus('/play/all', did);
  // With the flag for friends in the worlds tab the list counts 17 worlds; the other test, without
  // it, hears 15.
  setFlags('zodired.friendsInWorldsTab', 'zodired.friendsDrawer');
  // Has to be chosen before the walk, since the walk itself makes the attempt that is to fail.
  world.endings.choose("Joining a friend's world", 'BlockedByVersionError');
  await walk([
    ['', /Worlds \(17\) . Tab/],
    ['DOWN', /^Create new world . Button/],
    ['DOWN DOWN', /^Windmill Hill . Friend's world . 4 of 17/],
    ['A', /^Playing online . You are about to play with others .* . Proceed . Button/],
    ['A', /^Another version of the game . Dialog/],
    ['A', /^Playing online .* . Proceed . Button/],
    ['B', /^Play . Windmill Hill . Friend's world . 4 of 17/],
  ]);
  // read once, the warning doesn't come again
  pressGamepad('A');
  await vi.waitFor(() => expect(did).toHaveBeenCalledWith('joins f1'));
});

test('with mobile data only, a friend is joined once the player agrees', async () => {
  holdTimers();
  const did = vi.fn();
  showMenus('/play/all', did);
  setFlags('zodired.friendsDrawer');
  world.change('core.deviceInformation', (device) => {
    device.onlyCellularAvailable = true;
    device.showCellularDataFee = true;
  });
  await walk([
    ['', /Worlds \(15\) . Tab/],
    ['UP RIGHT', /^Friends . Button/],
    ['A', /^MossyAnvil . Online/],
    ['DOWN DOWN', /Quillfeather . Online . Button . 1 of 7 .* . There is more to do to the right/],
    ['RIGHT', /^Join . Button/],
    ['A', /^Mobile data . Dialog .* . Change the settings . Button/],
    ['DOWN', /^Play once over mobile data . Button/],
  ]);
  // The focus is on the button that agrees, but nobody has pressed it, so no join may have been
  // asked for yet.
  expect(did).not.toHaveBeenCalled();
  pressGamepad('A');
  await vi.waitFor(() => expect(did).toHaveBeenCalledWith(expect.stringMatching(/^joins/)));
});
