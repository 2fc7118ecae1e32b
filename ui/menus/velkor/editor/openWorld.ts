import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { decodePathValue } from '#router/routePatterns';
import {
  VelkorWorldEditorState,
  VelkorWorldFetchState,
  velkorBackupsCommandsFacet,
  velkorsWorldContextCommandsFacet,
  velkorsWorldContextQueriesFacet,
  worldVelkorEditorQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useReply } from '#runtime/services/reply';
import { useVisitEffect } from '#runtime/services/visit';
import { hasFailedAt, isAt, isDoneWith } from './editorState';

const { FAILED, WORLD_AVAILABLE } = VelkorWorldFetchState;
const isFetching = isAt(VelkorWorldEditorState.Fetching);
const hasFailedToFetch = hasFailedAt(VelkorWorldEditorState.Fetching);
const isReset = isDoneWith(VelkorWorldEditorState.Resetting);
const isReplaced = isDoneWith(VelkorWorldEditorState.Replacing);

export type Progress = 'loading' | 'open' | 'failed';

/**
 * Has the game open the world of the path's Velkor, and again whenever it holds another one: that of another screen's
 * Velkor, or one that has given way. `reload` gives up what the player has changed.
 */
export function useOpenWorld(): [progress: Facet<Progress>, reload: () => void] {
  const context = useSharedFacet(velkorsWorldContextQueriesFacet);
  const [velkor, awaitVelkor] = useReply(context);
  const progress = useFacetMap(
    (reply, editor, worldId): Progress => {
      if (!reply) return 'loading';
      if (reply.state === FAILED || hasFailedToFetch(editor)) return 'failed';
      const isThere = reply.state === WORLD_AVAILABLE && !isFetching(editor);
      const hasGivenWay = isReset(editor) || isReplaced(editor);
      return isThere && reply.velkorId === worldId && !hasGivenWay ? 'open' : 'loading';
    },
    [],
    [velkor, useSharedFacet(worldVelkorEditorQueriesFacet), useRouteWorldId()],
  );
  const records = [
    useSharedFacet(velkorsWorldContextCommandsFacet),
    useSharedFacet(velkorBackupsCommandsFacet),
    context,
  ] as const;
  const load = useFacetCallback(
    (velkors, copies) => (worldId: string) => {
      awaitVelkor();
      velkors.fetchVelkorsWorld(worldId);
      copies.fetchBackups(worldId);
    },
    [awaitVelkor],
    records,
  );
  useVisitEffect(
    ({ params: { id = '' } }, isOpen) => {
      if (!isOpen) load(decodePathValue(id));
    },
    [load],
    [useFacetMap((current) => current === 'open', [], [progress]), useFacetMap(() => true, [], records)],
  );
  return [progress, awaitVelkor];
}
