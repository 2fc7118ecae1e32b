/*
 * Tests the screen for adding friends, first its plain functions by tables and then the whole
 * page. The page tests change the records of the game in world and check that search, lists and
 * focus follow. Several of them guard against doing too much: searching for each letter, telling
 * of no results too early, or moving the focus when a list is merely sent again.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { type CallsignSearchData, SearchCallResult } from '#runtime/catalogue/players';
import { showRoute } from '../../../../host/testing/showRoute';
import { focusedText, hear, pressGamepad, spoken, world } from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { variantOf } from './addFriendAccordionItem';
import { AddFriendRoute } from './addFriendRoute';
import { searchStateOf } from './callsignSearch';
import { qrCodeAddress } from './qrCodeImage';

/**
 * A finished, successful answer with one result. Each row below changes at most one field of it,
 * so the expected state can be traced to that field.
 */
const found = { isLoading: false, zellAPICallResult: SearchCallResult.Success, searchResults: [{}] };

// The last column says whether the page itself is still waiting: the same finished answer is
// results without it and loading with it.
test.each([
  ['results', {}, false],
  ['loading', {}, true],
  ['loading', { isLoading: true }, false],
  ['no-results', { searchResults: [] }, false],
  ['API-error', { zellAPICallResult: SearchCallResult.ZellAPIError }, false],
])('%s', (expected, answer, isWaiting) => {
  expect(searchStateOf({ ...found, ...answer } as unknown as CallsignSearchData, isWaiting)).toBe(expected);
});

// A player counts as added either by the game's own flag or by having been added here. The last
// row is both, and still gives self because the ids match.
test.each([
  ['add-friend', {}, false],
  ['added-not-mutual', {}, true],
  ['added-not-mutual', { isFollowedByMe: true }, false],
  ['added-mutual', { isFollowingMe: true }, true],
  ['self', { zuid: 'me', isFollowedByMe: true }, true],
])('%s', (expected, player, isAddedHere) => {
  // Starts as someone with no tie in either direction, so each row adds only what it is about.
  const stranger = { zuid: 'a', isFollowedByMe: false, isFollowingMe: false };
  expect(variantOf({ ...stranger, ...player }, 'me', isAddedHere)).toBe(expected);
});

test('only codes that the game draws get colours', () => {
  // The # of a colour has to be written as %23, as it would otherwise end the query and begin the
  // fragment.
  expect(qrCodeAddress('qr://a')).toBe('qr://a?foregroundColor=%23ffffff&backgroundColor=%23313233');
  expect(qrCodeAddress('https://a.example/b.png')).toBe('https://a.example/b.png');
});

test('typing sends one search, and a search without results is told once', async () => {
  showRoute('/add-friend', AddFriendRoute, '/add-friend');
  const searched: string[] = [];
  // Taken before the service is changed, so that the recorder can pass the text on to the real
  // search and not to itself.
  const { search } = world.read('zodired.callsignSearch');
  world.change('zodired.callsignSearch', (service) => {
    service.search = (text) => {
      searched.push(text);
      search(text);
    };
  });
  await hear(/Search field/);
  await userEvent.click(await vi.waitFor(() => document.querySelector('.text-field-face') as Element));
  // Types four letters one after another; a search for each would have recorded n, no and non as
  // well.
  await userEvent.keyboard('none');
  await vi.waitFor(
    () => expect(spoken.filter((text) => text.startsWith('Nobody has'))).toHaveLength(1),
    5000,
  );
  expect(searched).toEqual(['none']);
});

test('a name that comes as a whole is not judged before it was looked up', async () => {
  showRoute('/add-friend', AddFriendRoute, '/add-friend');
  // Fills in the whole name in one step, unlike the test above, which types it.
  await userEvent.fill(page.getByRole('textbox'), 'Quill');
  await expect.element(page.getByText('Quillfeather')).toBeVisible();
  // Checked after the result is visible, so it covers all that was spoken during the wait.
  expect(spoken.join()).not.toContain('Nobody has');
});

test('a search is there on the way back, and gone for who comes anew', async () => {
  showRoute('/add-friend', AddFriendRoute, '/add-friend');
  const { history } = world.read('core.router');
  const field = page.getByRole('textbox');
  await userEvent.fill(field, 'Quill');
  history.push('/elsewhere');
  // Returns to the history entry in which the search was made, while the push further down creates
  // a new entry for the same path.
  history.goBack();
  await expect.element(field).toHaveValue('Quill');
  history.push('/elsewhere');
  history.push('/add-friend');
  await expect.element(field).toHaveValue('');
});

test('a player who was added and removed again can be added once more', async () => {
  showRoute('/add-friend', AddFriendRoute, '/add-friend');
  // An expectation that fails inside makes the wait try again, so the row is there once this is
  // through.
  const row = await vi.waitFor(() => {
    const found = [...document.querySelectorAll('.list-item')].find((each) =>
      /Yarrow/.test(each.textContent),
    );
    expect(found?.textContent).toBe('YarrowAdd');
    return found as Element;
  });
  // The row element is kept through the whole test, so its text has to change in place.
  await userEvent.click(row.querySelector('.list-item-additional-action') as Element);
  await vi.waitFor(() => expect(row.textContent).toBe('YarrowAdded'));
  // Removes the player through the game and not through the page. The row must fall back to Add
  // although the player was added here before.
  const yarrow = world.read('zodired.recommendedFriendsList').playerList[0];
  world.read('zodired.playerSocialManager').removeFriend(yarrow?.zuid ?? '');
  await vi.waitFor(() => expect(row.textContent).toBe('YarrowAdd'));
});

test('the screen waits for the first players also if the game begins to look for them late', async () => {
  showRoute('/add-friend', AddFriendRoute, '/before');
  // The lists are emptied before the screen is entered and without a loading flag, so at first
  // nothing tells it that players are still to come.
  for (const name of ['recommendedFriendsList', 'recentlyPlayedWithList', 'followersList'] as const)
    world.change(`zodired.${name}`, (list) => Object.assign(list, { playerList: [] }));
  world.read('core.router').history.push('/add-friend');
  const title = page.getByText('Played with lately');
  await expect.element(title).toBeVisible();
  // The title was visible already and has to go again when loading begins.
  world.change('zodired.recommendedFriendsList', (list) => Object.assign(list, { isLoading: true }));
  await vi.waitFor(() => expect(title.query()).toBeNull());
});

test('the player stays in a list that they have opened while the game looks for more people', async () => {
  showRoute('/add-friend', AddFriendRoute, '/add-friend');
  await userEvent.click(page.getByText('Played with lately'));
  const friend = page.getByText('CopperKettle');
  await expect.element(friend).toBeVisible();
  // Kept to compare the element itself: a row that was built anew would have the same text but
  // fail the check at the end.
  const row = friend.element();
  // Goes through a whole round of loading, as the list could be lost at its beginning or at its
  // end.
  for (const isLoading of [true, false]) {
    world.change('zodired.recommendedFriendsList', (list) => Object.assign(list, { isLoading }));
    await frames(3);
  }
  expect(friend.element()).toBe(row);
});

test('the focus goes to the first of more players when they are asked for, not when the game sends them again', async () => {
  showRoute('/add-friend', AddFriendRoute, '/add-friend');
  const record = 'zodired.recommendedFriendsList';
  const [player] = world.read(record).playerList;
  // Seven copies of one player, told apart by id and name. Five are shown at first, so F is the
  // first that “Show more” brings.
  const playerList = Array.from('ABCDEFG', (name) => ({ ...player, zuid: name, callsign: name }));
  world.change(record, (list) => Object.assign(list, { playerList }));
  await userEvent.click(page.getByText('Show more').first());
  pressGamepad();
  await vi.waitFor(() => expect(focusedText()).toBe('F'));
  // Takes the focus to the search field, away from the list that is about to change.
  pressGamepad('Y');
  await hear(/Search field/);
  // Emptying the list and filling it again makes the players appear anew, which must not be taken
  // for another press of “Show more”.
  for (const players of [[], playerList]) {
    world.change(record, (list) => Object.assign(list, { playerList: players }));
    await frames(5);
  }
  expect(focusedText()).toBe('Callsign');
});

test('a player who leaves one list is not followed into another one', async () => {
  showRoute('/add-friend', AddFriendRoute, '/add-friend');
  // The first is CopperKettle and the second NinePlanks; both are put among the followers too, so
  // each is in two lists.
  const [first, met] = world.read('zodired.recentlyPlayedWithList').playerList;
  const setFollowers = (...players: (typeof first)[]) =>
    world.change('zodired.followersList', (list) => Object.assign(list, { playerList: players }));
  setFollowers(met, first);
  for (const title of ['Played with lately', 'They added you']) await userEvent.click(page.getByText(title));
  await expect.poll(() => page.getByText('NinePlanks').elements()).toHaveLength(2);
  // Steps down once per try until the focus is on NinePlanks among the followers. The id in the
  // selector matters, because the same name stands in the other open list.
  await vi.waitFor(() => {
    pressGamepad('DOWN');
    expect(document.querySelector('#followersAccordionId .focused')?.textContent).toBe('NinePlanks');
  });
  // NinePlanks leaves the followers but stays in the list of those played with lately, where the
  // focus could wrongly follow.
  setFollowers(first);
  // Leaves time for a focus move that comes late, so the check doesn't pass too early.
  await frames(15);
  expect(focusedText()).toBe('CopperKettle');
});
