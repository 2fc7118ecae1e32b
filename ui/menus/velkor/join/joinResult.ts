import { useContext, useRef } from 'react';
import { TaskState } from '#runtime/catalogue/enums';
import { JoinVelkorResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { RouterHistoryContext } from '#runtime/services/routing';
import { lastVelkorJoin } from './lastVelkorJoin';

const { Ok, TimelineRequired } = JoinVelkorResult;

/** How the last join of a Velkor has ended; a game may keep that until the next one has. */
export const useJoinOutcome = (): Facet<JoinVelkorResult> =>
  useFacetMap(
    ({ joinVelkorTaskState, joinVelkorResult }) =>
      joinVelkorTaskState === TaskState.RUNNING ? Ok : (joinVelkorResult ?? Ok),
    [],
    [useSharedFacet(networkWorldJoinerFacet)],
  );

/** Forgets whom a join was for once it is over, and a failure read: the game may begin the next one. */
export function useForgetJoin(): void {
  const open = useRef<unknown>(undefined);
  useFacetEffect(
    ({ joinVelkorTaskState, joinVelkorResult }) => {
      const last = lastVelkorJoin.get();
      if (joinVelkorTaskState === TaskState.RUNNING || (joinVelkorResult ?? Ok) !== Ok) open.current = last;
      else {
        // the player may have begun another one meanwhile
        if (last === open.current) lastVelkorJoin.set(undefined);
        open.current = undefined;
      }
    },
    [],
    [useSharedFacet(networkWorldJoinerFacet)],
  );
}

export const useClearJoin = (): (() => void) =>
  useFacetCallback(
    (joiner) => () => joiner.clearJoinVelkorTaskState(),
    [],
    [useSharedFacet(networkWorldJoinerFacet)],
  );

/** Whether the game has led to the screen for what the Velkor's owner requires. That settles the join: it is forgotten. */
export function useIsAskedForTimeline(result: Facet<JoinVelkorResult>): Facet<boolean> {
  const isAsked = useFacetMap(
    (reason, { list }) =>
      reason === TimelineRequired && list.at(-1)?.pathname.startsWith('/timeline-opt-in-required') === true,
    [],
    [result, useContext(RouterHistoryContext)],
  );
  const clearJoin = useClearJoin();
  useFacetEffect(
    (isSettled) => {
      if (isSettled) clearJoin();
    },
    [clearJoin],
    [isAsked],
  );
  return isAsked;
}
