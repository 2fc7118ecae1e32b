/*
 * Checks the access states of multiplayer worlds and the display of player counts, each with a
 * table of cases. A small component turns the two state hooks into one word that can be read from
 * the page. Account and device are changed after rendering, so the cases also depend on the hooks
 * following their facets.
 */
import { expect, test, vi } from 'vitest';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { DenyReason } from '#runtime/catalogue/enums';
import { useFacetMap } from '#runtime/facets/hooks';
import { createFacet } from '#runtime/facets/values';
import { find, report, showScreen, world } from '../../../../host/testing/showScreen';
import { players } from '../../../../host/ui/world/players';
import { useIsMultiplayerWorldDisabled, useIsMultiplayerWorldOffline } from './multiplayerWorld';
import { PlayersOnlineCount } from './playersOnline';

/**
 * Shared by all cases of the first table; each sets it before rendering, so no value carries over
 * from the case before.
 */
const isMultiplayerWorld = createFacet({ initialValue: true });

/**
 * Asks for disabled first, in line with the offline hook, which is itself false for a disabled
 * world.
 */
const State = () => (
  <fast-div className="state">
    <fast-text
      text={useFacetMap(
        (isDisabled, isOffline) => (isDisabled ? 'disabled' : isOffline ? 'offline' : 'online'),
        [],
        [useIsMultiplayerWorldDisabled(isMultiplayerWorld), useIsMultiplayerWorldOffline(isMultiplayerWorld)],
      )}
    />
  </fast-div>
);

/**
 * A refused permission with a parental reason, which must disable the world just as a ban does.
 */
const denied = { multiplayer: { allowed: false, denyReasons: [DenyReason.ZellLive_Parental] } };

// The second row is both banned and without a connection, and shows that disabled wins over
// offline. The last row repeats that account and device for a world that isn't multiplayer, which
// stays online. The fourth has only the premium network missing, on a PS5.
test.each([
  ['online', true, {}, {}],
  ['disabled', true, { isBanned: true }, { isOnline: false }],
  ['disabled', true, { userPermissions: denied }, {}],
  ['offline', true, { hasPremiumNetworkAccess: false }, { platform: Platform.PS5 }],
  ['offline', true, {}, { isOnline: false }],
  ['online', false, { isBanned: true }, { isOnline: false }],
])('%s: a multiplayer world (%s) for %o on %o', async (expected, isMultiplayer, account, device) => {
  isMultiplayerWorld.set(isMultiplayer);
  showScreen(<State />, players(world, report));
  world.change('zodired.userAccount', (user) => Object.assign(user, account));
  world.change('core.deviceInformation', (information) => Object.assign(information, device));
  await vi.waitFor(() => expect(find('.state').textContent).toBe(expected));
});

// Nobody online gives no text, and a capacity of 0 leaves out the limit, so 3 is shown alone. A
// count above the limit isn't cut: 9 of 8 reads 9/8 with the full icon. The dot that ends the icon
// names matters, as it keeps the plain icon from matching the full one.
test.each([
  [0, 8, '', undefined],
  [7, 8, '7/8', 'player-online-icon.'],
  [9, 8, '9/8', 'player-online-icon-full.'],
  [3, 0, '3', 'player-online-icon.'],
])('%i players where %i may play', (amount, most, text, icon) => {
  showScreen(
    <fast-div className="count">
      <PlayersOnlineCount
        amountOfPlayersOnline={createFacet({ initialValue: amount })}
        capacity={createFacet({ initialValue: most })}
      />
    </fast-div>,
  );
  const count = find('.count');
  expect(count.textContent).toBe(text);
  // The case with nobody online expects no particular icon, so only its text is checked.
  if (icon) expect(count.querySelector('img')?.src).toContain(icon);
});
