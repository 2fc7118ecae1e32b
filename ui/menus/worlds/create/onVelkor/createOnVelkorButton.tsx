/*
 * Offers to make the new world on a Velkor, and shows the dialogs that belong to this. A press
 * goes through the console sign-in gate, then past the running template task and the hardcore
 * warning, and after that the way splits. On a beta build it starts the flow, whose state decides
 * which dialog `FlowDialogs` shows; otherwise the game is asked directly. The dialogs act on the
 * same flow object: confirming moves it on, closing resets it.
 */
import { Button } from '#controls/button/button';
import { ShowInState, ShowWhile } from '#kit/messages/showWhile';
import { HardcoreModeWorldWarningModal } from '#menus/shared/dialogs/hardcoreModeWorldWarningModal';
import {
  CreatePreviewVelkorModal,
  VelkorPreviewSubscriptionNeededModal,
} from '#menus/shared/dialogs/velkorPreviewModals';
import {
  CannotContactVelkorsModal,
  CreatingVelkorModal,
  VelkorLoadingModal,
} from '#menus/shared/dialogs/velkorServiceModals';
import { useConsoleSignInGate, VelkorSignInPromptModal } from '#menus/shared/dialogs/velkorSignInPromptModal';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { TaskState } from '#runtime/catalogue/enums';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { isAnyBetaSelector } from '#runtime/catalogue/selectors';
import { type CreatePreviewVelkorData, createPreviewVelkorFacet } from '#runtime/catalogue/velkorWorlds';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { SECONDARY_BUTTON_ALIAS } from '../../page/sideMenu/worldSettingsSideMenu';
import { useWorldSettingsButton } from '../../page/worldSettingsButton';
import { useAskGameToCreateOnVelkor, useCreateOnVelkorFlow } from './createOnVelkorFlow';
import { CreateOnVelkorState } from './createOnVelkorSteps';

const {
  LOADING_VELKORS_LIST,
  SUBSCRIPTION_NEEDED,
  AWAITING_CONFIRMATION,
  CONFIRMED,
  AWAITING_WORLD_CREATION,
} = CreateOnVelkorState;

/** Makes the new world on a Velkor instead of on this device. */
export function CreateOnVelkorButton() {
  const { t } = useTranslation('CreateNewWorldSideMenu');
  const { disableSecondaryButton, buttonHint } = useWorldSettingsButton(t, '.narrationCreateButtonHint');
  // Created once here and handed down to `FlowDialogs`. The hook keeps its state per call, so a
  // second call there would yield a flow that knows nothing of this button.
  const flow = useCreateOnVelkorFlow();
  const askGame = useAskGameToCreateOnVelkor();
  const signInPrompt = VelkorSignInPromptModal.useModal();
  const hardcoreWarning = HardcoreModeWorldWarningModal.useModal();
  // `flow.create` only sets the first state, and the steps that follow come from the flow's own
  // effect. `askGame` sends its command itself and leaves the flow's state idle.
  const start = useFacetCallback(
    (isAnyBeta) => () => (isAnyBeta ? flow.create() : askGame()),
    [flow, askGame],
    [useSharedFacet(isAnyBetaSelector)],
  );
  const warnOrStart = useFacetCallback(
    ({ worldData, applyTemplateTaskState }, { doNotShowHardcoreModeWarning }) =>
      () => {
        // before the page shows that the settings are about to change
        if (applyTemplateTaskState === TaskState.RUNNING) return;
        // When the dialog opens, nothing has been started yet; `start` then runs from its
        // `onSubmit`. Cancelling merely hides it, so there is no state to undo.
        if (worldData.general.isHardcore && !doNotShowHardcoreModeWarning) hardcoreWarning.show();
        else start();
      },
    [hardcoreWarning, start],
    [useSharedFacet(createNewWorldFacet), useSharedFacet(notificationOptionsFacet)],
  );
  // The provider encloses the dialogs as well as the button, which places them all under the
  // Velkor token collection.
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <Button
        variant="primary"
        linebreak
        gamepadAlias={SECONDARY_BUTTON_ALIAS}
        data-testid="create-world-on-velkor"
        inputLegend={t('.createOnVelkor')}
        narrationSuffix={buttonHint}
        disabled={disableSecondaryButton}
        onClick={useConsoleSignInGate(warnOrStart, signInPrompt.show)}
      >
        {t('.createOnVelkor')}
      </Button>
      <ShowWhile is={signInPrompt.isVisible}>
        <VelkorSignInPromptModal.Component mode={WorldSettingsMode.CREATE} onClose={signInPrompt.hide} />
      </ShowWhile>
      <ShowWhile is={hardcoreWarning.isVisible}>
        <HardcoreModeWorldWarningModal.Component onSubmit={start} onCancel={hardcoreWarning.hide} />
      </ShowWhile>
      <FlowDialogs flow={flow} />
    </SemanticTokenCollectionProvider>
  );
}

/**
 * Read from the preview record because the flow has no state for this failure: in `CONFIRMED` it
 * waits for `DONE` and takes no step on `FAILED`. The player gets out by closing the dialog, which
 * resets the flow.
 */
const hasFailed = ({ createPreviewVelkorFromSubscriptionTaskState }: CreatePreviewVelkorData): boolean =>
  createPreviewVelkorFromSubscriptionTaskState === TaskState.FAILED;

/** What the player is asked, or has to wait for, on the way to the Velkor. */
function FlowDialogs({ flow }: { flow: ReturnType<typeof useCreateOnVelkorFlow> }) {
  const { state, confirm, reset } = flow;
  // Two states share one dialog, so it stays up without a gap when the preview Velkor is ready and
  // the flow moves from `CONFIRMED` to `AWAITING_WORLD_CREATION`.
  const isCreating = useFacetMap(
    (current) => current === CONFIRMED || current === AWAITING_WORLD_CREATION,
    [],
    [state],
  );
  // Apart from the failure, which has its own record, at most one of these conditions holds, since
  // each asks for different states. `START` and `VERIFYING_ACCOUNT` show no dialog of the flow.
  // Closing leads to `reset` in every case, which returns to `IDLE` and withdraws the pending
  // creation, whatever the flow was waiting for.
  return (
    <>
      <ShowWhile is={useFacetMap((current) => current === SUBSCRIPTION_NEEDED, [], [state])}>
        <VelkorPreviewSubscriptionNeededModal.Component onClose={reset} />
      </ShowWhile>
      <ShowWhile is={useFacetMap((current) => current === AWAITING_CONFIRMATION, [], [state])}>
        <CreatePreviewVelkorModal.Component onConfirm={confirm} onClose={reset} />
      </ShowWhile>
      <ShowWhile behind is={isCreating}>
        <CreatingVelkorModal onClickClose={reset} />
      </ShowWhile>
      <ShowInState of={createPreviewVelkorFacet} is={hasFailed}>
        <CannotContactVelkorsModal.Component onClickClose={reset} />
      </ShowInState>
      <ShowWhile behind is={useFacetMap((current) => current === LOADING_VELKORS_LIST, [], [state])}>
        <VelkorLoadingModal onClickClose={reset} />
      </ShowWhile>
    </>
  );
}
