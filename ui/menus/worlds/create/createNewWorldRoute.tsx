import defaultPreview from '../../../assets/world-preview-default.png';
import { TaskState } from '../../../runtime/catalogue/enums';
import { createNewWorldFacet } from '../../../runtime/catalogue/worldCreation';
import { useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { WorldSettingsMode } from '../../shared/worldSettingsMode';
import { WorldSettingsModeContext } from '../page/worldSettingsMode';
import { WorldSettingsPage } from '../page/worldSettingsPage';
import { WorldSettingsLoadingContext } from '../page/worldSettingsTabContainer';

/** Where a new world gets its settings before the game makes it. */
export function CreateNewWorldRoute() {
  const creation = useSharedFacet(createNewWorldFacet);
  const isApplyingTemplate = useFacetMap(
    ({ applyTemplateTaskState }) => applyTemplateTaskState === TaskState.RUNNING,
    [],
    [creation],
  );
  return (
    <WorldSettingsModeContext value={WorldSettingsMode.CREATE}>
      <WorldSettingsLoadingContext value={isApplyingTemplate}>
        <WorldSettingsPage
          worldPreviewImage={useFacetMap(
            ({ worldPreviewImagePath }) => worldPreviewImagePath || defaultPreview,
            [],
            [creation],
          )}
          showSpinner={isApplyingTemplate}
          renderPage={useFacetMap(({ consumeResetFlag }) => !consumeResetFlag, [], [creation])}
          sideMenuButtons={null}
        />
      </WorldSettingsLoadingContext>
    </WorldSettingsModeContext>
  );
}
