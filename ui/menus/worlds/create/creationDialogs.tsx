import { ProgressSpinnerModal } from '../../../kit/messages/progressSpinnerModal';
import { ShowWhile } from '../../../kit/messages/showWhile';
import { isSet } from '../../../kit/shared/isSet';
import { ResourcePacksStatus, resourcePacksFacet } from '../../../runtime/catalogue/templatesAndPacks';
import { createNewWorldFacet } from '../../../runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { useTranslation } from '../../../runtime/services/translation';
import { PackDownloadProgressModal } from '../../shared/dialogs/packDownloadProgressModal';
import { CreateWorldErrorModal } from './createWorldErrorModal';
import { DlcCheckPromptModal } from './dlcCheckPromptModal';
import { CreateOnVelkorErrorModal } from './onVelkor/createOnVelkorErrorModal';

const { StartDownload, DownloadingResourcePacks } = ResourcePacksStatus;

/** What the game has to tell or to ask while it makes a world or prepares its packs. */
export function CreationDialogs() {
  const { t } = useTranslation('CreateNewWorld');
  const creation = useSharedFacet(createNewWorldFacet);
  const packs = useSharedFacet(resourcePacksFacet);
  const isDownloading = useFacetMap(
    ({ resourcePackToDownload, status }) =>
      isSet(resourcePackToDownload) && (status === StartDownload || status === DownloadingResourcePacks),
    [],
    [packs],
  );
  return (
    <>
      <ShowWhile is={isDownloading}>
        <PackDownload />
      </ShowWhile>
      <ShowWhile is={useFacetMap(({ createWorldError }) => isSet(createWorldError), [], [creation])}>
        <CreateWorldErrorModal.Component />
      </ShowWhile>
      <ShowWhile is={useFacetMap(({ createOnVelkorsError }) => isSet(createOnVelkorsError), [], [creation])}>
        <CreateOnVelkorErrorModal.Component />
      </ShowWhile>
      <ShowWhile is={useFacetMap(({ isCreatingWorld }) => isCreatingWorld, [], [creation])}>
        <ProgressSpinnerModal.Component title={t('.creatingNewWorldModal.title')} />
      </ShowWhile>
      <ShowWhile is={useFacetMap(({ prompt }) => prompt.active, [], [packs])}>
        <DlcCheckPromptModal.Component />
      </ShowWhile>
    </>
  );
}

/** Two halves: the pack is downloaded, then imported. */
function PackDownload() {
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
