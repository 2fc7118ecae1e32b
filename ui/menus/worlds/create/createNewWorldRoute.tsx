/*
 * Builds the page on which a new world is set up and ties it to the game's creation record. That
 * record is the shared state: the actions write the seed and the preview path into it, and facets
 * mapped from it choose the picture, the spinner and whether the page is drawn. Mode, loading flag
 * and actions reach the page through contexts, so the providers have to stand around it.
 */
import defaultPreview from '#assets/world-preview-default.png';
import { SideMenu } from '#kit/sideMenu/sideMenu';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { Spacing } from '#primitives/spacing';
import { TaskState } from '#runtime/catalogue/enums';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { noWorldActions, WorldActionsContext } from '../page/worldActions';
import { WorldSettingsModeContext } from '../page/worldSettingsMode';
import { WorldSettingsPage } from '../page/worldSettingsPage';
import { WorldSettingsLoadingContext } from '../page/worldSettingsTabContainer';
import { CreateWorldButton } from './createWorldButton';
import { CreationDialogs } from './creationDialogs';
import { LoseYourChangesModal } from './loseYourChangesModal';
import { useActivationNotices, useNewWorldPackActions, usePackFromPath } from './newWorldPacks';
import { CreateOnVelkorButton } from './onVelkor/createOnVelkorButton';
import { useTemplateFromPath } from './templateFromPath';

/** Leaves the page, after a question when the player has changed something. */
function useLeave(): () => void {
  const { goBack } = useRouterApi();
  const askToLeave = LoseYourChangesModal.useShowModal();
  const record = useSharedFacet(createNewWorldFacet);
  const leave = useFacetCallback(
    (creation) => () => {
      // or the next screen that asks for it would make the world after all
      creation.inWorldCreation = false;
      goBack();
    },
    [goBack],
    [record],
  );
  // With changed settings, this only opens the question and hands it leave for later. Until the
  // player agrees, inWorldCreation keeps its value, so staying on the page loses nothing.
  return useFacetCallback(
    (creation) => () => {
      if (creation.checkIfUserHasChangedSettings()) askToLeave({ onLeave: leave });
      else leave();
    },
    [leave, askToLeave],
    [record],
  );
}

/** Where a new world gets its settings before the game makes it. */
export function CreateNewWorldRoute() {
  const creation = useSharedFacet(createNewWorldFacet);
  useActivationNotices();
  usePackFromPath();
  useTemplateFromPath();
  // noWorldActions comes first so that the entries after it replace its defaults; spread last, it
  // would undo them.
  const actions = {
    ...noWorldActions,
    ...useNewWorldPackActions(),
    onUnlockTemplateSettings: useFacetCallback((data) => () => data.unlockTemplateSettings(), [], [creation]),
    onSeedValueChange: useFacetCallback(
      (data) => (seed: string) => {
        const { advanced } = data.worldData;
        // the picture shows what another seed has made
        if (data.worldPreviewImagePath && seed !== advanced.worldSeed) data.worldPreviewImagePath = '';
        // Must follow the comparison: once the seed is written the two are equal, and the old
        // picture would stay. Going from 42 to 43 clears the path, while setting 42 again keeps
        // it.
        advanced.worldSeed = seed;
      },
      [],
      [creation],
    ),
    onWorldPreviewPathChange: useFacetCallback(
      (data) => (path: string) => {
        data.worldPreviewImagePath = path;
      },
      [],
      [creation],
    ),
    isSeedChangeLocked: useFacetMap(
      ({ worldData, isRandomSeedAllowed }) => worldData.isUsingTemplate && !isRandomSeedAllowed,
      [],
      [creation],
    ),
  };
  // Used twice, for the loading context and for the page's spinner, so both follow the same task
  // state.
  const isApplyingTemplate = useFacetMap(
    ({ applyTemplateTaskState }) => applyTemplateTaskState === TaskState.RUNNING,
    [],
    [creation],
  );
  // Mount takes this with condition false, so the second button, with its gap, appears only for
  // worlds that are not editor worlds.
  const isEditorWorld = useFacetMap((data) => data.isEditorWorld, [], [creation]);
  // The default picture stands in when the preview path is cleared, as a new seed does. While
  // consumeResetFlag is set, renderPage is false.
  return (
    <WorldSettingsModeContext value={WorldSettingsMode.CREATE}>
      <WorldSettingsLoadingContext value={isApplyingTemplate}>
        <WorldActionsContext value={actions}>
          <WorldSettingsPage
            worldPreviewImage={useFacetMap(
              ({ worldPreviewImagePath }) => worldPreviewImagePath || defaultPreview,
              [],
              [creation],
            )}
            showSpinner={isApplyingTemplate}
            renderPage={useFacetMap(({ consumeResetFlag }) => !consumeResetFlag, [], [creation])}
            onBack={useLeave()}
            sideMenuButtons={
              <>
                <SideMenu.Item>
                  <CreateWorldButton />
                </SideMenu.Item>
                <Mount when={isEditorWorld} condition={false}>
                  <Spacing size={1} />
                  <SideMenu.Item>
                    <CreateOnVelkorButton />
                  </SideMenu.Item>
                </Mount>
              </>
            }
          />
        </WorldActionsContext>
      </WorldSettingsLoadingContext>
      <CreationDialogs />
    </WorldSettingsModeContext>
  );
}
