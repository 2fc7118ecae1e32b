/*
 * Shows a spinner while the first world is on its way and picks an error dialog when saving or
 * starting it failed. The spinner follows the facet passed in, while the dialogs follow the shared
 * editor and startup facets. A screen that can start a world therefore only has to mount this
 * component and pass its isOnItsWay.
 */
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowInState, ShowWhile } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { EditWorldErrorModal } from '#menus/play/dialogs/editWorldErrorModal';
import { UnexpectedLaunchErrorModal } from '#menus/play/dialogs/unexpectedLaunchErrorModal';
import { useForgetStart } from '#menus/play/start/forgetStart';
import { StartWorldResult, type WorldStartupData, worldStartupFacet } from '#runtime/catalogue/localWorlds';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';

const { Ok, WorldNotInLevelList, GameServerStarterNotReady, StartupAlreadyInProgress } = StartWorldResult;

/** The game could not get as far as the world. */
const isOutOfReach = ({ startLocalWorldResult: result }: WorldStartupData): boolean =>
  result === WorldNotInLevelList || result === GameServerStarterNotReady;

/** The other start tells of itself. */
const isOtherUnderWay = ({ startLocalWorldResult: result }: WorldStartupData): boolean =>
  result === StartupAlreadyInProgress;

/** Waits with the player for the first world, and says when it could not be made or started. */
export function NewPlayerPathWorldError({ isOnItsWay }: { isOnItsWay: Facet<boolean> }) {
  const { t } = useTranslation('CreateNewWorld');
  const startup = useSharedFacet(worldStartupFacet);
  // Two sources lead to the same dialog: an error from saving the world, or a start result of
  // WorldNotInLevelList or GameServerStarterNotReady.
  const isEditError = useFacetMap(
    ({ saveLocalWorldError }, started) => isSet(saveLocalWorldError) || isOutOfReach(started),
    [],
    [useSharedFacet(worldEditorFacet), startup],
  );
  useForgetStart(isOtherUnderWay);
  // Clearing the start result on close takes away an out-of-reach result, which would otherwise
  // keep the dialog's condition true.
  const clearResult = useFacetCallback((data) => () => data.clearStartLocalWorldResult(), [], [startup]);
  // A start result opens at most one dialog. Unset, Ok and StartupAlreadyInProgress open none, the
  // out-of-reach pair opens the edit error, and whatever remains counts as unexpected, including
  // results added later.
  return (
    <>
      <ShowWhile behind is={isOnItsWay}>
        <ProgressSpinnerModal.Component title={t('.creatingNewWorldModal.title')} />
      </ShowWhile>
      <ShowWhile is={isEditError}>
        <EditWorldErrorModal.Component onClose={clearResult} />
      </ShowWhile>
      <ShowInState
        of={worldStartupFacet}
        is={(started) =>
          isSet(started.startLocalWorldResult) &&
          started.startLocalWorldResult !== Ok &&
          !isOutOfReach(started) &&
          !isOtherUnderWay(started)
        }
      >
        <UnexpectedLaunchErrorModal.Component />
      </ShowInState>
    </>
  );
}
