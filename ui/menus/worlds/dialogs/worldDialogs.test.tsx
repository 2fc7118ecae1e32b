/*
 * Plays through three of the dialogs in a browser, with gamepad or mouse, and checks what is read
 * out, where the focus goes and what reaches the callbacks. The tests share one simulated `world`,
 * and its changes outlast a test, so a test sets the values it depends on.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Button } from '#controls/button/button';
import { PackType, resourcePacksFacet } from '#runtime/catalogue/templatesAndPacks';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { testEngine } from '../../../../host/testing/engine';
import {
  focusedText,
  hear,
  pressGamepad,
  report,
  showScreen,
  world,
} from '../../../../host/testing/showScreen';
import { everything } from '../../../../host/ui/world/everything';
import { useWorldSettingsData } from '../page/worldSettingsData';
import { AddonStackingWarningModal } from './addonStackingWarningModal';
import { MultiplayerPlatformLockedModal } from './platformLockedModals';
import { UnlockTemplateSettingsModal } from './unlockTemplateSettingsModal';

const { values } = everything(world, testEngine, report, () => {});

test('once the settings are unlocked, the focus is on the main button', async () => {
  const unlock = vi.fn();
  function Screen() {
    const ask = UnlockTemplateSettingsModal.useShowModal();
    const open = () => ask({ onUnlockTemplateSettings: unlock, mainButtonAlias: 'main' });
    return (
      <>
        <Button onClick={open}>Unlock</Button>
        <Button gamepadAlias="main">Create</Button>
      </>
    );
  }
  showScreen(<Screen />, values);
  await hear(/^Unlock/);
  pressGamepad('A');
  await hear(/^Unlock the settings/);
  // B leaves the dialog through its shortcut, which must not unlock anything.
  pressGamepad('B');
  // The single character between the words keeps this from matching the dialog's own "Unlock the
  // settings".
  await hear(/^Unlock . Button/);
  expect(unlock).not.toHaveBeenCalled();
  pressGamepad('A');
  await hear(/^Unlock the settings/);
  // Down moves from the button that keeps the settings to the one below it, which unlocks them.
  pressGamepad('DOWN', 'A');
  // The focus is set a frame after the click, so it has to be waited for.
  await vi.waitFor(() => expect(focusedText()).toBe('Create'));
  expect(unlock).toHaveBeenCalledTimes(1);
});

test('packs that stand in the way of multiplayer are named and taken out first', async () => {
  const calls: string[] = [];
  function Screen() {
    const ask = MultiplayerPlatformLockedModal.useShowModal();
    const packs = useSharedFacet(resourcePacksFacet);
    const inputs = {
      multiplayerData: useFacetMap(({ multiplayer }) => multiplayer, [], [useWorldSettingsData()]),
      activePacks: useFacetMap(({ activeTexturePacks }) => activeTexturePacks, [], [packs]),
      // The enum's reverse mapping turns the type into its name, which makes the expected calls
      // readable.
      onDeactivatePack: (id: string, type: PackType) => calls.push(`${id} ${PackType[type]}`),
    };
    return <Button onClick={() => ask(inputs)}>Play together</Button>;
  }
  showScreen(<Screen />, values);
  const setLocked = (...ids: string[]) =>
    world.change('zodired.resourcePacks', ({ activeTexturePacks }) => {
      // Sets the flag on each active pack, so packs that aren't named lose it.
      for (const pack of activeTexturePacks) pack.isPlatformLocked = ids.includes(pack.id);
    });
  const multiplayer = () => world.read('zodired.createNewWorld').worldData.multiplayer;
  // Starts from off, so that the true at the end can only come from the dialog.
  multiplayer().multiplayerGame = false;
  setLocked('chalk');
  await userEvent.click(page.getByText('Play together'));
  await hear(/Chalk Drawings works only on this platform/);
  // Changes the packs while the dialog is open: its text must follow. Paper is first in the active
  // list and is therefore named last.
  setLocked('paper', 'chalk', 'plain');
  await hear(/Chalk Drawings, Plain and Simple and Paper Cuts work only/);
  await userEvent.click(page.getByText('Remove the packs'));
  await vi.waitFor(() => expect(multiplayer().multiplayerGame).toBe(true));
  // Removal keeps the order of the active list, unlike the sentence.
  expect(calls).toEqual(['paper Resource', 'chalk Resource', 'plain Resource']);
});

test('a ticked box counts only when the player goes on', async () => {
  const calls: string[] = [];
  // Rendered directly and not through `useShowModal`, so it stays on the screen after closing and
  // the second button can be tried with the box still ticked.
  showScreen(
    <AddonStackingWarningModal.Component
      activatePackModal
      onAccept={() => calls.push('accept')}
      onCancel={() => calls.push('close')}
    />,
    values,
  );
  const isLeftOut = () => world.read('zodired.notificationOptions').doNotShowAddonStackingWarning;
  await userEvent.click(page.getByText("Don't show this again"));
  await userEvent.click(page.getByText('Go back'));
  // `splice(0)` also empties the list, so the next check sees only the calls of the second click.
  await vi.waitFor(() => expect(calls.splice(0)).toEqual(['close']));
  expect(isLeftOut()).toBe(false);
  await userEvent.click(page.getByText('I understand'));
  // The dialog closes before it accepts, and this order is part of what callers are told.
  await vi.waitFor(() => expect(calls).toEqual(['close', 'accept']));
  expect(isLeftOut()).toBe(true);
});
