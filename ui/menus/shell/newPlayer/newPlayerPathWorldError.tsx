import { ShowWhile } from '../../../kit/messages/showWhile';
import { isSet } from '../../../kit/shared/isSet';
import { StartWorldResult, worldStartupFacet } from '../../../runtime/catalogue/localWorlds';
import { worldEditorFacet } from '../../../runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { EditWorldErrorModal } from '../../play/dialogs/editWorldErrorModal';

/** Says that the first world could not be made or started. */
export function NewPlayerPathWorldError() {
  const startup = useSharedFacet(worldStartupFacet);
  const isFailed = useFacetMap(
    ({ saveLocalWorldError }, { startLocalWorldResult }) =>
      isSet(saveLocalWorldError) ||
      startLocalWorldResult === StartWorldResult.WorldNotInLevelList ||
      startLocalWorldResult === StartWorldResult.GameServerStarterNotReady,
    [],
    [useSharedFacet(worldEditorFacet), startup],
  );
  const clearResult = useFacetCallback((data) => () => data.clearStartLocalWorldResult(), [], [startup]);
  return (
    <ShowWhile is={isFailed}>
      <EditWorldErrorModal.Component onClose={clearResult} />
    </ShowWhile>
  );
}
