/*
 * Walks through the menus as a player with a gamepad would, and checks by what is read aloud that
 * each way back ends where it began. Most tests hand a list of steps to walk, each with the
 * buttons to press and a pattern for what must then be heard; an empty first part presses nothing
 * and only waits. The page has to be shown by showWith before the first step, since it also holds
 * the timers and sets the feature flags.
 */
import { expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { finger } from '../../../../host/testing/pointers';
import { showMenus } from '../../../../host/testing/showMenus';
import { switchDevice, world } from '../../../../host/testing/showScreen';
import { holdTimers } from '../../../../host/testing/time';
import { walk } from '../../../../host/testing/walk';

/**
 * Replaces the whole list of flags, so a call without any leaves every feature flag off.
 */
function showWith(path: string, ...flags: string[]) {
  holdTimers();
  showMenus(path);
  world.change('core.featureFlags', (features) => {
    features.flags = flags;
  });
}

test('from the play screen to the pictures of a friend, and to a report', async () => {
  showWith(
    '/play/all',
    'zodired.friendsDrawer',
    'zodired.newFriendsDrawer',
    'zodired.screenshotsGallery',
    'zodired.screenshotsShowcase',
    'zodired.surfaceProfileReportButton',
  );
  // The steps with B undo those with A in reverse order. The second picture is opened, so hearing
  // "2 of 5" again after closing it shows that the focus returned to that picture and not to the
  // first.
  await walk([
    ['', /^Play . .*Worlds \(15\) . Tab/],
    ['UP RIGHT', /^Friends . Button/],
    ['A', /MossyAnvil \(You\) . /],
    ['DOWN', /Quillfeather . .* 1 of 7/],
    ['DOWN', /CloudHarbour . .* 2 of 7/],
    ['A', /Player . CloudHarbour/],
    ['RIGHT RIGHT', /9 friends/],
    ['DOWN', /4 of 100 screenshots/],
    ['A', /Button . .* 1 of 5$/],
    ['RIGHT', /2 of 5$/],
    ['A', /Screenshot 2 of 4/],
    ['B', /2 of 5$/],
    ['B', /4 of 100 screenshots/],
    ['LEFT DOWN', /^Report . Button/],
    ['A', /^Report CloudHarbour\? . Dialog/],
    ['B', /Report . Button/],
    ['B', /CloudHarbour . .* 2 of 7/],
    ['B', /^Play . Friends . Button/],
  ]);
});

test('a list that is built anew after coming back begins at the row that was left', async () => {
  showWith('/profile/friends-list');
  world.stepMs = 10; // all is loaded before the rows are there
  // Seven times DOWN leads from row 1 to row 8 of 9. After B the same row 8 must be heard; a list
  // that had lost its place would begin at Quillfeather, row 1.
  await walk([
    ['', /Quillfeather . .* 1 of 9/],
    ['DOWN DOWN DOWN DOWN DOWN DOWN DOWN', /^BellRinger . .* 8 of 9/],
    ['A', /Player . BellRinger/],
    ['B', /BellRinger . .* 8 of 9/],
  ]);
});

test('it also begins there after a finger has pressed the row', async () => {
  const readAloud = (isOn: boolean) =>
    world.change('core.screenReader', (reader) => {
      reader.isUITextToSpeechEnabled = isOn;
    });
  // Waits until the text is there and visible, and only then hands out its element. While the text
  // is missing, query() gives null and the comparison with true fails, which makes waitFor try
  // again.
  const see = async (text: string) => {
    const shown = page.getByText(text, { exact: true });
    await vi.waitFor(() => expect(shown.query()?.checkVisibility()).toBe(true));
    return shown.element();
  };
  showWith('/profile/friends-list');
  await walk([['', /Quillfeather . .* 1 of 9/]]);
  readAloud(false); // else the finger would take the focus along
  switchDevice(InputMethod.TOUCH);
  const row = await see('CloudHarbour');
  row.scrollIntoView({ block: 'center' });
  await finger.tap(row);
  await see('Profile');
  // Goes back through the history, as a button would make the gamepad the device in use again.
  world.read('core.router').history.goBack();
  await see('CloudHarbour');
  // The voice must be on again before the next step, because walk judges by what is read aloud.
  readAloud(true);
  // CloudHarbour is row 4, so one DOWN has to reach row 5. From the top of the list it would have
  // reached TinLantern, row 2.
  await walk([['DOWN', /^PickleBarrel . .* 5 of 9/]]);
});

test('each way back to a profile ends at the row that had led away, though all is loaded again', async () => {
  showWith('/profile/overview');
  // Coming back from the achievements, the profile is heard loading first; the empty step then
  // waits for the focus to land on the achievements again.
  await walk([
    ['', /Dressing room . Button/],
    ['RIGHT RIGHT', /9 friends/],
    ['DOWN DOWN', /6 of 30 achievements/],
    ['A', /Over troubled water/],
    ['B', /Loading/],
    ['', /6 of 30 achievements/],
    ['UP UP', /9 friends/],
    ['A', /Quillfeather . .* 1 of 9/],
    ['DOWN', /TinLantern . .* 2 of 9/],
    ['A', /Player . TinLantern/],
    ['B', /TinLantern . .* 2 of 9/],
    ['B', /9 friends/],
  ]);
});

test('from an invitation to who has sent it, and back to the answer', async () => {
  showWith('/message/i2/i2-1');
  await walk([
    ['', /From TinLantern . .* Accept . Button/],
    ['DOWN DOWN', /^Look at the profile . Button/],
    ['A', /Player . TinLantern/],
    ['B', /Look at the profile . Button/],
    ['UP UP', /^Accept . Button/],
  ]);
});

test('from the play screen to a party and out of it', async () => {
  showWith('/play/all', 'zodired.friendsDrawer', 'zodired.newFriendsDrawer', 'zodired.parties');
  // The empty step presses nothing: Quillfeather turns from invited to being in the party while
  // the player waits. After leaving, the drawer offers to create a party again.
  await walk([
    ['', /^Play . .*Worlds \(15\) . Tab/],
    ['UP RIGHT', /^Friends . Button/],
    ['A', /MossyAnvil \(You\) . /],
    ['RIGHT_BUMPER', /Party . Tab . 2 of 2 . Selected/],
    ['DOWN', /^Create a party . Button/],
    ['A', /Who can join . Choice/],
    ['RIGHT RIGHT RIGHT', /^Invite Quillfeather . Button/],
    ['A', /^Quillfeather . .* Invited to the party/],
    ['', /^Quillfeather . .* In the party/],
    ['B', /Invite to the party . Button . 1 of 2/],
    ['RIGHT', /^Leave the party . Button/],
    ['A', /^Leave the party\? . Dialog/],
    ['DOWN RIGHT', /^Leave . Button/],
    ['A', /^Create a party . Button/],
  ]);
});
