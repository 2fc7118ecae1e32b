/*
 * Runs the whole page shell against a test engine that plays the game's part. A test first lays
 * down a history, because the shell reads its starting path from there, then renders three small
 * routes through show. Outcomes are read from the visible text, the history's paths and the events
 * the page sent. The container, the engine and the document are shared by the tests, so the game's
 * values are delivered before each one, and the rendering and its styles are cleared away after
 * it.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createModal } from '#controls/modal/modalManager';
import type { ErrorComponentProps } from '#router/errorBoundary';
import { Route } from '#router/route';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { useFacetUnwrap } from '#runtime/facets/hooks';
import { createFacet } from '#runtime/facets/values';
import { render } from '#runtime/renderer/render';
import { sentByPage, testEngine } from '../../host/testing/engine';
import { keepHistory } from '../../host/ui/navigationHistory';
import { AppShell, type AppShellProps } from './appShell';

/**
 * One valid value for each facet the page waits for. The order counts in the first test, which
 * delivers them one by one and expects an empty page until the last; the test of wrong values
 * takes its right values from here, too.
 */
const gameValues: Readonly<Record<string, unknown>> = {
  'core.locale': {
    locale: 'en_US',
    translate: () => null,
    translateWithParameters: () => null,
    formatDate: String,
    getHowLongAgoAsString: String,
  },
  'core.splitScreen': {
    numActivePlayers: 1,
    splitScreenDirection: 0,
    splitScreenPosition: 0,
    isPrimaryUser: true,
  },
  'core.safeZone': { safeAreaX: 1, safeAreaY: 1, screenPositionX: 0, screenPositionY: 0 },
  'core.deviceInformation': {
    platform: Platform.DOV32,
    inputMethods: [2, 4, 0],
    guiScaleModifier: 0,
    pixelsPerMillimeter: 6.4,
  },
  'core.animation': { screenAnimationEnabled: true },
  'core.customScaling': { fixedGuiScaleModifier: 0 },
  'core.screenReader': { isUITextToSpeechEnabled: false, isIdle: true, read() {}, clear() {} },
};

const page = document.createElement('div');
/**
 * Does nothing until show has rendered something, so the cleanup can call it in any case.
 */
let unmount = () => {};
beforeEach(() => {
  document.body.append(page);
  for (const [name, value] of Object.entries(gameValues)) testEngine.setFacet(name, value);
  // Silenced because some tests provoke complaints on purpose, such as a screen that throws.
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  vi.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  // Must bear a second call: the test of wrong values has already unmounted its last rendering
  // itself.
  unmount();
  page.remove();
  document.body.removeAttribute('style');
  document.documentElement.removeAttribute('style');
  vi.restoreAllMocks();
});

/**
 * Lives outside the components, so a test can break a screen that is already showing; whoever sets
 * it must set it back.
 */
const isBroken = createFacet({ initialValue: false });
const Question = createModal(() => <fast-div>sure?</fast-div>);
const Home = () => <fast-div>home</fast-div>;
const World = () => {
  if (useFacetUnwrap(isBroken)) throw new Error('broken screen');
  return <fast-div>world</fast-div>;
};
const Leave = () => (
  <fast-div>
    leave
    <Question.Component />
  </fast-div>
);
const Sorry = ({ onDismiss }: ErrorComponentProps) => (
  <fast-div id="dismiss" onClick={onDismiss}>
    sorry
  </fast-div>
);

/**
 * The given props come last and so override the defaults. One route sits in an array beside a
 * null, as conditional or mapped children would, so the switch has to cope with both.
 */
const show = (props?: Partial<AppShellProps>) => {
  unmount = render(
    <AppShell defaultRoute="/home" errorComponent={Sorry} {...props}>
      <Route route="/home" component={Home} />
      {[<Route key="world" route="/world/:id" component={World} />, null]}
      <Route route="/leave" component={Leave} />
    </AppShell>,
    page,
  );
};
/** What stands on the screen, without what is hidden. */
// biome-ignore lint/performance/useDomNodeTextContent: hidden screens don't count
const seen = () => page.innerText.split('\n').filter(Boolean);

test('nothing stands before the game has told everything; "/" leads to the default route', () => {
  testEngine.forget();
  const history = keepHistory(testEngine, '/');
  show();
  for (const [name, value] of Object.entries(gameValues)) {
    // Checked before each delivery, so the last round sees the page still empty with only one
    // value missing.
    expect(seen()).toEqual([]);
    testEngine.setFacet(name, value);
  }
  // The history holds "/home" alone: the redirect replaced "/" instead of adding an entry, so
  // going back can't run into it again.
  expect([seen(), history.paths()]).toEqual([['home'], ['/home']]);
});

const failing = () => {
  throw new Error('no such text');
};

/** The page starts without these, too. */
const optionalValues = {
  'core.input': { currentInputType: 2 },
  'core.featureFlags': { flags: [] },
  'core.sound': { play: () => 1 },
};

test.each(Object.entries({ ...gameValues, ...optionalValues }))(
  'a wrong value of %s neither empties the page nor keeps it from starting',
  (name, right) => {
    keepHistory(testEngine, '/home');
    // Nothing, a bare number, an object without its fields, and one whose functions throw when
    // called.
    for (const wrong of [null, 5, {}, { locale: 'en_US', translate: failing, clear: failing }]) {
      // Wrong before the page starts, then right: the page must recover. The second pair below
      // does the same to a page already running.
      testEngine.setFacet(name, wrong);
      show();
      testEngine.setFacet(name, right);
      expect(seen()).toEqual(['home']);
      testEngine.setFacet(name, wrong);
      testEngine.setFacet(name, right);
      expect(seen()).toEqual(['home']);
      unmount();
    }
    // Recovering is not enough: an entry here would mean that the error boundary had to step in.
    expect(sentByPage('core:exception')).toEqual([]);
  },
);

test('an engine that answers later leads to the same page', async () => {
  testEngine.answersLater = true;
  const history = keepHistory(testEngine, '/');
  show();
  await vi.waitFor(() => expect([seen(), history.paths()]).toEqual([['home'], ['/home']]));
  testEngine.answersLater = false;
});

test('follows the history, and tells of the first of several unknown paths', () => {
  const history = keepHistory(testEngine, '/home');
  show();
  history.push('/world/7');
  expect(seen()).toEqual(['world']);
  history.push('/nowhere');
  history.push('/nowhere/else');
  // Two unknown paths in a row, yet one event, sent without arguments.
  expect([seen(), sentByPage('core:routing:not-found')]).toEqual([[], [[]]]);
  // Four entries by now, with the last one current, so three steps back is "/home".
  history.go(-3);
  expect(seen()).toEqual(['home']);
});

test('dialogs stand after the screens', () => {
  keepHistory(testEngine, '/leave');
  show({ wrapperComponent: ({ children }) => <fast-div id="wrapper">{children}</fast-div> });
  expect(seen()).toEqual(['leave', 'sure?']);
  // The question is declared inside the leave screen but lands outside the wrapper, as a later
  // child of the page, where it can lie above the screens.
  expect([...page.children].map((child) => child.id || child.textContent)).toEqual([
    'wrapper',
    'preload-textures',
    'sure?',
    '', // the tooltips' bubble
  ]);
});

test('a screen that throws is left again, and the page lives on', async () => {
  // The last path given is the current one, so the page opens on the world with "/home" behind it.
  const history = keepHistory(testEngine, '/home', '/world/7');
  show();
  expect(seen()).toEqual(['world']);
  isBroken.set(true);
  expect([seen(), sentByPage('core:exception')]).toEqual([['sorry'], [[]]]);
  page.querySelector<HTMLElement>('#dismiss')?.click();
  await vi.waitFor(() => expect(seen()).toEqual(['home']));
  // Mended before the return, or the same screen would throw again at once.
  isBroken.set(false);
  history.push('/world/7');
  expect(seen()).toEqual(['world']);
});
