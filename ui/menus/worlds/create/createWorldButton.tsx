/*
 * Turns a press of the main button on the world settings page into a new world, a warning or
 * nothing. A press passes its checks in a fixed order: a running template task swallows it,
 * disabled achievements open one dialog, and hardcore mode opens another. Confirming either dialog
 * calls the same `create` function that a press without a warning calls directly. That function
 * makes the world at once, or marks the creation as under way in the shared record and moves on to
 * the choice of touch controls.
 */
import { Button } from '#controls/button/button';
import { HardcoreModeWorldWarningModal } from '#menus/shared/dialogs/hardcoreModeWorldWarningModal';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { TaskState } from '#runtime/catalogue/enums';
import { optionsFacet } from '#runtime/catalogue/gameOptions';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { inputFacet } from '#runtime/catalogue/runtimeServices';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { AchievementsDisabledModal } from '../dialogs/achievementsModals';
import { useAchievementsDisabledMessages } from '../page/achievementsDisabledMessages';
import { MAIN_BUTTON_ALIAS } from '../page/sideMenu/worldSettingsSideMenu';
import { useWorldSettingsButton } from '../page/worldSettingsButton';
import { useCreateWorld } from './createWorld';

/** Makes the world; players on a touch screen first choose how they will move in it. */
function useCreateOrChooseControls(): () => void {
  const { push } = useRouterApi();
  const createWorld = useCreateWorld();
  return useFacetCallback(
    (creation, { showTouchControlSelectionScreen }, { currentInputType }) =>
      () => {
        // Both conditions have to hold for the detour. With the option on but another input in use
        // the world is made at once, and so it is on touch with the option off.
        if (!showTouchControlSelectionScreen || currentInputType !== InputMethod.TOUCH) {
          createWorld();
          return;
        }
        // Set before the route changes, so that the next screen already finds the mark in the
        // shared record. `createWorld` is not called on this path.
        creation.inWorldCreation = true;
        push('/touch-control-selection');
      },
    [createWorld, push],
    [useSharedFacet(createNewWorldFacet), useSharedFacet(optionsFacet), useSharedFacet(inputFacet)],
  );
}

/** Makes the world with its settings, after a warning where there is a reason for one. */
export function CreateWorldButton() {
  const { t } = useTranslation('CreateNewWorldSideMenu');
  const { disableMainButton, buttonHint } = useWorldSettingsButton(t, '.narrationCreateButtonHint');
  const reasons = useAchievementsDisabledMessages();
  const warnOfAchievements = AchievementsDisabledModal.useShowModal();
  const hardcoreWarning = HardcoreModeWorldWarningModal.useModal();
  const create = useCreateOrChooseControls();
  const warnOrCreate = useFacetCallback(
    ({ worldData, applyTemplateTaskState }, { doNotShowHardcoreModeWarning }) =>
      () => {
        // before the page shows that the settings are about to change
        if (applyTemplateTaskState === TaskState.RUNNING) return;
        // The branches exclude each other and achievements come first: a hardcore world with
        // achievements disabled shows only the achievements dialog, and confirming that goes
        // straight to `create` without the hardcore warning.
        if (worldData.achievementsDisabled) warnOfAchievements({ reasons, onConfirm: create });
        else if (worldData.general.isHardcore && !doNotShowHardcoreModeWarning) hardcoreWarning.show();
        else create();
      },
    [warnOfAchievements, reasons, hardcoreWarning, create],
    [useSharedFacet(createNewWorldFacet), useSharedFacet(notificationOptionsFacet)],
  );
  return (
    <>
      <Button
        variant="hero"
        gamepadAlias={MAIN_BUTTON_ALIAS}
        data-testid="create-world"
        inputLegend={t('.create')}
        narrationSuffix={buttonHint}
        disabled={disableMainButton}
        onClick={warnOrCreate}
      >
        {t('.create')}
      </Button>
      <Mount when={hardcoreWarning.isVisible}>
        <HardcoreModeWorldWarningModal.Component onSubmit={create} onCancel={hardcoreWarning.hide} />
      </Mount>
    </>
  );
}
