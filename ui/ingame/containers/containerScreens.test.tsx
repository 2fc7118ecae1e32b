/*
 * Runs the container screens in a browser against a made-up game: queries answer from the shared
 * object game, and commands are written to the list calls instead of moving items. A test alters
 * the game through change, which also makes the queries deliver anew, then acts with mouse,
 * finger, keyboard or gamepad and compares the calls or the layout. As no command changes game,
 * held amounts stay as the test set them. Both shared objects are reset before each test.
 */
import { Profiler } from 'react';
import { beforeEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { testEngine } from '../../../host/testing/engine';
import { finger } from '../../../host/testing/pointers';
import { showGameplay } from '../../../host/testing/showGameplay';
import { find, pressGamepad, world } from '../../../host/testing/showScreen';
import { GameplayApp } from '../gameplayApp';
import { ChestType, ContainerId, UIProfile } from './containerIds';

const CHEST = '/gameplay/block-actors/chest';
const FURNACE = '/gameplay/furnace';

const start = {
  name: '§6My§r box',
  held: 0,
  litProgress: 0,
  chestType: ChestType.Chest,
  uiProfile: UIProfile.Classic,
};
const game = { ...start };
/**
 * Altering game alone would not reach an open page; updateQueries makes the engine ask again.
 * Before the page is shown, tests may set game directly.
 */
const change = (changes: Partial<typeof game>) => {
  Object.assign(game, changes);
  testEngine.updateQueries();
};

/** What the page has asked of the game, in order. */
const calls: string[] = [];
const commands =
  'takeAllItems takeHalfItems placeAllItems placeOneItem autoPlaceItems coalesceOrAutoPlaceItems ' +
  'dropAllItems dropOneItem closeContainer';

beforeEach(() => {
  calls.length = 0;
  Object.assign(game, start);
  // Writes a call as one line: placeAllItems with 59, 0, 7 and 2 becomes 'placeAllItems 59 0 7 2'.
  // An argument too many would show up in the line as well.
  const callable =
    (name: string) =>
    (...args: unknown[]) =>
      void calls.push([name, ...args].join(' '));
  window.__commands__ = {
    zodiredGameplayContainerCommands: Object.fromEntries(
      commands.split(' ').map((name) => [name, { id: 1, callable: callable(name) }]),
    ),
  };
  // The cursor's slot reports what is held, and any other slot reports its own number as its
  // amount, so slot 7 holds 7 items.
  testEngine.setQuery('zodiredGameplayContainerItemQuery', (container: ContainerId, slot: number) =>
    container === ContainerId.CURSOR_CONTAINER ? { amount: game.held } : { amount: slot },
  );
  // Nine slots for whichever container is asked for; tests that need other sizes replace this
  // query before showing the page.
  testEngine.setQuery('zodiredGameplayContainerSizeQuery', () => ({ size: 9 }));
  testEngine.setQuery('zodiredGameplayContainerNameQuery', () => ({ name: game.name }));
  testEngine.setQuery('zodiredGameplayContainerChestTypeQuery', () => ({ chestType: game.chestType }));
  testEngine.setQuery('zodiredGameplayUIProfile', () => ({ uiProfile: game.uiProfile }));
  testEngine.setQuery('zodired.gameplay.furnace', () => ({
    litProgress: game.litProgress,
    burnProgress: 0.25,
  }));
});

const findSlot = (path: string) => find(`[data-testid="$.brickmoor.container.items.${path}"]`);
const panels = () => [...document.querySelectorAll<HTMLElement>('.panel')];

// The expected calls lack the slot's number, which the test appends. In 'takeAllItems 59 0 7', 59
// and 0 are the cursor's container and slot and 7 is the chest's container. A double click also
// sends its two single clicks; a third call follows only when items are held.
test.each<[string, (slot: HTMLElement) => Promise<unknown>, emptyHanded: string[], holding: string[]]>([
  ['left button', (slot) => userEvent.click(slot), ['takeAllItems 59 0 7'], ['placeAllItems 59 0 7']],
  [
    'left button with Shift',
    async (slot) => {
      await userEvent.keyboard('{Shift>}');
      await userEvent.click(slot);
      await userEvent.keyboard('{/Shift}');
    },
    ['autoPlaceItems 7'],
    ['placeAllItems 59 0 7'],
  ],
  [
    'right button',
    (slot) => userEvent.click(slot, { button: 'right' }),
    ['takeHalfItems 59 0 7'],
    ['placeOneItem 59 0 7'],
  ],
  [
    'double click',
    (slot) => userEvent.dblClick(slot),
    ['takeAllItems 59 0 7', 'takeAllItems 59 0 7'],
    ['placeAllItems 59 0 7', 'placeAllItems 59 0 7', 'coalesceOrAutoPlaceItems 7'],
  ],
  ['tap', (slot) => finger.tap(slot), ['takeAllItems 59 0 7'], ['placeAllItems 59 0 7']],
  [
    'double tap',
    (slot) => finger.tap(slot, 2),
    ['takeAllItems 59 0 7', 'takeAllItems 59 0 7'],
    ['placeAllItems 59 0 7', 'placeAllItems 59 0 7', 'coalesceOrAutoPlaceItems 7'],
  ],
  [
    'gamepad',
    async (slot) => {
      // A on the gamepad acts on the slot in focus, so the slot is hovered over first.
      await userEvent.hover(slot);
      pressGamepad('A');
    },
    ['takeAllItems 59 0 7'],
    ['placeAllItems 59 0 7'],
  ],
])('%s on a slot', async (_name, gesture, emptyHanded, holding) => {
  showGameplay(CHEST);
  // far apart: two taps on one place are a double click
  for (const [held, slot, expected] of [
    [0, 2, emptyHanded],
    [3, 6, holding],
  ] as const) {
    // Without this the calls of the empty-handed round would still be in the list for the second.
    calls.length = 0;
    change({ held });
    await gesture(findSlot(`levelEntityContainer[${slot}]`));
    // Polled, as the calls need not be there yet when the gesture has resolved.
    await expect.poll(() => calls).toEqual(expected.map((call) => `${call} ${slot}`));
  }
});

test('items fall only where the mouse is released beside the panels', async () => {
  showGameplay(CHEST);
  const beside = { position: { x: 10, y: 10 } };
  const area = find('.drop-out-area');
  // With empty hands a click beside the panels must ask for nothing.
  await userEvent.click(area, beside);
  change({ held: 2 });
  // Items are held from here on, so what keeps the next two clicks from dropping them is the
  // middle button and the panel under the mouse.
  await userEvent.click(area, { ...beside, button: 'middle' });
  await userEvent.click(find('.panel'), beside);
  expect(calls).toEqual([]);
  await userEvent.click(area, beside);
  // The middle of the area's lower edge, 10 pixels up, must count as beside the panels, too.
  const underLegend = { position: { x: area.clientWidth / 2, y: area.clientHeight - 10 } };
  await userEvent.click(area, { ...underLegend, button: 'right' });
  expect(calls).toEqual(['dropAllItems 59 0', 'dropOneItem 59 0']);
});

// The chest changes its size between finger down and finger up, so the click lands on something
// other than what was touched: on another slot when the chest grows from 1 row to 5, on the drop
// area when it shrinks from 5 to 1.
test.each([
  ['levelEntityContainer[4]', 1, 5, '.slot-view'],
  ['hotbarContainer[4]', 5, 1, '.drop-out-area'],
])(
  'a tap on %s moves nothing if a chest of %i rows now has %i, with %s there',
  async (path, from, to, there) => {
    game.held = 3;
    let rows = from;
    // Reads rows anew at each query, so the later assignment takes effect with updateQueries: 9
    // slots become 45, or 45 become 9.
    testEngine.setQuery('zodiredGameplayContainerSizeQuery', (id: ContainerId) => ({
      size: id === ContainerId.LEVEL_ENTITY_CONTAINER ? 9 * rows : 9,
    }));
    showGameplay(CHEST);
    const clicked: unknown[] = [];
    // Notes whether the click hit the expected kind of element and whether that is still in the
    // document; a miss gives undefined.
    const follow = ({ target }: Event) => clicked.push((target as Element).closest(there)?.isConnected);
    document.addEventListener('click', follow, { capture: true, once: true });
    await finger.down(findSlot(path));
    rows = to;
    testEngine.updateQueries();
    await finger.up();
    // Proves that a click did arrive at the new place. Otherwise the test would also pass if the
    // tap had produced no click.
    await expect.poll(() => clicked).toEqual([true]);
    await finger.tap(findSlot('inventoryContainer[7]'));
    // The second tap is the sole call: the first moved nothing, and it does not block the taps
    // that follow.
    await expect.poll(() => calls).toEqual(['placeAllItems 59 0 29 7']);
  },
);

test('closes by the button, the E key and the gamepad', async () => {
  showGameplay(CHEST);
  await userEvent.click(find('[data-testid=panel-close-button]'));
  await userEvent.keyboard('e');
  pressGamepad('B');
  // The made-up closeContainer leaves the screen open, so all three ways can be tried in a row.
  // The bare names also show that no event is passed along as an argument.
  expect(calls).toEqual(['closeContainer', 'closeContainer', 'closeContainer']);
  world.read('core.router').history.push('/gameplay/chat');
  // The word contains an e, which must not close the container beneath the chat.
  await userEvent.keyboard('hello');
  expect(calls).toHaveLength(3);
});

test('a frame follows the slot that the gamepad chooses, also when the slot moves', async () => {
  showGameplay(CHEST);
  const frame = find('.container-screen-focus');
  // How far the slot's corner lies from the frame's. [5, 5] means that the frame starts 5 pixels
  // further left and higher than the slot.
  const distance = () => {
    const [from, to] = [
      frame.getBoundingClientRect(),
      findSlot('inventoryContainer[1]').getBoundingClientRect(),
    ];
    return [to.x - from.x, to.y - from.y];
  };
  pressGamepad('RIGHT', 'DOWN');
  await expect.poll(distance).toEqual([5, 5]);
  expect(getComputedStyle(frame).opacity).toBe('1');
  // The other profile arranges the slots differently. The frame has to follow without another
  // press.
  change({ uiProfile: UIProfile.Pocket });
  await expect.poll(distance).toEqual([5, 5]);
  // Once the mouse points at a slot, the gamepad's frame is invisible.
  await userEvent.hover(findSlot('hotbarContainer[5]'));
  expect(getComputedStyle(frame).opacity).toBe('0');
});

test.each([UIProfile.Classic, UIProfile.Pocket])(
  'panels that are too large for the window scroll to the focus, in profile %i',
  async (uiProfile) => {
    // 54 slots in every container, together with the larger scaling below, make the panels outgrow
    // the window.
    testEngine.setQuery('zodiredGameplayContainerSizeQuery', () => ({ size: 54 }));
    game.uiProfile = uiProfile;
    showGameplay(CHEST);
    world.change('core.customScaling', (scaling) => {
      scaling.guiAccessibilityScaling = true;
    });
    // Returns a function so that it can be polled; the slot has to lie within the window with all
    // four edges.
    const isShown = (slot: string) => () => {
      const { left, top, right, bottom } = findSlot(slot).getBoundingClientRect();
      return left >= 0 && top >= 0 && right <= window.innerWidth && bottom <= window.innerHeight;
    };
    // Enough presses to end at hotbar slot 53, the last of 54; the way back then ends at the
    // chest's slot 0.
    pressGamepad(...Array(20).fill('RIGHT'), ...Array(20).fill('DOWN'));
    await expect.poll(isShown('hotbarContainer[53]')).toBe(true);
    pressGamepad(...Array(20).fill('LEFT'), ...Array(20).fill('UP'));
    const isFirstShown = isShown('levelEntityContainer[0]');
    await expect.poll(isFirstShown).toBe(true);
    // The joystick scrolls independently of the focus: after ten movements the first slot is no
    // longer wholly visible.
    for (let push = 0; push < 10; push += 1) testEngine.send('engine:gamepad:onJoystickMovement', 0, 0, 1, 1);
    expect(isFirstShown()).toBe(false);
  },
);

// The bare 17 is expected to look like the copper chest and to use the ordinary chest's slots.
test.each([
  [ChestType.Chest, 'chest', 'levelEntityContainer'],
  [ChestType.TrappedChest, 'chest', 'levelEntityContainer'],
  [ChestType.CopperChest, 'dark', 'levelEntityContainer'],
  [ChestType.Barrel, 'barrel', 'barrelContainer'],
  [ChestType.EnderChest, 'enderChest', 'levelEntityContainer'],
  [ChestType.ShulkerBox, 'shulkerBox', 'shulkerBoxContainer'],
  [17, 'dark', 'levelEntityContainer'],
])('a chest of type %i is drawn as %s with the slots of %s', (chestType, colorMode, container) => {
  showGameplay(CHEST);
  // The page is already open as an ordinary chest, so the other types also test that the screen is
  // rebuilt for a new type.
  change({ chestType });
  const [chest, inventory] = panels();
  expect(chest?.classList).toContain(colorMode);
  expect(chest?.contains(findSlot(`${container}[8]`))).toBe(true);
  // The game's name is '§6My§r box'; its formatting codes must not appear as text.
  expect(chest?.textContent).toContain('My box');
  expect(inventory?.textContent).toContain('Inventory');
});

test('a long name moves no slot to the side, nor out of the window', () => {
  const sizes: Partial<Record<ContainerId, number>> = {
    [ContainerId.LEVEL_ENTITY_CONTAINER]: 54,
    [ContainerId.HOTBAR_CONTAINER]: 9,
  };
  testEngine.setQuery('zodiredGameplayContainerSizeQuery', (id: ContainerId) => ({ size: sizes[id] ?? 27 }));
  showGameplay(CHEST);
  const boxOf = (slot: string) => findSlot(slot).getBoundingClientRect();
  const places = () => [boxOf('levelEntityContainer[0]').x, boxOf('inventoryContainer[0]').x];
  const before = places();
  // 200 letters without a space, so there is no gap between words at which the line could break.
  change({ name: 'TREASURE'.repeat(25) });
  expect(places()).toEqual(before);
  // 54, 27 and 9 slots have to fit below the long title.
  expect(boxOf('hotbarContainer[0]').bottom).toBeLessThan(window.innerHeight);
});

test('a burning furnace changes texts and renders nothing', () => {
  const onRender = vi.fn();
  showGameplay(
    FURNACE,
    <Profiler id="page" onRender={onRender}>
      <GameplayApp />
    </Profiler>,
  );
  // Shows that the profiler notices renders at all; without it the last expectation would prove
  // nothing.
  expect(onRender).toHaveBeenCalled();
  onRender.mockClear();
  const texts = () => [...document.querySelectorAll('.panel-text')].map((text) => text.textContent);
  expect(texts()).toEqual(['My box', '0', '0.25']);
  // Changes a text in the panel and the amount at the cursor together. Both must reach the page
  // through facets, without React rendering.
  change({ litProgress: 0.5, held: 7 });
  expect(texts()).toEqual(['My box', '0.5', '0.25']);
  expect(find('.item-cursor').textContent).toBe('7');
  expect(onRender).not.toHaveBeenCalled();
});
