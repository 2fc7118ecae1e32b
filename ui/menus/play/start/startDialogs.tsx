import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowInState, ShowWhile } from '#kit/messages/showWhile';
import { OperationState, TaskState } from '#runtime/catalogue/enums';
import {
  BackupResult,
  type WorldStartupData,
  worldCloudSyncFacet,
  worldStartupFacet,
} from '#runtime/catalogue/localWorlds';
import { worldPackagesFacet } from '#runtime/catalogue/templatesAndPacks';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { BackupErrorModal, CopyingWorldModal, InsufficientDiskSpaceModal } from '../dialogs/backupModals';
import { CloudSyncWorldConnectionErrorModal, CloudSyncWorldProgressModal } from '../dialogs/cloudSyncModals';
import { MissingDependencies } from '../dialogs/missingDependencies';
import { havePacksFailed, PackDownloadErrorModal } from '../dialogs/packDownloadErrorModal';
import { UnexpectedLaunchErrorModal } from '../dialogs/unexpectedLaunchErrorModal';

const backupResult = ({ backupThenStartLocalWorld: { result } }: WorldStartupData) => result?.backupResult;
const isUnexplained = (result: BackupResult | null | undefined): boolean =>
  result === BackupResult.IncorrectWorldId || result === BackupResult.UnknownError;

interface StartDialogsProps {
  /** The world that starts; null or empty for none. */
  worldId: Facet<string | null>;
  /** Of the dialog that waits with the player. */
  title: string;
  /** Whether there is a failure that the screen tells of. */
  hasFailed: Facet<boolean>;
  /** The player doesn't want to fetch what the world lacks. */
  onGiveUp?: () => void;
}

/** For each screen that starts worlds of this device: how far the start is, and what stands in its way. */
export function StartDialogs({ worldId, title, hasFailed, onGiveUp }: StartDialogsProps) {
  const { push } = useRouterApi();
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
        <ProgressSpinnerModal.Component title={title} />
      </ShowInState>

      <ShowWhile is={hasFailed}>
        <UnexpectedLaunchErrorModal.Component />
      </ShowWhile>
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
      <MissingDependencies worldId={worldId} onClose={onGiveUp} />
      <ShowInState of={worldPackagesFacet} is={havePacksFailed}>
        <PackDownloadErrorModal.Component />
      </ShowInState>
    </>
  );
}
