/*
 * Renders small components around the hooks for friends and owners, and records which profiles
 * they ask the game for. Each test checks the text that appears once the answers have come, and
 * then that the one profile needed was asked for exactly once.
 */
import type { ReactNode } from 'react';
import { expect, test } from 'vitest';
import { page } from 'vitest/browser';
import { Text } from '#primitives/text';
import { useFacetMap } from '#runtime/facets/hooks';
import { report, showScreen, world } from '../../../../host/testing/showScreen';
import { players } from '../../../../host/ui/world/players';
import { servers } from '../../../../host/ui/world/servers';
import { services } from '../../../../host/ui/world/services';
import { useFriendsList } from './friendsList';
import { useOwnerProfile } from './profileRecords';

const FriendsOnline = () => (
  <Text type="body">
    {useFacetMap(
      (friends) => friends.map(({ callsign }) => callsign).join(),
      [],
      [useFriendsList(true).friendsOnline],
    )}
  </Text>
);
const Owner = () => <Text type="body">{useOwnerProfile({ ownerId: '1002' }).profileName}</Text>;

/** Shows something of the game's people, and tells for whom the game is asked. */
function show(screen: ReactNode): string[] {
  // Returned at once but filled while the screen runs, so a test reads it only after the expected
  // text has shown.
  const asked: string[] = [];
  const values = { ...services(world, report), ...players(world, report), ...servers(world) };
  const profiles = values['zodired.playerProfile'];
  const { subscribeToProfile } = profiles;
  // Notes the ids and passes the call on to the function saved above, so that the host still gets
  // the request.
  profiles.subscribeToProfile = (zuid, platformId) => {
    asked.push(`${zuid} ${platformId}`);
    subscribeToProfile(zuid, platformId);
  };
  showScreen(screen, {
    ...values,
    'core.featureFlags': { flags: ['zodired.friendsOfFriendsInFriendsDrawer'] },
  });
  return asked;
}

test('friends of friends come last, when the game knows who they are', async () => {
  const asked = show(<FriendsOnline />);
  await expect.element(page.getByText(/^Quillfeather.*,WindfallApple$/)).toBeInTheDocument();
  // The owner's one id serves as both zuid and platformId. A second entry would mean that the
  // arriving profile had set off another request.
  expect(asked).toEqual(['1062 1062']);
});

test('the owner of a world has a name as soon as it has come', async () => {
  const asked = show(<Owner />);
  await expect.element(page.getByText('TinLantern')).toBeInTheDocument();
  // The text ends in a space because the platformId is empty when only an ownerId is given.
  expect(asked).toEqual(['1002 ']);
});
