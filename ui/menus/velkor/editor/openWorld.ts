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

export type Progress = 'loading' | 'open' | 'failed';

type Velkor = VelkorsWorldContextQueriesData;

const isLookedUp = (velkor: Velkor, editor: WorldVelkorEditorQueriesData) =>
  velkor.state === FETCHING_WORLD || isFetching(editor);

function progressOf(
  velkor: Velkor | undefined,
  editor: WorldVelkorEditorQueriesData,
  worldId: string,
): Progress {
  if (!velkor) return 'loading';
  if (velkor.state === FAILED || hasFailedToFetch(editor)) return 'failed';
  const isThere = velkor.state === WORLD_AVAILABLE && !isFetching(editor);
  return isThere && velkor.velkorId === worldId && !hasGivenWay(editor) ? 'open' : 'loading';
}

/**
 * Has the game open the world of the path's Velkor, and again whenever it holds another one: that of another screen's
 * Velkor, or one that has given way. `reload` gives up what the player has changed.
 */
export function useOpenWorld(): [progress: Facet<Progress>, reload: () => void] {
  const context = useSharedFacet(velkorsWorldContextQueriesFacet);
  const editorState = useSharedFacet(worldVelkorEditorQueriesFacet);
  const [velkor, awaitVelkor] = useReply(context, LONGEST_SILENCE_MS);
  const inputs = [velkor, editorState, useRouteWorldId()] as const;
  // the game may look up by itself what it holds; asked again for that, it would give up what the player has changed
  const isHeld = useFacetMap(
    (isOnScreen, reply, editor, worldId) =>
      isOnScreen && reply && isLookedUp(reply, editor)
        ? NO_VALUE
        : progressOf(reply, editor, worldId) === 'open',
    [],
    [useIsOnScreen(), ...inputs],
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
  return [useFacetMap(progressOf, [], inputs), awaitVelkor];
}
