/*
 * Runs two hooks inside tiny components against a simulated world: one tells whether the number of
 * friends is hidden, the other leads to the search for players. The account is put in at the mount
 * and the platform is changed afterwards, so the hooks have to follow their facets. Table rows
 * pair a platform with account letters.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { Platform } from '#runtime/catalogue/deviceEnums';
import type { UserAccountData } from '#runtime/catalogue/players';
import { useFacetMap } from '#runtime/facets/hooks';
import { showScreen, world } from '../../../host/testing/showScreen';
import { useHideFriendsCount, useSearchForPlayers } from './friendsPermission';

/** Facts by their letters: logged in with Orvanta, signed in to the console's network, premium, banned, no friends. */
const account = (facts: string) =>
  ({
    isLoggedInWithOrvantaAccount: facts.includes('O'),
    isSignedInPlatformNetwork: facts.includes('N'),
    hasPremiumNetworkAccess: facts.includes('P'),
    isBanned: facts.includes('B'),
    userPermissions: { addFriends: { allowed: !facts.includes('F') } },
  }) as unknown as UserAccountData;

const setPlatform = (platform: Platform) =>
  world.change('core.deviceInformation', (device) => {
    device.platform = platform;
  });

const IsHidden = () => (
  <fast-div data-testid="is-hidden">
    <fast-text text={useFacetMap(String, [], [useHideFriendsCount()])} />
  </fast-div>
);

// The last column is the printed boolean, true meaning hidden. On DOV32 the letter O is enough
// unless B or F joins it, and NP does not replace it. PS4 shows the number for NP but not for OP,
// where N is lacking.
test.each([
  [Platform.DOV32, 'O', 'false'],
  [Platform.DOV32, 'NP', 'true'],
  [Platform.DOV32, 'OB', 'true'],
  [Platform.DOV32, 'OF', 'true'],
  [Platform.PS4, 'NP', 'false'],
  [Platform.PS4, 'OP', 'true'],
  [Platform.NX_TV, 'ON', 'true'],
])('whether platform %d hides the number of friends from "%s"', (platform, facts, expected) => {
  showScreen(<IsHidden />, {
    'zodired.userAccount': account(facts),
    'core.featureFlags': { flags: ['zodired.friendsDrawer'] },
  });
  setPlatform(platform);
  const text = () => document.querySelector('[data-testid="is-hidden"]')?.textContent;
  expect(text()).toBe(expected);
  world.change('core.featureFlags', (features) => {
    features.flags = [];
  });
  // Without the flag the number is hidden in every row, even where the account alone would show
  // it.
  expect(text()).toBe('true');
});

const Search = () => <Button onClick={useSearchForPlayers('Friends')}>Search</Button>;

// The last column counts button events. PS5 without O leads to the sign-in route and records none,
// while DOV32 goes on to the search with no letter at all.
test.each([
  [Platform.DOV32, '', '/add-friend', 1],
  [Platform.PS5, 'O', '/add-friend', 1],
  [Platform.PS5, 'N', '/sign-in-add-friend', 0],
])('where the search for players leads on platform %d, for "%s"', async (platform, facts, path, records) => {
  const fireEventButtonPressed = vi.fn();
  showScreen(<Search />, { 'zodired.userAccount': account(facts) });
  setPlatform(platform);
  world.change('zodired.telemetry', (telemetry) => {
    telemetry.fireEventButtonPressed = fireEventButtonPressed;
  });
  await userEvent.click(page.getByText('Search'));
  expect(world.read('core.router').history.list.at(-1)?.pathname).toBe(path);
  expect(fireEventButtonPressed).toHaveBeenCalledTimes(records);
});
