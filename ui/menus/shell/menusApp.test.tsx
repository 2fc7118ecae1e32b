import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sentByPage, sentEvents, testEngine } from '../../../host/testing/engine';
import { pressGamepad, report, showPage, spoken, world } from '../../../host/testing/showScreen';
import { menusPaths } from '../../../host/ui/menusPaths';
import { toHistoryEntry } from '../../../host/ui/navigationHistory';
import { everything } from '../../../host/ui/world/everything';
import { MenusApp } from './menusApp';

const textsMissed: string[] = [];

beforeEach(() => {
  sentEvents.length = 0;
  textsMissed.length = 0;
});
afterEach(() => {
  testEngine.answersLater = false;
});

function showMenus(path: string): void {
  const did = (what: string) => void textsMissed.push(what);
  const { values } = everything(world, testEngine, { ...report, did }, () => {});
  const { history } = values['core.router'];
  Object.assign(history, { list: [toHistoryEntry(path)] });
  showPage(<MenusApp />, { ...values, 'core.animation': { screenAnimationEnabled: false } });
  world.change('core.screenReader', (reader) => {
    reader.isUITextToSpeechEnabled = true;
  });
  pressGamepad();
}

test.each([
  ['/', '/create-new-world/general'],
  ['/play', '/play/all'],
  ['/new-player-path', '/new-player-path/mode'],
  ['/profile?from=inbox', '/profile/overview?from=inbox'],
  ['/edit-velkor-world/71', '/edit-velkor-world/71/general'],
])('%s leads to %s', (path, shown) => {
  showMenus(path);
  const { pathname, search } = world.read('core.router').history.list[0] ?? {};
  expect(`${pathname}${search}`).toBe(shown);
});

/** Where a screen or a dialog has its title, or its only text. */
const titlePlaces =
  '.navigation-bar-center, .title-bar, .empty-state-panel > .text:first-child, .idle-dream-bubble, .progress-screen-message';

const titles = () =>
  [...document.querySelectorAll<HTMLElement>(titlePlaces)]
    .filter(({ offsetWidth, textContent }) => offsetWidth > 0 && textContent)
    .map(({ textContent }) => textContent);

/** As they come of a value that is missing. */
const BROKEN_KEY = /undefined|null|NaN|object|\.\.|\.$/;

test.each([...menusPaths.values()])('%s opens and tells where the player is', async (path) => {
  showMenus('/sign-in');
  const { history } = world.read('core.router');
  for (const answersLater of [false, true]) {
    testEngine.answersLater = answersLater;
    spoken.length = 0;
    history.push(path);
    await vi.waitFor(() => {
      const isTold = titles().some((title) => spoken.join(' ').includes(title));
      expect(isTold, `“${spoken.join('” “')}” tells none of “${titles().join('” “')}”`).toBe(true);
    });
    expect(document.querySelector('.focused, [data-testid=empty-focusable]')).not.toBeNull();
    expect(sentByPage('core:exception')).toEqual([]);
    expect(textsMissed.filter((key) => BROKEN_KEY.test(key))).toEqual([]);
    history.goBack();
    await vi.waitFor(() => expect(titles()).toEqual([]));
  }
});
