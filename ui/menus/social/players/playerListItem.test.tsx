/*
 * Shows single player rows on a test screen and checks what they tell the game, what is read aloud
 * and when joining is offered. The function show swaps the game's methods for recorders that write
 * into told, so a test can compare plain strings in the order of the calls. The table of actions
 * runs for the full and the simple row alike, while the spoken texts are checked for the full one.
 */
import { describe, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { DenyReason, Presence } from '#runtime/catalogue/enums';
import { AddFriendSource, ProfileEntryPoint } from '#runtime/catalogue/players';
import { createStaticFacet } from '#runtime/facets/values';
import {
  type ButtonName,
  hear,
  pressGamepad,
  report,
  showScreen,
  world,
} from '../../../../host/testing/showScreen';
import { gameplay } from '../../../../host/ui/world/gameplay';
import { options } from '../../../../host/ui/world/options';
import { party } from '../../../../host/ui/world/party';
import { players } from '../../../../host/ui/world/players';
import { servers } from '../../../../host/ui/world/servers';
import { PlayerListItem, type PlayerListItemProps } from './playerListItem';
import { type PlayerRowItem, toPlayerRow } from './playerRow';
import { SimplePlayerListItem } from './simplePlayerListItem';

/**
 * Online and on a server, so the unchanged row offers to join. Tests override single fields of it.
 */
const friend = toPlayerRow(
  { zuid: '1001', callsign: 'Quillfeather', presence: Presence.Online, playingOnServerId: 'f1' },
  'player',
);

const told: string[] = [];
/**
 * For example, tell('join') called with 'f1' records 'join f1', and tell('done') called with
 * nothing records 'done'. The void makes the recorder return undefined instead of the array's new
 * length.
 */
const tell =
  (command: string) =>
  (...values: unknown[]) =>
    void told.push([command, ...values].join(' '));

/** Shows a row as the second of five, and hears what the game is told. */
function show(
  details: Partial<PlayerRowItem>,
  Row: typeof PlayerListItem | typeof SimplePlayerListItem,
  opening: Pick<PlayerListItemProps, 'onMainActionClick'> = { onMainActionClick: tell('open') },
) {
  // Emptied in place, because the recorders push into this very array and its name can't be
  // assigned again.
  told.length = 0;
  showScreen(
    <Row
      item={createStaticFacet({ ...friend, ...details })}
      index={1}
      listLength={createStaticFacet(5)}
      gamepadAlias="row"
      profileEntryPoint={ProfileEntryPoint.FriendsDrawer}
      {...opening}
      onAdditionalActionClick={tell('done')}
    />,
    {
      ...options(report),
      ...players(world, report),
      ...party(world),
      ...servers(world),
      ...gameplay(world).values,
      'zodired.inGame': { isInGame: false, isInMultiplayerSession: false, isHosting: false },
    },
  );
  // The recorders go in after showScreen has been handed the world's values, so they replace
  // methods that are already there.
  world.change('zodired.friendsManagerFacet', (manager) => {
    Object.assign(manager, { acceptRequest: tell('accept'), rejectRequest: tell('reject') });
  });
  world.change('zodired.playerSocialManager', (manager) => {
    manager.addFriend = tell('add');
  });
  world.change('zodired.networkWorldJoiner', (joiner) => {
    joiner.joinFriendServer = tell('join');
  });
}

const location = AddFriendSource.ADDFRIENDS_SEARCH;

/**
 * Each entry holds the changed fields, the buttons pressed and the calls expected. The first RIGHT
 * goes from the row to its first side button, a second one to the next, which is how reject is
 * reached. Without a location nobody is added, and only 'done' is recorded.
 */
const actions: [Partial<PlayerRowItem>, ButtonName[], told: string[]][] = [
  [{}, ['RIGHT', 'A'], ['join f1', 'done']],
  [{ variant: 'received-request' }, ['RIGHT', 'A'], ['accept 1001', 'done']],
  [{ variant: 'received-request' }, ['RIGHT', 'RIGHT', 'A'], ['reject 1001', 'done']],
  [{ variant: 'add-friend', location }, ['RIGHT', 'A'], [`add 1001 ${location}`, 'done']],
  [{ variant: 'add-friend' }, ['RIGHT', 'A'], ['done']],
];

describe.each([
  ['full', PlayerListItem],
  ['simple', SimplePlayerListItem],
])('in the %s list', (_, Row) => {
  test.each(actions)('a row %o does what its button says, and has the focus again', async (...action) => {
    const [details, buttons, expected] = action;
    show(details, Row);
    // Waits until the row is read aloud, so that the presses reach a row that has the focus. The
    // same wait at the end proves that the focus came back from the side button.
    await hear(/^Quillfeather/);
    pressGamepad(...buttons);
    await vi.waitFor(() => expect(told).toEqual(expected));
    await hear(/^Quillfeather/);
  });
});

// The texts are compared whole. "2 of 5" comes from index 1, which counts from zero, and a list
// length of 5. A sent request is read as a list item even though show passes a main action.
test.each<[Partial<PlayerRowItem>, heard: string]>([
  [{}, 'Quillfeather . Online . Button . 2 of 5 .  . Opens the profile . There is more to do to the right'],
  [
    { variant: 'sent-request' },
    'Quillfeather . You have sent a friend request . List item . 2 of 5 . There is more to do to the right',
  ],
  [
    { variant: 'party-joined' },
    'Quillfeather . Online . Button . 2 of 5 .  . Opens the profile . In the party',
  ],
])('reads a row %o', async (details, heard) => {
  show(details, PlayerListItem);
  await hear(heard);
});

test('a row that opens nothing promises nothing', async () => {
  // The empty object replaces the default opening, so there is no onMainActionClick and the row is
  // disabled; that is why it says "List item" and doesn't mention the profile.
  show({}, PlayerListItem, {});
  await hear('Quillfeather . Online . List item . 2 of 5 . There is more to do to the right');
});

test('offers to join only where that is possible', () => {
  // A function, because the screen has to be searched anew after each change.
  const canJoin = () => page.getByText('Join').query() !== null;
  show({ playingOnServerId: '' }, PlayerListItem);
  expect(canJoin()).toBe(false);
  show({ isInSameGame: true }, PlayerListItem);
  expect(canJoin()).toBe(false);
  show({}, PlayerListItem);
  expect(canJoin()).toBe(true);
  // Changes the permission while the row is already on screen, so the button has to disappear by
  // itself and not just be missing from a newly drawn row.
  world.change('zodired.userAccount', ({ userPermissions }) => {
    userPermissions.multiplayer.denyReasons = [DenyReason.ZellLive_Parental];
  });
  expect(canJoin()).toBe(false);
});

test('a row of the simple kind opens the profile itself', async () => {
  // The id contains an ampersand to prove that it is escaped: '1&1' must become 'zuid=1%261',
  // since a bare one would split the query into two parameters.
  show({ zuid: '1&1' }, SimplePlayerListItem);
  pressGamepad('A');
  const last = () => world.read('core.router').history.list.at(-1);
  await vi.waitFor(() => expect(last()).toMatchObject({ pathname: '/profile', search: '?zuid=1%261' }));
});
