import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { decodePathValue } from '#router/routePatterns';
import {
  type VelkorsWorldContextQueriesData,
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
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { LONGEST_SILENCE_MS, useReply } from '#runtime/services/reply';
import { useIsOnScreen } from '#runtime/services/routing';
import { useVisitEffect } from '#runtime/services/visit';
import { hasFailedAt, isAt, isDoneWith } from './editorState';

const { FETCHING_WORLD, FAILED, WORLD_AVAILABLE } = VelkorWorldFetchState;
const isFetching = isAt(VelkorWorldEditorState.Fetching);
const hasFailedToFetch = hasFailedAt(VelkorWorldEditorState.Fetching);
const isReset = isDoneWith(VelkorWorldEditorState.Resetting);
const isReplaced = isDoneWith(VelkorWorldEditorState.Replacing);
const hasGivenWay = (editor: WorldVelkorEditorQueriesData) => isReset(editor) || isReplaced(editor);

/** It is missing while the game holds no world, or another one than that of the path. */
export type Progress = 'missing' | 'loading' | 'open' | 'failed';

function progressOf(
  velkor: VelkorsWorldContextQueriesData | undefined,
  editor: WorldVelkorEditorQueriesData,
  worldId: string,
): Progress {
  if (!velkor) return 'missing';
  if (velkor.state === FAILED || hasFailedToFetch(editor)) return 'failed';
  if (velkor.state === FETCHING_WORLD || isFetching(editor)) return 'loading';
  const isThere = velkor.state === WORLD_AVAILABLE && velkor.velkorId === worldId;
  return isThere && !hasGivenWay(editor) ? 'open' : 'missing';
}

/**
 * Has the game open the world of the path's Velkor, and again whenever it holds another one: that of another screen's
 * Velkor, or one that has given way. `reload` gives up what the player has changed.
 */
export function useOpenWorld(): [progress: Facet<Progress>, reload: () => void] {
  const context = useSharedFacet(velkorsWorldContextQueriesFacet);
  const editorState = useSharedFacet(worldVelkorEditorQueriesFacet);
  const [velkor, awaitVelkor] = useReply(context, LONGEST_SILENCE_MS);
  const progress = useFacetMap(progressOf, [], [velkor, editorState, useRouteWorldId()]);
  // the game may look up by itself what it holds; asked again for that, it would give up what the player has changed
  const isHeld = useFacetMap(
    (isOnScreen, current) =>
      isOnScreen && (current === 'loading' || current === 'failed') ? NO_VALUE : current === 'open',
    [],
    [useIsOnScreen(), progress],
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
    ({ params: { id = '' } }, holdsWorld) => {
      if (!holdsWorld) load(decodePathValue(id));
    },
    [load],
    [isHeld, useFacetMap(() => true, [], records)],
  );
  return [progress, awaitVelkor];
}
