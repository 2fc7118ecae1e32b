/*
 * Connects the page to the game's router: the history comes in as a facet, and navigation goes out
 * as requests that a guard may refuse. No call here changes the page's location by itself; it
 * changes when the game's facet does, and GuardedLocation then tells the guard. Children get two
 * forms of the API: single calls, where replace asks the guard too, and navigate, which runs
 * several steps on the form whose replace does not. The focus root hears of the locations as well,
 * and its moves and failed moves are reported to the game.
 */
import { type PropsWithChildren, useCallback, useMemo, useState } from 'react';
import type { IdOrAlias } from '#focus/engine/tree';
import { EngineFocusRoot } from '#focus/engineFocusRoot';
import type { KeyboardGamepadMap } from '#focus/keyboardMaps';
import { triggerEngineEvent } from '#runtime/bridge/engineBinding';
import {
  type HistoryEntry,
  type RouterApi,
  type RouterHistory,
  routerFacet,
} from '#runtime/catalogue/runtimeServices';
import { useFacetCallback, useFacetLayoutEffect, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import {
  DepartureContext,
  NavigateContext,
  RouterApiContext,
  RouterHistoryContext,
} from '#runtime/services/routing';
import { usePlaySound } from '#runtime/services/sound';
import { useSoundTokens } from '#theme/tokens/tokenAccess';
import { createNavigationGuard, type NavigationGuard } from './navigationGuard';

/** Matches no route, so that the page reports it as not found. */
const INVALID_ENTRY: HistoryEntry = { pathname: '/__INVALID_ROUTE__', hash: '', search: '', state: '' };

/**
 * Has its prefix built in, while GO_REFUSED has none, for goBack adds it and go does not.
 */
const PUSH_REFUSED = 'JAVASCRIPT:Attempting to push the same route multiple times consecutively.';
const GO_REFUSED = 'Attempting to go back from the same location multiple times consecutively.';

/** The node that the location asks to have focused, if any. */
function findFocusTarget(search: string): IdOrAlias | undefined {
  const params = new URLSearchParams(search);
  // '?alias=a&nodeId=4' gives 'a'. '?alias=&nodeId=1px' gives 1, as an empty alias does not count
  // and parseInt stops at the first character that is no digit. With neither, parsing the empty
  // text gives NaN and so undefined.
  const nodeId = Number.parseInt(params.get('nodeId') ?? '', 10);
  return params.get('alias') || (Number.isNaN(nodeId) ? undefined : nodeId);
}

type RouterProviderProps = PropsWithChildren<{
  keyboardGamepadMap: KeyboardGamepadMap;
  isKeyboardHintsEnabled?: boolean;
}>;

/** Makes the game's navigation history the page's, and navigates by asking the game. */
export function RouterProvider({
  children,
  keyboardGamepadMap,
  isKeyboardHintsEnabled = false,
}: RouterProviderProps) {
  const router = useSharedFacet(routerFacet);
  // From here on the list has at least one entry, so its last one can stand for the current
  // location.
  const history = useFacetMap(
    ({ history: { length, action, list } }): RouterHistory => ({
      length,
      action,
      list: list.length > 0 ? list : [INVALID_ENTRY],
    }),
    [],
    [router],
  );

  // The function is passed uncalled, so React makes one guard at the first render and keeps it. A
  // new one at each render would know nothing of earlier requests.
  const [guard] = useState(createNavigationGuard);
  const push = useFacetCallback(
    (data) => (path: string) => {
      if (guard.admitsPush(path)) data.history.push(path);
      else console.warn(PUSH_REFUSED);
    },
    [guard],
    [router],
  );
  // Does not ask the guard, since navigate uses this form: after a goBack in the same run, replace
  // is meant for the entry gone back to.
  const replace = useFacetCallback((data) => (path: string) => data.history.replace(path), [], [router]);
  const goBack = useFacetCallback(
    (data) => () => {
      if (guard.admitsGoBack()) data.history.goBack();
      else console.warn(`JAVASCRIPT:${GO_REFUSED}`);
    },
    [guard],
    [router],
  );
  const go = useFacetCallback(
    (data) => (delta: number) => {
      // Shares its question with goBack, so a goBack that is still unanswered holds up a go as
      // well.
      if (guard.admitsGoBack()) data.history.go(delta);
      else console.warn(GO_REFUSED);
    },
    [guard],
    [router],
  );
  const api = useMemo<RouterApi>(() => ({ push, replace, goBack, go }), [push, replace, goBack, go]);
  // The form for single calls. A replace that is not admitted is dropped without a warning, unlike
  // the other three.
  const apiForOneStep = useMemo<RouterApi>(
    () => ({ ...api, replace: (path) => void (guard.admitsReplace() && api.replace(path)) }),
    [api, guard],
  );

  const notifyFocusRequest = useCallback(
    (request: (target: IdOrAlias) => void) =>
      history.observe(({ list }) => {
        const target = findFocusTarget(list.at(-1)?.search ?? '');
        // Compared with undefined because 0 is a possible node id.
        if (target !== undefined) request(target);
      }),
    [history],
  );

  const playSound = usePlaySound();
  const { reject } = useSoundTokens('neutral');
  const reportFailedMove = useCallback(() => {
    // Without a `reject` token there is neither sound nor event.
    if (!reject) return;
    playSound(reject, 0, 0.5, 0.75);
    triggerEngineEvent('core:telemetry:uneventfulNavigation');
  }, [reject, playSound]);

  return (
    <EngineFocusRoot
      notifyFocusRequest={notifyFocusRequest}
      onFocusedIdChange={reportMove}
      onFocusedIdChangeFail={reportFailedMove}
      keyboardGamepadMap={keyboardGamepadMap}
      isKeyboardHintsEnabled={useFacetWrap(isKeyboardHintsEnabled)}
    >
      {/* before the screens: one that navigates while it hears of its location must find the guard there */}
      <GuardedLocation guard={guard} history={history} />
      <RouterContextProvider state={history} api={api}>
        <RouterApiContext value={apiForOneStep}>
          <DepartureContext value={guard.getDeparture}>{children}</DepartureContext>
        </RouterApiContext>
      </RouterContextProvider>
    </EngineFocusRoot>
  );
}

interface GuardedLocationProps {
  guard: NavigationGuard;
  history: Facet<RouterHistory>;
}

/**
 * A component of its own for the sake of order: React runs the effects of children before those of
 * their parent, and those of siblings in sequence. As an effect of RouterProvider this would come
 * after those of the screens.
 */
function GuardedLocation({ guard, history }: GuardedLocationProps) {
  useFacetLayoutEffect((current) => guard.follow(current), [guard], [history]);
  return null;
}

/**
 * Stands outside the component, so the focus root gets the same function at every render.
 */
const reportMove = () => triggerEngineEvent('core:telemetry:eventfulNavigation');

type RouterContextProviderProps = PropsWithChildren<{ state: Facet<RouterHistory>; api: RouterApi }>;

export function RouterContextProvider({ state, api, children }: RouterContextProviderProps) {
  // Runs the steps at once, all on the `api` given. The router context below gives out the same
  // one, which RouterProvider covers with its stricter form for its own children.
  const navigate = useCallback((steps: (router: RouterApi) => void) => steps(api), [api]);
  return (
    <RouterApiContext value={api}>
      <NavigateContext value={navigate}>
        <RouterHistoryContext value={state}>{children}</RouterHistoryContext>
      </NavigateContext>
    </RouterApiContext>
  );
}
