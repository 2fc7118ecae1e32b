import { type DependencyList, useContext, useRef } from 'react';
import { TaskState } from '../catalogue/enums';
import {
  createFacetContext,
  useFacetEffect,
  useFacetLayoutEffect,
  useFacetMap,
  useFacetState,
} from '../facets/hooks';
import type { Inputs, ValuesOf } from '../facets/mapping';
import type { Facet } from '../facets/values';
import { type RouteParams, useIsOnScreen } from './routing';

/** A player's stay on a screen. It goes on when they turn to another tab or page, and when they step back to it. */
export interface Visit {
  /** Another one whenever the player comes anew, or to something else. */
  readonly id: number;
  /** Another one only when they come from another screen. */
  readonly arrival: number;
  /** It began with a step back in the history. That stays so when the player leaves the screen and steps back to it. */
  readonly isStepBack: boolean;
  /** The parameters in the path and the query, as the player came with them. */
  readonly params: RouteParams;
  readonly query: URLSearchParams;
}

const onlyVisit: Visit = { id: 0, arrival: 0, isStepBack: false, params: {}, query: new URLSearchParams() };

/** The present visit to the enclosing route; undefined while the location is another one. */
export const VisitContext = createFacetContext<Visit | undefined>(onlyVisit);

/**
 * What the player is on the enclosing screen for: another text when they come anew or for something else. What belongs to
 * an earlier visit learns of it, too.
 */
export const OccasionContext = createFacetContext('');

/** Closes what the player has opened when they come for something else: their choice would count for that. */
export function useCloseWithOccasion(close: () => void): void {
  const last = useRef<string>(undefined);
  useFacetEffect(
    (occasion) => {
      if (occasion !== (last.current ?? occasion)) close();
      last.current = occasion;
    },
    [close],
    [useContext(OccasionContext)],
  );
}

/** The present visit to the enclosing screen, told in one piece; undefined while the screen is hidden. */
export const useVisit = (): Facet<Visit | undefined> =>
  useFacetMap(
    (visit, isOnScreen) => (isOnScreen ? visit : undefined),
    [],
    [useContext(VisitContext), useIsOnScreen()],
  );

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

/**
 * A step of a task that waits until the screen is shown, for a task that navigates after a long operation. If the
 * player comes back for something new while it waits, the task ends: it would take them away from there.
 */
export function useUntilShown(): Facet<TaskState> {
  const [state, setState] = useFacetState(TaskState.RUNNING);
  const last = useRef<number>(undefined);
  useFacetLayoutEffect(
    (visit) => {
      if (visit && visit.id !== last.current) setState(TaskState.CANCELLED);
      last.current = visit?.id ?? last.current;
      setState(visit ? TaskState.DONE : TaskState.RUNNING);
    },
    [setState],
    [useVisit()],
  );
  return state;
}

/**
 * The same for a task that starts something: it ends if the screen is hidden by then. What the player has turned away
 * from would begin unasked when they come back.
 */
export const useIfShown = (): Facet<TaskState> =>
  useFacetMap((visit) => (visit ? TaskState.DONE : TaskState.CANCELLED), [], [useVisit()]);
