/*
 * Checks when deferred parts reach the page, by drawing small trees into one shared box and
 * comparing its text as a fake clock advances. No frame passes until a test moves that clock, so
 * the state before the first turn can be read too. `Loading` adds its word while the provider
 * defers, which shows the end of that phase in the same text. `show` keeps the function that takes
 * the tree down for the hook after each test.
 */
import { useEffect } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { render } from '../renderer/render';
import { Mount } from './components';
import {
  DeferredMount,
  DeferredMountConfigProvider,
  DeferredMountProvider,
  DeferredMountWithCallback,
  PauseMountProvider,
  useIsDeferring,
  useIsPaused,
  useNotifyMountComplete,
} from './deferredMount';
import { useFacetMap, useFacetUnwrap } from './hooks';
import { createFacet } from './values';

const box = document.createElement('div');
let unmount = () => {};
const show = (element: React.ReactNode) => {
  unmount = render(element, box);
};
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  // The tree leaves while the fake clock it was drawn under is still installed.
  unmount();
  vi.useRealTimers();
});

const Loading = () => (
  <fast-text text={useFacetMap((isDeferring) => (isDeferring ? 'loading ' : ''), [], [useIsDeferring()])} />
);

test('parts mount in the next frame, and the screen knows when the first ones are there', () => {
  const hasMore = createFacet({ initialValue: false });
  show(
    <DeferredMountProvider>
      <Loading />
      <DeferredMount>a</DeferredMount>
      <DeferredMount>b</DeferredMount>
      <Mount when={hasMore}>
        <DeferredMount>c</DeferredMount>
      </Mount>
    </DeferredMountProvider>,
  );
  expect(box.textContent).toBe('loading ');
  vi.advanceTimersToNextFrame();
  expect(box.textContent).toBe('ab');
  hasMore.set(true);
  // A part added later waits for a frame too, yet 'loading ' stays away: deferring ends once per
  // provider.
  expect(box.textContent).toBe('ab');
  vi.advanceTimersToNextFrame();
  expect(box.textContent).toBe('abc');
});

test('a long list is ready when it fills the window', () => {
  const style = { height: '100px' };
  const parts = Array.from({ length: 100 }, (_, index) => index);
  // Detached, the box would have no layout: widths would be 0 and `isInWindow` would answer
  // undefined.
  document.body.append(box);
  show(
    <DeferredMountProvider>
      <Loading />
      {parts.map((part) => (
        <DeferredMount key={part}>
          <fast-div style={style}>row</fast-div>
        </DeferredMount>
      ))}
    </DeferredMountProvider>,
  );
  vi.advanceTimersToNextFrame();
  expect(box.textContent).toMatch(/^(row)+$/);
  expect(box.offsetHeight).toBeGreaterThan(window.innerHeight);
  // Places still waiting are texts, not elements, so this counts mounted rows alone.
  expect(box.childElementCount).toBeLessThan(100);
  vi.advanceTimersByTime(5000);
  expect(box.childElementCount).toBe(100);
  box.remove();
});

test.each([
  ['without a provider', <DeferredMount key="part">now</DeferredMount>],
  [
    'where deferring is switched off',
    <DeferredMountConfigProvider key="config" config={{ forceImmediateMount: true }}>
      <DeferredMountProvider>
        <DeferredMount>now</DeferredMount>
      </DeferredMountProvider>
    </DeferredMountConfigProvider>,
  ],
])('%s a part mounts at once', (_where, element) => {
  // `Loading` stands outside the provider here, so it reads the default false and adds no text.
  show([<Loading key="loading" />, element]);
  expect(box.textContent).toBe('now');
});

let complete = () => {};
const Measured = ({ atOnce = false }) => {
  const notify = useNotifyMountComplete();
  useEffect(() => {
    if (atOnce) notify();
    else complete = notify;
  }, [atOnce, notify]);
  return 'measured ';
};

test('a part that measures itself holds the others until it is done or gone', () => {
  const isShown = createFacet({ initialValue: true });
  show(
    <DeferredMountProvider>
      <DeferredMountWithCallback>
        <Measured atOnce />
      </DeferredMountWithCallback>
      <DeferredMountWithCallback>
        <Measured />
      </DeferredMountWithCallback>
      <Mount when={isShown}>
        <DeferredMountWithCallback>never done </DeferredMountWithCallback>
      </Mount>
      <DeferredMount>last</DeferredMount>
    </DeferredMountProvider>,
  );
  // 100 ms spans about six frames, so a part still absent is held back, not merely late.
  const afterFrames = () => {
    vi.advanceTimersByTime(100);
    return box.textContent;
  };
  expect(afterFrames()).toBe('measured measured ');
  complete();
  // The third part mounts on its turn but never reports, so 'last' waits behind it.
  expect(afterFrames()).toBe('measured measured never done ');
  // Unmounting runs the effect's cleanup, which reports completion in the part's stead.
  isShown.set(false);
  expect(afterFrames()).toBe('measured measured last');
});

test('a pause ends once and for all', () => {
  const paused = createFacet({ initialValue: true });
  const Paused = () => String(useIsPaused());
  const List = () => (
    <PauseMountProvider paused={useFacetUnwrap(paused) === true}>
      <Paused />
    </PauseMountProvider>
  );
  show(<List />);
  // The false is remembered in a ref, so the final true yields `true && !true`, which is false.
  const shown = [true, false, true].map((value) => {
    paused.set(value);
    return box.textContent;
  });
  expect(shown).toEqual(['true', 'false', 'false']);
});
