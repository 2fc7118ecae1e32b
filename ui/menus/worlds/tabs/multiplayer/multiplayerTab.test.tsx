/*
 * Browser tests of the multiplayer tab: which content a platform and an account lead to, and what
 * the switch does when something stands in its way. The world, the device and the account are
 * simulated and changed after mounting, so the tab also has to react to new values.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { Platform } from '#runtime/catalogue/deviceEnums';
import type { UserAccountData } from '#runtime/catalogue/players';
import { PlayerPermissionLevel } from '#runtime/catalogue/worldCreation';
import { hear, world } from '../../../../../host/testing/showScreen';
import { changeWorldData, showWorldTab } from '../../../../../host/testing/showWorldTab';
import { MultiplayerTab } from './multiplayerTab';

const { CREATE, EDIT, EDIT_VELKOR } = WorldSettingsMode;

/**
 * Returns the spy for taking off a pack, so that a test can check that it was left alone.
 */
function show(mode: WorldSettingsMode, platform: Platform, account: Partial<UserAccountData> = {}) {
  const onDeactivatePack = vi.fn();
  showWorldTab(<MultiplayerTab />, mode, { onDeactivatePack });
  world.change('core.deviceInformation', (device) => Object.assign(device, { platform }));
  world.change('zodired.userAccount', (data) => Object.assign(data, account));
  return onDeactivatePack;
}

/**
 * A guest lacks the subscription as well, which makes the order of the messages visible: the
 * sign-in has to win over the offer.
 */
const guest = { isSignedInPlatformNetwork: false, hasPremiumNetworkAccess: false };
const withoutOffer = { hasPremiumNetworkAccess: false };
const withoutAccount = { isLoggedInWithOrvantaAccount: false };

// The patterns check order as well as presence, and the negative lookaheads demand that a field is
// missing. The guest on a Velkor still gets the sign-in message, so that comes before the Velkor
// fields. A missing account replaces the choice of who may join on the PlayStation, but not on the
// computer.
test.each([
  ['a computer', CREATE, Platform.DOV32, withoutAccount, /Who may join.*Show it nearby/],
  ['a Nintendo console', CREATE, Platform.NX_TV, {}, /Who may join(?!.*Show it nearby)/],
  ['a Nintendo console without sign-in', EDIT_VELKOR, Platform.NX_TV, guest, /^Sign in to your console/],
  ['a Nintendo console without subscription', CREATE, Platform.NX_TV, withoutOffer, /^Play together/],
  ['a PlayStation without sign-in', CREATE, Platform.PS5, guest, /^Sign in to your console/],
  [
    'a PlayStation without account',
    CREATE,
    Platform.PS5,
    withoutAccount,
    /other devicesSign in(?!.*may join)/,
  ],
  ['a computer for a Velkor', EDIT_VELKOR, Platform.DOV32, {}, /^Players can hurt.*Manage members$/],
])('what the player finds on %s', async (_, mode, platform, account, text) => {
  show(mode, platform, account);
  // Only the scrolled content is read, so the patterns can be anchored to its start and end.
  // Before it exists, the empty text fails to match and the wait goes on.
  const shown = () => document.querySelector('.scroll-view')?.textContent ?? '';
  await vi.waitFor(() => expect(shown()).toMatch(text));
});

test('on a PlayStation, the switch offers the subscription that is missing', async () => {
  const showPremiumNetworkUpsellModal = vi.fn();
  show(CREATE, Platform.PS4, { ...withoutOffer, showPremiumNetworkUpsellModal });
  await userEvent.click(page.getByTestId('multiplayer-state-switch'));
  await vi.waitFor(() => expect(showPremiumNetworkUpsellModal).toHaveBeenCalledTimes(1));
  // The setting was on and stays on, because the press only opened the offer.
  expect(world.read('zodired.createNewWorld').worldData.multiplayer.multiplayerGame).toBe(true);
});

test('multiplayer comes back only without the packs of one platform', async () => {
  const trackOptionChanged = vi.fn();
  const onDeactivatePack = show(EDIT, Platform.DOV32);
  world.change('zodired.telemetry', (telemetry) => Object.assign(telemetry, { trackOptionChanged }));
  // An active behaviour pack takes achievements too, so none may be left if turning multiplayer
  // off is to bring them back.
  world.change('zodired.worldPackages', ({ worldPacksData }) => {
    worldPacksData.activeBehaviorPacks = [];
  });
  changeWorldData(({ multiplayer }) => {
    multiplayer.playerPermissions = PlayerPermissionLevel.OPERATOR;
  });
  // A function, because the stored value has to be read afresh after each press.
  const isOn = () => world.read('zodired.worldEditor').worldData.multiplayer.multiplayerGame;
  await userEvent.click(page.getByTestId('multiplayer-state-switch'));
  await hear(/Closes the settings below . Brings achievements back$/);
  expect(isOn()).toBe(false);

  // The packs are locked only now, when multiplayer is off, so that the next press is one that
  // turns it on.
  world.change('zodired.worldPackages', ({ worldPacksData }) => {
    for (const pack of worldPacksData.activeTexturePacks) pack.isPlatformLocked = true;
  });
  await userEvent.click(page.getByTestId('multiplayer-state-switch'));
  await hear(/Dialog/);
  expect(isOn()).toBe(false);
  // Only the first press was a change, from 1 to 0. The second opened the dialog, so it must
  // neither be tracked nor take off a pack.
  expect(trackOptionChanged.mock.calls).toEqual([['multiplayer_changed', 1, 0]]);
  expect(onDeactivatePack).not.toHaveBeenCalled();
});
