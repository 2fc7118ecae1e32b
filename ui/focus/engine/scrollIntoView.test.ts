/*
 * Checks where scrolls end, how they get there and that they can be stopped. The distances come
 * from measured boxes, so the tests need an environment with real layout. Time is faked: a scroll
 * moves only when a test advances frames. Positions are compared as pairs, the inner list's top
 * first, then the outer list's left.
 */
import { beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { FocusNodeType, ScrollAxis } from '../enums';
import { scrollIntoView } from './scrollIntoView';
import type { ItemNode, LandmarkNode, LandmarkScrollOptions } from './tree';

const add = (parent: Element, style: string): HTMLElement => {
  const element = parent.appendChild(document.createElement('div'));
  element.style.cssText = style;
  return element;
};

/** A box of 20 pixels at 500, 600 inside a list that scrolls down, inside one that scrolls to the side. */
function createLists(options: LandmarkScrollOptions = {}) {
  const outer = add(document.body, 'width: 100px; height: 100px; overflow: auto');
  onTestFinished(() => outer.remove());
  const inner = add(outer, 'width: 1000px; height: 80px; overflow: auto');
  // Positioned, so that the box inside counts its 500 and 600 from this corner.
  const content = add(inner, 'position: relative; height: 1000px');
  const box = add(content, 'position: absolute; left: 500px; top: 600px; width: 20px; height: 20px');
  const state = { disabled: false, hidden: false };
  const landmark = (id: number, ref: Element, scrollAxis: ScrollAxis): LandmarkNode => ({
    ...state,
    ...options,
    type: FocusNodeType.LANDMARK,
    id,
    ref,
    scrollAxis,
    focusControlDisabled: false,
    isGrid: false,
  });
  const landmarks = [landmark(2, inner, ScrollAxis.VERTICAL), landmark(3, outer, ScrollAxis.HORIZONTAL)];
  const item: ItemNode = { ...state, type: FocusNodeType.ITEM, id: 4, ref: box };
  return { item, landmarks, places: () => [inner.scrollTop, outer.scrollLeft] };
}

/** Half a second, longer than a scroll takes. */
const passFrames = (each = () => {}) => {
  for (let frame = 0; frame < 30; frame += 1) {
    vi.advanceTimersToNextFrame();
    each();
  }
};

beforeEach(() => void vi.useFakeTimers());

test('a focused box comes to the middle of every list around it, on the way through the places between', () => {
  const { item, landmarks, places } = createLists();
  const seen = new Set<number | undefined>();
  scrollIntoView(item, landmarks, false);
  passFrames(() => seen.add(places()[0]));
  // Down 600 + (20 - 80) / 2 = 570, to the side 500 + (20 - 100) / 2 = 460.
  expect(places()).toEqual([570, 460]);
  // A jump would not pass through this many different places.
  expect(seen.size).toBeGreaterThan(10);
});

test('a box may ask for the start of the list, a list for some room before it', () => {
  const { item, landmarks, places } = createLists({ scrollIntoViewOffset: -10 });
  scrollIntoView({ ...item, scrollAlign: 'start' }, landmarks, true);
  vi.advanceTimersToNextFrame();
  // The start needs no centring, so only the offset counts: 600 - 10 and 500 - 10. An instant
  // scroll has a duration of 0 and ends in its first frame.
  expect(places()).toEqual([590, 490]);
  // a few pixels are not worth a scroll
  scrollIntoView({ ...item, scrollAlign: 'start', scrollOffset: 4 }, landmarks, true);
  // The box now lies 10 pixels from the start; 10 - 10 + 4 leaves 4, less than the least distance
  // of 5.
  passFrames();
  expect(places()).toEqual([590, 490]);
});

test('of a box that is longer than the list the start is shown', () => {
  const { item, landmarks, places } = createLists();
  (item.ref as HTMLElement).style.height = '200px';
  scrollIntoView(item, landmarks, true);
  vi.advanceTimersToNextFrame();
  // 200 - 80 is above 0, so nothing is taken off for centring and the distance stays 600.
  expect(places()[0]).toBe(600);
});

test('a stopped scroll stays where it is', () => {
  const { item, landmarks, places } = createLists();
  const stop = scrollIntoView(item, landmarks, false);
  // Three frames are about 48 of the 300 milliseconds, so the scroll is still under way.
  for (let frame = 0; frame < 3; frame += 1) vi.advanceTimersToNextFrame();
  stop();
  const stopped = places();
  passFrames();
  expect(places()).toEqual(stopped);
  // Both bounds together show that the stop came midway, not before the first step or after the
  // last.
  expect(stopped[0]).toBeGreaterThan(0);
  expect(stopped[0]).toBeLessThan(570);
});
