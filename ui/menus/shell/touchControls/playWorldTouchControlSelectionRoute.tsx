import { decodePathValue } from '../../../router/routePatterns';
import { localWorldListFacet } from '../../../runtime/catalogue/localWorlds';
import { useFacetCallback } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { useRouteParams } from '../../../runtime/services/routing';
import { usePlayLocalWorld } from '../../play/start/playLocalWorld';
import { TouchControlSelectionRoute } from './touchControlSelectionRoute';

/** Before a world of this device starts. */
export function PlayWorldTouchControlSelectionRoute() {
  const play = usePlayLocalWorld();
  const startWorld = useFacetCallback(
    ({ localWorlds }, { id = '' }) =>
      () => {
        const wanted = decodePathValue(id);
        play(localWorlds.find((world) => world.id === wanted));
      },
    [play],
    [useSharedFacet(localWorldListFacet), useRouteParams()],
  );
  return <TouchControlSelectionRoute startWorld={startWorld} />;
}
