/*
 * Checks in a real browser where direction presses and Tab take the focus. The tests draw named
 * boxes at fixed places, set the focus, press buttons and read back the name of the focused box.
 * Places read as left, top, width and height, and since the engine measures elements, the numbers
 * decide the outcome. The first tests cover single boxes, the later ones landmarks, undrawn
 * content, scrolling lists, an unfocused page and animated boxes.
 */
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { Area, Box, focusedBox, type Place, showFocusPage } from '../../../host/testing/focusPage';
import { type ButtonName, pressGamepad } from '../../../host/testing/showScreen';
import { ScrollAxis } from '../enums';

/**
 * Boxes are drawn in the order of the record's entries. That order matters, because the earlier
 * one wins a tie.
 */
const draw = (places: Record<string, Place>) =>
  Object.entries(places).map(([name, at]) => <Box key={name} name={name} at={at} />);

/** Rows of which each lies half beside the one above. `far` comes before `near`. */
const staggered: Record<string, Place> = {
  start: [100, 100, 60, 20],
  next: [125, 140, 60, 20],
  far: [157.5, 180, 60, 20],
  near: [92.5, 180, 60, 20],
};

// In the 75 degree rows the centres lie 200 aside and 30 down, about 81 degrees, then 100 aside
// and 60 down, about 59. In the staggered rows `far` and `near` are both 32.5 aside from `next`,
// so a run that starts there ends in a tie, which `far` wins by order. A run from `start` keeps
// its centre, 130, as the line to follow: `near` is 7.5 off it and `far` 57.5.
test.each<[rule: string, places: Record<string, Place>, start: string, way: ButtonName[], end: string]>([
  [
    'the closest of a column',
    { c: [0, 100, 50, 20], a: [0, 0, 50, 20], b: [0, 50, 50, 20] },
    'a',
    ['DOWN'],
    'b',
  ],
  [
    'a box below before a closer one beside the way',
    { a: [0, 0, 50, 20], beside: [60, 25, 50, 20], below: [0, 300, 50, 20] },
    'a',
    ['DOWN'],
    'below',
  ],
  ['an overlapping box further on', { a: [0, 100, 50, 40], b: [0, 120, 50, 40] }, 'a', ['DOWN'], 'b'],
  ['no overlapping box further back', { a: [0, 100, 50, 40], b: [0, 80, 50, 40] }, 'a', ['DOWN'], 'a'],
  ['nothing more than 75 degrees aside', { a: [0, 0, 20, 20], b: [200, 30, 20, 20] }, 'a', ['DOWN'], 'a'],
  ['something less than 75 degrees aside', { a: [0, 0, 20, 20], b: [100, 60, 20, 20] }, 'a', ['DOWN'], 'b'],
  [
    'the earlier of two that are equally good',
    { right: [60, 50, 40, 20], left: [0, 50, 40, 20], a: [30, 0, 40, 20] },
    'a',
    ['DOWN'],
    'right',
  ],
  ['in line with where the run began', staggered, 'start', ['DOWN', 'DOWN'], 'near'],
  ['in line with itself at the start of a run', staggered, 'next', ['DOWN'], 'far'],
  ['no box without a size', { a: [0, 0, 50, 20], b: [10, 50, 0, 20] }, 'a', ['DOWN'], 'a'],
  [
    'the first box, from one without a size',
    { a: [0, 0, 0, 0], c: [50, 0, 40, 20], b: [0, 50, 40, 20] },
    'a',
    ['UP'],
    'b',
  ],
])('a move leads to %s', (_, places, start, way, end) => {
  const { setFocus } = showFocusPage(draw(places));
  setFocus(start);
  pressGamepad(...way);
  expect(focusedBox()).toBe(end);
});

// The empty area is nearer, but it has nothing that can take focus. The second area competes as
// one box, and only after it has won does its alias choose the box inside, so `closest` loses
// although it lies nearer.
test('boxes in another landmark are reached through it, and an empty one is passed by', () => {
  const { setFocus } = showFocusPage(
    <>
      <Box name="start" at={[0, 0, 100, 20]} />
      <Area at={[0, 30, 100, 20]}>
        <Box name="off" at={[0, 0, 50, 20]} disabled />
      </Area>
      <Area at={[0, 60, 100, 100]} delegateFocusByAlias="preferred">
        <Box name="closest" at={[0, 0, 50, 20]} />
        <Box name="preferred" at={[0, 50, 50, 20]} />
      </Area>
    </>,
  );
  setFocus('start');
  pressGamepad('DOWN');
  expect(focusedBox()).toBe('preferred');
});

test('no move leads to what is not drawn, whatever leads there: place, name, memory or order', async () => {
  const { setFocus } = showFocusPage(
    <>
      <Box name="start" at={[0, 0, 100, 20]} />
      <Area at={[0, 30, 100, 100]} delegateFocusFromMemory delegateFocusByAlias="preferred">
        <fast-div id="folded">
          <Box name="first" at={[0, 0, 100, 20]} />
          <Area at={[0, 20, 100, 80]}>
            <Box name="preferred" at={[0, 0, 100, 20]} />
            <Box name="remembered" at={[0, 20, 100, 20]} />
          </Area>
        </fast-div>
        <Box name="open" at={[0, 60, 100, 20]} />
      </Area>
    </>,
  );
  // Puts this box into the area's memory before its surroundings vanish, so that memory and alias
  // both point at something undrawn.
  setFocus('remembered');
  document.getElementById('folded')?.style.setProperty('display', 'none');
  // UP starts from a box that is no longer drawn, so the direction doesn't count and the first
  // drawn item is taken. `start` and `open` share the centre 50 across, and `start` is the upper
  // one.
  for (const [press, box] of [
    ['UP', 'start'],
    ['DOWN', 'open'],
  ] as const) {
    pressGamepad(press);
    expect(focusedBox()).toBe(box);
  }
  setFocus('start');
  // Three undrawn boxes stand between these two in document order. The second Tab goes round the
  // end, back to `start`.
  for (const box of ['open', 'start']) {
    await userEvent.keyboard('{Tab}');
    expect(focusedBox()).toBe(box);
  }
});

test('a list that scrolls along the move comes before closer boxes outside of it', () => {
  const { setFocus } = showFocusPage(
    <>
      <Area at={[0, 0, 100, 50]} scrollAxis={ScrollAxis.VERTICAL} focusControlDisabled>
        <Box name="a" at={[0, 0, 50, 20]} />
        <Box name="hidden below" at={[0, 200, 50, 20]} />
        <Box name="aside" at={[400, 0, 50, 20]} />
      </Area>
      <Box name="below" at={[0, 60, 50, 20]} />
      <Box name="beside" at={[120, 0, 50, 20]} />
    </>,
  );
  // To the right, `aside` is 350 away and `beside` 70. The list scrolls vertically, so its own
  // boxes get no preference here and the nearer one wins.
  setFocus('a');
  pressGamepad('RIGHT');
  expect(focusedBox()).toBe('beside');
  setFocus('a');
  // Downward, `hidden below` is 180 away and `below` only 40, but the weight for the same scroller
  // shrinks 180 to 0.00018.
  pressGamepad('DOWN');
  expect(focusedBox()).toBe('hidden below');
});

test('with nothing focused, the first press goes to the left-most box, the upper one of two', () => {
  const { setFocus } = showFocusPage(
    draw({ top: [50, 0, 20, 20], low: [0, 100, 20, 20], high: [0, 50, 20, 20], undrawn: [0, 0, 0, 0] }),
  );
  // 1 is the id of the root, which can't be navigated from, so the press looks for the first item
  // instead. `high` and `low` both have their centre at 10 across, and `high` is further up.
  // `undrawn` would come first at 0 if boxes without a size weren't left out.
  setFocus(1);
  expect(focusedBox()).toBeUndefined();
  pressGamepad('RIGHT');
  expect(focusedBox()).toBe('high');
});

test('a box that slides to its place is found there, also by a player who looked for it before', () => {
  const { setFocus } = showFocusPage(draw({ start: [0, 0, 50, 20], sliding: [500, 0, 50, 20] }));
  setFocus('start');
  pressGamepad('DOWN');
  expect(focusedBox()).toBe('start');
  const slide = { transform: 'translate(-500px, 100px)' };
  // Both keyframes are the same, so the box stands still at left 0, top 100 for a second, and the
  // next press must come within that time. Its style places it at 500, 0 all along: only a fresh
  // measurement that includes the transform finds it below `start`.
  document.getElementById('sliding')?.animate([slide, slide], 1000);
  pressGamepad('DOWN');
  expect(focusedBox()).toBe('sliding');
});
