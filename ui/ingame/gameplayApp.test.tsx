/*
 * Tests the whole gameplay page against a simulated world: how a throwing screen is replaced and
 * later left, and when the paint reports go out. Fake timers drive both, so each wait is an exact
 * step of the clock.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sentByPage, sentEvents } from '../../host/testing/engine';
import { showPage, world } from '../../host/testing/showScreen';
import { breakInBed } from '../../host/ui/world/bedtime';
import { gameplay } from '../../host/ui/world/gameplay';
import { WORLD_PATH } from '../../host/ui/world/worldView';
import { GameplayApp } from './gameplayApp';

const history = () => world.read('core.router').history;
const shownText = () => document.body.textContent;

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  // Empties the shared array in place, so reports from an earlier test are not counted.
  sentEvents.length = 0;
  showPage(<GameplayApp />, gameplay(world).values);
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

test('a screen that throws is explained, and left after a while', () => {
  history().replace(WORLD_PATH);
  const { translate } = world.read('core.locale');
  const setTranslate = (next: typeof translate) =>
    world.change('core.locale', (locale) => {
      locale.translate = next;
    });
  // Must come before the push, so that the bedtime screen throws when it first renders.
  setTranslate(breakInBed(translate));
  history().push('/gameplay/bedtime');
  expect(shownText()).toContain('Something went wrong');
  expect(shownText()).toContain('This screen has stopped working');
  expect(sentByPage('core:exception')).toEqual([[]]);

  // Restored before the screen is opened again, or the second visit would fail too.
  setTranslate(translate);
  vi.advanceTimersByTime(40_000);
  expect(history().list.map(({ pathname }) => pathname)).toEqual([WORLD_PATH]);
  vi.advanceTimersByTime(20);
  history().push('/gameplay/bedtime');
  expect(shownText()).toContain('Leave bed');
  expect(shownText()).not.toContain('Something went wrong');
});

test('reports the first paint at once, and the meaningful one with the buttons', () => {
  const reports = () =>
    ['core:telemetry:firstContentfulPaint', 'core:telemetry:firstMeaningfulPaint'].map(
      (name) => sentByPage(name).length,
    );
  history().replace(WORLD_PATH);
  vi.advanceTimersByTime(100);
  expect(reports()).toEqual([0, 0]);
  history().push('/gameplay/death');
  // Start takes 0 ms, then the overlay and the prompt 500 ms each, so the buttons arrive at 1000
  // ms. At 999 only the first paint is reported.
  vi.advanceTimersByTime(999);
  expect(reports()).toEqual([1, 0]);
  vi.advanceTimersByTime(100);
  expect(reports()).toEqual([1, 1]);
});
