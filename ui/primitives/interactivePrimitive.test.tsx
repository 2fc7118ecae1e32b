/*
 * Runs the interactive controls in a browser with simulated gamepad, mouse and finger, and checks
 * what they report, look like, play and say. The callbacks of `Control` write to the shared list
 * `told`, and the tests compare its entries in order. `takeTold` empties that list, so an
 * assertion covers what happened since the last call. Many tests hold the timers, so that what a
 * control does by itself can be told from what waits for time to pass.
 */
import type { PropsWithChildren } from 'react';
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { useSetFocus } from '#focus/contexts';
import type { SetFocus } from '#focus/engine/tree';
import { gamepadButtonsByEngineIndex } from '#focus/inputDriver';
import { GamepadButton, InputMethod } from '#runtime/catalogue/deviceEnums';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { type SharedFacetDefinition, sharedFacet, useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet, NO_VALUE } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { useRouterApi } from '#runtime/services/routing';
import { testEngine } from '../../host/testing/engine';
import { finger } from '../../host/testing/pointers';
import {
  find,
  hear,
  played,
  pressGamepad,
  showScreen,
  spoken,
  switchDevice,
  world,
} from '../../host/testing/showScreen';
import { holdTimers } from '../../host/testing/time';
import { ChildFocusableMountedProvider, useChildFocusables } from './childFocusables';
import { InteractivePrimitive, type InteractivePrimitiveProps } from './interactivePrimitive';
import { Shortcut } from './shortcut';

/** What the controls have told, in order. */
const told: string[] = [];
/**
 * `void` drops the new length that `push` returns, so a callback made of `tell` returns undefined.
 */
const tell = (what: string) => void told.push(what);
/**
 * `splice(0)` empties the array in place and returns what it held; the callbacks go on writing to
 * the same array.
 */
const takeTold = () => told.splice(0);

/**
 * The given props are spread last, so a test can replace a callback or silence it with
 * `undefined`. The fixed size puts the middle of a control at 50, 20 from its corner, and
 * `classNameFocused` is needed for the focus to show in the class names.
 */
const Control = ({
  name,
  children = name,
  ...props
}: Partial<InteractivePrimitiveProps> & { name: string }) => (
  <InteractivePrimitive
    data-testid={name}
    style={{ width: '100px', height: '40px' }}
    classNameFocused="outlined"
    narrationText={name}
    onClick={() => tell(`${name} clicked`)}
    onPressChanged={(isPressed) => tell(`${name} ${isPressed ? 'pressed' : 'released'}`)}
    onHoverChanged={(isHovered) => tell(`${name} ${isHovered ? 'hovered' : 'left'}`)}
    onFocusChanged={(isFocused) => tell(`${name} ${isFocused ? 'focused' : 'blurred'}`)}
    {...props}
  >
    {children}
  </InteractivePrimitive>
);
const named = (name: string) => find(`[data-testid="${name}"]`);

// `told` belongs to the module, so entries of one test would otherwise show up in the next.
beforeEach(() => void takeTold());

// With the default press of 150 ms, the plain order is begin, 10 ms, action, 150 ms, end: 0, 10
// and 160. The delayed order waits 10 + 150 ms and then ends the look just before the action, so
// both carry 160.
test.each([
  [false, ['0 pressed', '10 acts', '160 released']],
  [true, ['0 pressed', '160 released', '160 acts']],
])('the select button, delayed: %s', (delayedClick, timeline) => {
  vi.useFakeTimers({ now: 0 });
  const stamp = (what: string) => tell(`${Date.now()} ${what}`);
  showScreen(
    <Control
      name="play"
      delayedClick={delayedClick}
      onGamepadOrKeyboardSelect={() => stamp('acts')}
      onPressChanged={(isPressed) => stamp(isPressed ? 'pressed' : 'released')}
      onFocusChanged={undefined}
    />,
  );
  // Moving by gamepad makes it the last input, without which the class names would lack "focused".
  pressGamepad('DOWN');
  // Sets the clock back to zero, so that the stamps count from the press.
  vi.setSystemTime(0);
  pressGamepad('A');
  // At 5 ms the press has begun and its action, due at 10 ms, has not run yet.
  vi.advanceTimersByTime(5);
  expect(named('play').className).toBe('interactive-primitive pressed focused outlined');
  vi.advanceTimersByTime(1000);
  expect(takeTold()).toEqual(timeline);
  expect(named('play').className).toBe('interactive-primitive focused outlined');
});

// `NO_VALUE` stands for a game that has not answered. The class names leave the unknown state out
// and still appear, although `isDisabled` already treats such a control as disabled.
test('a control has its own look before the game tells whether it is disabled', () => {
  const disabled = createFacet<boolean>({ initialValue: NO_VALUE });
  showScreen(<Control name="play" className="wide" disabled={disabled} />);
  expect(named('play').className).toBe('interactive-primitive wide');
  disabled.set(true);
  expect(named('play').className).toContain('interactive-primitive wide interactive-primitive-disabled');
});

// With the timers held, the 10 ms between the start of a press and its action don't run out by
// themselves. The expected lists show that an action has run by the time the next input is
// handled.
test('each press acts before the next one, however slow the timers are', () => {
  holdTimers();
  showScreen(
    <>
      <Shortcut options={{ button: GamepadButton.B }} onClick={() => tell('back')} />
      <Control name="play" onPressChanged={undefined} onFocusChanged={undefined} />
    </>,
  );
  pressGamepad('DOWN', 'A', 'A', 'B');
  expect(takeTold()).toEqual(['play clicked', 'play clicked', 'back']);

  // a second tap may begin before the first one has become a click
  switchDevice(InputMethod.TOUCH);
  named('play').click();
  // This event carries no finger, so `touchmove` finds no holder and must leave the waiting click
  // alone.
  named('play').dispatchEvent(new TouchEvent('touchmove', { bubbles: true }));
  named('play').click();
  // It has no finger either: the control's own handler returns after `beginClick`, yet the second
  // click must have acted by now.
  named('play').dispatchEvent(new TouchEvent('touchstart', { bubbles: true }));
  expect(takeTold()).toEqual(['play clicked', 'play clicked']);
});

// The action of a press must use the list that was on the screen when the player pressed, even if
// a newer one arrives while the action still waits.
test.each([false, true])('a press is for what the player saw, delayed: %s', (delayedClick) => {
  holdTimers();
  const setWorlds = (...worlds: string[]) => testEngine.setFacet('worlds', worlds);
  const Worlds = ({ definition }: { definition: SharedFacetDefinition<string[]> }) => {
    const worlds = useSharedFacet(definition);
    // The callback removes whatever is first in the list at the time it runs, so running it after
    // the update would remove "new" and not "old".
    const removeFirst = useFacetCallback(
      ([first, ...others]) =>
        () => {
          tell(`${first} removed`);
          setWorlds(...others);
        },
      [],
      [worlds],
    );
    return (
      <Control name="remove" onClick={removeFirst} delayedClick={delayedClick} onPressChanged={undefined}>
        <fast-text text={useFacetMap(String, [], [worlds])} />
      </Control>
    );
  };
  // Two definitions with the same name give two controls fed by one value of the game, and both
  // must end up showing the same.
  const definitions = [sharedFacet<string[]>('worlds'), sharedFacet<string[]>('worlds')] as const;
  setWorlds('old', 'middle');
  showScreen(
    <>
      <Worlds definition={definitions[0]} />
      <Worlds definition={definitions[1]} />
    </>,
  );
  pressGamepad('DOWN', 'A');
  // Discards the focus entries; the removal itself is still waiting for its timer.
  takeTold();
  // The arriving list makes the waiting action run first, on "old, middle". That action sets the
  // list to "middle", which must not be overwritten by the three worlds whose delivery set it off.
  setWorlds('new', 'old', 'middle');
  expect(takeTold()).toEqual(['old removed']);
  // the game's answer is newer than what it was about to say
  expect(named('remove').parentElement?.textContent).toBe('middlemiddle');
});

test('what leads away acts once until the game answers or the player does something else', () => {
  holdTimers();
  const Screen = () => {
    const { push, goBack } = useRouterApi();
    const lead = (name: string) => () => {
      tell(name);
      push(`/${name}`);
    };
    return (
      <>
        <Shortcut options={{ button: GamepadButton.B }} onClick={goBack} />
        <Control name="play" onClick={lead('play')} />
        <Control name="edit" onClick={lead('edit')} />
        <Control name="mark" onClick={() => tell('mark')} />
      </>
    );
  };
  showScreen(<Screen />);
  switchDevice(InputMethod.MOUSE);
  // Keeps `push` unanswered, so that the clicks below fall between the request and the new screen.
  testEngine.answersLater = true;
  onTestFinished(() => {
    testEngine.answersLater = false;
  });
  // A scripted `click()` sends no `mousedown` or `mouseup`, so no pressed or released entries mix
  // with the names.
  const click = (...names: string[]) => {
    takeTold();
    for (const name of names) named(name).click();
    return takeTold();
  };
  // The first "play" changes the departure and remembers it, so the second is dropped. "edit" is
  // another control and acts, after which its own repeat is dropped too.
  expect(click('play', 'play', 'edit', 'edit')).toEqual(['play', 'edit']);
  // "mark" leads nowhere, so its departure stays the same and both clicks count. It has also
  // become the control that acted last, which lets "edit" act again.
  expect(click('mark', 'mark', 'edit')).toEqual(['mark', 'mark', 'edit']);
  // Going back by gamepad counts as something else that the player does: "edit" acts once more,
  // and its repeat is dropped again.
  testEngine.send('engine:gamepad:onPress', gamepadButtonsByEngineIndex.indexOf(GamepadButton.B));
  expect(click('edit', 'edit')).toEqual(['edit']);
});

test('a screen that has been left takes no more presses', () => {
  holdTimers();
  showScreen(<Control name="add" onFocusChanged={undefined} />);
  switchDevice(InputMethod.MOUSE);
  named('add').click();
  // The route no longer matches while the element can still be found, so `act` returns before it
  // calls the action.
  world.read('core.router').history.push('/list');
  named('add').click();
  expect(takeTold()).toEqual(['add clicked']);
});

// A mouse move reaches the inner control first and then bubbles to the one around it. Both become
// hovered, but the inner one has put the event into `takenMoves`, so the outer one doesn't take
// the focus.
test('of controls inside each other, the mouse focuses the innermost', async () => {
  showScreen(
    <>
      <Control name="play" />
      <Control name="panel" style={{ width: '300px' }}>
        <Control name="link" />
        <Control name="locked" disabled />
      </Control>
    </>,
  );
  takeTold();
  await userEvent.hover(named('link'));
  // A second move inside the same control adds no entries: it is hovered and focused already.
  await userEvent.hover(named('link'), { position: { x: 9, y: 9 } });
  expect(takeTold()).toEqual(['link hovered', 'play blurred', 'link focused', 'panel hovered']);
  await hear('link');
  // A disabled control returns before it takes the move, so "panel" becomes the innermost. It was
  // hovered all along, hence no second "panel hovered".
  await userEvent.hover(named('locked'));
  expect(takeTold()).toEqual(['link left', 'link blurred', 'panel focused']);
  await hear('panel');
});

test('a control that the focus brings is read, also when it scrolls away from under a resting mouse', async () => {
  showScreen(
    <>
      <Control name="play" />
      <Control name="info" />
    </>,
  );
  pressGamepad('DOWN', 'DOWN');
  // The mouse had not hovered "info", so `mouseleave` must not stop the reading that the gamepad's
  // focus has started.
  named('info').dispatchEvent(new MouseEvent('mouseleave'));
  await hear('info');
});

test('the mouse hovers, focuses and clicks at once', async () => {
  const sounds = { soundEffectHovered: 'hover', soundEffectFocused: 'focus', soundEffectPressed: 'press' };
  const onClickSecondary = () => tell('secondary');
  showScreen(
    <>
      <Control name="play" onGamepadOrKeyboardSelect={() => tell('selected')} />
      <Control name="info" {...sounds} onClickSecondary={onClickSecondary} />
      <Control name="quit" disabled />
    </>,
  );
  // The first control gets the focus when the screen appears, before any input.
  expect(takeTold()).toEqual(['play focused']);
  await userEvent.hover(named('info'));
  expect(takeTold()).toEqual(['info hovered', 'play blurred', 'info focused']);
  // "info" has the focus, but "focused" is missing because the mouse was the last input.
  expect(named('info').className).toBe('interactive-primitive hovered');
  await userEvent.click(named('info'));
  // A mouse needs no delay: `mousedown` shows the press, `mouseup` ends it, and the click acts at
  // once.
  expect(takeTold()).toEqual(['info pressed', 'info released', 'info clicked']);
  expect(played).toEqual(['hover', 'focus', 'press']);
  // The right button runs `onClickSecondary` and skips the pressed look, so neither "pressed" nor
  // "released" is told.
  await userEvent.click(named('info'), { button: 'right' });
  expect(takeTold()).toEqual(['secondary']);

  // `force` skips the checks that the test library makes before it clicks. The disabled control
  // tells nothing, and the focus stays on "info", which is merely left.
  await userEvent.click(named('quit'), { force: true });
  expect(takeTold()).toEqual(['info left']);
  expect(named('quit').className).toBe('interactive-primitive interactive-primitive-disabled disabled');
  // The mouse runs `onClick`, although this control has a separate action for keys and gamepad.
  await userEvent.click(named('play'));
  expect(takeTold()).toContain('play clicked');

  const cursor = () => getComputedStyle(named('play')).cursor;
  expect(cursor()).toBe('pointer');
  pressGamepad('DOWN');
  expect(cursor()).toBe('none');
});

// The first click removes the dialog, so the second one of the pair lands on "play", which lay
// under it.
test('a double click presses one control, and not the one behind it', async () => {
  showScreen(
    <>
      <Control name="play" />
      <Control
        name="dialog"
        style={{ position: 'absolute', top: '0', width: '100px', height: '40px' }}
        onClick={() => named('dialog').remove()}
      />
    </>,
  );
  await userEvent.dblClick(named('dialog'));
  expect(takeTold()).not.toContain('play clicked');
  // On a control that stays in place, both clicks of a double click count.
  await userEvent.dblClick(named('play'));
  expect(takeTold().filter((what) => what === 'play clicked')).toHaveLength(2);
});

test('a tap clicks; a finger that rests presses, one that moves does not', async () => {
  holdTimers();
  const onMouseDown = vi.fn();
  const disabled = createFacet({ initialValue: false });
  showScreen(
    <>
      <Control name="play" onMouseDown={onMouseDown} touchDetectionDelay={400} disabled={disabled} />
      <Control name="text" onClick={undefined} />
    </>,
  );
  // The tap ends before the 400 ms of detection, so the waiting start is dropped and the click
  // runs the press instead. That start has no event, hence the single call with `undefined`, even
  // after another second.
  await finger.tap(named('play'));
  await vi.waitFor(() => expect(told).toContain('play clicked'));
  vi.advanceTimersByTime(1000);
  expect(onMouseDown.mock.calls).toEqual([[undefined]]);

  onMouseDown.mockClear();
  // Another finger rests elsewhere, so the control has to follow its own finger by number.
  await finger.besideAnother(300, 400);
  await finger.down(named('play'));
  await vi.waitFor(() =>
    expect(onMouseDown).toHaveBeenCalledWith(expect.objectContaining({ clientX: 50, clientY: 20 })),
  );
  expect(named('play').className).toContain('pressed');
  // From 50, 20 to 50, 300 the larger distance is 280 px, far beyond the tolerance of 3, which
  // ends the pressed look.
  await finger.moveTo(50, 300);
  await vi.waitFor(() => expect(named('play').className).not.toContain('pressed'));
  await finger.up();

  await finger.down(named('play'));
  await vi.waitFor(() => expect(named('play').className).toContain('pressed'));
  await finger.cancel();
  await vi.waitFor(() => expect(named('play').className).not.toContain('pressed'));

  // the game disables it under the finger
  await finger.down(named('play'));
  await vi.waitFor(() => expect(named('play').className).toContain('pressed'));
  // The look has to end although `isDisabled` now holds, or the control would stay pressed after
  // the finger has gone.
  disabled.set(true);
  await finger.up();
  await vi.waitFor(() => expect(named('play').className).not.toContain('pressed'));
  disabled.set(false);

  onMouseDown.mockClear();
  await finger.down(named('play'));
  // The finger moves before the 400 ms are over, so the end replaces the waiting start and
  // `onMouseDown` isn't called later either.
  await finger.moveTo(50, 300);
  vi.advanceTimersByTime(1000);
  await finger.up();
  expect(onMouseDown).not.toHaveBeenCalled();

  await finger.down(named('text'));
  // `onPressChanged` is told as soon as the finger touches, before the detection delay.
  await vi.waitFor(() => expect(told).toContain('text pressed'));
  // 170 ms is past the default delay of 150, so the press has started; without `onClick` it still
  // doesn't show in the class names.
  vi.advanceTimersByTime(170);
  expect(named('text').className).not.toContain('pressed');
  await finger.up();

  // the page is read aloud, so a finger explores it
  await finger.tap(named('text'));
  await vi.waitFor(() => expect(told).toContain('text focused'));
  await hear('text');
});

test('focus by gamepad and keys is read aloud, with the shortcuts there', async () => {
  showScreen(
    <NarrationGroup text="Worlds">
      <Shortcut
        options={{ button: GamepadButton.X, inputLegend: 'Delete' }}
        onClick={() => tell('deleted')}
      />
      <Shortcut options={{ button: GamepadButton.B, inputLegend: 'Back' }} onClick={() => {}} />
      <Control name="first" />
      <Control name="second" />
      <Control name="silent" narrationText={false} />
    </NarrationGroup>,
  );
  // The group's name comes before the first control only. "Back" has a legend as well, but the
  // pattern leaves no room for it in the speech.
  await hear(/^Worlds \. first \. [^:]+: Delete \. $/);
  pressGamepad('DOWN');
  await hear(/^second \. [^:]+: Delete \. $/);
  pressGamepad('DOWN');
  // A control with `narrationText={false}` has its group read, here without the shortcuts.
  await hear(/^Worlds$/);
  pressGamepad('X');
  expect(told).toContain('deleted');
});

test.each([
  ['by a finger, what changes around the control heard last', InputMethod.TOUCH, 'title', 'title changed'],
  ['by a finger, what changes at it', InputMethod.TOUCH, 'first', 'first changed'],
  ['by a gamepad, the next control', InputMethod.GAMEPAD, 'title', 'second'],
] as const)('when the page moves the focus on, players hear %s', async (_, method, changing, text) => {
  // Facets let a test change a text after it has been read, without rendering the screen again.
  const texts = {
    title: createFacet({ initialValue: 'title' }),
    first: createFacet({ initialValue: 'first' }),
  };
  let setFocus: SetFocus | undefined;
  // Hands `setFocus` from the context to the test, which then moves the focus by alias as the page
  // would.
  function Probe() {
    setFocus = useSetFocus();
    return null;
  }
  showScreen(
    <>
      <Probe />
      <NarrationGroup text={texts.title}>
        <Control name="first" narrationText={texts.first} />
      </NarrationGroup>
      <Control name="second" gamepadAlias="second" />
    </>,
  );
  await hear('title . first');
  switchDevice(method);
  holdTimers();
  texts[changing].set(`${changing} changed`);
  setFocus?.('second');
  // Gives delayed readings time to come out; the exact list then shows that one followed and not
  // two.
  vi.advanceTimersByTime(1000);
  expect(spoken).toEqual(['title . first', text]);
});

test('only enabled and shown controls count as focusable', () => {
  const [disabled, hidden] = [createFacet({ initialValue: false }), createFacet({ initialValue: false })];
  const numbers: number[] = [];
  // Nested counters push to one list, so a change inside the inner one gives a number from both.
  function Counted({ children }: PropsWithChildren) {
    const { numberOfChildFocusables, onChildFocusableMounted } = useChildFocusables();
    useFacetEffect((count) => void numbers.push(count), [], [numberOfChildFocusables]);
    return (
      <ChildFocusableMountedProvider onChildFocusableMounted={onChildFocusableMounted}>
        {children}
      </ChildFocusableMountedProvider>
    );
  }
  showScreen(
    <Counted>
      <Control name="skipped" nonFocusable />
      <Counted>
        <Control name="changing" disabled={disabled} hidden={hidden} />
      </Counted>
    </Counted>,
  );
  const countsAfter = (change: () => void) => {
    // The array is emptied in place because the counters hold on to it. Sorting makes the result
    // independent of which counter reports first.
    numbers.length = 0;
    change();
    return numbers.sort().join();
  };
  // The inner count falls from 1 to 0 and the outer from 2 to 1. "skipped" stays in the outer
  // count: `nonFocusable` has no influence here.
  expect(countsAfter(() => disabled.set(true))).toBe('0,1');
  // Already out of the count by being disabled, the control changes nothing when it is hidden too,
  // nor when it is enabled while hidden. It returns once both are false.
  expect(countsAfter(() => hidden.set(true))).toBe('');
  expect(countsAfter(() => disabled.set(false))).toBe('');
  expect(countsAfter(() => hidden.set(false))).toBe('1,2');
});
