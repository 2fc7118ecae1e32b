/*
 * Puts the choice of touch controls into the creation of a world. Confirming the choice creates
 * the world, and the dialogs for the creation are mounted beside the selection.
 */
import { useCreateWorld } from '#menus/worlds/create/createWorld';
import { CreationDialogs } from '#menus/worlds/create/creationDialogs';
import { newForEachVisit } from '#router/newForEachVisit';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { TouchControlSelectionRoute } from './touchControlSelectionRoute';

/** Between the settings of a new world and the world. */
export const CreateWorldTouchControlSelectionRoute = newForEachVisit(() => {
  const { goBack } = useRouterApi();
  const createWorld = useCreateWorld();
  const startWorld = useFacetCallback(
    (creation) => () => {
      if (creation.inWorldCreation) {
        // Cleared before the creation starts, so a second press no longer gets here. It then does
        // nothing while the world is being created, and otherwise goes back.
        creation.inWorldCreation = false;
        createWorld();
      } else if (!creation.isCreatingWorld) goBack();
    },
    [goBack, createWorld],
    [useSharedFacet(createNewWorldFacet)],
  );
  return (
    <>
      <TouchControlSelectionRoute startWorld={startWorld} />
      <CreationDialogs />
    </>
  );
});
