/*
 * Drives the pack tabs in a real browser through the route for creating a world, and judges them
 * by what is narrated, where the focus lands and what the simulated world holds. A table checks
 * the choice of the next focus alias by itself. The other tests activate, remove, decline and
 * reorder packs with different input devices. Most steps wait for a narration before the next
 * press, because the game's answer and the focus arrive later.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import type { WorldPacks } from '#runtime/catalogue/templatesAndPacks';
import { finger } from '../../../../host/testing/pointers';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { find, hear, pressGamepad, spoken, switchDevice, world } from '../../../../host/testing/showScreen';
import { holdTimers, passTime } from '../../../../host/testing/time';
import { packAmounts } from '../../../../host/ui/world/packs/samples';
import { CreateNewWorldRoute } from '../create/createNewWorldRoute';
import { aliasAfterAction, PackActionKind } from './packActivation';
import { behaviorPacks, type PackKind, type PackListName, resourcePacks } from './packKinds';

/**
 * The optional last parameter carries the inner tab, so 'resource-packs/active' fills both
 * parameters.
 */
const show = (tab: string) =>
  showRoute('/create-new-world/:tab/:worldTemplateId?', CreateNewWorldRoute, `/create-new-world/${tab}`);

const packs = () => world.read('zodired.resourcePacks');
/**
 * Gives at most five names, which keeps a failed comparison readable with hundreds of packs. A
 * length below five is the real count.
 */
const namesIn = (list: 'activeTexturePacks' | 'availableTexturePacks') =>
  packs()
    [list].slice(0, 5)
    .map(({ name }) => name);

/** The parts of a pack's row, in their order: where it can be picked up, its name, and its buttons. */
const partsOf = async (name: string) => {
  const text = await vi.waitFor(() => page.getByText(name, { exact: true }).element());
  // Rows of the active list begin with the handle, so their name is at index 1 and Remove at index
  // 2. Available rows have no handle: the name is at 0 and Activate at 1.
  return [...(text.closest('.list-item')?.querySelectorAll<HTMLElement>('.interactive-primitive') ?? [])];
};
const focus = async (element: Element | undefined) => {
  // Hovering brings the focus to the element, and the switch to the gamepad then lets button
  // presses act on it. The wait keeps a press from reaching the element focused before.
  await userEvent.hover(element as Element);
  switchDevice(InputMethod.GAMEPAD);
  await vi.waitFor(() => expect(element?.classList).toContain('focused'));
};

const { Activate, Remove } = PackActionKind;

// Index 2 with two packs left has no row, so the last one, b, is chosen. With none left, the alias
// is that of the empty message if narration is on, and otherwise that of the tab; the velkors list
// counts as available there.
test.each<[PackActionKind, PackKind, PackListName, number, packIds: string, isRead: boolean, string]>([
  [Remove, resourcePacks, 'active', 0, 'a b', true, 'remove-a'],
  [Remove, resourcePacks, 'active', 2, 'a b', true, 'remove-b'],
  [Activate, behaviorPacks, 'available', 1, 'a b c', true, 'activate-b'],
  [Remove, resourcePacks, 'active', 0, '', true, 'empty-local-active-rp'],
  [Remove, behaviorPacks, 'active', 0, '', false, 'tab-bar-cnw-bp-active'],
  [Activate, resourcePacks, 'velkors', 0, '', false, 'tab-bar-cnw-rp-available'],
])(
  'after %s of %o in %s at %i, with "%s" left',
  (kind, packKind, listName, index, packIds, isRead, alias) => {
    const left = packIds ? packIds.split(' ').map((id) => ({ id })) : [];
    // Fills the one list that the action names, which is the one aliasAfterAction looks into. The
    // packId stays empty because the alias follows from the index.
    const lists = { [packKind.lists[listName]?.field ?? '']: left } as unknown as WorldPacks;
    expect(aliasAfterAction({ kind, packId: '', index, listName }, packKind, lists, isRead)).toBe(alias);
  },
);

test('packs are activated and removed, and the player goes on with the next', async () => {
  show('resource-packs/active');
  const [, , removeChalk] = await partsOf('Chalk Drawings');
  await focus(removeChalk);
  pressGamepad('A');
  await hear(/Plain and Simple . Pack . 2 of 2 . Remove . Button$/);
  // This removes the second of two, so index 1 is vacant afterwards and the focus falls back to
  // the last row, Paper Cuts.
  pressGamepad('A');
  await hear('Paper Cuts . Pack . 1 of 1 . Remove . Button');
  pressGamepad('A');
  await hear(/^Nothing here yet/);
  // Three removals, each told once.
  expect(spoken.filter((text) => text === 'Removed')).toHaveLength(3);

  pressGamepad('RIGHT_BUMPER');
  await vi.waitFor(() => expect(currentPath()).toBe('/create-new-world/resource-packs/available'));
  await hear(/^Resource packs tabs . Available/);
  pressGamepad('DOWN', 'A');
  await hear(/^Expanded/);
  await focus((await partsOf('Paper Cuts'))[1]);
  pressGamepad('A');
  await hear(/^Plain and Simple . Pack . 1 of 6 . Activate/);
  expect(namesIn('activeTexturePacks')).toEqual(['Paper Cuts']);

  // The game asks first here, and declining leaves Reefs inactive with the focus on its row.
  await focus((await partsOf('Reefs'))[1]);
  pressGamepad('A');
  await hear(/^This pack needs another one/);
  pressGamepad('B');
  await hear(/Reefs . Pack/);

  // what the game does by itself is no news, and takes nobody away, also from what they have just declined
  holdTimers();
  // Cleared so that the check sees what follows alone. Reefs is still not active, so an activation
  // awaited for it does not count as done when another pack goes, and nothing is said.
  spoken.length = 0;
  packs().deactivate('paper');
  // Leaves a late narration time to turn up before the silence is checked.
  await passTime(400);
  expect(spoken).toEqual([]);
});

// The dialog is opened twice: declining must change nothing, and agreeing must both end
// multiplayer and activate the pack.
test('a pack of one platform asks before it ends multiplayer', async () => {
  show('resource-packs/available');
  await hear(/^Create new world/);
  (await vi.waitFor(() => find('[data-testid="accordion-pressable"]'))).click();
  // A function, since the value has to be read afresh after each answer.
  const isMultiplayer = () => world.read('zodired.createNewWorld').worldData.multiplayer.multiplayerGame;
  const press = async () => {
    await focus((await partsOf('Made for Another Console'))[1]);
    pressGamepad('A');
    await hear(/^Only for one player/);
  };
  await press();
  pressGamepad('B');
  await hear(/Made for Another Console . Pack . 3 of 4 . Activate . Button$/);
  expect([isMultiplayer(), namesIn('activeTexturePacks').length]).toEqual([true, 3]);
  await press();
  pressGamepad('UP', 'A');
  await vi.waitFor(() => expect(namesIn('activeTexturePacks')[0]).toBe('Made for Another Console'));
  expect(isMultiplayer()).toBe(false);
  // The pack was third of four. Once it has left the list, index 2 belongs to the former fourth,
  // now third of three.
  await hear(/From Tomorrow . Pack . 3 of 3 . Activate . Button$/);
});

test('the links of a pack are as large as its description', async () => {
  show('resource-packs/available');
  await hear(/^Create new world/);
  (await vi.waitFor(() => find('[data-testid="accordion-pressable"]'))).click();
  const [name] = await partsOf('Tides and Currents');
  name?.click();
  // The computed size is resolved to pixels, so the two texts compare equal even if their styles
  // use different units.
  const sizeOf = async (text: string) => {
    const shown = page.getByText(text).first();
    await expect.element(shown).toBeVisible();
    return getComputedStyle(shown.element()).fontSize;
  };
  expect(await sizeOf('Show in the store')).toBe(await sizeOf('Water that moves with the moon'));
});

const middleOf = (element: Element | undefined) => {
  const { x, y, width, height } = (element as Element).getBoundingClientRect();
  return [x + width / 2, y + height / 2] as const;
};

// Each device brings its own way to drag, and each waits for the pick-up before it moves: the open
// description has to close first, which delays the lift by 200 ms.
test.each<[string, (held: HTMLElement, target: HTMLElement) => Promise<void>]>([
  [
    'gamepad',
    async (held) => {
      await focus(held);
      pressGamepad('A');
      await hear(/^Picked up/);
      // Two steps up take the row from place 3 to place 1.
      pressGamepad('UP', 'UP');
      await hear('Select to drop it on place 1');
      pressGamepad('A');
      await hear('Dropped on place 1');
    },
  ],
  [
    'keyboard',
    async (held) => {
      await focus(held);
      switchDevice(InputMethod.KEYBOARD);
      await userEvent.keyboard('{Enter}');
      await hear(/^Picked up/);
      await userEvent.keyboard('{ArrowUp}{ArrowUp}{Enter}');
    },
  ],
  [
    'finger',
    async (held, target) => {
      switchDevice(InputMethod.TOUCH);
      await finger.down(held);
      await hear(/^Picked up/);
      await finger.moveTo(...middleOf(target));
      await finger.up();
    },
  ],
  [
    'mouse',
    async (held, target) => {
      switchDevice(InputMethod.MOUSE);
      const [clientX, clientY] = middleOf(held);
      // Bubbles, so that listeners further up the tree get it too. The move and the release go to
      // the window instead of the handle.
      held.dispatchEvent(new MouseEvent('mousedown', { bubbles: true, clientX, clientY }));
      await hear(/^Picked up/);
      const [x, y] = middleOf(target);
      window.dispatchEvent(new MouseEvent('mousemove', { clientX: x, clientY: y }));
      window.dispatchEvent(new MouseEvent('mouseup', { clientX: x, clientY: y }));
    },
  ],
])('a %s takes one of hundreds of packs to the top', async (_, drag) => {
  show('resource-packs/active');
  // Swaps in the long lists after the route has been shown, so the rows asked for next have to
  // come from the update.
  world.change('zodired.resourcePacks', (lists) => Object.assign(lists, packAmounts['hundreds of']?.()));
  const [first] = await partsOf('Used texture 1');
  const [third, name] = await partsOf('Used texture 3');
  // an open description closes first
  name?.click();
  // the tab may still lie under its spinner
  await vi.waitFor(() => expect(third?.contains(document.elementFromPoint(...middleOf(third)))).toBe(true));
  // Both arguments are handles, of the third row and of the first; the pointer devices aim at the
  // middle of the latter.
  await drag(third as HTMLElement, first as HTMLElement);
  await vi.waitFor(() =>
    expect(namesIn('activeTexturePacks').slice(0, 3)).toEqual([
      'Used texture 3',
      'Used texture 1',
      'Used texture 2',
    ]),
  );
  // the same row, which keeps the focus
  await vi.waitFor(() => expect(third?.textContent).toBe('1'));
  // The handle was looked up before the drag. That it now reads 1 and is still in the document
  // shows that the row was moved and not built anew.
  expect(third?.isConnected).toBe(true);
});
