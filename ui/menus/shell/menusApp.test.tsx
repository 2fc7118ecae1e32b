/*
 * Opens the paths of the menus page and checks what holds for all of them: short paths lead to a
 * full one, a screen says its title and has a focus, and nothing stays behind when it goes. The
 * test of each path runs against an engine that answers at once and one that answers later. Lists
 * such as sentEvents, textsMissed and spoken are shared, so they are emptied before they are read.
 */
import { afterEach, beforeEach, expect, onTestFinished, test, vi } from 'vitest';
import { createFacet, type Facet } from '#runtime/facets/values';
import { sentByPage, sentEvents, testEngine } from '../../../host/testing/engine';
import { showMenus } from '../../../host/testing/showMenus';
import { spoken, world } from '../../../host/testing/showScreen';
import { holdTimers, passTime } from '../../../host/testing/time';
import { menusPaths } from '../../../host/ui/menusPaths';

const textsMissed: string[] = [];

beforeEach(() => {
  sentEvents.length = 0;
  textsMissed.length = 0;
});
// The engine outlives a test, so a failure in the second round would otherwise leave it answering
// late for the next one.
afterEach(() => {
  testEngine.answersLater = false;
});

test.each([
  ['/', '/create-new-world/general'],
  ['/play', '/play/all'],
  ['/new-player-path', '/new-player-path/mode'],
  ['/profile?from=inbox', '/profile/overview?from=inbox'],
  ['/edit-velkor-world/71', '/edit-velkor-world/71/general'],
])('%s leads to %s', (path, shown) => {
  showMenus(path);
  // Looks at the first entry of the history, so a short path has to be replaced, not followed by a
  // second entry. The query must survive: "/profile?from=inbox" becomes
  // "/profile/overview?from=inbox".
  const { pathname, search } = world.read('core.router').history.list[0] ?? {};
  expect(`${pathname}${search}`).toBe(shown);
});

/** Where a screen or a dialog has its title, or its only text. */
const titlePlaces =
  '.navigation-bar-center, .title-bar, .hero-message-title, .empty-state-wrapper > .text:first-child, .idle-dream-bubble, .progress-screen-message';

/**
 * Elements without a width are hidden and don't count, nor do empty ones.
 */
const titles = () =>
  [...document.querySelectorAll<HTMLElement>(titlePlaces)]
    .filter(({ offsetWidth, textContent }) => offsetWidth > 0 && textContent)
    .map(({ textContent }) => textContent);

/** As they come of a value that is missing. */
const BROKEN_KEY = /undefined|null|NaN|object|\.\.|\.$/;

test.each([...menusPaths.values()])('%s opens and tells where the player is', async (path) => {
  holdTimers();
  const reload = showMenus('/sign-in', (key) => textsMissed.push(key));
  const { history } = world.read('core.router');
  for (const answersLater of [false, true]) {
    testEngine.answersLater = answersLater;
    spoken.length = 0;
    history.push(path);
    await vi.waitFor(() => {
      // One title that was heard is enough. With no title on the screen yet this is false, and
      // waitFor tries again.
      const isTold = titles().some((title) => spoken.join(' ').includes(title));
      expect(isTold, `“${spoken.join('” “')}” tells none of “${titles().join('” “')}”`).toBe(true);
    });
    expect(
      document.querySelector('.focused, .focus-outline-visible, [data-testid=empty-focusable]'),
    ).not.toBeNull();
    expect(sentByPage('core:exception')).toEqual([]);
    // A key such as "menu.undefined.title" or "menu." fails here, while "menu.title" passes even
    // if it has no text.
    expect(textsMissed.filter((key) => BROKEN_KEY.test(key))).toEqual([]);
    history.goBack();
    await vi.waitFor(() => expect(titles()).toEqual([]));
    // what was the last to be heard isn't said again
    reload();
  }
});

/** Counts what a screen can leave behind when it goes; elements take their own listeners with them. */
function countRemains(): () => object {
  const kept = { observers: 0, listeners: 0 };
  // The method is replaced on the prototype that facets share, so facets made elsewhere are
  // counted too.
  const facets = Object.getPrototypeOf(createFacet({ initialValue: 0 })) as Facet<unknown>;
  const { observe } = facets;
  vi.spyOn(facets, 'observe').mockImplementation(function (this: Facet<unknown>, listener) {
    const stop = observe.call(this, listener);
    // Goes from 1 to 0 with the first stop, so that further calls take nothing more off the count.
    let remains = 1;
    kept.observers += remains;
    return () => {
      stop();
      kept.observers -= remains;
      // a second call stops nothing
      remains = 0;
    };
  });
  for (const target of [window, document, document.body]) {
    const { addEventListener, removeEventListener } = target;
    vi.spyOn(target, 'addEventListener').mockImplementation((...listener: unknown[]) => {
      kept.listeners += 1;
      Reflect.apply(addEventListener, target, listener);
    });
    vi.spyOn(target, 'removeEventListener').mockImplementation((...listener: unknown[]) => {
      kept.listeners -= 1;
      Reflect.apply(removeEventListener, target, listener);
    });
  }
  // Hands out a copy each time. With the object itself, an earlier count would change along with
  // the later one and always seem equal.
  return () => ({ ...kept, elements: document.querySelectorAll('*').length });
}

test('the way through many screens and back leaves nothing behind', async () => {
  // Puts the methods of window, document and body back even if the test fails; they are shared
  // with whatever runs next.
  onTestFinished(() => void vi.restoreAllMocks());
  holdTimers();
  const remains = countRemains();
  showMenus('/sign-in');
  const { history } = world.read('core.router');
  const everyFourth = [...menusPaths.values()].filter((_path, index) => index % 4 === 0);
  // At rest means that the counts are the same before and after some time has passed; until then
  // it tries again.
  const comeToRest = () =>
    vi.waitFor(async () => {
      const before = remains();
      await passTime();
      expect(remains()).toEqual(before);
    });
  const goThroughAndBack = async () => {
    for (const path of everyFourth) history.push(path);
    await comeToRest();
    // Nothing is awaited in this loop, so it ends only because goBack shortens the list at once.
    while (history.list.length > 1) history.goBack();
    await comeToRest();
  };
  // what is there from the first visit on may stay
  await goThroughAndBack();
  // The second round is measured against this, so only what grows with every visit makes the test
  // fail.
  const afterFirst = remains();
  await goThroughAndBack();
  expect(remains()).toEqual(afterFirst);
});
