/*
 * Runs the warning screen with a gamepad and checks what it joins, which warning it switches off,
 * and what the player hears when a join fails. The first two tests put recorders in place of the
 * joiner's commands; the last one leaves the commands alone and chooses how the operation ends.
 */
import { expect, test, vi } from 'vitest';
import { NetworkWorldType } from '#runtime/catalogue/networkWorlds';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { JoinNews } from './joinNews';
import { OnlinePlayWarningTransientRoute } from './onlinePlayWarningTransientRoute';

/** Notes what the game is asked to join. */
function watchJoins() {
  const joined: string[] = [];
  // Has to run before the button is pressed, as the commands are replaced on the joiner itself.
  // The returned array keeps filling afterwards, so it is read at the end.
  world.change('zodired.networkWorldJoiner', (joiner) =>
    Object.assign(joiner, {
      joinVelkorWorld: (id: string) => joined.push(`Velkor ${id}`),
      joinThirdPartyServer: (id: string) => joined.push(`featured server ${id}`),
      joinExternalServer: (id: string) => joined.push(`added server ${id}`),
      joinLanServer: (id: string) => joined.push(`nearby world ${id}`),
      joinFriendServer: (id: string) => joined.push(`friend's world ${id}`),
    }),
  );
  return joined;
}

// Paths without an id fall back to s1, the server whose details are loaded. The id l%2F1 must
// arrive decoded as l/1. An unknown type such as moon joins nothing, yet still ends the online
// warning.
test.each([
  ['velkor/71', 'Velkor 71', 'online'],
  ['third-party', 'featured server s1', 'online'],
  ['third-party/s2', 'featured server s2', 'online'],
  ['external', 'added server s1', 'ip'],
  ['external/7', 'added server 7', 'ip'],
  ['LAN/l%2F1', 'nearby world l/1', 'online'],
  ['LAN/f1?isFriendWorld=true', "friend's world f1", 'online'],
  ['moon/1', undefined, 'online'],
])('%s joins %s, and ends the warning about %s play', async (path, expected, known) => {
  showRoute(
    '/online-play-warning/:type/:id?',
    OnlinePlayWarningTransientRoute,
    `/online-play-warning/${path}`,
  );
  // Waiting for the details matters for 'third-party' and 'external', which take their id from
  // them.
  world.read('zodired.networkWorldDetails').loadNetworkWorldDetails('s1', NetworkWorldType.ThirdParty);
  await vi.waitFor(() => expect(world.read('zodired.networkWorldDetails').hasLoadedDetails).toBe(true));
  const joined = watchJoins();
  await hear(/Proceed . Button/);
  pressGamepad('A');
  const options = world.read('zodired.notificationOptions');
  // Both options are compared, so 'ip' expects [true, false] and proves that the other warning
  // stays.
  await vi.waitFor(() =>
    expect([
      options.doNotShowMultiplayerIpSafetyWarning,
      options.doNotShowMultiplayerOnlineSafetyWarning,
    ]).toEqual([known === 'ip', known === 'online']),
  );
  expect(joined).toEqual(expected ? [expected] : []);
});

test('who goes back joins nothing, and is warned again', async () => {
  showRoute(
    '/online-play-warning/:type/:id?',
    OnlinePlayWarningTransientRoute,
    '/online-play-warning/velkor/71',
  );
  const joined = watchJoins();
  await hear(/You are about to play with others . .* . Proceed . Button/);
  pressGamepad('B');
  // The empty list says something only once the way back is complete.
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  expect([joined, world.read('zodired.notificationOptions').doNotShowMultiplayerOnlineSafetyWarning]).toEqual(
    [[], false],
  );
});

test.each([
  ['velkor/71', 'Joining a Velkor', 'CannotConnectToVelkor', /We can't reach the Velkor/],
  ['external/1', 'Joining a server', 'UnknownError', /^You didn’t get in/],
  ['LAN/f1?isFriendWorld=true', "Joining a friend's world", 'UnknownError', /^We couldn't join your friend/],
])('%s: why it could not be joined is told at once', async (path, operation, ending, told) => {
  // JoinNews is rendered along with the route, because it holds the dialogs that tell of a
  // failure.
  showRoute(
    '/online-play-warning/:type/:id?',
    OnlinePlayWarningTransientRoute,
    `/online-play-warning/${path}`,
    <JoinNews />,
  );
  // The ending must be chosen before the press that starts the operation.
  world.endings.choose(operation, ending);
  await hear(/Proceed . Button/);
  pressGamepad('A');
  await hear(told);
});
