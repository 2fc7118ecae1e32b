/*
 * Runs the router, its switch and its routes in a test engine and checks which screens are
 * mounted, shown and able to navigate. A test sets up a history, calls showRoutes, then moves the
 * history or acts through a screen and compares what came of it. Test screens put what their hooks
 * give into `screens` under their pattern, so a test can navigate as the screen would. Two tests
 * use mocks in place of a working history, to hold back the game's answer. The log, the sent
 * events and the onNotFound calls are shared by the tests and emptied before each.
 */
import { type ComponentType, useContext, useEffect, useRef, useState } from 'react';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { FocusedIdContext } from '#focus/contexts';
import { useFocusNode } from '#focus/focusNode';
import { standardKeyboardGamepadMap } from '#focus/keyboardMaps';
import type { RouterApi } from '#runtime/catalogue/runtimeServices';
import { useFacetEffect } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import {
  type Navigate,
  RouteInBackgroundContext,
  useCurrentPathname,
  useIsRouteActive,
  useNavigate,
  useRouteParams,
  useRouteParamsValue,
  useRouterApi,
  useSearchParams,
} from '#runtime/services/routing';
import { SoundDriverProvider } from '#runtime/services/sound';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { SemanticTokenCollectionProvider, SemanticTokenRegistryProvider } from '#theme/tokens/tokenRegistry';
import { sentByPage, sentEvents, testEngine } from '../../host/testing/engine';
import { showWithEngine } from '../../host/testing/showWithEngine';
import { keepHistory } from '../../host/ui/navigationHistory';
import { Route, type RouteProps } from './route';
import { RouterProvider } from './routerProvider';
import { Redirect, RouteSwitch } from './routeSwitch';

interface Screen {
  router: RouterApi;
  navigate: Navigate;
  isInBackground: unknown;
  params: unknown;
  /**
   * Asks the facets anew at each call and gives parameters, path and query, in this order.
   */
  read(): unknown[];
}
/**
 * Holds mounted test screens only: each puts itself in when it is built and takes itself out when
 * it is dropped.
 */
const screens: Record<string, Screen> = {};
const log: string[] = [];

/** A screen that tells when it is built and dropped, and what its hooks give. */
const screen = (name: string): ComponentType =>
  function TestScreen() {
    const [router, navigate, params] = [useRouterApi(), useNavigate(), useRouteParamsValue()];
    const facets = [useRouteParams(), useCurrentPathname(), useSearchParams()];
    // One object for the life of the screen, so a test that holds it sees later renders through
    // the Object.assign below. As it stays the same, the effect with the log does not run again,
    // and '+' and '-' stand for building and dropping, not for rendering.
    const [own] = useState<Screen>(() => ({
      router,
      navigate,
      isInBackground: null,
      params,
      read: () => [],
    }));
    Object.assign(own, { router, navigate, params });
    own.read = () =>
      facets.map((facet) => {
        const value = facet.get();
        // The facets of a hidden screen have no value, which is told as 'none'. A query is turned
        // into text so that toEqual compares what it says.
        if (value === NO_VALUE) return 'none';
        return value instanceof URLSearchParams ? value.toString() : value;
      });
    // Follows the facet itself, as a change of it need not render the screen again.
    useFacetEffect(
      (isInBackground) => {
        own.isInBackground = isInBackground;
      },
      [own],
      [useContext(RouteInBackgroundContext)],
    );
    useEffect(() => {
      screens[name] = own;
      log.push(`+${name}`);
      return () => {
        delete screens[name];
        log.push(`-${name}`);
      };
    }, [own]);
    return <fast-p>{name}</fast-p>;
  };

/**
 * The pattern serves as key, as the text shown and as the name in `screens` and the log. `options`
 * come last and so may replace the component.
 */
const route = (pattern: string, options: Partial<RouteProps> = {}) => (
  <Route key={pattern} route={pattern} component={screen(pattern)} {...options} />
);

const onNotFound = vi.fn();
const playSound = vi.fn();
const showRoutes = (...children: React.ReactNode[]) => {
  const box = showWithEngine(
    <SemanticTokenRegistryProvider>
      <SemanticTokenCollectionProvider collection={zodiredTokenCollection}>
        <SoundDriverProvider>
          <RouterProvider keyboardGamepadMap={standardKeyboardGamepadMap}>
            <RouteSwitch onNotFound={onNotFound}>{children}</RouteSwitch>
          </RouterProvider>
        </SoundDriverProvider>
      </SemanticTokenCollectionProvider>
    </SemanticTokenRegistryProvider>,
  );
  // Kept screens stay in the document while hidden, so only visible texts count. The search is
  // made at each call, after whatever the test has done by then.
  const texts = () => [...box.querySelectorAll('p')].filter((text) => text.checkVisibility());
  return () => texts().map((text) => text.textContent);
};

beforeEach(() => {
  testEngine.setFacet('core.input', {});
  testEngine.setFacet('core.sound', { play: playSound });
  testEngine.setFacet('core.animation', { screenAnimationEnabled: true });
  testEngine.setFacet('core.splitScreen', { numActivePlayers: 1 });
  // Emptied in place, since both are constants that other code goes on adding to.
  log.length = 0;
  sentEvents.length = 0;
  onNotFound.mockClear();
});
afterEach(() => void vi.restoreAllMocks());

test('a screen left forward is kept and hidden, one left by going back is dropped', () => {
  const history = keepHistory(testEngine, '/a');
  const shown = showRoutes(route('/a'), route('/b'), route('/c'));
  history.push('/b');
  history.push('/c');
  // splice(0) hands out the log so far and empties it, so the next check sees only what came
  // after.
  expect([shown(), log.splice(0)]).toEqual([['/c'], ['+/a', '+/b', '+/c']]);
  expect(screens['/a']).toMatchObject({ isInBackground: true });
  expect(screens['/c']).toMatchObject({ isInBackground: false });
  history.goBack();
  expect([shown(), log.splice(0)]).toEqual([['/b'], ['-/c']]);
  history.goBack();
  expect([shown(), log]).toEqual([['/a'], ['-/b']]);
});

test('a route may ask to be mounted always or only while shown', () => {
  const history = keepHistory(testEngine, '/a');
  const shown = showRoutes(route('/a', { disabledCached: true }), route('/b', { alwaysMounted: true }));
  // '/b' is built at the start although the path is '/a', yet its text is not visible.
  expect([shown(), log.splice(0)]).toEqual([['/a'], ['+/b', '+/a']]);
  history.push('/b');
  history.goBack();
  // '/a' is dropped when it is left and built anew on the return, while '/b' logs nothing either
  // way.
  expect([shown(), log]).toEqual([['/a'], ['-/a', '+/a']]);
});

test('a hidden screen knows no parameters and cannot navigate', () => {
  const history = keepHistory(testEngine, '/world/a%20b?tab=1');
  showRoutes(route('/world/:id'), route('/b'));
  // The parameter keeps its encoding, 'a%20b', in path and parameters alike; the query comes
  // without its question mark.
  expect(screens['/world/:id']?.read()).toEqual([{ id: 'a%20b' }, '/world/a%20b', 'tab=1']);
  expect(screens['/world/:id']?.params).toEqual({ id: 'a%20b' });
  history.push('/b');
  expect(screens['/world/:id']?.read()).toEqual(['none', 'none', 'none']);
  expect(screens['/world/:id']?.params).toEqual({});
  // Both calls come from a screen that is no longer shown, so the history keeps its two entries.
  screens['/world/:id']?.router.goBack();
  screens['/world/:id']?.navigate((router) => router.goBack());
  expect(history.paths()).toEqual(['/world/a%20b?tab=1', '/b']);
});

test('several steps of one handler all count, though the first leaves the screen', () => {
  const history = keepHistory(testEngine, '/a', '/b');
  showRoutes(route('/a'), route('/b'), route('/c'));
  // From ['/a', '/b'] the steps give ['/a'], then ['/d'], then ['/d', '/c']. Whether '/b' may
  // navigate is asked only before the first of them, so being left by goBack does not drop the
  // other two.
  screens['/b']?.navigate((router) => {
    router.goBack();
    router.replace('/d');
    router.push('/c');
  });
  expect(history.paths()).toEqual(['/d', '/c']);
});

test('the first matching child wins; redirects keep parameters and, on demand, the query', () => {
  const history = keepHistory(testEngine, '/world/a%20b?x=1');
  const shown = showRoutes(
    <Redirect key="world" from="/world/:id" to="/world/:id/general" />,
    <Redirect key="profile" from="/profile" to="/profile/overview" keepQuery />,
    route('/world/:id/general'),
    route('/:any/:tab'),
    route('/profile/:tab'),
    <fast-p key="frame">frame</fast-p>,
    null,
  );
  // The first redirect has no keepQuery and drops 'x=1', but carries 'a%20b' over without decoding
  // it. 'frame' has no pattern and is shown because some route matches.
  expect([history.paths(), shown()]).toEqual([['/world/a%20b/general'], ['/world/:id/general', 'frame']]);
  history.push('/profile?zuid=5');
  // '/:any/:tab' stands before '/profile/:tab' and so takes '/profile/overview', though the later
  // pattern is the narrower one.
  expect([history.paths()[1], shown()]).toEqual(['/profile/overview?zuid=5', ['/:any/:tab', 'frame']]);
});

test('unknown paths are reported once in a row and hide the ordinary children', () => {
  const history = keepHistory(testEngine);
  const shown = showRoutes(route('/a'), <fast-p key="frame">frame</fast-p>);
  history.push('/nowhere');
  history.push('/elsewhere');
  // Two unknown paths in a row leave the switch without a match throughout, which makes one call.
  // The visit to '/a' below is what lets the next unknown path count again.
  expect([shown(), onNotFound.mock.calls.length]).toEqual([[], 1]);
  history.push('/a');
  history.push('/nowhere');
  expect(onNotFound).toHaveBeenCalledTimes(2);
});

test('a second press before the game has answered is refused', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const refusals = () => warn.mock.calls.splice(0).map(([text]) => text);
  const [push, goBack, go] = [vi.fn(), vi.fn(), vi.fn()];
  // Plays the game's answer. The mocks change nothing by themselves, so action and list move on
  // only when this is called.
  const answer = (action: string, length: number) => {
    const list = Array(length).fill({ pathname: '/a', search: '', hash: '', state: '' });
    testEngine.setFacet('core.router', { history: { action, list, length, push, goBack, go } });
  };
  answer('PUSH', 3);
  showRoutes(route('/a'));
  const { router } = screens['/a'] as Screen;

  for (const path of ['/a', '/b?tab=1', '/b?tab=2', '/c#x', '/c']) router.push(path);
  // '/a' is where the page already is. '/b?tab=2' and '/c' differ from the push let through just
  // before them only in query or hash, which still counts as the same route.
  expect(push.mock.calls).toEqual([['/b?tab=1'], ['/c#x']]);
  expect(refusals()).toEqual(
    Array(3).fill('JAVASCRIPT:Attempting to push the same route multiple times consecutively.'),
  );

  // The first goes through and the next two are refused; the prefix in the text tells goBack from
  // go.
  router.goBack();
  router.goBack();
  router.go(-1);
  expect(refusals()).toEqual([
    'JAVASCRIPT:Attempting to go back from the same location multiple times consecutively.',
    'Attempting to go back from the same location multiple times consecutively.',
  ]);
  // the entry before has the same path
  answer('POP', 2);
  // Each answer lets one step back through again: go(-1) after this one, goBack after the next.
  // The go(-2) between them is the single refusal.
  router.go(-1);
  router.go(-2);
  answer('POP', 1);
  router.goBack();
  expect([refusals().length, goBack.mock.calls.length, go.mock.calls]).toEqual([1, 2, [[-1]]]);
});

// goBack and go are empty here, so the page has asked to leave but still sees all three entries.
// The first replace after that is held back; the second goes through and is the only one counted.
// Both ways of leaving must behave alike.
test.each<[string, (router: RouterApi) => void]>([
  ['one step', (router) => router.goBack()],
  ['several steps', (router) => router.go(-2)],
])('a step in place does not hit the entry behind while the game is late to go back %s', (_, leave) => {
  const replace = vi.fn();
  const list = Array(3).fill({ pathname: '/a', search: '', hash: '', state: '' });
  testEngine.setFacet('core.router', {
    history: { action: 'PUSH', list, length: 3, goBack() {}, go() {}, replace },
  });
  showRoutes(route('/a'));
  const { router } = screens['/a'] as Screen;
  leave(router);
  router.replace('/a/next');
  expect(replace).not.toHaveBeenCalled();
  // the game has refused
  router.replace('/a/next');
  expect(replace).toHaveBeenCalledOnce();
});

test('the location may name the node to focus; a move to nowhere is heard, hidden screens are nowhere', async () => {
  const history = keepHistory(testEngine, '/a?alias=a');
  const onSelect = () => {};
  // `properties` is made outside the component's render, so the node is given the same object each
  // time.
  const focusable = (alias: string) => {
    const properties = { alias };
    return function FocusableScreen() {
      const ref = useRef<HTMLDivElement>(null);
      useFocusNode(properties, onSelect, ref);
      focusedId = useContext(FocusedIdContext);
      return <fast-div ref={ref} style={{ width: '10px', height: '10px', marginLeft: '100px' }} />;
    };
  };
  // Filled in while a screen renders, so it can be read only after showRoutes.
  let focusedId: Facet<unknown> | undefined;
  showRoutes(route('/a', { component: focusable('a') }), route('/b', { component: focusable('b') }));
  expect(focusedId?.get()).toBe('a');
  history.push('/b?alias=b');
  expect(focusedId?.get()).toBe('b');

  // Clears the events of the moves so far, so that the press and the last replace are counted
  // alone.
  sentEvents.length = 0;
  testEngine.send('engine:gamepad:onPress', 14);
  // The press finds nothing to move to: the screen of '/a' was left forward and is kept, but
  // hidden. Focus stays on 'b', and the sound and one event tell of the failed move.
  expect(focusedId?.get()).toBe('b');
  expect(playSound.mock.calls).toEqual([['note.bass', 0.5, 0.75]]);
  expect(sentByPage('core:telemetry:uneventfulNavigation')).toEqual([[]]);
  // An empty alias does not count, so nodeId is used, and parseInt reads '1px' as 1.
  history.replace('/b?alias=&nodeId=1px');
  await vi.waitFor(() => expect(focusedId?.get()).toBe(1));
  expect(sentByPage('core:telemetry:eventfulNavigation')).toEqual([[]]);
});

test('a screen that is only passed through may leave as soon as it is shown again', () => {
  const history = keepHistory(testEngine, '/a');
  // False on the way forward, or the passage would turn back as soon as it is first shown.
  let isPassedBy = false;
  function Passage() {
    const router = useRouterApi();
    useFacetEffect(
      (isActive) => {
        if (isActive && isPassedBy) router.goBack();
      },
      [router],
      [useIsRouteActive()],
    );
    return null;
  }
  const shown = showRoutes(route('/a'), route('/passage', { component: Passage }), route('/b'));
  history.push('/passage');
  history.push('/b');
  isPassedBy = true;
  // One goBack from '/b' shows the passage, whose effect goes back once more. The second request
  // must not be refused as a repeat of the first, or the player would be stuck at '/passage'.
  screens['/b']?.router.goBack();
  expect([shown(), history.paths()]).toEqual([['/a'], ['/a']]);
});
