import { useHasUnsavedSettings } from '#menus/worlds/page/worldSettingsData';
import { VelkorWorldEditorState, worldVelkorEditorQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { isAt } from './editorState';
import type { Progress } from './openWorld';

const isGivingWay = isAt(VelkorWorldEditorState.Replacing);

/** Whether there is something to save. Changed settings mean nothing any more while another world takes its place. */
export const useHasChanges = (progress: Facet<Progress>): Facet<boolean> =>
  useFacetMap(
    (current, data, isUnsaved) => current === 'open' && !isGivingWay(data) && isUnsaved,
    [],
    [progress, useSharedFacet(worldVelkorEditorQueriesFacet), useHasUnsavedSettings()],
  );
