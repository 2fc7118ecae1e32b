/*
 * Gives the world editor its two ways into play: starting the world locally, and uploading it to a
 * Velkor and joining it there. Each button takes its press handler from a hook that writes the
 * steps as a generator for useTaskRunner, where a yield holds the later steps back until the
 * runner resumes them. Local play asks and saves first if settings have changed, then looks the
 * world up in the shared list. Velkor play uploads, resets the uploader's task state and joins,
 * with the id read from that same uploader facet.
 */
import { Button } from '#controls/button/button';
import { VelkorPreviewSubscriptionNeededModal } from '#menus/shared/dialogs/velkorPreviewModals';
import { useConsoleSignInGate, VelkorSignInPromptModal } from '#menus/shared/dialogs/velkorSignInPromptModal';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { useJoinVelkorWorld } from '#menus/velkor/join/joinVelkorWorld';
import { MAIN_BUTTON_ALIAS, SECONDARY_BUTTON_ALIAS } from '#menus/worlds/page/sideMenu/worldSettingsSideMenu';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { useWorldSettingsButton } from '#menus/worlds/page/worldSettingsButton';
import { useHasUnsavedSettings } from '#menus/worlds/page/worldSettingsData';
import { JoinVelkorSource } from '#runtime/catalogue/enums';
import { buildSettingsFacet } from '#runtime/catalogue/gameOptions';
import { localWorldListFacet } from '#runtime/catalogue/localWorlds';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { ownedUnpairedVelkorWorldsSelector, ownedVelkorWorldsSelector } from '#runtime/catalogue/selectors';
import { velkorWorldUploaderFacet } from '#runtime/catalogue/velkorWorlds';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { engineTask } from '#runtime/services/engineTask';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useIfShown, useUntilShown } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { usePlayLocalWorld } from '../start/playLocalWorld';
import { EDIT_WORLD, useAskAboutAchievements, useSaveStep, useWorldNotice } from './editorSteps';

/** Saves what has changed, and plays the world. */
function usePlay(): () => void {
  const worlds = useSharedFacet(localWorldListFacet);
  const askAboutAchievements = useAskAboutAchievements();
  const save = useSaveStep();
  const tell = useWorldNotice();
  const ifShown = useIfShown();
  const play = usePlayLocalWorld();
  const recordButton = useButtonPressedTelemetry();
  return useTaskRunner(
    (worldId, { worldData }, telemetry, isChanged) =>
      function* () {
        // The question comes before the press is recorded and before anything is written, so
        // nothing below happens until this step hands control back. Unchanged settings skip it.
        if (isChanged) yield* askAboutAchievements(worldData);
        recordButton({ button: 'Play', screen: EDIT_WORLD });
        if (isChanged) {
          // Changed options are reported here, while the other branch drops what was tracked, so a
          // press without changes reports no option events.
          telemetry.fireEventOptionsChanged(EDIT_WORLD);
          yield* save(worldId);
          tell('saved');
          // The save takes time, in which the player may have gone elsewhere; play must not start
          // before the runner resumes from here.
          yield ifShown;
        } else telemetry.discardTrackedOptions();
        // Read at this point and not taken as an argument: the arguments were fixed when the task
        // began, while the save above may have changed the list since.
        const list = worlds.get();
        if (list !== NO_VALUE) play(list.localWorlds.find(({ id }) => id === worldId));
      },
    [worlds, askAboutAchievements, save, tell, ifShown, play, recordButton],
    [
      useRouteWorldId(),
      useSharedFacet(worldEditorFacet),
      useSharedFacet(telemetryFacet),
      useHasUnsavedSettings(),
      worlds,
    ],
  );
}

export function EditWorldPlayButton() {
  const { t } = useTranslation('EditWorldSideMenu');
  // One hook supplies both the disabled state and the hint read after the label, so the narration
  // and the button agree on whether it can be pressed.
  const { disableMainButton, buttonHint } = useWorldSettingsButton(t, '.narrationPlayButtonHint');
  return (
    <Button
      variant="hero"
      gamepadAlias={MAIN_BUTTON_ALIAS}
      data-testid="edit-world"
      inputLegend={t('.play')}
      narrationSuffix={buttonHint}
      disabled={disableMainButton}
      onClick={usePlay()}
    >
      {t('.play')}
    </Button>
  );
}

/** Puts the world onto a Velkor, and goes there. */
function usePlayOnVelkor(): () => void {
  const uploader = useSharedFacet(velkorWorldUploaderFacet);
  const untilShown = useUntilShown();
  const showSubscriptionNeeded = VelkorPreviewSubscriptionNeededModal.useShowModal();
  const recordButton = useButtonPressedTelemetry();
  // Hooks have to run during render, long before the upload gives the world its id. That is why
  // join gets a facet for the id and not a value, and can be prepared here and called as the last
  // step of the task.
  const join = useJoinVelkorWorld({
    worldId: useFacetMap(({ uploadedVelkorWorldId }) => String(uploadedVelkorWorldId), [], [uploader]),
    screen: EDIT_WORLD,
    button: 'PlayOnVelkors',
    telemetryLocation: JoinVelkorSource.EditWorld,
    velkorConnectionFlow: JoinVelkorSource.EditWorld,
  });
  return useTaskRunner(
    (worldId, { isAnyBeta }, owned, ownedUnpaired) =>
      function* () {
        recordButton({ button: 'PlayOnVelkor', screen: EDIT_WORLD });
        // A beta build stops here if both lists are empty. With no paired Velkor but one unpaired,
        // the lengths are 0 and 1, so the upload goes on; outside a beta the lists don't matter.
        if (isAnyBeta && owned.length === 0 && ownedUnpaired.length === 0) {
          showSubscriptionNeeded();
          return;
        }
        const end = yield* engineTask(uploader, 'uploadWorldToVelkorTaskState', (data) =>
          data.uploadWorldToVelkor(worldId),
        );
        // Resets the finished task so that its state doesn't carry over into a later upload.
        // UploadToVelkorErrorModal makes the same call when it is closed.
        end.clearUploadWorldToVelkorTaskState();
        // An upload can outlast the player's stay on this screen, so joining waits for the runner
        // to resume here.
        yield untilShown;
        join();
      },
    [uploader, showSubscriptionNeeded, recordButton, untilShown, join],
    [
      useRouteWorldId(),
      useSharedFacet(buildSettingsFacet),
      useSharedFacet(ownedVelkorWorldsSelector),
      useSharedFacet(ownedUnpairedVelkorWorldsSelector),
      uploader,
    ],
  );
}

interface PlayOnVelkorButtonProps {
  isVelkorsButtonDisabled: Facet<boolean>;
}

export function PlayOnVelkorButton({ isVelkorsButtonDisabled }: PlayOnVelkorButtonProps) {
  const { t } = useTranslation('EditWorldSideMenu');
  // Differs from the play button by the third argument, through which the parent can disable this
  // button for reasons of its own.
  const { disableSecondaryButton, buttonHint } = useWorldSettingsButton(
    t,
    '.narrationPlayButtonHint',
    isVelkorsButtonDisabled,
  );
  const showPrompt = VelkorSignInPromptModal.useShowModal();
  // The gate receives both outcomes: the upload task, and a prompt to sign in that is told it was
  // opened from the editor.
  const play = useConsoleSignInGate(usePlayOnVelkor(), () => showPrompt({ mode: WorldSettingsMode.EDIT }));
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <Button
        variant="primary"
        linebreak
        gamepadAlias={SECONDARY_BUTTON_ALIAS}
        data-testid="play-on-velkor"
        inputLegend={t('.playOnVelkor')}
        narrationSuffix={buttonHint}
        disabled={disableSecondaryButton}
        onClick={play}
      >
        {t('.playOnVelkor')}
      </Button>
    </SemanticTokenCollectionProvider>
  );
}
