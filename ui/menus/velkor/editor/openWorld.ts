import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { decodePathValue } from '#router/routePatterns';
import {
  VelkorWorldEditorState,
  VelkorWorldFetchState,
  velkorBackupsCommandsFacet,
  velkorsWorldContextCommandsFacet,
  velkorsWorldContextQueriesFacet,
  type WorldVelkorEditorQueriesData,
  worldVelkorEditorCommandsFacet,
  worldVelkorEditorQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { LONGEST_SILENCE_MS, useReply } from '#runtime/services/reply';
import { useVisitEffect } from '#runtime/services/visit';
import { hasFailedAt, isAt, isDoneWith } from './editorState';

const { FAILED, WORLD_AVAILABLE } = VelkorWorldFetchState;
const isFetching = isAt(VelkorWorldEditorState.Fetching);
const hasFailedToFetch = hasFailedAt(VelkorWorldEditorState.Fetching);
const isReset = isDoneWith(VelkorWorldEditorState.Resetting);
const isReplaced = isDoneWith(VelkorWorldEditorState.Replacing);
const hasGivenWay = (editor: WorldVelkorEditorQueriesData) => isReset(editor) || isReplaced(editor);

export type Progress = 'loading' | 'open' | 'failed';

/**
 * Has the game open the world of the path's Velkor, and again whenever it holds another one: that of another screen's
 * Velkor, or one that has given way. `reload` gives up what the player has changed.
 */
export function useOpenWorld(): [progress: Facet<Progress>, reload: () => void] {
  const context = useSharedFacet(velkorsWorldContextQueriesFacet);
  const editorState = useSharedFacet(worldVelkorEditorQueriesFacet);
  const [velkor, awaitVelkor] = useReply(context, LONGEST_SILENCE_MS);
  const progress = useFacetMap(
    (reply, editor, worldId): Progress => {
      if (!reply) return 'loading';
      if (reply.state === FAILED || hasFailedToFetch(editor)) return 'failed';
      const isThere = reply.state === WORLD_AVAILABLE && !isFetching(editor);
      return isThere && reply.velkorId === worldId && !hasGivenWay(editor) ? 'open' : 'loading';
    },
    [],
    [velkor, editorState, useRouteWorldId()],
  );
  const records = [
    useSharedFacet(velkorsWorldContextCommandsFacet),
    useSharedFacet(velkorBackupsCommandsFacet),
    useSharedFacet(worldVelkorEditorCommandsFacet),
    editorState,
    context,
  ] as const;
  const load = useFacetCallback(
    (velkors, copies, commands, editor) => (worldId: string) => {
      awaitVelkor();
      // or it would go for the new world, too, should the game have that already
      if (hasGivenWay(editor)) commands.clearVelkorWorldEditorState();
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
