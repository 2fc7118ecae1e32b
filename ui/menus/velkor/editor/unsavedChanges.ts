import {
  VelkorWorldEditorState,
  type WorldVelkorEditorQueriesData,
  worldVelkorEditorQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { useFacetMap, useFacetRef } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { isAt } from './editorState';
import type { Progress } from './openWorld';

const settingsAsText = ({ velkorWorldData }: WorldVelkorEditorQueriesData): string =>
  JSON.stringify(velkorWorldData);

const isGivingWay = isAt(VelkorWorldEditorState.Replacing);

/**
 * Whether the player has changed settings of the open world, also those of which the game has yet to tell. They mean
 * nothing any more while another world takes its place.
 */
export function useHasChanges(progress: Facet<Progress>): Facet<boolean> {
  const editor = useSharedFacet(worldVelkorEditorQueriesFacet);
  const told = useFacetRef(useFacetMap(settingsAsText, [], [editor]));
  return useFacetMap(
    (current, data) =>
      current === 'open' &&
      !isGivingWay(data) &&
      (data.velkorWorldHasBeenModified || settingsAsText(data) !== told.current),
    [told],
    [progress, editor],
  );
}
