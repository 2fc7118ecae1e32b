/*
 * Runs the death screen as a small state machine and hands its state to DeathScreenView. The
 * `stage` facet is shared by everything here: the route effect opens or parks the screen, the
 * timing effect moves it on with `stepFrom`, the life effect ends it, and the click handlers
 * branch off from the button stage. Handlers and effects read `stage.get()` at the moment they
 * act, so a late click or a second death is judged by the current stage.
 */
import { useCallback, useContext } from 'react';
import {
  activeLevelHardcoreModeFacet,
  immediateRespawnFacet,
  leaveGameFacet,
  playerDeathInfoFacet,
  playerRespawnFacet,
} from '#runtime/catalogue/inGame';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsLastInputGamepad } from '#runtime/services/devices/deviceContexts';
import { RouteInBackgroundContext, useIsRouteActive, useRouterApi } from '#runtime/services/routing';
import { useScreenAnimationEnabled } from '#runtime/services/screenAnimation';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { DeathScreenView } from './deathScreenView';
import { DeathScreenStage, isPartShown, stepFrom } from './deathStages';

/**
 * Also the wait before the first repeat, as an interval does not fire at once. After a click at 0
 * ms, Respawning begins at 500 ms and the next request goes out at 1500 ms.
 */
const RESPAWN_INTERVAL_MS = 1000;

export const DeathScreenRoute = () => <DeathScreen historyPush={useRouterApi().push} />;

interface DeathScreenProps {
  historyPush: (path: string) => void;
}

/** Leads the player from death back into the game, or out of it. */
export function DeathScreen({ historyPush }: DeathScreenProps) {
  const [stage, setStage] = useFacetState<DeathScreenStage>(DeathScreenStage.Hidden);
  const [isSecondaryButtonVisible, setIsSecondaryButtonVisible] = useFacetState(false);
  const isScreenAnimationEnabled = useScreenAnimationEnabled();
  const isLastInputGamepad = useIsLastInputGamepad();
  const player = useSharedFacet(playerRespawnFacet);
  const isAlive = useFacetMap((data) => data.isAlive, [], [player]);
  const isRespawnImmediate = useFacetMap(
    ({ immediateRespawn }) => immediateRespawn === true,
    [],
    [useSharedFacet(immediateRespawnFacet)],
  );
  const isHardcoreMode = useFacetMap(
    (data) => data.isHardcoreMode === true,
    [],
    [useSharedFacet(activeLevelHardcoreModeFacet)],
  );

  const isRouteActive = useIsRouteActive();
  const start = useCallback(() => {
    // Each new death decides afresh, so a button revealed during the last one does not stay for a
    // gamepad player.
    setIsSecondaryButtonVisible(isLastInputGamepad.get() !== true);
    setStage(DeathScreenStage.Start);
  }, [setStage, setIsSecondaryButtonVisible, isLastInputGamepad]);
  const respawn = useFacetCallback((data) => () => data.respawn(), [], [player]);

  // `stage` is read inside and not listed as a facet to follow; otherwise each step would run this
  // again and send the screen back to Start. Coming back from Background skips the timed entrance,
  // while any other return to the route begins a new death.
  useFacetEffect(
    (isActive, isInBackground) => {
      if (!isActive) {
        setStage(isInBackground ? DeathScreenStage.Background : DeathScreenStage.Hidden);
      } else if (stage.get() === DeathScreenStage.Background) {
        setStage(DeathScreenStage.ContentButtonInstant);
      } else start();
    },
    [stage, setStage, start],
    [isRouteActive, useContext(RouteInBackgroundContext)],
  );

  // Each change of stage clears the timer or interval of the stage before it, so when the player
  // lives and End is set, the repeated requests stop.
  useFacetEffect(
    (current, isImmediate, isAnimated) => {
      if (current === DeathScreenStage.Respawning) {
        // the game may ignore a request, so it is asked until the player lives
        const repeat = setInterval(respawn, RESPAWN_INTERVAL_MS);
        return () => clearInterval(repeat);
      }
      const step = stepFrom(current, isImmediate, isAnimated);
      if (!step) return undefined;
      if (step.afterMs !== undefined) {
        const timer = setTimeout(setStage, step.afterMs, step.next);
        return () => clearTimeout(timer);
      }
      // The stage moves before the request. If `respawn` revived the player at once, End would be
      // set last and stand; in the reverse order the waiting stage would overwrite it.
      setStage(step.next);
      if (step.next === DeathScreenStage.ImmediateRespawnInitialWait) respawn();
      return undefined;
    },
    [respawn, setStage],
    [stage, isRespawnImmediate, isScreenAnimationEnabled],
  );

  useFacetEffect(
    (isPlayerAlive) => {
      if (isPlayerAlive) setStage(DeathScreenStage.End);
      // dead again before the game has taken the screen away
      else if (stage.get() === DeathScreenStage.End && isRouteActive.get() === true) start();
    },
    [stage, setStage, start, isRouteActive],
    [isAlive],
  );

  // Within one death the button can only appear, not vanish. Gamepad, then mouse, then gamepad
  // gives hidden, shown, shown.
  useFacetEffect(
    (isGamepad) => setIsSecondaryButtonVisible((wasVisible) => wasVisible === true || !isGamepad),
    [setIsSecondaryButtonVisible],
    [isLastInputGamepad],
  );

  // The buttons stay enabled during ContentEnd while they fade, so this check is what keeps a
  // second press from asking twice.
  const onClickRespawn = useCallback(() => {
    if (stage.get() !== DeathScreenStage.ContentButton) return;
    respawn();
    setStage(DeathScreenStage.ContentEnd);
  }, [stage, setStage, respawn]);

  const onClickGameMenu = useCallback(() => {
    if (stage.get() === DeathScreenStage.ContentButton) historyPush('/gameplay/menu');
  }, [stage, historyPush]);

  // Setting ExitingWorld first hides the buttons, so a repeated press returns early. `stepFrom`
  // has no step for that stage, so the spinner stays until the route or the player's life changes.
  const onClickExit = useFacetCallback(
    (data) => () => {
      if (!isPartShown('buttons', stage.get() as DeathScreenStage)) return;
      setStage(DeathScreenStage.ExitingWorld);
      data.leaveGame();
    },
    [stage, setStage],
    [useSharedFacet(leaveGameFacet)],
  );

  // With an immediate respawn the buttons never come, so Respawning, 500 ms after the start,
  // counts as the finished picture instead.
  const isPainted = useFacetMap(
    (current, isImmediate) =>
      current === DeathScreenStage.ContentButton || (isImmediate && current === DeathScreenStage.Respawning),
    [],
    [stage, isRespawnImmediate],
  );

  return (
    <>
      <PaintMarker type="contentful" renderingCompleted />
      <PaintMarker type="meaningful" renderingCompleted={isPainted} />
      <DeathScreenView
        onClickRespawn={onClickRespawn}
        onClickGameMenu={onClickGameMenu}
        onClickExit={onClickExit}
        deathInfo={useFacetMap((data) => data.deathInfo, [], [useSharedFacet(playerDeathInfoFacet)])}
        stage={stage}
        isScreenAnimationEnabled={isScreenAnimationEnabled}
        isSecondaryButtonVisible={isSecondaryButtonVisible}
        isHardcoreMode={isHardcoreMode}
      />
    </>
  );
}
