/*
 * Asks for the touch controls before a local world starts. Confirming looks up the world named by
 * the route in the list of local worlds and plays it, and the start dialogs get the same id.
 */
import { usePlayLocalWorld } from '#menus/play/start/playLocalWorld';
import { StartDialogs } from '#menus/play/start/startDialogs';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { newForEachVisit } from '#router/newForEachVisit';
import { localWorldListFacet } from '#runtime/catalogue/localWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { TouchControlSelectionRoute } from './touchControlSelectionRoute';

/** Before a world of this device starts. */
export const PlayWorldTouchControlSelectionRoute = newForEachVisit(() => {
  const { t } = useTranslation('PlayScreen');
  const play = usePlayLocalWorld();
  const worldId = useRouteWorldId();
  // Both the list and the id are facets, so the world is looked up from their current values. If
  // no id matches, play receives undefined.
  const startWorld = useFacetCallback(
    ({ localWorlds }, wanted) =>
      () =>
        play(localWorlds.find(({ id }) => id === wanted)),
    [play],
    [useSharedFacet(localWorldListFacet), worldId],
  );
  return (
    <>
      <TouchControlSelectionRoute startWorld={startWorld} />
      <StartDialogs worldId={worldId} title={t('.startLocalWorldModal.title')} />
    </>
  );
});
