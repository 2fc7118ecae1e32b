/*
 * Checks the scroll view in a real browser: first the arithmetic of thumb and overflow as plain
 * functions, then whole screens driven by mouse, finger and gamepad. The screens share a box of
 * 200 by 300 px and mostly the same twenty rows of 50 px, so the expected scroll positions follow
 * from 1000 px of content in a view of 300 px. Layout, narration and scrolling settle some frames
 * after an input, which is why many expectations are retried with waitFor, while the bare ones
 * demand that something holds at once.
 */
import type { ReactNode } from 'react';
import { expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { gamepadButtonsByEngineIndex } from '#focus/inputDriver';
import { GamepadButton, InputMethod } from '#runtime/catalogue/deviceEnums';
import { createFacet } from '#runtime/facets/values';
import { testEngine } from '../../host/testing/engine';
import { finger } from '../../host/testing/pointers';
import {
  find,
  focusedText,
  hear,
  pressGamepad,
  showScreen,
  spoken,
  switchDevice,
  world,
} from '../../host/testing/showScreen';
import { InteractivePrimitive } from './interactivePrimitive';
import { followOverflow, type Overflow } from './scrollOverflow';
import { placeThumb } from './scrollThumb';
import { ScrollView } from './scrollView';

const scroller = () => find('[data-testid="scroll-view"]');

// Length and way add up to the room of the thumb: 40 + 13 = 53 and 16 + 36 = 52, so one pixel less
// of room switches from the long minimum to the short one. A reserve counts against the room, as
// 92 - 40 = 52 shows. In the last case the offset of 8 is taken off at both ends: 234 + 250 = 500
// - 16.
test.each([
  ['no shorter than 40 px', { visible: 53 }, { length: 40, way: 13, fraction: 0.5 }],
  ['16 px in a short bar', { visible: 52 }, { length: 16, way: 36, fraction: 0.5 }],
  ['16 px where legends take the room', { visible: 92, reserve: 40 }, { length: 16, way: 36, fraction: 0.5 }],
  ['as long as its part', { visible: 500 }, { length: 234, way: 250, fraction: 0.5 }],
])('a thumb is %s', (_, lengths, expected) => {
  // The position is half of what can be scrolled, for instance 473.5 of 1000 - 53 = 947, hence the
  // fraction of 0.5 in the cases above.
  const bar = { reserve: 0, offset: 0, scroll: 1000, position: (1000 - lengths.visible) / 2, ...lengths };
  const offset = lengths.visible === 500 ? 8 : 0;
  expect(placeThumb({ ...bar, offset }, false)).toEqual(expected);
});

test('a bar that makes the content fit stays until a size changes', () => {
  const window = 700;
  // Carried from call to call, since the answer depends on what was shown before and not on the
  // sizes alone.
  let overflow: Overflow = { isShown: false };
  const follow = (scroll: number, visible = 100) => {
    overflow = followOverflow(overflow, { scroll, visible, window });
    return overflow.isShown;
  };
  // The same sizes, 100 in 100, give false at first and true after an overflow. Without this
  // memory a bar whose own width makes the content fit would vanish, bring the overflow back and
  // flicker on.
  expect([follow(100), follow(101), follow(100), follow(100)]).toEqual([false, true, true, true]);
  expect([follow(100, 101), follow(100, 101)]).toEqual([false, false]);
});

const Box = ({ children }: { children: ReactNode }) => (
  <fast-div style={{ display: 'flex', width: '200px', height: '300px' }}>{children}</fast-div>
);
const Row = ({ name }: { name: string }) => (
  <InteractivePrimitive
    className="row"
    classNameFocused="outlined"
    narrationText={name}
    style={{ flexShrink: '0', height: '50px' }}
  >
    {name}
  </InteractivePrimitive>
);
/**
 * Together 1000 px high, so in the box the largest scrollTop is 1000 - 300 = 700. The flexShrink
 * of 0 on a row keeps a flex container from squeezing it below 50 px.
 */
const rows = Array.from({ length: 20 }, (_, index) => `row ${index}`).map((name) => (
  <Row key={name} name={name} />
));

test('the mouse pulls the thumb and clicks beside it', async () => {
  const onScroll = vi.fn();
  showScreen(
    <Box>
      <ScrollView onScroll={onScroll}>{rows}</ScrollView>
    </Box>,
  );
  const thumb = find('.mouse-scrollbar-thumb');
  const bar = find('.mouse-scrollbar');
  // The thumb gets its length after the first layout; pulling it earlier would start from a wrong
  // box.
  await vi.waitFor(() => expect(thumb.offsetHeight).toBeGreaterThan(40));
  // The pull asks for more than the content has, and the browser stops scrollTop at its largest
  // value, 700.
  await userEvent.dragAndDrop(thumb, bar, { targetPosition: { x: 5, y: bar.offsetHeight - 5 } });
  expect(scroller().scrollTop).toBe(700);
  await vi.waitFor(() => {
    const [end, barEnd] = [thumb, bar].map((element) => element.getBoundingClientRect().bottom);
    expect(end).toBeCloseTo(barEnd ?? 0, 0);
  });
  // The thumb now lies at the end, so this press lands beside it and brings its middle to the
  // pointer, half way along the bar.
  await userEvent.click(bar, { position: { x: 5, y: bar.offsetHeight / 2 } });
  // A precision of -1 allows a difference of less than 5 px, room enough for rounding and for the
  // bar's ends.
  expect(scroller().scrollTop).toBeCloseTo(350, -1);
  expect(onScroll).toHaveBeenCalled();
});

test('the thumb is as long as the part that is seen, also when the content grows', async () => {
  const height = createFacet({ initialValue: '600px' });
  showScreen(
    <Box>
      <ScrollView>
        <fast-div style={{ height, flexShrink: '0' }} />
      </ScrollView>
    </Box>,
  );
  const thumb = find('.mouse-scrollbar-thumb');
  // Half of 600 px is seen, so the thumb takes a little less than 150 px; at 1200 px it is a
  // quarter, which stays below 75.
  await vi.waitFor(() => expect(thumb.offsetHeight).toBeGreaterThan(120));
  height.set('1200px');
  await vi.waitFor(() => expect(thumb.offsetHeight).toBeLessThan(75));
});

test('focus brings a row into view; a text without rows takes the focus itself', async () => {
  showScreen(
    <>
      <Box>
        <ScrollView delegateFocusFromMemory>{rows}</ScrollView>
      </Box>
      <Box>
        <ScrollView emptyFocusableNarrationText="A long story">
          <fast-div style={{ height: '900px', flexShrink: '0' }}>text</fast-div>
        </ScrollView>
      </Box>
    </>,
  );
  for (let row = 0; row < 10; row += 1) pressGamepad('DOWN');
  expect(focusedText()).toBe('row 10');
  // The middle of row 10 lies at 10 * 50 + 25 = 525, and taking off half the view, 150, puts it in
  // the centre at 375.
  await vi.waitFor(() => expect(scroller().scrollTop).toBe(10 * 50 + 25 - 150));
  for (let row = 10; row < 19; row += 1) pressGamepad('DOWN');
  // Centring row 19 would need 825, but the content ends at 700.
  await vi.waitFor(() => expect(scroller().scrollTop).toBe(700));
  pressGamepad('DOWN');
  await hear('A long story');

  // The second scroll view on the screen is the text, which has no rows to move the focus through,
  // so the stick has to scroll it.
  const [, story] = document.querySelectorAll('[data-testid="scroll-view"]');
  const push = () => testEngine.send('engine:gamepad:onJoystickMovement', 0, 0, 0, 1);
  for (let step = 0; step < 30; step += 1) push();
  await vi.waitFor(() => expect(story?.scrollTop).toBe(600));
  // The element that holds the focus moves along with the scrolled text, to 900 - 300 = 600, and
  // so stays inside the view.
  await vi.waitFor(() => expect(find('[data-testid="empty-focusable"]').offsetTop).toBe(600));
  pressGamepad('UP');
  expect(focusedText()).toBe('row 19');
});

test('the first press after the mouse brings its row into view, though the game tells of the device later', async () => {
  showScreen(
    <Box>
      <ScrollView>{rows}</ScrollView>
    </Box>,
  );
  switchDevice(InputMethod.MOUSE);
  const down = gamepadButtonsByEngineIndex.indexOf(GamepadButton.DOWN);
  // Sent as bare engine events with no switch back from the mouse, so the press itself has to
  // count as a sign of the gamepad.
  for (let row = 0; row < 10; row += 1) testEngine.send('engine:gamepad:onPress', down);
  await vi.waitFor(() => expect(scroller().scrollTop).toBe(10 * 50 + 25 - 150));
});

test('a focused row stays in view when the player chooses a larger scale', async () => {
  showScreen(
    <Box>
      <ScrollView>
        <fast-div style={{ flexShrink: '0', height: '20rem' }} />
        {rows}
      </ScrollView>
    </Box>,
  );
  pressGamepad('DOWN', 'DOWN');
  // Distance from the top of the view to the middle of the focused row, half of its 50 px being
  // 25. A centred row gives 150.
  const middle = () => {
    const [row, view] = [find('.outlined'), scroller()].map((element) => element.getBoundingClientRect());
    return (row?.top ?? 0) + 25 - (view?.top ?? 0);
  };
  await vi.waitFor(() => expect(middle()).toBeCloseTo(150, 0));
  world.change('core.deviceInformation', (device) => {
    device.guiScaleModifier = 8;
  });
  // The block of 20rem has grown and pushed the row below the lower edge of the view. This must be
  // seen before any frame passes, or the next wait would prove nothing.
  expect(middle()).toBeGreaterThan(300);
  await vi.waitFor(() => expect(middle()).toBeCloseTo(150, 0));
});

test('while loading, a spinner below the header holds the focus, then the content gets it', async () => {
  const loading = createFacet({ initialValue: true });
  showScreen(
    <Box>
      <ScrollView
        loading={loading}
        alwaysVisibleChildren={<fast-div style={{ height: '60px' }}>Worlds</fast-div>}
        renderTracker={() => <fast-div id="done" />}
      >
        {rows}
      </ScrollView>
    </Box>,
  );
  const spinner = find('.scroll-view-loading-item');
  await vi.waitFor(() => expect(spoken).toHaveLength(1));
  // The spinner starts where the header of 60 px ends, and the rows are laid out but not visible.
  expect([spinner.offsetTop, getComputedStyle(find('.row')).visibility]).toEqual([60, 'hidden']);
  pressGamepad('DOWN');
  expect(focusedText()).toBe('');

  loading.set(false);
  expect(getComputedStyle(find('.row')).visibility).toBe('visible');
  // at once, for a fading spinner has nothing to offer
  await vi.waitFor(() => expect(focusedText()).toBe('row 0'));
  // The tracker waits until the spinner has faded and gone, though the focus has already moved on.
  expect(document.querySelector('#done')).toBeNull();
  await vi.waitFor(() => find('#done'));
  await vi.waitFor(() => expect([spinner.isConnected, focusedText()]).toEqual([false, 'row 0']));
});

test('the bar keeps its room while a long content loads, and leaves it when a shorter one has come', async () => {
  const loading = createFacet({ initialValue: false });
  const height = createFacet({ initialValue: '900px' });
  showScreen(
    <Box>
      <ScrollView loading={loading}>
        <fast-div style={{ height, flexShrink: '0' }} />
      </ScrollView>
    </Box>,
  );
  const bar = find('.mouse-scrollbar');
  // The width tells whether the bar takes room, the visibility whether it is painted; the two
  // change independently here.
  const look = () => [bar.offsetWidth > 0, getComputedStyle(bar).visibility];
  await vi.waitFor(() => expect(look()).toEqual([true, 'visible']));
  loading.set(true);
  expect(look()).toEqual([true, 'hidden']);
  height.set('100px');
  loading.set(false);
  await vi.waitFor(() => expect(look()).toEqual([false, 'visible']));
});

test('the thin bar shows while a finger or a gamepad moves the content', async () => {
  showScreen(
    <Box>
      <ScrollView>{rows}</ScrollView>
    </Box>,
  );
  switchDevice(InputMethod.TOUCH);
  // Looked up afresh on each use, because the switch to touch replaces the mouse's bar with
  // another element.
  const thumb = () => find('.touch-scrollbar-thumb');
  const opacity = () => Number(getComputedStyle(thumb()).opacity);
  await vi.waitFor(() => expect(thumb().offsetHeight).toBeGreaterThan(0));
  expect(opacity()).toBe(0);
  await finger.down(scroller());
  await vi.waitFor(() => expect(opacity()).toBe(0.9));
  await finger.moveTo(100, 20);
  await finger.up();
  await vi.waitFor(() => expect(scroller().scrollTop).toBeGreaterThan(50));
  expect(thumb().offsetTop).toBeGreaterThan(0);
  // Anything below 0.9 proves that the fading has begun, without waiting for its end.
  await vi.waitFor(() => expect(opacity()).toBeLessThan(0.9));
});
