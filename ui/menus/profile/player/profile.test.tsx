/*
 * Checks the player's profile in two ways. Tables of cases call the pure functions that pick the
 * target, the error codes, the card's action, the options and the share of a statistic. The later
 * tests show the route in a browser, change the game's records through `world`, and look at the
 * path, the narration, the focus and the telemetry. Many of them wait for a narration or an
 * element before they check, because screens and records follow a change only after some frames.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { DenyReason, PlayerRelation, ProfileLoadState } from '#runtime/catalogue/enums';
import { type PlayerProfile, ProfileErrorCode } from '#runtime/catalogue/players';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, focusedText, hear, pressGamepad, report, world } from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { relationAction } from './card/playerCardButtons';
import { type PlayerData, playerOptions } from './card/playerOptions';
import { ProfileRoute } from './profileRoute';
import { shareOf } from './stats/statListItem';
import { profileAccessErrorCode, profileScreenErrorCode } from './target/profileErrors';
import { profileTarget } from './target/profileTarget';

const { Self, TwoWayFriend, Following, Follower, Stranger } = PlayerRelation;

/**
 * The base for the accounts below: a row changes single fields of it, so that what differs stands
 * in the row itself.
 */
const signedOut = {
  currentZuid: 'me',
  currentPlatformId: 'my-console',
  isLoggedInWithOrvantaAccount: false,
  isSignInInProgress: false,
};
const signedIn = { ...signedOut, isLoggedInWithOrvantaAccount: true };

// Without a query the player's own two ids are asked for. A zuid by itself is kept even when
// signed out, but beside a platform id it is dropped: "zuid=ada&platformId=7" then gives '' and
// '7'. While a sign-in is still going on, both are kept.
test.each([
  ['', signedIn, 'me', 'my-console'],
  ['zuid=ada', signedOut, 'ada', ''],
  ['platformId=7', signedIn, '', '7'],
  ['zuid=ada&platformId=7', signedIn, 'ada', '7'],
  ['zuid=ada&platformId=7', signedOut, '', '7'],
  ['zuid=ada&platformId=7', { ...signedOut, isSignInInProgress: true }, 'ada', '7'],
])('the query "%s" asks for a player', (query, account, zuid, platformId) => {
  expect(profileTarget(new URLSearchParams(query), account)).toEqual({ zuid, platformId });
});

/**
 * Starts from a stranger whose record has loaded without an error and who has no platform account.
 * The cast is needed because only the fields that the tested functions read are filled in.
 */
const profileOf = (data: Partial<PlayerData>, state: Partial<PlayerProfile['state']> = {}) =>
  ({
    state: {
      zntState: ProfileLoadState.Loaded,
      platformState: ProfileLoadState.Undefined,
      zntError: 0,
      ...state,
    },
    data: { zuid: 'ada', platformId: '', relation: Stranger, ...data },
  }) as PlayerProfile;

/**
 * The permissions hold nothing but the one for viewing profiles, which is why the type is forced.
 */
const mayView = (allowed: boolean, ...denyReasons: DenyReason[]) => ({
  userPermissions: { viewProfiles: { allowed, denyReasons } } as never,
});
/**
 * Both are answers that have arrived. The row "not known yet" takes `nothing` and sets `loaded`
 * back to false.
 */
const everything = { loaded: true, data: { viewTargetProfile: true } };
const nothing = { loaded: true, data: { viewTargetProfile: false } };
const onConsole = { platformState: ProfileLoadState.Loaded };

// The first row is signed out as well as offline, so it also fixes the order: a missing connection
// is named before a missing sign-in. The third shows that a loaded platform record opens the
// profile without an account.
test.each([
  ['offline', profileOf({}), signedOut, false, ProfileErrorCode.NoInternet],
  ['signed out', profileOf({}), signedOut, true, ProfileErrorCode.NotLoggedInWithORA],
  ['one from the console', profileOf({ platformId: '7' }, onConsole), signedOut, true, ProfileErrorCode.None],
  ['unknown', profileOf({}, { zntError: ProfileErrorCode.UserNotFound }), signedIn, true, 1],
])('%s: what keeps the whole profile away', (_, profile, account, isOnline, code) => {
  // Viewing is allowed in each row, so the codes here come from the connection, the account or the
  // record itself.
  expect(profileScreenErrorCode(profile, { ...account, ...mayView(true) }, isOnline)).toBe(code);
});

const { Adult, Child } = {
  Adult: ProfileErrorCode.NotAllowedToViewProfilesAdult,
  Child: ProfileErrorCode.NotAllowedToViewProfilesChild,
};

// One's own profile stays open even when the permission and the privacy record both say no. A
// refusal in a record that has not loaded does not count yet. When several reasons are given, the
// parental one decides, although another stands before it.
test.each([
  ['own', profileOf({ relation: Self }), mayView(false), nothing, ProfileErrorCode.None],
  ['open', profileOf({}), mayView(true), everything, ProfileErrorCode.None],
  ['not known yet', profileOf({}), mayView(true), { ...nothing, loaded: false }, ProfileErrorCode.None],
  ['private', profileOf({}), mayView(true), nothing, Adult],
  ['forbidden', profileOf({}), mayView(false, DenyReason.ZellLive), everything, Adult],
  ['forbidden by parents', profileOf({}), mayView(false, 2, DenyReason.ZellLive_Parental), everything, Child],
  ['of a console', profileOf({ zuid: '', platformId: '7' }, onConsole), mayView(true), everything, 6],
])('%s: what keeps the tabs away', (_, profile, permissions, privacy, code) => {
  expect(profileAccessErrorCode(profile, { ...signedIn, ...permissions }, privacy)).toBe(code);
});

// Being able to join matters for a mutual friend, where it turns "friends" into "join". The other
// rows can join too and still get the action of their relation.
test.each([
  [Self, true, 'dressing-room'],
  [TwoWayFriend, true, 'join'],
  [TwoWayFriend, false, 'friends'],
  [Following, true, 'added'],
  [Follower, true, 'add-friend'],
])('relation %i, can join: %s', (relation, canJoin, action) => {
  expect(relationAction(relation, canJoin)).toBe(action);
});

/**
 * The usual case, in which nothing is held back. Each row below overrides just what it is about.
 */
const circumstances = {
  platform: Platform.DOV32,
  hasBrowser: true,
  canAddFriends: true,
  isInGame: false,
  hasFavorites: true,
  hidesReport: false,
};

// The ids are compared as one string, so their order in the menu is tested too. Being in a game
// takes away the sign-out, and the other platform has its own entry for managing the account.
// Without the right to add friends, both the favorites and the removal of a friend go.
test.each([
  [Self, {}, 'share-my-profile sign-out manage-zell-profile privacy-and-safety'],
  [Self, { isInGame: true }, 'share-my-profile manage-zell-profile privacy-and-safety'],
  [Self, { platform: Platform.DXA }, 'share-my-profile manage-account privacy-and-safety'],
  [Following, {}, 'add-to-favorites remove-friend block-player mute-player report-player view-zell-profile'],
  [Following, { canAddFriends: false, hidesReport: true }, 'block-player mute-player view-zell-profile'],
  [Stranger, { hasBrowser: false }, 'block-player mute-player report-player'],
])('relation %i with %j can be asked for', (relation, difference, testIds) => {
  const options = playerOptions(profileOf({ relation }).data, { ...circumstances, ...difference });
  expect(options.map(({ testId }) => testId).join(' ')).toBe(testIds);
});

// The share is the own value divided by the sum, so 3 beside 1 gives 3 / 4 = 0.75. Two zeros have
// no such quotient and are split evenly at 0.5.
test.each([
  [0, 0, 0.5],
  [3, 1, 0.75],
  [0, 9, 0],
])('%i beside %i', (own, others, share) => {
  const of = (value: number) => ({ value, display: '', narration: '' });
  expect(shareOf({ data: of(own), compareData: of(others) })).toBe(share);
});

const showProfile = (path: string) => showRoute('/profile/:tab', ProfileRoute, path);

// Changing tabs replaces the history entry while the comparison adds one. The entries are then
// /before, the statistics and the comparison, so two steps back reach /before. If the tabs added
// entries as well, the same two steps would end at the overview.
test('another tab shows the same player, and one step back leaves the profile', async () => {
  showProfile('/profile/overview?zuid=1002');
  await userEvent.click(page.getByText('Statistics'));
  expect(currentPath()).toBe('/profile/stats?zuid=1002');
  await userEvent.click(page.getByText('Compare with yours'));
  expect(currentPath()).toBe('/profile/compare-stats?zuid=1002');
  // The comparison has to be on the screen before the history moves, otherwise the step back could
  // overtake it.
  await hear(/The two players/);
  world.read('core.router').history.go(-2);
  expect(currentPath()).toBe('/before');
});

// Compares the boxes on the screen: the name must begin to the right of where the picture ends,
// which a check of the text alone would not show.
test('a linked account has its name beside its picture', async () => {
  showProfile('/profile/overview?zuid=1006');
  const name = page.getByText('SundayPadder');
  await expect.element(name).toBeVisible();
  const picture = find('.linked-platform-account .avatar').getBoundingClientRect();
  expect(name.element().getBoundingClientRect().left).toBeGreaterThan(picture.right);
});

// Going to the friends list and back must not report again, as it is the same load. Opening
// another player's profile is a new load and reports each event a second time, and going back from
// that one adds nothing.
test('each load of a profile is reported once, whatever the player looks at between', async () => {
  const telemetry = vi.spyOn(report, 'telemetry');
  // Sorted, because the two events may come in either order. An unexpected event whose name starts
  // with "Profile", such as an error, would make the comparison fail too.
  const events = () =>
    telemetry.mock.calls
      .map(([event]) => event)
      .filter((event) => /^Profile/.test(event))
      .sort();
  const once = ['ProfileLoaded', 'ProfileSuggestedAchievementsDisplayed'];
  const twice = once.flatMap((event) => [event, event]);
  showProfile('/profile/overview');
  await vi.waitFor(() => expect(events()).toEqual(once));
  await userEvent.click(page.getByText('Friends', { exact: true }));
  await hear(/^Friends/);
  expect(currentPath()).toBe('/profile/friends-list');
  pressGamepad('B');
  await hear(/^Profile/);
  expect(events()).toEqual(once);
  const { history } = world.read('core.router');
  // Replaces the entry before the next profile is pushed, so that the last step back leads to a
  // friends list and not to an overview.
  history.replace('/profile/friends-list');
  await hear(/^Friends/);
  history.push('/profile/overview?zuid=1002');
  await vi.waitFor(() => expect(events()).toEqual(twice));
  pressGamepad('B');
  await hear(/^Friends/);
  expect(events()).toEqual(twice);
});

// Follows one visit through its account states: signing in, failed, signed in, signed out.
// Statistics may be loaded in the third state alone, and the signing out must give an error
// without another loaded event.
test('a profile loads once the player has signed in on it, and is no news when they sign out', async () => {
  const telemetry = vi.spyOn(report, 'telemetry');
  const load = vi.fn();
  const change = (account: Partial<typeof signedIn>) =>
    world.change('zodired.userAccount', (data) => void Object.assign(data, account));
  // Starts away from the profile, so that the replaced `load` and the account are in place before
  // the route first reads them.
  showProfile('/elsewhere');
  world.change('zodired.playerStatistics', (statistics) => Object.assign(statistics, { load }));
  change({ isLoggedInWithOrvantaAccount: false, isSignInInProgress: true });
  world.read('core.router').history.push('/profile/overview?zuid=1002');
  await expect.element(page.getByTestId('options-button')).not.toBeInTheDocument();
  // The sign-in ends here without an account, which must not count as having signed in.
  change({ isSignInInProgress: false });
  expect(load).not.toHaveBeenCalled();
  change({ isLoggedInWithOrvantaAccount: true });
  await vi.waitFor(() => expect(load.mock.calls).toEqual([['1002']]));
  const timesLoaded = () => telemetry.mock.calls.filter(([event]) => event === 'ProfileLoaded').length;
  await vi.waitFor(() => expect(timesLoaded()).toBe(1));
  // Waiting for the error as the last event makes sure that the route has handled the signing out
  // before the count is checked again.
  change({ isLoggedInWithOrvantaAccount: false });
  await vi.waitFor(() =>
    expect(telemetry).toHaveBeenLastCalledWith('ProfileError', expect.anything(), undefined, undefined),
  );
  expect(timesLoaded()).toBe(1);
});

// The error is awaited first. Looking for the missing event straight away would pass before the
// route had decided anything.
test('a profile that the player may not see is not reported as loaded', async () => {
  const telemetry = vi.spyOn(report, 'telemetry');
  showProfile('/profile/overview?zuid=1002');
  world.change('zodired.playerPrivacy', (privacy) => {
    privacy.data.viewTargetProfile = false;
  });
  await vi.waitFor(() =>
    expect(telemetry).toHaveBeenCalledWith('ProfileError', expect.anything(), undefined, undefined),
  );
  expect(telemetry.mock.calls.map(([event]) => event)).not.toContain('ProfileLoaded');
});

test('what one player hides is not said to be hidden by the next one', async () => {
  const telemetry = vi.spyOn(report, 'telemetry');
  showProfile('/profile/overview?zuid=1002');
  // Gives an answer and makes the next request leave the record unloaded, with the old answer
  // still in it. That is the state in which a refusal by the first player could be taken for one
  // by the second.
  const see = (viewTargetProfile: boolean) =>
    world.change('zodired.playerPrivacy', (privacy) => {
      Object.assign(privacy, { loaded: true, data: { viewTargetProfile } });
      // takes until the next call
      privacy.load = () =>
        world.change('zodired.playerPrivacy', (asked) => Object.assign(asked, { loaded: false }));
    });
  await expect.element(page.getByText('Statistics')).toBeVisible();
  see(false);
  const message = page.getByText('You may not see this profile');
  await expect.element(message).toBeVisible();
  world.read('core.router').history.push('/profile/overview?zuid=1003');
  await hear(/^OtterAndSons's profile/);
  await expect.element(message).not.toBeInTheDocument();
  see(true);
  await expect.element(page.getByText('Statistics')).toBeVisible();
  // The refusal was the first player's, so a second error would mean that it was also reported for
  // the other one.
  expect(telemetry.mock.calls.filter(([event]) => event === 'ProfileError')).toHaveLength(1);
});

// The privacy request does nothing here, so the record never changes after it. The tabs must not
// wait for a change that does not come.
test('a profile opens also if the game has nothing new to say of it', async () => {
  showProfile('/elsewhere');
  world.change('zodired.playerPrivacy', (privacy) => Object.assign(privacy, { load() {} }));
  world.read('core.router').history.push('/profile/overview?zuid=1002');
  await expect.element(page.getByText('Statistics')).toBeVisible();
});

// The open menu belongs to the player who was shown before. It has to close with that profile, or
// its entries would stand over the next player's.
test('nobody is blocked from the menu of a player whose profile has given way to another one', async () => {
  showProfile('/profile/overview?zuid=1002');
  await userEvent.click(page.getByTestId('options-button'));
  await expect.element(page.getByTestId('block-player')).toBeVisible();
  world.read('core.router').history.push('/profile/overview?zuid=1003');
  await expect.element(page.getByTestId('block-player')).not.toBeInTheDocument();
});

// The hidden profile stays in the document and already holds the message, which is why the test
// looks for presence and not for visibility. The error is reported once the player comes back to
// it.
test('what keeps a profile away is reported when the player sees it', async () => {
  const telemetry = vi.spyOn(report, 'telemetry');
  const errors = () => telemetry.mock.calls.filter(([event]) => event === 'ProfileError').length;
  showProfile('/profile/overview?zuid=1002');
  await hear(/^TinLantern's profile/);
  const { history } = world.read('core.router');
  history.push('/elsewhere');
  world.change('core.deviceInformation', (device) => {
    device.isOnline = false;
  });
  const message = page.getByText('There is no connection to the internet.');
  await expect.element(message).toBeInTheDocument();
  expect(errors()).toBe(0);
  history.goBack();
  await vi.waitFor(() => expect(errors()).toBe(1));
});

// With the subscription doing nothing, no record of the second player arrives. The first player's
// card and options must go all the same.
test('nothing of another player is shown while the game knows nothing of the next', async () => {
  showProfile('/profile/overview?zuid=1002');
  const options = page.getByTestId('options-button');
  await expect.element(options).toBeVisible();
  world.change('zodired.playerProfile', (profiles) => {
    profiles.subscribeToProfile = () => {};
  });
  world.read('core.router').history.push('/profile/overview?zuid=1003');
  await expect.element(options).not.toBeInTheDocument();
});

test('a player can be blocked from the options', async () => {
  showProfile('/profile/overview?zuid=1002');
  await userEvent.click(page.getByTestId('options-button'));
  // The exact match keeps longer texts that contain the word, such as "Blocked", from being found
  // as well.
  await userEvent.click(page.getByText('Block', { exact: true }));
  await expect.element(page.getByText('Blocked')).toBeVisible();
});

// Choosing another screenshot opens a question, and the featured one stays until that is answered.
// The change is then polled for, as it does not come with the click itself.
test('a featured screenshot gives way to another only after a question', async () => {
  showProfile('/profile/set-featured-screenshot');
  const featured = () =>
    world.read('zodired.screenshotGallery').screenshots.find((screenshot) => screenshot.featured)?.id;
  const before = featured();
  // Entries are found by the time of day at the end of their text, and the last of them is taken.
  await userEvent.click(page.getByText(/\d:\d\d [AP]M$/).last());
  await hear(/Show this one instead/);
  expect(featured()).toBe(before);
  // Wraps the command to look at the path in the moment it is given: the screenshot must be
  // changed first and the screen left afterwards.
  world.change('zodired.screenshotGallery', (gallery) => {
    const { addScreenshotToShowcase } = gallery;
    gallery.addScreenshotToShowcase = (...screenshot) => {
      expect(currentPath()).toBe('/profile/set-featured-screenshot');
      addScreenshotToShowcase(...screenshot);
    };
  });
  await userEvent.click(page.getByText('Take out'));
  await expect.poll(featured).not.toBe(before);
  expect(currentPath()).toBe('/before');
});

// Cancelling goes back just as agreeing does, but the featured screenshot is kept.
test('whoever is asked about their featured screenshot leaves the choice, whatever they answer', async () => {
  showProfile('/profile/set-featured-screenshot');
  await userEvent.click(page.getByText('Show none'));
  await userEvent.click(page.getByText('Cancel'));
  await expect.poll(currentPath).toBe('/before');
  expect(world.read('zodired.screenshotGallery').screenshots.some(({ featured }) => featured)).toBe(true);
});

test('whoever shows no screenshot takes out the one that is featured by then', async () => {
  showProfile('/profile/set-featured-screenshot');
  await userEvent.click(page.getByText('Show none'));
  await hear(/^Show no screenshot\?/);
  // Features the fourth screenshot alone while the question is already open. The command must then
  // name 's4', so the id has to be read when the answer is given and not when the question is
  // asked.
  world.change('zodired.screenshotGallery', ({ screenshots }) => {
    for (const [index, each] of screenshots.entries()) each.featured = index === 3;
  });
  const did = vi.spyOn(world, 'onCommand');
  await userEvent.click(page.getByText('Take out'));
  await vi.waitFor(() =>
    expect(did).toHaveBeenCalledWith('zodired.screenshotGallery', 'removeShowcasedScreenshot', 's4'),
  );
  expect(currentPath()).toBe('/before');
});

// The narration names the second tab as focused and selected, so a change of the path without the
// focus would not be enough.
test('the bumpers take the focus along to the tab that they open', async () => {
  showProfile('/profile/overview?zuid=1002');
  await hear(/^TinLantern's profile/);
  pressGamepad('RIGHT_BUMPER');
  await hear(/Statistics . Tab . 2 of 2 . Selected/);
});

// The tab is optional in this path, and no record of the player ever arrives. The waiting screen
// must still take the button that leads back.
test('a player of whom the game tells nothing can be left', async () => {
  showRoute('/profile/:tab?', ProfileRoute, '/elsewhere');
  world.change('zodired.playerProfile', (profiles) => Object.assign(profiles, { subscribeToProfile() {} }));
  world.read('core.router').history.push('/profile?zuid=ada');
  await hear(/^Profile/);
  pressGamepad('B');
  await vi.waitFor(() => expect(currentPath()).toBe('/elsewhere'));
});

// The record turns unloaded and then loaded again, with a few frames after each change for the
// screen to follow. If the rows were taken away in between, the focus would be lost.
test('the player stays at a statistic that they compare while the game counts again', async () => {
  showProfile('/profile/compare-stats?zuid=1002');
  await hear(/The two players/);
  pressGamepad('DOWN', 'DOWN', 'DOWN');
  const statistic = focusedText();
  for (const loaded of [false, true]) {
    world.change('zodired.playerStatistics', (statistics) => Object.assign(statistics, { loaded }));
    await frames(5);
  }
  expect(focusedText()).toBe(statistic);
});
