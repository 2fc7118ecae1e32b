/*
 * Shows the dialogs that accompany the making of a world, each under a condition on one of two
 * shared records, that of the new world and that of the resource packs. No state is kept here: a
 * dialog comes and goes as the game changes its record. The conditions are evaluated independently
 * of each other, so more than one can hold at the same time. `PackDownload` derives its progress
 * from the packs record and sends a cancellation back to it.
 */
import { ProgressSpinnerModal } from '#kit/messages/progressSpinnerModal';
import { ShowInState } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { PackDownloadProgressModal } from '#menus/shared/dialogs/packDownloadProgressModal';
import {
  type ResourcePacksData,
  ResourcePacksStatus,
  resourcePacksFacet,
} from '#runtime/catalogue/templatesAndPacks';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { CreateWorldErrorModal } from './createWorldErrorModal';
import { DlcCheckPromptModal } from './dlcCheckPromptModal';
import { CreateOnVelkorErrorModal } from './onVelkor/createOnVelkorErrorModal';

const { StartDownload, DownloadingResourcePacks } = ResourcePacksStatus;

/**
 * Both parts are needed: a pack that is named while the status is a different one shows no
 * progress, and neither does a download status without a pack.
 */
const isDownloading = ({ resourcePackToDownload, status }: ResourcePacksData): boolean =>
  isSet(resourcePackToDownload) && (status === StartDownload || status === DownloadingResourcePacks);

/** What the game has to tell or to ask while it makes a world or prepares its packs. */
export function CreationDialogs() {
  const { t } = useTranslation('CreateNewWorld');
  return (
    <>
      <ShowInState behind of={resourcePacksFacet} is={isDownloading}>
        <PackDownload />
      </ShowInState>
      <ShowInState of={createNewWorldFacet} is={({ createWorldError }) => isSet(createWorldError)}>
        <CreateWorldErrorModal.Component />
      </ShowInState>
      <ShowInState of={createNewWorldFacet} is={({ createOnVelkorsError }) => isSet(createOnVelkorsError)}>
        <CreateOnVelkorErrorModal.Component />
      </ShowInState>
      <ShowInState behind of={createNewWorldFacet} is={({ isCreatingWorld }) => isCreatingWorld}>
        <ProgressSpinnerModal.Component title={t('.creatingNewWorldModal.title')} />
      </ShowInState>
      <ShowInState of={resourcePacksFacet} is={({ prompt }) => prompt.active}>
        <DlcCheckPromptModal.Component />
      </ShowInState>
    </>
  );
}

/** Two halves: the pack is downloaded, then imported. */
function PackDownload() {
  // The progress shown is the mean of both halves: a finished download (1) with an import at 0.5
  // gives (1 + 0.5) / 2 = 0.75, so it is a fraction and not a number up to 100. The import counts
  // as running from the moment the download reaches 1 until the import does too; at 1 and 1 the
  // flag is false again.
  const packs = useSharedFacet(resourcePacksFacet);
  return (
    <PackDownloadProgressModal.Component
      title={useFacetMap(({ resourcePackToDownload }) => resourcePackToDownload?.title ?? '', [], [packs])}
      percentage={useFacetMap(
        ({ downloadProgress, importProgress }) => (downloadProgress + importProgress) / 2,
        [],
        [packs],
      )}
      isImportingPack={useFacetMap(
        ({ downloadProgress, importProgress }) => downloadProgress >= 1 && importProgress < 1,
        [],
        [packs],
      )}
      onCancel={useFacetCallback((data) => () => data.cancelDownload(), [], [packs])}
    />
  );
}
