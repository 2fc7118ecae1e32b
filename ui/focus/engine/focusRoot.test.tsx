/*
 * Drives a real page of boxes by keyboard and gamepad and checks which box has the focus after
 * each step. The first two tests share one large layout, for moves between groups and through a
 * scrolling list; the third opens and closes an area that binds the focus. Steps build on each
 * other, since each one starts from the box where the last one ended.
 */
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Mount } from '#runtime/facets/components';
import { createFacet } from '#runtime/facets/values';
import { Area, Box, focusedBox, showFocusPage } from '../../../host/testing/focusPage';
import { pressGamepad } from '../../../host/testing/showScreen';
import { ScrollAxis } from '../enums';

/**
 * Boxes are 10 apart: tabs 100 wide from 200 start at 200, 310, 420 and 530.
 */
const row = (name: string, count: number, left: number, top: number, width: number) =>
  Array.from({ length: count }, (_, column) => `${name}${column}`).map((box, column) => (
    <Box key={box} name={box} at={[left + column * (width + 10), top, width, 40]} />
  ));

/** Tabs above a list of 25 rows of 10 cards, of which 6 are in view; a menu beside it and buttons below. */
const boxes = (
  <>
    {Array.from({ length: 6 }, (_, index) => row(`menu${index}-`, 1, 10, 60 + index * 50, 150))}
    {row('tab', 4, 200, 10, 100)}
    <Area name="cards" at={[200, 60, 600, 300]} scrollAxis={ScrollAxis.VERTICAL} focusControlDisabled>
      {Array.from({ length: 25 }, (_, index) => row(`card${index}-`, 10, 0, index * 50, 50))}
    </Area>
    {row('foot', 2, 200, 370, 290)}
  </>
);

test('arrow keys lead over a page of 262 boxes where the eye expects it', async () => {
  const { setFocus } = showFocusPage(boxes);
  setFocus('menu0-0');
  // Rows line up on purpose: menu2 begins at 60 + 2 * 50 = 160, just as card2 does inside the
  // list. The last step goes back past tab0 to menu5-0, the box before the tabs in the document.
  const way: [keys: string, box: string][] = [
    ['{ArrowDown}{ArrowDown}', 'menu2-0'],
    ['{ArrowRight}', 'card2-0'],
    ['{ArrowRight}{ArrowRight}', 'card2-2'],
    ['{ArrowUp}{ArrowUp}', 'card0-2'],
    ['{ArrowUp}', 'tab1'],
    ['{ArrowRight}{ArrowRight}', 'tab3'],
    ['{ArrowLeft}{ArrowLeft}{ArrowLeft}', 'tab0'],
    ['{Tab}', 'tab1'],
    ['{Shift>}{Tab}{Tab}{/Shift}', 'menu5-0'],
  ];
  for (const [keys, box] of way) {
    await userEvent.keyboard(keys);
    // The keys serve as the message, which tells the failing step.
    expect(focusedBox(), keys).toBe(box);
  }
});

test('a gamepad moves on through a list that scrolls, past nearer boxes outside of it', async () => {
  const { setFocus } = showFocusPage(boxes);
  setFocus('card3-4');
  const list = document.getElementById('cards') as HTMLElement;
  for (let step = 4; step < 25; step += 1) {
    pressGamepad('DOWN');
    expect(focusedBox()).toBe(`card${step}-4`);
    // the focused row comes to the middle of the list, as far as the list goes
    const middle = step * 50 + 20 - 150;
    // Half the list's height of 300 is taken from the row's centre: step 4 gives 200 + 20 - 150 =
    // 70. The last rows would ask for more than the list can scroll, so its end is the limit.
    const expected = Math.min(middle, list.scrollHeight - list.clientHeight);
    // The focus must have moved at once, while the scroll position may take a while to arrive.
    await vi.waitFor(() => expect(list.scrollTop).toBe(expected), { interval: 5 });
  }
  // Only from the last row does DOWN leave the list; foot0 spans 200 to 490, below card24-4 at
  // 440.
  pressGamepad('DOWN');
  expect(focusedBox()).toBe('foot0');
});

test('a dialog takes the focus and keeps it, and gives it back when it goes', async () => {
  const isOpen = createFacet({ initialValue: false });
  const { setFocus } = showFocusPage(
    <>
      <Area at={[0, 0, 400, 400]} delegateFocusFromMemory>
        {row('slot', 4, 0, 100, 80)}
      </Area>
      <Mount when={isOpen}>
        <Area at={[100, 200, 200, 100]} shouldBindFocus>
          {row('answer', 2, 0, 0, 90)}
        </Area>
      </Mount>
    </>,
  );
  setFocus('slot2');
  isOpen.set(true);
  expect(focusedBox()).toBe('answer0');
  // Both answers lie in one row, so the presses up and the second one to the right must lead
  // nowhere.
  await userEvent.keyboard('{ArrowUp}{ArrowRight}{ArrowRight}{ArrowUp}');
  expect(focusedBox()).toBe('answer1');
  await userEvent.keyboard('{Tab}');
  expect(focusedBox()).toBe('answer0');
  // A request for a box outside must not get past the open dialog.
  setFocus('slot0');
  expect(focusedBox()).toBe('answer0');

  isOpen.set(false);
  // slot2 had the focus before the dialog; slot0 was asked for but never got it.
  expect(focusedBox()).toBe('slot2');
  pressGamepad('RIGHT');
  expect(focusedBox()).toBe('slot3');
});
