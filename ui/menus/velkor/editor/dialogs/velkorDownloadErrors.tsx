import { ShowInState } from '#kit/messages/showWhile';
import { VelkorBackupsState, velkorBackupsQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { VelkorDownloadErrorModal } from './editorModals';

/** Tells that the world of a Velkor has not come onto this device. */
export const VelkorDownloadErrors = () => (
  <ShowInState
    of={velkorBackupsQueriesFacet}
    is={({ velkorBackupsState }) => velkorBackupsState === VelkorBackupsState.DownloadError}
  >
    <VelkorDownloadErrorModal.Component />
  </ShowInState>
);
