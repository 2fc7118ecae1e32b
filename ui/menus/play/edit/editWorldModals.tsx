/*
 * Shows the progress and error dialogs of the edit page and reports the errors to telemetry. The
 * dialogs follow the state that the game keeps in shared facets: a running task shows its
 * progress, a set error shows its message, and either goes when that state does. The same
 * conditions feed the report, so the hooks for a failed edit and for missing dependencies serve
 * both sides. The world comes from the route, which ties the start and dependency dialogs to the
 * world of this page.
 */
import { useContext } from 'react';
import { ShowInState, ShowWhile } from '#kit/messages/showWhile';
import { isPlayStationPlatform } from '#kit/permissions/platforms';
import { isSet } from '#kit/shared/isSet';
import { PackDownloadProgressModal } from '#menus/shared/dialogs/packDownloadProgressModal';
import { SavingWorldModal } from '#menus/shared/dialogs/savingWorldModal';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { TaskState } from '#runtime/catalogue/enums';
import { worldOperationsFacet } from '#runtime/catalogue/localWorlds';
import { JoinVelkorResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { PackDownloadStatus, worldPackagesFacet } from '#runtime/catalogue/templatesAndPacks';
import { velkorWorldUploaderFacet } from '#runtime/catalogue/velkorWorlds';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useModalShownTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useVisitEffect } from '#runtime/services/visit';
import { EditWorldErrorModal, isDuplicateError } from '../dialogs/editWorldErrorModal';
import { havePacksFailed } from '../dialogs/packDownloadErrorModal';
import { useHasStartFailed, useLacksDependencies } from '../start/playedWorld';
import { StartDialogs } from '../start/startDialogs';
import { EDIT_WORLD } from './editorSteps';
import { DuplicatingWorldModal, MakeInfiniteProgressModal } from './progressModals';
import { UploadToVelkorErrorModal } from './uploadToVelkorErrorModal';

const { RUNNING, DONE } = TaskState;

/** Whether the last try to open, save or copy the world has failed. */
const useHasEditingFailed = () =>
  useFacetMap(
    ({ saveLocalWorldError, loadWorldError }, { duplicateWorldError }) =>
      isSet(saveLocalWorldError) || isSet(loadWorldError) || isDuplicateError(duplicateWorldError),
    [],
    [useSharedFacet(worldEditorFacet), useSharedFacet(worldOperationsFacet)],
  );

/** How far the game is with what the player has begun on the page, and what went wrong. */
export function EditWorldModals() {
  const { t } = useTranslation('EditWorld');
  // Start failures are asked for by this id, so the page of one world doesn't show the failed
  // start of another.
  const worldId = useRouteWorldId();
  // Runs along with the dialogs but draws nothing.
  useErrorTelemetry();
  return (
    <>
      <PackDownload />
      <ShowInState behind of={worldEditorFacet} is={(editor) => editor.saveLocalWorldTaskState === RUNNING}>
        <SavingWorldModal.Component />
      </ShowInState>
      <ShowInState behind of={worldOperationsFacet} is={(data) => data.duplicateWorldTaskState === RUNNING}>
        <DuplicatingWorldModal.Component />
      </ShowInState>
      <ShowInState behind of={worldOperationsFacet} is={(data) => data.makeWorldInfiniteState === RUNNING}>
        <MakeInfiniteProgressModal.Component />
      </ShowInState>
      <StartDialogs worldId={worldId} title={t('.startLocalWorldModal.title')} />
      <ShowWhile is={useHasEditingFailed()}>
        <EditWorldErrorModal.Component />
      </ShowWhile>
      <ShowInState of={velkorWorldUploaderFacet} is={(data) => isSet(data.uploadWorldToVelkorError)}>
        <UploadToVelkorErrorModal.Component />
      </ShowInState>
    </>
  );
}

/** The download of one pack; what a world lacks to start is shown with the question about it. */
function PackDownload() {
  // DONE counts as well as RUNNING, so the dialog stays up until the game moves the task on; an
  // idle or failed task hides it. While the world lacks something, the question shows a bar of its
  // own, and a second one here would double it.
  const packages = useSharedFacet(worldPackagesFacet);
  return (
    <ShowWhile
      behind
      is={useFacetMap(
        ({ packDownloadTaskState: state }, lacksDependencies) =>
          (state === RUNNING || state === DONE) && !lacksDependencies,
        [],
        [packages, useLacksDependencies(useRouteWorldId())],
      )}
    >
      <PackDownloadProgressModal.Component
        title={useFacetMap(({ packDownloadName }) => packDownloadName, [], [packages])}
        percentage={useFacetMap(({ packDownloadProgress }) => packDownloadProgress, [], [packages])}
        isImportingPack={useFacetMap(
          ({ packDownloadStatus }) => packDownloadStatus === PackDownloadStatus.Importing,
          [],
          [packages],
        )}
        onCancel={useFacetCallback((data) => () => data.cancelPackDownload(), [], [packages])}
      />
    </ShowWhile>
  );
}

/** The names of the error dialogs in telemetry. */
const shownErrors = [
  'WorldEditingError',
  'JoinVelkorsError',
  'ResourcePacksDownloadError',
  'UnexpectedLaunchError',
  'UploadVelkorsError',
  'MissingDependenciesError',
];

/** Reports all errors that are shown whenever one comes or goes. */
function useErrorTelemetry(): void {
  // Used for each error separately, so one pass can send several records.
  const recordModal = useModalShownTelemetry();
  const worldId = useRouteWorldId();
  // A refused multiplayer privilege isn't counted as a failure, nor is success. A missing platform
  // membership counts on other platforms but not on PlayStation.
  const hasJoinFailed = useFacetMap(
    ({ joinVelkorResult: result }, platform) =>
      isSet(result) &&
      result !== JoinVelkorResult.Ok &&
      result !== JoinVelkorResult.MultiplayerPrivilegeBlocked &&
      // the console shows a dialog of its own
      !(result === JoinVelkorResult.MissingPlatformMembership && isPlayStationPlatform(platform)),
    [],
    [useSharedFacet(networkWorldJoinerFacet), useContext(PlatformContext)],
  );
  // The facets at the bottom and the names in `shownErrors` belong together by position: the first
  // is the editing error, the fourth the failed start, the sixth the missing dependencies. Adding
  // or moving one means doing the same in the other list, or errors are reported under wrong
  // names.
  useVisitEffect(
    (_visit, ...areShown) => {
      // Goes through all names, not just the one that changed. If an editing error is still up
      // when a start fails, both are recorded again; when the last one goes, nothing is.
      for (const [index, modal] of shownErrors.entries())
        if (areShown[index]) recordModal({ modal, screen: EDIT_WORLD });
    },
    [recordModal],
    [
      useHasEditingFailed(),
      hasJoinFailed,
      useFacetMap(havePacksFailed, [], [useSharedFacet(worldPackagesFacet)]),
      useHasStartFailed(worldId),
      useFacetMap(
        ({ uploadWorldToVelkorError }) => isSet(uploadWorldToVelkorError),
        [],
        [useSharedFacet(velkorWorldUploaderFacet)],
      ),
      useLacksDependencies(worldId),
    ],
  );
}
