/*
 * Checks what stands in the page after something inside an error boundary throws, and when the
 * failed screen returns. `show` renders the boundary next to a fixed text, so one look at
 * `box.textContent` tells both what the boundary draws and whether its surroundings survived. The
 * tests break and mend the screen through `isBroken`, and play the game's part by setting the
 * router facet again. Time is faked, so countdowns and frames pass only when a test advances them.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sharedFacetDriver } from '#runtime/bridge/sharedFacetDriver';
import { Mount } from '#runtime/facets/components';
import { useFacetEffect, useFacetUnwrap } from '#runtime/facets/hooks';
import { SharedFacetDriverProvider, sharedFacet, useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet } from '#runtime/facets/values';
import { render } from '#runtime/renderer/render';
import { sentByPage, sentEvents, testEngine } from '../../host/testing/engine';
import { ErrorBoundary, type ErrorBoundaryProps, type ErrorComponentProps } from './errorBoundary';

const box = document.createElement('div');
const goBack = vi.fn();
/** The game answers a step back when it likes. */
const answer = () => testEngine.setFacet('core.router', testEngine.getFacet('core.router'));
const isBroken = createFacet({ initialValue: false });
let dismiss = () => {};
let unmount = () => {};

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  // The array is imported and shared, so it is emptied in place.
  sentEvents.length = 0;
  isBroken.set(false);
  testEngine.setFacet('core.router', { history: { goBack } });
});
afterEach(() => {
  // Comes first, so that the tree is taken down while the faked timers it has used are still in
  // place.
  unmount();
  vi.useRealTimers();
  vi.restoreAllMocks();
  // The same mock serves the whole module; without this, its calls would add up from test to test.
  goBack.mockClear();
});

function Screen() {
  if (useFacetUnwrap(isBroken)) throw new Error('broken screen');
  return <fast-div>screen</fast-div>;
}
/**
 * The boundary passes no `errorMessage`, so the default is what the tests see. `onDismiss` is
 * handed out through `dismiss` so that a test can call it from outside the tree.
 */
function Sorry({ errorMessage = 'sorry', onDismiss }: ErrorComponentProps) {
  dismiss = onDismiss;
  return <fast-div>{errorMessage}</fast-div>;
}
const show = (props: ErrorBoundaryProps, content = <Screen />) => {
  unmount = render(
    <SharedFacetDriverProvider value={sharedFacetDriver}>
      <ErrorBoundary {...props}>{content}</ErrorBoundary>
      <fast-div> and the rest</fast-div>
    </SharedFacetDriverProvider>,
    box,
  );
};

test('a screen that throws is replaced, reported once, and left by itself', () => {
  show({ errorComponent: Sorry });
  isBroken.set(true);
  expect([box.textContent, sentByPage('core:exception')]).toEqual(['sorry and the rest', [[]]]);

  vi.advanceTimersByTime(30_000);
  // News from the router starts the countdown of 40,000 ms again. The next 39,999 ms therefore end
  // at 69,999 without a step back, and the step comes within the 300 after that.
  answer();
  vi.advanceTimersByTime(39_999);
  expect(goBack).not.toHaveBeenCalled();
  vi.advanceTimersByTime(300);
  // The step has been taken, but the error stays until the game answers or 1000 ms have gone by.
  expect([goBack.mock.calls.length, box.textContent]).toEqual([1, 'sorry and the rest']);
  isBroken.set(false);
  answer();
  // Enough for the one frame that the boundary waits after the answer.
  vi.advanceTimersByTime(20);
  expect(box.textContent).toBe('screen and the rest');

  // The rebuilt screen is caught and reported like the first one, which makes two events.
  isBroken.set(true);
  expect([box.textContent, sentByPage('core:exception').length]).toEqual(['sorry and the rest', 2]);
});

test('the error component can leave earlier, each call one step back', () => {
  show({ errorComponent: Sorry, dismissTimeout: Number.POSITIVE_INFINITY });
  isBroken.set(true);
  vi.advanceTimersByTime(1e8);
  expect(goBack).not.toHaveBeenCalled();
  // Mended before the page is rebuilt, or the screen would throw again at once.
  isBroken.set(false);
  dismiss();
  dismiss();
  answer();
  vi.advanceTimersByTime(20);
  expect([goBack.mock.calls.length, box.textContent]).toEqual([2, 'screen and the rest']);
});

test('an error component that throws itself does not keep the page from coming back', () => {
  show({
    errorComponent: () => {
      throw new Error('broken error component');
    },
    dismissTimeout: 1000,
  });
  isBroken.set(true);
  // The inner catcher draws nothing in place of the broken component, while the host around it
  // keeps its countdown.
  expect(box.textContent).toBe(' and the rest');
  isBroken.set(false);
  vi.advanceTimersByTime(1000);
  answer();
  vi.advanceTimersByTime(20);
  expect(box.textContent).toBe('screen and the rest');
});

test('a game that cannot go back does not keep the page from coming back', () => {
  show({ errorComponent: Sorry });
  isBroken.set(true);
  isBroken.set(false);
  testEngine.setFacet('core.router', {});
  // Without a history the call throws, but the limit of 1000 ms has been set just before it and
  // still brings the page back.
  expect(dismiss).toThrow();
  vi.advanceTimersByTime(1000);
  expect(box.textContent).toBe('screen and the rest');
});

test('an effect that fails at once takes its screen along, one that has run keeps it', () => {
  const world = sharedFacet<{ name?: string }>('world');
  const open = createFacet({ initialValue: true });
  function World() {
    useFacetEffect(({ name }) => void (name as string).trim(), [], [useSharedFacet(world)]);
    return 'world';
  }
  const content = (
    <Mount when={open}>
      <World />
    </Mount>
  );
  testEngine.setFacet('world', { name: 'Ada' });
  show({ errorComponent: Sorry }, content);
  // `name` is now missing, so the effect throws on `trim`; having run once with 'Ada', it leaves
  // its screen standing.
  testEngine.setFacet('world', {});
  expect(box.textContent).toBe('world and the rest');
  open.set(false);
  // Mounted anew, the effect fails on its very first run, and the boundary takes over.
  open.set(true);
  expect(box.textContent).toBe('sorry and the rest');
});

test('without an error component errors pass', () => {
  show({});
  isBroken.set(true);
  // With nothing to catch the error, React removes the whole root, including the text beside the
  // boundary.
  expect([box.textContent, sentByPage('core:exception')]).toEqual(['', []]);
});
