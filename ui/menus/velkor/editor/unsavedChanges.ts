import { VelkorWorldEditorState, worldVelkorEditorQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { isAt } from './editorState';
import type { Progress } from './openWorld';

const isGivingWay = isAt(VelkorWorldEditorState.Replacing);

/** Whether the player has changed settings of the open world. They mean nothing any more while another takes its place. */
export const useHasChanges = (progress: Facet<Progress>): Facet<boolean> =>
  useFacetMap(
    (current, data) => current === 'open' && !isGivingWay(data) && data.velkorWorldHasBeenModified,
    [],
    [progress, useSharedFacet(worldVelkorEditorQueriesFacet)],
  );
