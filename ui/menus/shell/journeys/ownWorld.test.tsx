/*
 * Makes, changes, copies and deletes worlds of the player's own, and checks that the list on the
 * play screen follows. Before each test the play screen is opened and the focus put on the button
 * for a new world, so the first step of a test counts from there: A opens the form, DOWN goes to
 * the first world.
 */
import { beforeEach, expect, test } from 'vitest';
import { showMenus } from '../../../../host/testing/showMenus';
import { world } from '../../../../host/testing/showScreen';
import { holdTimers } from '../../../../host/testing/time';
import { walk } from '../../../../host/testing/walk';

beforeEach(async () => {
  holdTimers();
  showMenus('/play/all');
  // long enough to hear on a busy machine, too, what the game is doing
  world.stepMs = 3000;
  await walk([
    ['', /Worlds \(15\) . Tab/],
    ['DOWN', /^Create new world . Button/],
  ]);
});

test('a world is made with other settings and packs, and stands in the list', async () => {
  // In a pattern a dot stands for any sign, so "Pack . . of 3" takes a pack at any place in its
  // list. The empty step waits for the dialog about creating to go away. The list held 15 worlds
  // before, so the new one is heard as 1 of 16.
  await walk([
    ['A', /^Create new world . Menu . Create . Button/],
    ['RIGHT', /World name . Text field/],
    ['DOWN', /^Game mode . Choice . Creative/],
    ['A', /^Selected . Takes away achievements/],
    ['LEFT LEFT', /^Menu . Create . Button . Creates a world in creative mode/],
    ['DOWN DOWN DOWN DOWN DOWN DOWN', /^Resource packs . Menu item/],
    ['A', /^Selected/],
    ['RIGHT', /Read why . Link/],
    ['DOWN DOWN DOWN DOWN', /Pack . . of 3/],
    ['RIGHT', /^Remove . Button/],
    ['A', /^Removed/],
    ['LEFT LEFT LEFT', /^Menu . Resource packs/],
    ['UP UP UP UP UP UP', /^Create . Button/],
    ['A', /^No achievements in this world . Dialog/],
    ['A', /^Creating the world... . Dialog/],
    ['', /^Create new world . Menu . Create . Button/],
    ['B', /^Play . Create new world . Button/],
    ['DOWN', /^My World . World . 1 of 16 . Creative/],
  ]);
});

test('a world is changed, copied and deleted, and the list shows it', async () => {
  // The copy raises the count to 16 and the deletion brings it back to 15. It is Harbour Town that
  // goes, as the editor stays with the original after copying.
  await walk([
    ['DOWN', /^Harbour Town . World . 1 of 15 . Survival/],
    ['X', /^Menu . Play . Button . Opens a world in survival mode/],
    ['RIGHT', /World name . Text field/],
    ['DOWN', /^Game mode . Choice . Creative/],
    ['RIGHT', /^Adventure . Option/],
    ['A', /^Selected/],
    ['B', /^Save your changes\? . Dialog .* . Save . Button/],
    ['A', /^Saving the world... . Dialog/],
    ['', /^Play . Harbour Town . World . 1 of 15 . Adventure/],

    ['X', /^Menu . Play . Button . Opens a world in adventure mode/],
    ['RIGHT', /World name . Text field/],
    ['DOWN DOWN DOWN DOWN', /Delete world . Button/],
    ['LEFT', /^Copy world . Button/],
    ['A', /^Copying Harbour Town... . Dialog/],
    ['', /Copy world . Button/],
    ['RIGHT', /^Delete world . Button/],
    ['A', /^Delete this world\? . Dialog .* . Keep it . Button/],
    ['DOWN', /^Delete . Button/],
    // the next one
    ['A', /^Play . The Long Valley . World . 4 of 15 . Creative/],
  ]);
  // Reads the game's own list, where the copy comes first. Its order isn't that of the rows: The
  // Long Valley is second here, though it was heard as 4 of 15.
  const [first, second] = world.read('zodired.localWorldList').localWorlds;
  expect([first?.name, second?.name]).toEqual(['Copy of Harbour Town', 'The Long Valley']);
});
