import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowInState } from '#kit/messages/showWhile';
import { OperationState, TaskState } from '#runtime/catalogue/enums';
import {
  BackupResult,
  type WorldStartupData,
  worldCloudSyncFacet,
  worldStartupFacet,
} from '#runtime/catalogue/localWorlds';
import { worldPackagesFacet } from '#runtime/catalogue/templatesAndPacks';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';
import { BackupErrorModal, CopyingWorldModal, InsufficientDiskSpaceModal } from '../dialogs/backupModals';
import { CloudSyncWorldConnectionErrorModal, CloudSyncWorldProgressModal } from '../dialogs/cloudSyncModals';
import { MissingDependencies } from '../dialogs/missingDependencies';
import { havePacksFailed, PackDownloadErrorModal } from '../dialogs/packDownloadErrorModal';
import { hasStartFailed, UnexpectedLaunchErrorModal } from '../dialogs/unexpectedLaunchErrorModal';
import { useIsPlayed } from './playedWorld';

const backupResult = ({ backupThenStartLocalWorld: { result } }: WorldStartupData) => result?.backupResult;
const isUnexplained = (result: BackupResult | null | undefined): boolean =>
  result === BackupResult.IncorrectWorldId || result === BackupResult.UnknownError;

interface StartDialogsProps {
  /** The world that starts; null or empty for none. */
  worldId: Facet<string | null>;
  /** Of the dialog that waits with the player. */
  title: string;
  /** The screen tells how the start of any world has ended, and not only of this one's. */
  isForAll?: boolean;
  /** Which failures of a start itself the screen tells of. */
  hasFailed?: (startup: WorldStartupData) => boolean;
  /** The player doesn't want to fetch what the world lacks. */
  onGiveUp?: () => void;
}

/** For each screen that starts worlds of this device: how far the start is, and what stands in its way. */
export function StartDialogs({
  worldId,
  title,
  isForAll = false,
  hasFailed = hasStartFailed,
  onGiveUp,
}: StartDialogsProps) {
  const { push } = useRouterApi();
  const isTold = useFacetMap((isPlayed) => isForAll || isPlayed, [isForAll], [useIsPlayed(worldId)]);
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
      <Mount when={isTold}>
        <ShowInState of={worldStartupFacet} is={hasFailed}>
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
      </Mount>
      <MissingDependencies worldId={worldId} onClose={onGiveUp} />
      <ShowInState of={worldPackagesFacet} is={havePacksFailed}>
        <PackDownloadErrorModal.Component />
      </ShowInState>
    </>
  );
}
