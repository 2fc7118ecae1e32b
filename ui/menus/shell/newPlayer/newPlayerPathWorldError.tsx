import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowWhile } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { EditWorldErrorModal } from '#menus/play/dialogs/editWorldErrorModal';
import { TaskState } from '#runtime/catalogue/enums';
import { StartWorldResult, worldStartupFacet } from '#runtime/catalogue/localWorlds';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';

/** Waits with the player for the first world, and says when it could not be made or started. */
export function NewPlayerPathWorldError() {
  const { t } = useTranslation('CreateNewWorld');
  const editor = useSharedFacet(worldEditorFacet);
  const startup = useSharedFacet(worldStartupFacet);
  const isOnItsWay = useFacetMap(
    ({ saveLocalWorldTaskState }, { startLocalWorldTaskState }) =>
      saveLocalWorldTaskState === TaskState.RUNNING ||
      // on the way from one to the other
      saveLocalWorldTaskState === TaskState.DONE ||
      startLocalWorldTaskState === TaskState.RUNNING,
    [],
    [editor, startup],
  );
  const isFailed = useFacetMap(
    ({ saveLocalWorldError }, { startLocalWorldResult }) =>
      isSet(saveLocalWorldError) ||
      startLocalWorldResult === StartWorldResult.WorldNotInLevelList ||
      startLocalWorldResult === StartWorldResult.GameServerStarterNotReady,
    [],
    [editor, startup],
  );
  const clearResult = useFacetCallback((data) => () => data.clearStartLocalWorldResult(), [], [startup]);
  return (
    <>
      <ShowWhile behind is={isOnItsWay}>
        <ProgressSpinnerModal.Component title={t('.creatingNewWorldModal.title')} />
      </ShowWhile>
      <ShowWhile is={isFailed}>
        <EditWorldErrorModal.Component onClose={clearResult} />
      </ShowWhile>
    </>
  );
}
