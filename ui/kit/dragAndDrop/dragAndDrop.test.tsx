/*
 * Tests dragging at two levels. The first tests call createDragAndDrop directly on plain elements
 * of known size, so that transforms, displacements and drops can be worked out by hand. The later
 * ones draw a real list through the provider and the hooks, and drive it with mouse, gamepad and
 * touch input. That list reorders itself inside onDrop, so a drop changes the very rows and places
 * that the next step relies on.
 */
import { useRef } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { ScrollView } from '#primitives/scrollView';
import { Shortcut } from '#primitives/shortcut';
import { GamepadButton, InputMethod } from '#runtime/catalogue/deviceEnums';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { createFacet, createStaticFacet, type Facet } from '#runtime/facets/values';
import { finger } from '../../../host/testing/pointers';
import {
  type ButtonName,
  find,
  pressGamepad,
  showScreen,
  switchDevice,
} from '../../../host/testing/showScreen';
import { frames, holdTimers } from '../../../host/testing/time';
import { createDragAndDrop } from './dragAndDrop';
import { DragAndDropProvider } from './dragAndDropProvider';
import { useDraggable, useDroppable } from './draggableRow';
import { DragOverlayProvider } from './dragOverlay';
import type { Draggable, Droppable, Register } from './dragRecords';
import { useIsDragging } from './isDragging';

/** Rows "0" to "4", each 100 pixels wide and 40 high, one below the other. */
async function register(options: Partial<Draggable> = {}) {
  const dragAndDrop = createDragAndDrop();
  const onDrop = vi.fn();
  for (let index = 0; index < 5; index += 1) {
    const element = document.body.appendChild(document.createElement('div'));
    element.style.cssText = `position: fixed; left: 0; top: ${index * 40}px; width: 100px; height: 40px`;
    onTestFinished(() => element.remove());
    const row = { id: `${index}`, index, data: `row ${index}`, ref: { current: element } };
    dragAndDrop.addDraggable({ ...row, ...options });
    dragAndDrop.addDroppable({ ...row, onDrop });
  }
  // A place enters the register only after a later frame has measured its element, so without this
  // wait there would be nothing to hover or drop on.
  await frames(2);
  const rows = () => dragAndDrop.draggables.get() as Register<Draggable>;
  const places = () => Object.values(dragAndDrop.droppables.get() as Register<Droppable>);
  return {
    dragAndDrop,
    onDrop,
    // Looked up afresh on each call, because a drop replaces the record of the held row with an
    // idle one.
    row: (id: string) => rows()[id] as Draggable,
    // The ids are whole numbers, which an object lists in ascending order, so position n of this
    // array is row n.
    displacements: () => places().map(({ displacement }) => displacement),
    hovered: () => places().findIndex(({ hovering }) => hovering),
  };
}

test('rows step aside for one that a pointer holds, which lands where it is dropped', async () => {
  const { dragAndDrop, onDrop, row, displacements, hovered } = await register();
  dragAndDrop.pointerDragStart('1', 50, 60);
  expect([displacements(), hovered(), row('1').zIndex]).toEqual([[0, 0, 0, 0, 0], 1, 4]);
  // The pointer moves by 80 - 50 = 30 and 135 - 60 = 75 pixels, which is the transform. The rows
  // have their centres at 20, 60, 100, 140 and 180, so 135 is nearest to row 3; rows 2 and 3 each
  // move up one place to fill the gap that row 1 left.
  dragAndDrop.pointerDragMove(80, 135);
  expect([displacements(), hovered(), row('1').transform]).toEqual([
    [0, 0, -1, -1, 0],
    3,
    'translate(30px, 75px)',
  ]);
  // Now row 0 is nearest, so it alone moves down one place, and rows 2 and 3 return to 0.
  dragAndDrop.pointerDragMove(50, 0);
  expect([displacements(), hovered()]).toEqual([[1, 0, 0, 0, 0], 0]);
  dragAndDrop.drop();
  expect(onDrop.mock.calls).toEqual([['row 1', 'row 0']]);
  // At rest a displacement is null, whereas 0 means that a drag is on and this row stays where it
  // is.
  expect([displacements(), row('1').transform]).toEqual([[null, null, null, null, null], '']);
});

test.each<[Partial<Draggable>, string]>([
  [{ pointerAxisLock: 'y' }, 'translate(0px, 50px)'],
  [{ pointerAxisLock: 'x' }, 'translate(30px, 0px)'],
])('a pointer moves a row with %o by %s', async (options, expected) => {
  const { dragAndDrop, row } = await register(options);
  dragAndDrop.pointerDragStart('1', 50, 60);
  // The pointer goes 30 right and 50 down; the locked axis names the one direction that still
  // counts.
  dragAndDrop.pointerDragMove(80, 110);
  expect(row('1').transform).toBe(expected);
});

test('a gamepad takes a row from place to place and no further than the last', async () => {
  const { dragAndDrop, onDrop, row, displacements } = await register({
    gamepadDragXOffsetPx: -4,
    gamepadDragYOffsetPx: -8,
  });
  dragAndDrop.focusDragToggle('3');
  dragAndDrop.focusDragMove('up');
  dragAndDrop.focusDragMove('up');
  // Row 3 starts at a top of 120 and is now above row 1 at 40, so it moves by 40 - 120 - 8 = -88,
  // the last 8 being the offset. Rows 1 and 2 make room downwards.
  expect([displacements(), row('3').transform]).toEqual([[0, 1, 1, 0, 0], 'translate(-4px, -88px)']);
  // The first of these reaches row 0, at 0 - 120 - 8 = -128. The other three look for a place with
  // index -1, find none and change nothing.
  for (let i = 0; i < 4; i += 1) dragAndDrop.focusDragMove('up');
  expect([row('3').gamepadHoverIndex, row('3').transform]).toEqual([0, 'translate(-4px, -128px)']);
  dragAndDrop.focusDragToggle('3');
  expect(onDrop.mock.calls).toEqual([['row 3', 'row 0']]);
});

test('a place counts from when it can be seen until its row goes', async () => {
  const { dragAndDrop } = await register();
  const ids = () => Object.keys(dragAndDrop.droppables.get() as object);
  const element = document.body.appendChild(document.createElement('div'));
  onTestFinished(() => element.remove());
  const row = { index: 5, data: 5, ref: { current: element }, onDrop: vi.fn() };
  element.style.display = 'none';
  dragAndDrop.addDroppable({ id: 'late', ...row });
  await frames(2);
  // A hidden element has no size, so measuring is tried again frame after frame until it has one.
  expect(ids()).not.toContain('late');
  element.style.cssText = 'height: 40px';
  await frames(2);
  expect(ids()).toContain('late');

  dragAndDrop.addDroppable({ id: 'gone', ...row });
  // Removed before its first measurement, which must be cancelled with it; otherwise the place
  // would turn up a frame later with no row behind it.
  dragAndDrop.removeDroppable('gone');
  dragAndDrop.removeDroppable('late');
  await frames(2);
  expect(ids()).toEqual(['0', '1', '2', '3', '4']);
});

const Grip = ({ name, handlers }: { name: string; handlers: object }) => (
  <InteractivePrimitive
    {...handlers}
    data-testid={`grip-${name}`}
    className="grip"
    classNameFocused="grip-focused"
    touchDetectionDelay={0}
    onClick={() => {}}
  >
    {name}
  </InteractivePrimitive>
);

/**
 * A drop is told twice over, by the two positions and by the name of the row dropped on, so that a
 * test can notice when they disagree.
 */
interface ListProps {
  names: Facet<readonly string[]>;
  onDrop(from: number, to: number, target: string): void;
  onDragStart?: (start: () => void) => void;
}

function Row({
  name,
  index,
  onDrop,
  onDragStart,
}: Omit<ListProps, 'names'> & { name: string; index: number }) {
  // One element serves as both the dragged row and its place. It moves while held, so measuring
  // has to take its own transform off again to find where the place is.
  const ref = useRef<HTMLElement>(null);
  const { draggable, onGamepadClick, ...handlers } = useDraggable({
    id: name,
    index,
    ref,
    onDragStart,
  });
  useDroppable({ id: name, index, ref, onDrop: (from, to) => onDrop(from, to, name) });
  return (
    <fast-div
      ref={ref}
      style={{
        height: '40px',
        position: 'relative',
        transform: useFacetMap(({ transform }) => transform, [], [draggable]),
      }}
    >
      <Grip name={name} handlers={{ ...handlers, onGamepadOrKeyboardSelect: onGamepadClick }} />
    </fast-div>
  );
}
/**
 * Keyed by name, so a row keeps its element and its registration when the order changes; keyed by
 * index, a held row would turn into another one.
 */
const Rows = ({ names, ...row }: ListProps) =>
  (useFacetUnwrap(names) as readonly string[]).map((name, index) => (
    <Row key={name} name={name} index={index} {...row} />
  ));

function splice(list: readonly string[], index: number, count: number, ...added: string[]) {
  const copy = [...list];
  copy.splice(index, count, ...added);
  return copy;
}

/** A list that takes its new order as a game would: from the positions that a drop tells. */
function showList(initial: string, onDragStart?: ListProps['onDragStart']) {
  const names = createFacet<readonly string[]>({ initialValue: [...initial] });
  const current = () => names.get() as readonly string[];
  const drops: string[] = [];
  const goBack = vi.fn();
  showScreen(
    <DragOverlayProvider>
      <IsDragging />
      <Shortcut options={{ button: GamepadButton.B }} onClick={goBack} />
      <DragAndDropProvider>
        <Rows
          names={names}
          {...(onDragStart && { onDragStart })}
          onDrop={(from, to, target) => {
            // Logs the name of the moved row if the position told still belongs to the row dropped
            // on. A position out of date gives "beside" and the target instead, which the expected
            // lists of drops don't contain.
            drops.push(current()[to] === target ? `${current()[from]}` : `beside ${target}`);
            const moved = current()[from] as string;
            // Takes the row out first and then inserts it at the target's old index: in "abcd",
            // moving 1 to 2 gives "acd" and then "acbd".
            names.set(splice(splice(current(), from, 1), to, 0, moved));
          }}
        />
      </DragAndDropProvider>
    </DragOverlayProvider>,
  );
  return { names, drops, goBack, order: () => current().join('') };
}
const grip = (name: string) => find(`[data-testid="grip-${name}"]`);
const IsDragging = () => (
  <fast-div id="is-dragging">
    <fast-text text={useFacetMap(String, [], [useIsDragging() ?? createStaticFacet(null)])} />
  </fast-div>
);
const isCovered = () => document.querySelector('.drag-overlay')?.checkVisibility();

/**
 * A press has to land on a grip, here that of row c, so a list used with this must contain c.
 * Moves and releases go to the window, wherever the held row may be.
 */
const mouse = (type: string, clientX: number, clientY: number) =>
  (type === 'mousedown' ? grip('c') : window).dispatchEvent(
    new MouseEvent(type, { bubbles: true, clientX, clientY }),
  );

test('no row is lost while others come and go around the held one', async () => {
  let seed = 7;
  const random = (limit: number) => {
    // The seed is fixed, so each run makes the same changes and a failure can be repeated.
    seed = (seed * 48271) % 2147483647;
    return seed % limit;
  };
  const { names, drops } = showList('abcdefgh');
  switchDevice(InputMethod.MOUSE);
  let fresh = 0;
  for (let round = 0; round < 25; round += 1) {
    await frames(3);
    const { x, y } = grip('c').getBoundingClientRect();
    mouse('mousedown', x + 5, y + 5);
    for (let change = 0; change < 3; change += 1) {
      mouse('mousemove', x + 5, random(340));
      const list = names.get() as readonly string[];
      const place = random(list.length);
      if (random(2)) names.set(splice(list, place, 0, `new${fresh++}`));
      else if (list[place] !== 'c' && list.length > 3) names.set(splice(list, place, 1));
      // Waits for none, one or two frames, so that some changes and drops come before new places
      // are measured.
      await frames(random(3));
    }
    // Sorted, for the drop may change the order but not which rows there are.
    const before = [...(names.get() as readonly string[])].sort();
    mouse('mouseup', 0, 0);
    expect([...(names.get() as readonly string[])].sort()).toEqual(before);
  }
  expect(drops).toEqual(Array(25).fill('c'));
});

test('a held row that goes is not dropped, and uncovers the page', async () => {
  const { names, drops, order } = showList('abcd');
  switchDevice(InputMethod.MOUSE);
  await frames(3);
  const { x, y } = grip('c').getBoundingClientRect();
  mouse('mousedown', x, y);
  expect([isCovered(), find('#is-dragging').textContent]).toEqual([true, 'true']);
  // Taking out the held row ends the drag without telling any place, so the later release finds
  // nothing to drop.
  names.set(['a', 'b', 'd']);
  expect(isCovered()).toBe(false);
  mouse('mouseup', x, y);
  expect([drops, order()]).toEqual([[], 'abd']);
});

test('a row waits until it may be picked up, and stays when the player has let go', async () => {
  let start = () => {};
  const { drops } = showList('abcd', (begin) => {
    start = begin;
  });
  switchDevice(InputMethod.MOUSE);
  await frames(3);
  const { x, y } = grip('c').getBoundingClientRect();
  mouse('mousedown', x, y);
  expect(isCovered()).toBe(false);
  start();
  expect(isCovered()).toBe(true);
  // Released without having moved, the row still hovers its own place, so this counts as a drop of
  // c onto itself.
  mouse('mouseup', x, y);
  mouse('mousedown', x, y);
  mouse('mouseup', x, y);
  // The button is already up again, so this late start must pick up nothing: drops still has its
  // single entry.
  start();
  expect([isCovered(), drops]).toEqual([false, ['c']]);
});

/** For held timers. */
const press = (...buttons: ButtonName[]) => {
  for (const button of buttons) {
    pressGamepad(button);
    vi.advanceTimersByTime(30);
  }
};

test('the way back first puts a held row where it came from', async () => {
  const { order, drops, goBack } = showList('abcd');
  await frames(3);
  holdTimers();
  // Focuses b, lifts it, holds it over c and then goes back. Putting it back is a drop on its own
  // place, hence the entry in drops with the order unchanged. That press of B is used up by the
  // drag; only the next one reaches the shortcut.
  press('DOWN', 'A', 'DOWN', 'B');
  expect([order(), drops, isCovered()]).toEqual(['abcd', ['b'], false]);
  expect(goBack).not.toHaveBeenCalled();
  press('B');
  expect(goBack).toHaveBeenCalledOnce();
});

test('a gamepad lifts the focused row, and a mouse that moves drops it', async () => {
  const { order } = showList('abcd');
  await frames(3);
  holdTimers();
  // While b is held, the directions move the row and not the focus, so b is still the focused one.
  press('DOWN', 'A', 'DOWN', 'RIGHT');
  expect(document.querySelector('.grip-focused')?.textContent).toBe('b');
  press('A');
  expect(order()).toBe('acbd');
  press('A', 'DOWN');
  mouse('mousemove', 0, 0);
  mouse('mousemove', 1, 0);
  // The row had been taken from third to last place, and the mouse drops it there: it isn't put
  // back, which would give "acbd".
  expect([order(), isCovered()]).toEqual(['acdb', false]);
});

test('a row that a gamepad takes down a long list stays in sight', async () => {
  showScreen(
    <fast-div style={{ display: 'flex', height: '300px' }}>
      <ScrollView>
        <DragAndDropProvider>
          <Rows names={createFacet({ initialValue: [...'abcdefghijklmnopqrst'] })} onDrop={() => {}} />
        </DragAndDropProvider>
      </ScrollView>
    </fast-div>,
  );
  await frames(3);
  holdTimers();
  pressGamepad('A');
  vi.advanceTimersByTime(30);
  // Twelve steps from a lead to m, whose place starts 12 * 40 = 480 pixels down and so out of
  // sight in a view 300 high, unless the list scrolls along.
  for (let step = 0; step < 12; step += 1) pressGamepad('DOWN');
  await vi.waitFor(() => {
    const { top, bottom } = grip('a').getBoundingClientRect();
    expect([Math.max(top, 0), Math.min(bottom, 300)]).toEqual([top, bottom]);
    // These rows don't step aside and no gamepad offset is set, so a must lie exactly over m.
    expect(grip('a').getBoundingClientRect().top).toBeCloseTo(grip('m').getBoundingClientRect().top);
  });
});

test('a finger takes a row along, also one that moves at once, or beside another finger', async () => {
  const { order } = showList('abcd');
  await frames(3);
  await finger.besideAnother(300, 400);
  // Looks during the event itself, since after the await the row might have been picked up late
  // and still pass.
  const isHeldAtOnce = new Promise((resolve) => {
    window.addEventListener('touchstart', () => resolve(isCovered()), { once: true });
  });
  await finger.down(grip('a'));
  expect(await isHeldAtOnce).toBe(true);
  const { x, y } = grip('c').getBoundingClientRect();
  await finger.moveTo(x + 10, y + 10);
  const isStillHeld = new Promise((resolve) => {
    window.addEventListener('touchend', () => resolve(isCovered()), { once: true });
  });
  await finger.up();
  expect(await isStillHeld).toBe(true);
  // Row a is let go over c: without it the list is "bcd", and inserting it at c's old index 2
  // gives "bcad".
  await vi.waitFor(() => expect(order()).toBe('bcad'));
});
