import { type DependencyList, useContext, useRef } from 'react';
import { TaskState } from '../catalogue/enums';
import { useFacetEffect, useFacetLayoutEffect, useFacetMap, useFacetState } from '../facets/hooks';
import type { Inputs, ValuesOf } from '../facets/mapping';
import type { Facet } from '../facets/values';
import {
  RouteMatchedContext,
  type RouteParams,
  RouteParamsContext,
  RouterHistoryContext,
  useIsInsideRoute,
  useIsOnScreen,
} from './routing';

/** A player's stay on a screen. It goes on when they turn to another tab or page, and when they step back to it. */
export interface Visit {
  /** Another one whenever the player comes anew, or to something else. */
  readonly id: number;
  /** The parameters in the path and the query, as the player came with them. */
  readonly params: RouteParams;
  readonly query: URLSearchParams;
}

/** What in a query only says where on the screen to go. */
const placesOnScreen = ['page', 'alias', 'nodeId'];

/** What a location is about, which neither another tab or page nor the control to be focused changes. */
function subjectOf(params: RouteParams, search: string): string {
  const query = new URLSearchParams(search);
  for (const place of placesOnScreen) query.delete(place);
  return JSON.stringify([{ ...params, tab: undefined }, query.toString()]);
}

/** The present visit to the enclosing screen, told in one piece; undefined while the screen is hidden. */
export function useVisit(): Facet<Visit | undefined> {
  const isInsideRoute = useIsInsideRoute();
  const [visit, setVisit] = useFacetState<Visit | undefined>(undefined);
  const last = useRef({ id: -1, subject: '', isLeft: false });
  useFacetLayoutEffect(
    (isOnScreen, isMatched, params, { action, list }) => {
      // what is in a tab also hides while the player is on another one
      last.current.isLeft ||= !isMatched;
      if (!isOnScreen || !isMatched) {
        setVisit(undefined);
        return;
      }
      const search = (isInsideRoute && list.at(-1)?.search) || '';
      const subject = subjectOf(params, search);
      const { id, isLeft } = last.current;
      const isSame = subject === last.current.subject;
      if (isSame && visit.get() !== undefined) return;
      const goesOn = isSame && (!isLeft || action === 'POP');
      last.current = { id: goesOn ? id : id + 1, subject, isLeft: false };
      setVisit({ id: last.current.id, params, query: new URLSearchParams(search) });
    },
    [isInsideRoute, visit, setVisit],
    [
      useIsOnScreen(),
      useContext(RouteMatchedContext),
      useContext(RouteParamsContext),
      useContext(RouterHistoryContext),
    ],
  );
  return visit;
}

/**
 * For what commands the game, reports an event or opens what isn't ours: an effect that runs for each visit and each
 * change of its inputs, and rests while the screen is hidden.
 */
export function useVisitEffect<const I extends Inputs>(
  // biome-ignore lint/suspicious/noConfusingVoidType: an effect that returns nothing is typed void
  effect: (visit: Visit, ...values: ValuesOf<I>) => void | (() => void),
  dependencies: DependencyList,
  inputs: I,
): void {
  useFacetEffect(
    (visit: Visit | undefined, ...values: ValuesOf<I>) => (visit ? effect(visit, ...values) : undefined),
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's list, checked there
    dependencies,
    [useVisit(), ...inputs],
  );
}

/**
 * For what happens once for each new visit, not when the player comes back: `step` gets the visit and the inputs'
 * values, and each later change, until it returns true.
 */
export function useOncePerVisit<const I extends Inputs>(
  step: (visit: Visit, ...values: ValuesOf<I>) => boolean,
  dependencies: DependencyList,
  inputs: I,
): void {
  const doneFor = useRef<number>(undefined);
  useVisitEffect(
    (visit: Visit, ...values: ValuesOf<I>) => {
      if (visit.id === doneFor.current) return;
      // already while it runs: a command of the game often changes the inputs at once
      doneFor.current = visit.id;
      if (!step(visit, ...values)) doneFor.current = undefined;
    },
    // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's list, checked there
    dependencies,
    inputs,
  );
}

/** A step of a task that waits until the screen is shown, for a task that navigates after a long operation. */
export const useUntilShown = (): Facet<TaskState> =>
  useFacetMap((visit) => (visit ? TaskState.DONE : TaskState.RUNNING), [], [useVisit()]);
