import { type DependencyList, useCallback, useContext, useEffect, useRef } from 'react';
import { TaskState } from '../catalogue/enums';
import { FailContext } from '../facets/fail';
import { useFacetCallback } from '../facets/hooks';
import { type Inputs, mapFacetsLightweight, type ValuesOf } from '../facets/mapping';
import { createStaticFacet, type Facet, NO_VALUE } from '../facets/values';

/** Starts commands of the game and yields the task state of each; goes on only after DONE. */
export type TaskProcedure = Generator<Facet<TaskState>, void, void>;

/** Ends the task that yields it. */
export const cancelled = createStaticFacet(TaskState.CANCELLED);

/**
 * Runs a sequence of long operations, one run at a time. A run ends with the first operation that does not
 * end DONE, and with the component. A state still IDLE ends it too: yield one that the command sets at once.
 */
export function useTaskRunner<A extends unknown[], const I extends Inputs>(
  callback: (...values: ValuesOf<I>) => (...args: A) => TaskProcedure,
  dependencies: DependencyList,
  inputs: I,
): (...args: A) => Promise<void> {
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller's list, checked there
  const start = useFacetCallback(callback, dependencies, inputs);
  const running = useRef(false);
  const unmounted = useRef(false);
  const cancelWait = useRef(() => {});
  const fail = useContext(FailContext);

  useEffect(() => {
    unmounted.current = false;
    return () => {
      unmounted.current = true;
      cancelWait.current();
    };
  }, []);

  return useCallback(
    async (...args) => {
      if (running.current || unmounted.current) return;
      running.current = true;
      try {
        const procedure = start(...args);
        if (procedure === NO_VALUE) return;
        for (let step = procedure.next(); !step.done; step = procedure.next()) {
          const end = await new Promise<TaskState>((resolve) => {
            cancelWait.current = observeEnd(step.value as Facet<TaskState>, resolve);
          });
          cancelWait.current();
          if (unmounted.current || end !== TaskState.DONE) return;
        }
      } catch (error) {
        if (unmounted.current) throw error;
        fail(error);
      } finally {
        running.current = false;
      }
    },
    [start, fail],
  );
}

/** Tells the first state that is not RUNNING. */
function observeEnd(taskState: Facet<TaskState>, onEnd: (state: TaskState) => void): () => void {
  const ended = mapFacetsLightweight([taskState], (state) =>
    state === TaskState.RUNNING ? NO_VALUE : state,
  );
  return ended.observe(onEnd);
}
