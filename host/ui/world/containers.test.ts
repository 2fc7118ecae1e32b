/*
 * Checks the containers from two sides. The first test clicks through a real page at random and
 * compares the visible items with those at the start, while the engine answers late. The second
 * drives a `Furnace` alone on a fake clock and compares its numbers at two moments.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { testEngine } from '../../testing/engine';
import { showGameplay } from '../../testing/showGameplay';
import { world } from '../../testing/showScreen';
import { containers } from './containers';
import { Furnace } from './containers/furnace';
import { items } from './containers/items';
import { WORLD_PATH } from './worldView';

afterEach(() => {
  // The engine is shared between tests, so the switch is reset here even when a test fails
  // halfway.
  testEngine.answersLater = false;
  vi.useRealTimers();
});

/** How many of each item the player sees, in slots and in the hand. */
function countItems(): Record<string, number> {
  const counts: Record<string, number> = {};
  for (const place of document.querySelectorAll('.slot-view, .item-cursor')) {
    const picture = place.querySelector<HTMLElement>('.background-image')?.style.backgroundImage;
    // A picture without a number counts as one item.
    if (picture) counts[picture] = (counts[picture] ?? 0) + Number(place.textContent || 1);
  }
  return counts;
}

/**
 * These events don't bubble, so listeners for the bubbling phase on a parent won't get them. The
 * same objects can be dispatched turn after turn.
 */
const gestures = [
  new MouseEvent('click'),
  new MouseEvent('click', { shiftKey: true }),
  new MouseEvent('mousedown', { button: 2 }),
  new MouseEvent('dblclick'),
];

test('no item is lost or doubled, however fast the player clicks', async () => {
  const { commands, controls } = containers(world, testEngine);
  window.__commands__ = commands;
  const buttons = controls.flatMap((group) => [...(group as Element).querySelectorAll('button')]);
  const open = () => buttons.find(({ textContent }) => textContent === 'Open the chest')?.click();
  showGameplay(WORLD_PATH);
  open();
  const start = countItems();
  expect(Object.keys(start).length).toBeGreaterThan(10);

  let seed = 1;
  const random = (limit: number) => {
    // Starting from 1 gives 16807, then 282475249, and the same row in every run, so a failure can
    // be repeated. The products stay well within the exact integers of a number.
    seed = (seed * 16_807) % 2_147_483_647;
    return seed % limit;
  };
  testEngine.answersLater = true;
  const slots = [...document.querySelectorAll('.slot-view')];
  const amounts = slots.map((slot) => slot.textContent);
  for (let turn = 0; turn < 300; turn += 1) {
    slots[random(slots.length)]?.dispatchEvent(gestures[random(gestures.length)] as Event);
    // often the next gesture goes by what the page saw before this one
    if (random(3) === 0) continue;
    // Gives the late answers a turn of the event loop to arrive before the page is counted.
    await new Promise((resolve) => setTimeout(resolve));
    expect(countItems()).toEqual(start);
  }
  // Guards against a test that passes because the gestures moved nothing.
  expect(slots.map((slot) => slot.textContent)).not.toEqual(amounts);
  testEngine.answersLater = false;
  // Opening again closes the old screen first, which puts a held stack back into the slots.
  open();
  expect(countItems()).toEqual(start);
});

test('the furnace smelts an item in 4 seconds and burns a piece of coal in 16', () => {
  vi.useFakeTimers();
  const furnace = new Furnace(() => {});
  Object.assign(furnace.ingredient, { item: items.rawIron, amount: 5 });
  Object.assign(furnace.fuel, { item: items.coal, amount: 2 });
  furnace.light();
  // 200 ticks: two items take 160, and the remaining 40 of 80 give 0.5. The coal has 120 of 320
  // ticks left, 0.375, rounded to 0.38.
  vi.advanceTimersByTime(10_000);
  expect(furnace.progress).toEqual({ litProgress: 0.38, burnProgress: 0.5 });
  expect(furnace.result).toEqual({ item: items.ironIngot, amount: 2 });
  // The five items are done after 20 seconds, and the second coal, lit at 16, burns on until 32.
  vi.advanceTimersByTime(30_000);
  expect(furnace.progress).toEqual({ litProgress: 0, burnProgress: 0 });
  expect([furnace.ingredient, furnace.fuel, furnace.result].map(({ amount }) => amount)).toEqual([0, 0, 5]);
  expect(vi.getTimerCount()).toBe(0);
});
