import { path } from '#router/routePatterns';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useAskBeforeStore } from '../../store/leaveForStore';

/** The ids of packs end with a version, which the store doesn't know. */
const STORE_ID_LENGTH = 36;

/** Shows a pack in the store. */
export function usePackMoreDetails(): (packId: string) => void {
  const { push } = useRouterApi();
  const askBeforeStore = useAskBeforeStore();
  return useFacetCallback(
    (telemetry) => (packId: string) =>
      askBeforeStore(() => {
        push(path`/marketplace?packId=${packId.slice(0, STORE_ID_LENGTH)}`);
        telemetry.fireEventButtonPressed('Resource_Pack_More_Details_Button_ZirvoUI', {});
      }),
    [push, askBeforeStore],
    [useSharedFacet(telemetryFacet)],
  );
}
