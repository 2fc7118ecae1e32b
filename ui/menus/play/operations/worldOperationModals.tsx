import { useContext } from 'react';
import { ProgressSpinnerModal } from '../../../kit/messages/progressSpinnerModal';
import { ShowInState } from '../../../kit/messages/showWhile';
import { isSet } from '../../../kit/shared/isSet';
import { OperationState, TaskState } from '../../../runtime/catalogue/enums';
import {
  BackupResult,
  ImportWorldResult,
  StartWorldResult,
  type WorldStartupData,
  worldCloudSyncFacet,
  worldStartupFacet,
  worldTransferFacet,
} from '../../../runtime/catalogue/localWorlds';
import { JoinServerResult, networkWorldJoinerFacet } from '../../../runtime/catalogue/networkWorlds';
import { worldPackagesFacet } from '../../../runtime/catalogue/templatesAndPacks';
import { useRouterApi } from '../../../runtime/services/routing';
import { useTranslation } from '../../../runtime/services/translation';
import { MissingDependencies } from '../dialogs/missingDependencies';
import { PackDownloadErrorModal } from '../dialogs/packDownloadErrorModal';
import { UnexpectedLaunchErrorModal } from '../dialogs/unexpectedLaunchErrorModal';
import { SelectedWorldContext } from '../worlds/selectedWorld';
import { BackupErrorModal, CopyingWorldModal, InsufficientDiskSpaceModal } from './backupModals';
import { CloudSyncWorldConnectionErrorModal, CloudSyncWorldProgressModal } from './cloudSyncModals';
import { ImportWorldErrorModal, ImportWorldProgressModal } from './importModals';
import { JoinFriendServerErrorModal } from './joinFriendServerErrorModal';

/** A set of results, of which a record may also have none. */
const among =
  <R,>(...results: readonly R[]) =>
  (result: R | null | undefined): boolean =>
    isSet(result) && results.includes(result);

const isUnexpected = among(
  StartWorldResult.WorldSavedInNewerVersion,
  StartWorldResult.WorldNotInLevelList,
  StartWorldResult.UnknownError,
);
const isUnexplained = among(BackupResult.IncorrectWorldId, BackupResult.UnknownError);
// the player hears of a ban and of a lost connection elsewhere
const needsNoDialog = among(
  JoinServerResult.OK,
  JoinServerResult.UserBannedError,
  JoinServerResult.NoInternetError,
);
const isImportFine = among(ImportWorldResult.Success, ImportWorldResult.InterruptedByUser);

const backupResult = ({ backupThenStartLocalWorld: { result } }: WorldStartupData) => result?.backupResult;

/** How far the game is with what the player has begun in the list of worlds, and what went wrong. */
export function WorldOperationModals() {
  const { t } = useTranslation('PlayScreen');
  const { push } = useRouterApi();
  const { getSelectedWorldId, setSelectedWorldId } = useContext(SelectedWorldContext);
  return (
    <>
      <ShowInState
        behind
        of={worldCloudSyncFacet}
        is={(sync) => sync.syncWorldTaskState === TaskState.RUNNING}
      >
        <CloudSyncWorldProgressModal.Component />
      </ShowInState>
      <ShowInState
        behind
        of={worldStartupFacet}
        is={({ backupThenStartLocalWorld: { state } }) => state === OperationState.InProgress}
      >
        <CopyingWorldModal.Component />
      </ShowInState>
      <ShowInState
        behind
        of={worldStartupFacet}
        is={({ startLocalWorldTaskState }) => startLocalWorldTaskState === TaskState.RUNNING}
      >
        <ProgressSpinnerModal.Component title={t('.startLocalWorldModal.title')} />
      </ShowInState>
      <ShowInState
        behind
        of={worldTransferFacet}
        is={({ importWorld: { state, progress } }) =>
          state === OperationState.InProgress && (progress ?? 0) > 0
        }
      >
        <ImportWorldProgressModal.Component />
      </ShowInState>

      <ShowInState of={worldStartupFacet} is={(startup) => isUnexpected(startup.startLocalWorldResult)}>
        <UnexpectedLaunchErrorModal.Component />
      </ShowInState>
      <ShowInState of={worldCloudSyncFacet} is={(sync) => sync.syncWorldTaskState === TaskState.FAILED}>
        <CloudSyncWorldConnectionErrorModal.Component />
      </ShowInState>
      <ShowInState
        of={worldStartupFacet}
        is={(startup) => backupResult(startup) === BackupResult.InsufficientDiskSpace}
      >
        <InsufficientDiskSpaceModal.Component onHandleStorage={() => push('/settings/storage')} />
      </ShowInState>
      <ShowInState of={worldStartupFacet} is={(startup) => isUnexplained(backupResult(startup))}>
        <BackupErrorModal.Component />
      </ShowInState>
      <ShowInState
        of={networkWorldJoinerFacet}
        is={({ joinFriendServerResult: result }) => isSet(result) && !needsNoDialog(result)}
      >
        <JoinFriendServerErrorModal.Component />
      </ShowInState>
      <ShowInState
        of={worldTransferFacet}
        is={({ importWorld: { result } }) => isSet(result) && !isImportFine(result)}
      >
        <ImportWorldErrorModal.Component />
      </ShowInState>
      <MissingDependencies worldId={getSelectedWorldId()} onClose={() => setSelectedWorldId(null)} />
      <ShowInState
        of={worldPackagesFacet}
        is={({ packDownloadError, lastConsultedPackSizesError }) =>
          isSet(packDownloadError) || isSet(lastConsultedPackSizesError)
        }
      >
        <PackDownloadErrorModal.Component />
      </ShowInState>
    </>
  );
}
