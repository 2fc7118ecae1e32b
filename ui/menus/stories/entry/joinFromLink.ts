import { useRef } from 'react';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { untilGivenUp, useSendOnce } from '#menus/shared/sendOnce';
import { lastVelkorJoin } from '#menus/velkor/join/lastVelkorJoin';
import { JoinVelkorSource, TaskState } from '#runtime/catalogue/enums';
import { networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { velkorsStoriesActionsFacet } from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useIsOnScreen } from '#runtime/services/routing';

/** Who has joined is in the world by then, and may come back from there. */
const WAY_INTO_WORLD_MS = 5000;

/** True for a while after each join that succeeds, as long as the screen stays. */
function useHasJustJoined(joinState: Facet<TaskState>): Facet<boolean> {
  const [hasJustJoined, setHasJustJoined] = useFacetState(false);
  // the end of an earlier join may still stand there
  const wasDone = useRef(true);
  useFacetEffect(
    (state, isOnScreen) => {
      const isDone = state === TaskState.DONE;
      const isNews = isOnScreen && isDone && !wasDone.current;
      wasDone.current = isDone;
      setHasJustJoined(isNews);
      if (!isNews) return undefined;
      const end = setTimeout(() => setHasJustJoined(false), WAY_INTO_WORLD_MS);
      return () => clearTimeout(end);
    },
    [setHasJustJoined],
    [joinState, useIsOnScreen()],
  );
  return hasJustJoined;
}

/** Joins the path's Velkor. That is under way until it has led into the world, or nowhere. */
export function useJoinFromLink(): [join: () => void, isUnderWay: Facet<boolean>] {
  const velkorId = useRouteVelkorId();
  const joiner = useSharedFacet(networkWorldJoinerFacet);
  const joinState = useFacetMap(({ joinVelkorTaskState }) => joinVelkorTaskState, [], [joiner]);
  const [sendOnce, isAwaited] = useSendOnce(joiner, untilGivenUp);
  const join = useFacetCallback(
    (actions, id) => () =>
      sendOnce(() => {
        lastVelkorJoin.set({ velkorId: id, velkorConnectionFlow: JoinVelkorSource.InviteLink });
        actions.joinVelkorFromInvite();
      }),
    [sendOnce],
    [useSharedFacet(velkorsStoriesActionsFacet), velkorId],
  );
  const isUnderWay = useFacetMap(
    // one of another Velkor may never end
    (awaited, state, last, id, hasJustJoined) =>
      awaited || (state === TaskState.RUNNING && last?.velkorId === id) || hasJustJoined,
    [],
    [isAwaited, joinState, lastVelkorJoin, velkorId, useHasJustJoined(joinState)],
  );
  return [join, isUnderWay];
}
