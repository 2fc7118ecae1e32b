/*
 * Renders the notifications against a simulated host and changes the world step by step, checking
 * after each step which banners stand on the page. A second test calls the choice of text directly
 * for three platforms. The steps of the first test build on one another, so their order matters.
 */
import { expect, test, vi } from 'vitest';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { MultiplayerWarning } from '#runtime/catalogue/worldCreation';
import { createStaticFacet } from '#runtime/facets/values';
import { find, report, showScreen, world } from '../../../../../host/testing/showScreen';
import { packs } from '../../../../../host/ui/world/packs';
import { players } from '../../../../../host/ui/world/players';
import { worldSettings } from '../../../../../host/ui/world/worldSettings';
import { multiplayerWarningText } from './multiplayerWarningText';
import { HardcoreMessageTab, WorldSettingsNotifications } from './worldSettingsNotifications';

/**
 * querySelectorAll returns elements in document order, so the list tells the order of the banners
 * as well as their presence.
 */
const shownBanners = () =>
  [...document.querySelectorAll('.banner, .storage-indicator')].map(({ textContent }) => textContent);

test('each banner shows while there is reason for it, and some take the place of others', async () => {
  showScreen(
    <WorldSettingsNotifications
      experimentsWarningEnabled
      addonStackingWarningEnabled
      hardcoreModeMessageTab={HardcoreMessageTab.CHEATS_TAB}
      multiplayerWarningState={createStaticFacet(MultiplayerWarning.NON_MULTIPLAYER_SKIN_EQUIPPED)}
    />,
    { ...worldSettings(world, report), ...packs(world, report), ...players(world, report) },
  );
  // Compares the whole list, so a banner too many fails as much as a missing one. It retries until
  // the page has caught up with the change.
  const show = (...banners: RegExp[]) =>
    vi.waitFor(() => expect(shownBanners()).toEqual(banners.map((text) => expect.stringMatching(text))));
  // The world starts without a locked template, so the experiments notice is there.
  await show(/skin/, /Experiments/);

  // Three packs are the fewest that bring up the add-on warning.
  for (const addOn of ['gulls', 'trains', 'bees']) world.read('zodired.resourcePacks').activate(addOn, false);
  // Locking the template brings its own banner and removes the experiments notice, which shows
  // only for unlocked templates.
  world.change('zodired.createNewWorld', ({ worldData }) => {
    worldData.isLockedTemplate = true;
    worldData.cheats.cheatsEnabled = true;
    worldData.general.isHardcore = true;
  });
  await show(/no achievements/, /add-ons/, /skin/, /template locks/, /no cheats in hardcore/);

  // The packs and the cheats stay as they were, so the achievement and add-on banners can only go
  // away because this is now an editor world.
  world.change('zodired.createNewWorld', (creation) => {
    creation.isEditorWorld = true;
  });
  world.change('core.deviceInformation', (device) => {
    device.isStorageLow = true;
    // Used space equal to the whole size is what makes the label read "59.6 GB of 59.6 GB".
    device.storageUsed = device.storageSize;
  });
  await show(/skin/, /template locks/, /^Your device is full.*59.6 GB of 59.6 GB/, /no cheats in hardcore/);

  find('[data-testid=multiplayer-warning-change-skin]').click();
  // The last entry of the router's history is the page that the link has pushed.
  await vi.waitFor(() => expect(world.read('core.router').history.list.at(-1)?.pathname).toBe('/persona'));
});

test('a warning of the console network has the words of the console, and none elsewhere', () => {
  const { MULTIPLAYER_PRIVILEGES_BLOCKED_THIRD_PARTY: blocked } = MultiplayerWarning;
  // One platform for each branch: PlayStation, Nintendo, and one that belongs to neither and so
  // has no text.
  const texts = [Platform.PS4, Platform.NX_TV, Platform.ZELL].map((platform) =>
    multiplayerWarningText(blocked, platform),
  );
  expect(texts).toEqual([expect.stringMatching(/playstation/), expect.stringMatching(/nintendo/), undefined]);
});
