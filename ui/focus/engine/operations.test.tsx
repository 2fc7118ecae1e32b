/*
 * Checks how input, code and changes of the tree move the focus, and which shortcuts are then
 * within reach. The first six tests show a page of boxes and areas, press buttons or push the
 * stick, and read which box has the focus. The last two go without components: `createTree`
 * registers nodes directly and records each focus that is reported, so they can compare the whole
 * path and not just its end. The order of steps matters throughout, since a request, a removal or
 * a press acts on the state that the step before has left.
 */
import { useContext } from 'react';
import { expect, onTestFinished, test, vi } from 'vitest';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { Mount } from '#runtime/facets/components';
import { createFacet, createStaticFacet, type Facet } from '#runtime/facets/values';
import { FocusOrigin, useFocusOrigin } from '#runtime/services/devices/focusOrigin';
import { testEngine } from '../../../host/testing/engine';
import { Area, Box, focusedBox, showFocusPage } from '../../../host/testing/focusPage';
import { pressGamepad } from '../../../host/testing/showScreen';
import { holdTimers } from '../../../host/testing/time';
import { InputLegendsContext } from '../contexts';
import { FocusNodeType, ScrollAxis } from '../enums';
import { createFocusOperations } from './operations';
import { createFocusTree, type InputLegends, type LandmarkNode, ROOT_ID } from './tree';

/**
 * Both are filled in when `Probe` renders, so a test that reads them must have a `Probe` on its
 * page.
 */
let legends: Facet<InputLegends>;
let origin: Facet<FocusOrigin>;
function Probe() {
  legends = useContext(InputLegendsContext);
  origin = useFocusOrigin();
  return null;
}

test('a button does what the nearest container says, up to a dialog; its legend shows what that is', () => {
  const log: string[] = [];
  const isOff = createFacet({ initialValue: false });
  const { api, setFocus } = showFocusPage(
    <>
      <Probe />
      <Area at={[0, 0, 300, 300]} alias="screen">
        <Box name="a" at={[0, 0, 50, 20]} inputLegend="Open" onSelect={() => log.push('open')} />
        <Area at={[0, 50, 50, 50]} alias="list">
          <Box name="b" at={[0, 0, 50, 20]} disabled={isOff} onSelect={() => log.push('press of b')} />
          <Box name="c" at={[0, 30, 50, 20]} />
        </Area>
        <Area at={[100, 0, 50, 50]} alias="dialog" shouldBindFocus>
          <Box name="d" at={[0, 0, 50, 20]} />
        </Area>
      </Area>
    </>,
  );
  const put = (name: string, button: GamepadButton, inputLegend?: string) =>
    api.putShortcut(api.getElement(name)?.id ?? 0, button, {
      callback: () => log.push(`${name} ${button}`),
      inputLegend,
    });
  // The screen and the list both take X, so the place of the focus decides: `a` lies outside the
  // list and gets `Delete`, `c` lies inside it and gets the list's own.
  put('screen', GamepadButton.B, 'Back');
  put('screen', GamepadButton.X, 'Delete');
  put('list', GamepadButton.X);
  put('dialog', GamepadButton.Y, 'Yes');

  expect(legends.get()).toEqual({ A: undefined, Y: 'Yes' });
  // The open dialog holds the focus and binds it, which puts the B of the screen around it out of
  // reach.
  pressGamepad('B');
  expect(log).toEqual([]);

  api.removeNode(api.getElement('dialog')?.id ?? 0);
  setFocus('a');
  expect(legends.get()).toEqual({ A: 'Open', B: 'Back', X: 'Delete' });
  setFocus('c');
  // X is undefined here, not `Delete`: the list's shortcut has no legend, but it still hides the
  // one further out.
  expect(legends.get()).toEqual({ A: undefined, B: 'Back', X: undefined });
  pressGamepad('B', 'X');
  expect(log).toEqual(['screen B', 'list X']);

  // a field binds the focus for as long as the player types
  const list = api.getElement('list') as LandmarkNode;
  // Puts the same id again, now binding; `putNode` compares the binding before and after and so
  // renews the legends. That `Back` returns below shows that the list keeps its place under the
  // screen, though no parent is given.
  api.putNode({ ...list, shouldBindFocus: true }, undefined);
  expect(legends.get()).toEqual({ A: undefined, X: undefined });
  api.putNode(list, undefined);
  expect(legends.get()).toEqual({ A: undefined, B: 'Back', X: undefined });

  // a box disabled under the focus still hears its own press
  setFocus('b');
  isOff.set(true);
  // The press gets through by the fallback in `findPressed`, which looks up A on the focused item
  // itself when the usual search finds nothing.
  pressGamepad('A');
  expect(log.at(-1)).toBe('press of b');
});

test("a box's own handler may use up a direction press", () => {
  // Only a result of exactly true stops `pressDirection` before it looks for a target; after false
  // the same press goes on to `a`.
  const onLeft = vi.fn(() => true);
  const { setFocus } = showFocusPage(
    <>
      <Box name="a" at={[0, 0, 50, 20]} />
      <Box name="b" at={[60, 0, 50, 20]} onLeft={onLeft} />
    </>,
  );
  setFocus('b');
  pressGamepad('LEFT');
  expect(focusedBox()).toBe('b');
  onLeft.mockReturnValue(false);
  pressGamepad('LEFT');
  expect(focusedBox()).toBe('a');
});

test('a box may pass its focus on, and then shows none', () => {
  let pass = () => {};
  const onFocusChanged = vi.fn((hasFocus: boolean) => hasFocus && pass());
  const { setFocus } = showFocusPage(
    <>
      <Box name="a" at={[0, 0, 50, 20]} />
      <Box name="b" at={[0, 30, 50, 20]} onFocusChanged={onFocusChanged} />
      <Box name="c" at={[0, 60, 50, 20]} />
    </>,
  );
  // Set only now because `setFocus` comes from the page; the handler reads `pass` at the time of
  // the call.
  pass = () => void setFocus('c');
  setFocus('a');
  pressGamepad('DOWN');
  const focused = [...document.querySelectorAll('.focused')].map(({ id }) => id);
  // The move to `c` runs inside the move to `b`: `b` hears true, then false, and the outer move
  // stops when it finds the focus elsewhere.
  expect([focused, onFocusChanged.mock.calls]).toEqual([['c'], [[true], [false]]]);
});

test('focus set by code can be given back, with its origin, while its box is there', () => {
  const { api, setFocus } = showFocusPage(
    <>
      <Probe />
      {['a', 'b', 'c'].map((name, index) => (
        <Box key={name} name={name} at={[0, index * 30, 50, 20]} />
      ))}
    </>,
  );
  setFocus('a');
  // Reaching `b` by a press gives it an origin other than that of `setFocus`, so the restore below
  // can be seen to bring back both.
  pressGamepad('DOWN');
  expect([focusedBox(), origin.get()]).toEqual(['b', FocusOrigin.FocusInput]);
  // With `keepCurrentIfFocusable` the focus stays on `b`, and the restore handed back does
  // nothing.
  expect(setFocus('c', true)()).toBeUndefined();
  expect(focusedBox()).toBe('b');

  const restore = setFocus('c');
  expect([focusedBox(), origin.get()]).toEqual(['c', FocusOrigin.ImperativeSetFocus]);
  restore();
  expect([focusedBox(), origin.get()]).toEqual(['b', FocusOrigin.FocusInput]);
  const restoreGone = setFocus('c');
  // With `b` gone neither its id nor its alias leads to a node, so the restore leaves the focus on
  // `c`.
  api.removeNode(api.getElement('b')?.id ?? 0);
  restoreGone();
  expect(focusedBox()).toBe('c');
});

test('focus may wait for a box that is still to come and for a dialog to close, but not against the player', () => {
  const [hasRow, hasDialog] = [createFacet({ initialValue: false }), createFacet({ initialValue: true })];
  const onFocusChanged = vi.fn();
  const { api } = showFocusPage(
    <>
      <Box name="a" at={[0, 0, 50, 20]} onFocusChanged={onFocusChanged} />
      <Box name="b" at={[0, 30, 50, 20]} />
      <Mount when={hasRow}>
        <Box name="row" at={[0, 60, 50, 20]} />
      </Mount>
      <Mount when={hasDialog}>
        <Area at={[100, 0, 50, 50]} shouldBindFocus>
          <Box name="answer" at={[0, 0, 50, 20]} />
        </Area>
      </Mount>
    </>,
  );
  // Drops the calls made while the page was set up; from here on a call would mean that the focus
  // went through `a`.
  onFocusChanged.mockClear();
  api.setFocusWhenPossible('b');
  expect(focusedBox()).toBe('answer');
  // `settle` serves the waiting request before any repair, so the focus goes straight to `b`
  // without a stop at `a`.
  hasDialog.set(false);
  expect([focusedBox(), onFocusChanged.mock.calls]).toEqual(['b', []]);

  api.setFocusWhenPossible('row');
  expect(focusedBox()).toBe('b');
  hasRow.set(true);
  expect(focusedBox()).toBe('row');

  hasRow.set(false);
  api.setFocusWhenPossible('row');
  // A move by the player drops the waiting request, so the row does not take the focus when it
  // comes back.
  pressGamepad('DOWN');
  hasRow.set(true);
  expect(focusedBox()).toBe('b');
});

test('the right stick scrolls a list that follows it, and moves the focus at its own pace in another', async () => {
  const { setFocus } = showFocusPage(
    <>
      <Area
        name="free"
        at={[0, 0, 50, 50]}
        scrollAxis={ScrollAxis.VERTICAL}
        scrollOptions={{ shouldScrollWithAnalog: true }}
      >
        <Box name="high" at={[0, 0, 50, 300]} disableScrollIntoView />
      </Area>
      <Area at={[100, 0, 50, 300]} scrollAxis={ScrollAxis.VERTICAL}>
        {['a', 'b', 'c', 'd'].map((name, index) => (
          <Box key={name} name={name} at={[0, index * 30, 50, 20]} />
        ))}
      </Area>
    </>,
  );
  holdTimers();
  const push = (x: number, y: number) => testEngine.send('engine:gamepad:onJoystickMovement', 0, 0, x, y);
  setFocus('high');
  push(0, 0.5);
  push(0, 1);
  // Each push adds 20 px times the stick's value: 0.5 gives 10 and 1 gives 20, together 30.
  expect(document.getElementById('free')?.scrollTop).toBe(30);

  setFocus('a');
  // Three pushes make two presses: the first goes through at once and leads to `b`, the others
  // merge into one that waits out the 125 ms and leads to `c`.
  push(0, 1);
  push(0, 1);
  push(0, 1);
  expect(focusedBox()).toBe('b');
  await vi.waitFor(() => expect(focusedBox()).toBe('c'));
  push(0, 1);
  // Letting go of the stick cancels the press still waiting; otherwise the focus would reach `d`
  // within the next second.
  push(0, 0);
  vi.advanceTimersByTime(1000);
  expect(focusedBox()).toBe('c');
});

/** A tree without components: `put` registers a node with an element of its own. */
function createTree() {
  // Both settings need a value, even if it is false: without one `moveFocus` returns before it
  // does anything.
  const no = createStaticFacet(false);
  const onFocusedIdChange = vi.fn();
  const settings = { isLastInputFocus: no, disabledTransition: no, onFocusedIdChange };
  const { api, requestFocus } = createFocusOperations(createFocusTree(), ROOT_ID, settings);
  holdTimers();
  const put = (alias: string, parentId = ROOT_ID, landmark?: Partial<LandmarkNode>) => {
    const parent = api.getElement(parentId);
    // The element goes inside that of its parent, or into the body if the parent has none.
    const around = (parent && 'ref' in parent && parent.ref) || document.body;
    const ref = around.appendChild(document.createElement('div'));
    onTestFinished(() => ref.remove());
    const record = { id: api.generateId(), alias, ref, disabled: false, hidden: false };
    const container = { type: FocusNodeType.LANDMARK, focusControlDisabled: false, isGrid: false } as const;
    api.putNode(
      landmark ? { ...record, ...container, ...landmark } : { ...record, type: FocusNodeType.ITEM },
      parentId,
    );
    return record.id;
  };
  // `requestFocus` acts from a timer, so the held clock has to move on before the request counts.
  const request = (alias: string) => {
    requestFocus(alias);
    vi.advanceTimersByTime(1);
  };
  // Every reported focus in order, by alias where the node has one that leads to it.
  return { put, request, focused: () => onFocusedIdChange.mock.calls.flat() };
}

test('a request for a node that is not there yet holds until it comes', () => {
  const { put, request, focused } = createTree();
  request('late');
  expect(focused()).toEqual([]);
  // `early` gets the focus as a repair, which leaves the request waiting; `late` fulfils it, and
  // `later` then changes nothing.
  for (const alias of ['early', 'late', 'later']) put(alias);
  expect(focused()).toEqual(['early', 'late']);
});

test('a request leads to another control of an open dialog, but not out of it', () => {
  const { put, request, focused } = createTree();
  put('behind');
  const dialog = put('dialog', ROOT_ID, { shouldBindFocus: true });
  for (const alias of ['first', 'second']) put(alias, dialog);
  // Barred by the dialog, this request is dropped when its timer runs, whereas
  // `setFocusWhenPossible` would keep it until the dialog closes.
  request('behind');
  request('second');
  expect(focused()).toEqual(['behind', 'dialog', 'first', 'second']);
});
