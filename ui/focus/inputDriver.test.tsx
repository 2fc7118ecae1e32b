/*
 * Sends gamepad, keyboard and mouse input to small pages and checks which buttons arrive and where
 * the focus ends up. Some tests use one box that hears all buttons, to check how keys and engine
 * indices are translated. Others use boxes that pass the focus on, or a dialog that comes up, to
 * check that a press is dropped when the player can't have seen yet what it would hit. How long
 * that takes is set by glance.ms, a shared value, so tests that count on its length set it first.
 */
import { useContext } from 'react';
import { expect, test } from 'vitest';
import { userEvent } from 'vitest/browser';
import { GamepadButton, KeyboardGamepadMapType } from '#runtime/catalogue/deviceEnums';
import { Mount } from '#runtime/facets/components';
import { createFacet } from '#runtime/facets/values';
import { testEngine } from '../../host/testing/engine';
import { Area, Box, focusedBox, showFocusPage } from '../../host/testing/focusPage';
import { pressGamepad, world } from '../../host/testing/showScreen';
import { frames } from '../../host/testing/time';
import { NavigationDisabledContext } from './contexts';
import { glance } from './engine/glance';

/**
 * Merges the change into the present input state, so fields not named keep their values; void
 * stops the callback from returning the merged object.
 */
const changeInput = (change: object) =>
  world.change('core.input', (input) => void Object.assign(input, change));

let disableNavigation: (isDisabled: boolean) => void;
/**
 * Shows nothing; it hands the setter out of the context to the tests, which run outside React. The
 * variable is set only once a page with a Probe has been rendered.
 */
function Probe() {
  [, disableNavigation] = useContext(NavigationDisabledContext);
  return null;
}

/** Shows a focused box that hears all buttons, with a text field beside it; returns the buttons as they come. */
function listenToButtons(): string[] {
  const { api, setFocus } = showFocusPage(
    <>
      <Probe />
      <Box name="box" at={[0, 0, 50, 20]} />
      <input id="field" />
    </>,
  );
  const pressed: string[] = [];
  const id = api.getElement('box')?.id ?? 0;
  // What is logged is the enum's value and not its member name: LEFT_TRIGGER comes out as LT.
  for (const button of Object.values(GamepadButton))
    if (typeof button === 'string')
      api.putShortcut(id, button as GamepadButton, { callback: () => pressed.push(button) });
  setFocus('box');
  return pressed;
}

// The last column is the button expected, or undefined where no press may arrive. Q shows the
// difference between the maps: it is LT in the standard one, but A for full keyboards, where the
// trigger moves to the page keys. Tab is in neither map; the driver turns it into NEXT, or PREV
// with shift.
test.each([
  [KeyboardGamepadMapType.Standard, 'q', 'LT'],
  [KeyboardGamepadMapType.FullKeyboard, 'q', 'A'],
  [KeyboardGamepadMapType.Standard, '{PageUp}', undefined],
  [KeyboardGamepadMapType.FullKeyboard, '{PageUp}', 'LT'],
  [KeyboardGamepadMapType.FullKeyboard, 'e', 'X'],
  [KeyboardGamepadMapType.Standard, '{Control>}{Enter}{/Control}', 'A'],
  [KeyboardGamepadMapType.Standard, '{Escape}', 'B'],
  [KeyboardGamepadMapType.Standard, '{Tab}', 'NEXT'],
  [KeyboardGamepadMapType.Standard, '{Shift>}{Tab}{/Shift}', 'PREV'],
  [KeyboardGamepadMapType.Standard, '9', 'L_LEFT'],
])('with keyboard type %i, %s presses %s', async (keyboardType, keys, button) => {
  const pressed = listenToButtons();
  // The type may change after the page is shown, because the driver looks into the map that is
  // current at each key press.
  changeInput({ keyboardType });
  await userEvent.keyboard(keys);
  expect(pressed).toEqual(button ? [button] : []);
});

/** Boxes of which each hands the focus on to the next when it is pressed; returns those that were. */
function showQuestions(): string[] {
  const log: string[] = [];
  // The handlers use setFocus, which is declared only below them. That works because they run on a
  // press, when it has long been assigned.
  const select = (name: string, next: string) => () => {
    log.push(name);
    setFocus(next);
  };
  const { setFocus } = showFocusPage(
    <>
      <Box name="delete" at={[0, 0, 50, 20]} onSelect={select('delete', 'confirm')} />
      <Box name="confirm" at={[0, 30, 50, 20]} onSelect={select('confirm', 'more')} />
      <Box name="more" at={[0, 60, 50, 20]} onSelect={select('more', 'more')} />
    </>,
  );
  setFocus('delete');
  return log;
}

test('who holds a key down presses once, but goes on from place to place', async () => {
  const log = showQuestions();
  // This sends three keydowns and one keyup. The focus is on confirm after the first, but the
  // second and third are repeats and press nothing there.
  await userEvent.keyboard('{Enter>3/}');
  expect(log).toEqual(['delete']);
  // Two separate strokes: the first presses confirm, and the held one presses more, once.
  await userEvent.keyboard('{Enter}{Enter>3/}');
  expect(log).toEqual(['delete', 'confirm', 'more']);
  // Direction buttons do act on repeats: the first goes from more to confirm, the second from
  // there to delete.
  await userEvent.keyboard('{ArrowUp>2/}');
  expect(focusedBox()).toBe('delete');
});

test('a key held down types nothing into the field that it has opened', async () => {
  // Looked up at each call, since the input doesn't exist before the page is shown.
  const field = () => document.querySelector('input') as HTMLInputElement;
  const { setFocus } = showFocusPage(
    <>
      <Box name="face" at={[0, 0, 50, 20]} onSelect={() => field().focus()} />
      <input />
    </>,
  );
  setFocus('face');
  // The first keydown presses the box, which focuses the field. The repeats then arrive in the
  // field, but the stroke began outside it, so the driver prevents their default action and no
  // space is typed.
  await userEvent.keyboard('[Space>3/]');
  expect(document.activeElement).toBe(field());
  expect(field().value).toBe('');
  // This stroke begins in the field, so all three of its spaces are typed.
  await userEvent.keyboard('[Space>3/]');
  expect(field().value).toBe('   ');
});

test('who presses twice in haste presses nothing that they can’t have seen yet', async () => {
  glance.ms = 50;
  const log = showQuestions();
  // The first press moves the focus to confirm; the second comes before the player can have seen
  // that, and is dropped.
  pressGamepad('A', 'A');
  // the page is still busy with what the first press has changed
  for (const end = performance.now() + glance.ms; performance.now() < end; );
  // The loop has used up the 50 ms, but it blocked the page, so no frame could be drawn. Time
  // spent like this doesn't count as seeing, and the press is dropped too.
  pressGamepad('A');
  expect(log).toEqual(['delete']);
  // UP takes the focus back to delete. The player made that move themselves, so the A after it
  // counts at once, and confirm gets the focus again.
  pressGamepad('UP', 'A');
  expect(log).toEqual(['delete', 'delete']);
  // Two frames and then the full glance let confirm be seen. Of the next two presses the first
  // therefore counts, while the second, which would hit more, is dropped.
  await frames(2);
  await new Promise((resolve) => setTimeout(resolve, glance.ms));
  pressGamepad('A', 'A');
  expect(log).toEqual(['delete', 'delete', 'confirm']);
});

/** Shows a page over which a dialog can come. */
function showInterruption() {
  const log: string[] = [];
  const isInterrupted = createFacet({ initialValue: false });
  const { api, setFocus } = showFocusPage(
    <>
      <Box name="page" at={[0, 0, 50, 20]} onSelect={() => log.push('page')} />
      <Box name="other" at={[0, 60, 50, 20]} />
      <input id="field" />
      <Mount when={isInterrupted}>
        <Area at={[0, 30, 50, 20]} shouldBindFocus>
          <Box name="close" at={[0, 0, 50, 20]} onSelect={() => log.push('close')} />
        </Area>
      </Mount>
    </>,
  );
  setFocus('page');
  const interrupt = () => isInterrupted.set(true);
  const id = api.getElement('page')?.id ?? 0;
  // X opens the dialog from within a press, whereas B is a press that opens nothing. Tests that
  // want the dialog to come by itself call interrupt.
  api.putShortcut(id, GamepadButton.X, { callback: interrupt });
  api.putShortcut(id, GamepadButton.B, { callback: () => {} });
  return { log, interrupt, setFocus };
}

test('a dialog that comes by itself takes no press that was meant for the page', async () => {
  glance.ms = 50;
  const { log, interrupt } = showInterruption();
  pressGamepad('UP');
  interrupt();
  pressGamepad('A');
  // The dialog already has the focus, yet the press went neither to it nor to the page beneath.
  expect([focusedBox(), log]).toEqual(['close', []]);
  await frames(2);
  await new Promise((resolve) => setTimeout(resolve, glance.ms));
  pressGamepad('A');
  expect(log).toEqual(['close']);
});

test('a dialog that the player opens by a shortcut can be answered at once', () => {
  glance.ms = 50;
  const { log } = showInterruption();
  // The dialog appears while the shortcut of X runs, so the player expects it, and the A needs no
  // wait.
  pressGamepad('X', 'A');
  expect(log).toEqual(['close']);
});

test('a shortcut announces no dialog once the focus has moved on', () => {
  glance.ms = 50;
  const { log, setFocus, interrupt } = showInterruption();
  // B runs a shortcut, after which a dialog might be expected. Once the focus has moved to another
  // box that no longer holds, and the dialog counts as one that came by itself.
  pressGamepad('B');
  setFocus('other');
  interrupt();
  pressGamepad('A');
  expect(log).toEqual([]);
});

test('who types on when a dialog has come over the field presses nothing in it', async () => {
  const { log, interrupt } = showInterruption();
  const field = document.getElementById('field') as HTMLInputElement;
  await userEvent.type(field, 'We built');
  interrupt();
  // The body is now the active element, so keys would press buttons again if the driver didn't
  // watch for typing.
  field.blur();
  // Space and Enter would both press A. Each key here follows the last within the typing pause of
  // 1000 ms, so all of them are held back.
  await userEvent.keyboard(' a {Shift>}B{/Shift}ridge {Control}{AltGraph} {Enter}');
  expect(log).toEqual([]);
  // Enter ends the watch even when it is held back itself, so this second one presses close.
  await userEvent.keyboard('{Enter}');
  expect(log).toEqual(['close']);
});

test('who has left the field by the gamepad or the game’s keyboard goes on at once', async () => {
  const log: string[] = [];
  const { setFocus } = showFocusPage(
    <>
      <Box name="name" at={[0, 0, 50, 20]} />
      <Box name="next" at={[0, 30, 50, 20]} onSelect={() => log.push('next')} />
      <input id="field" />
    </>,
  );
  setFocus('name');
  const field = document.getElementById('field') as HTMLInputElement;
  await userEvent.type(field, 'Hill');
  field.blur();
  // An arrow key writes nothing, so it is taken as meant however soon it follows the typing.
  await userEvent.keyboard('{ArrowDown}');
  expect(focusedBox()).toBe('next');
  await userEvent.type(field, 'Hill');
  field.blur();
  // A gamepad press resets the watch; without that, the Enter below would still count as typed.
  pressGamepad('B');
  await userEvent.keyboard('{Enter}');
  expect(log).toEqual(['next']);
});

test('who presses where nothing is yet may press what they wait for as soon as it is there', () => {
  glance.ms = 50;
  const log: string[] = [];
  const isInBed = createFacet({ initialValue: false });
  const isDying = createFacet({ initialValue: true });
  const isAsked = createFacet({ initialValue: false });
  const select = (name: string) => ({ name, onSelect: () => log.push(name) });
  showFocusPage(
    <>
      <Mount when={isInBed}>
        <Box {...select('leave bed')} at={[0, 0, 50, 20]} />
      </Mount>
      <Box {...select('respawn')} at={[0, 30, 50, 20]} disabled={isDying} />
      <Mount when={isAsked}>
        <Box {...select('delete')} at={[0, 60, 50, 20]} />
      </Mount>
    </>,
  );
  // Nothing on the page can take this press: one box isn't there and the other is disabled. The
  // next press hits the box that has just appeared, without a wait.
  pressGamepad('A');
  isInBed.set(true);
  pressGamepad('A');
  expect(log).toEqual(['leave bed']);

  // Of the three presses that follow only the last counts. The first finds nothing, the one after
  // delete has appeared is dropped, and respawn takes its press as soon as it is enabled.
  isInBed.set(false);
  pressGamepad('A');
  isAsked.set(true);
  pressGamepad('A');
  isAsked.set(false);
  isDying.set(false);
  pressGamepad('A');
  expect(log).toEqual(['leave bed', 'respawn']);
});

test("the game's button indices keep their names when the player has swapped A and B", () => {
  const pressed = listenToButtons();
  changeInput({ swapABButtons: true });
  // The driver's list has 17 entries, 0 to 16. Index 17 lies past its end and presses nothing, so
  // 18 events give 17 names.
  for (let index = 0; index < 18; index += 1) testEngine.send('engine:gamepad:onPress', index);
  expect(pressed.join(' ')).toBe('A B X Y LB RB LT RT SELECT START L3 R3 UP DOWN LEFT RIGHT ZELL');
});

test('keys typed into a text field stay there', async () => {
  const pressed = listenToButtons();
  // In the standard map x, y and z are the keys of X, Y and the right trigger, so any key that got
  // through would be logged.
  await userEvent.type(document.getElementById('field') as HTMLElement, 'xyz');
  expect(pressed).toEqual([]);
  expect((document.getElementById('field') as HTMLInputElement).value).toBe('xyz');
});

test('the back button of the mouse presses B, and nothing passes while navigation is disabled', async () => {
  const pressed = listenToButtons();
  // In mouse events button 3 is the back button and 4 the forward one; only the first has a
  // gamepad button here.
  const press = (button: number) =>
    document.body.dispatchEvent(new MouseEvent('mousedown', { button, bubbles: true }));
  press(3);
  press(4);
  expect(pressed).toEqual(['B']);
  disableNavigation(true);
  press(3);
  pressGamepad('A');
  await userEvent.keyboard('{Enter}');
  expect(pressed).toEqual(['B']);
  disableNavigation(false);
  // Only one A is added: what was pressed while navigation was disabled is dropped and not kept
  // for later.
  pressGamepad('A');
  expect(pressed).toEqual(['B', 'A']);
});
