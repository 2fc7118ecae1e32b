/*
 * Works without a click at first: an effect waits for the subscriptions, starts the creation with
 * the first of them and raises the question of activation. From there the dialogs follow from the
 * game's task state and result, the state of the list and the local flags for asked and agreed.
 * Once the agreed Velkor is done and this screen is no longer shown, the creation is reset and
 * `isOver` remembers the end, so that the screen closes itself when the player returns to it.
 */
import type { ReactNode } from 'react';
import { ShowInState, ShowWhile } from '#kit/messages/showWhile';
import {
  CreatePreviewVelkorModal,
  VelkorPreviewSubscriptionNeededModal,
} from '#menus/shared/dialogs/velkorPreviewModals';
import {
  CannotContactVelkorsModal,
  CreatingVelkorModal,
  FetchingSubscriptionInformationModal,
  VelkorLoadingModal,
} from '#menus/shared/dialogs/velkorServiceModals';
import { newForEachVisit } from '#router/newForEachVisit';
import { TaskState, VelkorsListState } from '#runtime/catalogue/enums';
import { ownedUnpairedVelkorWorldsSelector } from '#runtime/catalogue/selectors';
import { unpairedVelkorsListFacet } from '#runtime/catalogue/velkors';
import {
  type CreatePreviewVelkorData,
  createPreviewVelkorFacet,
  PreviewVelkorCreationResult,
} from '#runtime/catalogue/velkorWorlds';
import { UnwrapFacet } from '#runtime/facets/components';
import {
  useEffectUntilDone,
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetState,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsOnScreen, useRouterApi } from '#runtime/services/routing';
import { isCreationIn, isRunning } from './previewVelkorCreation';

/**
 * The result counts only while the task runs. A task that is DONE but still holds
 * `CreatingPreviewVelkor` gives false, so an old result brings up no dialog.
 */
const isRunningWith =
  (result: PreviewVelkorCreationResult) =>
  (creation: CreatePreviewVelkorData): boolean =>
    creation.createPreviewVelkorFromSubscriptionTaskState === TaskState.RUNNING &&
    creation.createPreviewVelkorFromSubscriptionResult === result;
/**
 * Two stretches of the same running task, each with its own dialog: `CreatingVelkorModal` for this
 * one, `VelkorLoadingModal` for the retrieval.
 */
const isCreating = isRunningWith(PreviewVelkorCreationResult.CreatingPreviewVelkor);
const isRetrieving = isRunningWith(PreviewVelkorCreationResult.RetrievingCreatedPreviewVelkor);
const isDone = isCreationIn(TaskState.DONE);
const hasFailed = isCreationIn(TaskState.FAILED);

/**
 * What stands between the player and a creation. The question of activation is shown only under
 * 'none'.
 */
type Obstacle = 'none' | 'looking-up' | 'no-subscription' | 'no-answer';

/** By how far the game is with the list of subscriptions, for a player who has none in it. */
const obstacles: Readonly<Record<VelkorsListState, Obstacle>> = {
  [VelkorsListState.Unknown]: 'looking-up',
  [VelkorsListState.Loading]: 'looking-up',
  [VelkorsListState.Idle]: 'no-subscription',
  [VelkorsListState.Error]: 'no-answer',
};

/** Makes a preview Velkor from the player's first subscription, and asks whether to activate it. */
export const CreatePreviewVelkorWithOnlyOneSubscriptionRoute = newForEachVisit(() => {
  const { goBack } = useRouterApi();
  const preview = useSharedFacet(createPreviewVelkorFacet);
  const unpairedVelkors = useSharedFacet(unpairedVelkorsListFacet);
  const subscriptions = useSharedFacet(ownedUnpairedVelkorWorldsSelector);
  const [isAsked, setIsAsked] = useFacetState(false);
  const [hasAgreed, setHasAgreed] = useFacetState(false);
  const [isOver, setIsOver] = useFacetState(false);
  // False keeps the effect waiting for the next change, true ends it, so one visit starts one
  // creation however often the lists change afterwards.
  useEffectUntilDone(
    ({ state }, [subscription], creation) => {
      // The first entry of an empty list is undefined, which means waiting on. A list that is
      // loading is not used either, even if it already has entries.
      if (state === VelkorsListState.Loading || !subscription) return false;
      creation.createPreviewVelkorFromSubscriptionId(`${subscription.id}`);
      setIsAsked(true);
      return true;
    },
    [setIsAsked],
    [unpairedVelkors, subscriptions, preview],
  );
  const activate = useFacetCallback(
    (creation) => () => {
      // Both flags are set before the game is called, so that whatever it changes in response
      // already meets an agreed player. From here `hasAgreed` keeps `isLeadingOn` true unless the
      // creation is at work or has failed.
      setIsAsked(false);
      setHasAgreed(true);
      // `PreviewVelkorDialogs` passes here whether a world waits for the Velkor; this screen has
      // none to place.
      creation.activateNewPreviewVelkor(false);
    },
    [setIsAsked, setHasAgreed],
    [preview],
  );
  // Serves the question as well as the progress and failure dialogs, so it has to reset the
  // creation too. The obstacle dialogs close with `goBack` alone.
  const giveUp = useFacetCallback(
    (creation) => () => {
      setIsAsked(false);
      goBack();
      creation.reset();
    },
    [setIsAsked, goBack],
    [preview],
  );
  // there is always a dialog to leave by, also while the game takes its time to lead on
  const isLeadingOn = useFacetMap(
    (creation, agreed) => isRetrieving(creation) || (agreed && !isCreating(creation) && !hasFailed(creation)),
    [],
    [preview, hasAgreed],
  );
  const obstacle = useFacetMap(
    (
      { createPreviewVelkorFromSubscriptionTaskState: task },
      leadsOn,
      { state },
      { length },
      asks,
      agreed,
    ): Obstacle => {
      // A running task or a given agreement outranks the list, which may load again in the
      // meantime without covering the other dialogs.
      if (task === TaskState.RUNNING || leadsOn || agreed) return 'none';
      // An idle, empty list gives 'no-subscription' before the question, but 'none' once `isAsked`
      // is true: the creation is under way by then and no longer depends on the list. A loading
      // list gives 'looking-up' even with entries in it.
      return state === VelkorsListState.Loading || (length === 0 && !asks) ? obstacles[state] : 'none';
    },
    [],
    [preview, isLeadingOn, unpairedVelkors, subscriptions, isAsked, hasAgreed],
  );
  const isOnScreen = useIsOnScreen();
  useFacetEffect(
    (creation, agreed, isShown) => {
      // While the screen is still shown, a finished creation is left alone, and `isLeadingOn`
      // keeps the loading dialog up. `isOver` is needed because the reset wipes the DONE state
      // that told of the end.
      if (!agreed || isShown || !isDone(creation)) return;
      setIsOver(true);
      // or the next screen that waits for a preview Velkor would take this one
      creation.reset();
    },
    [setIsOver],
    [preview, hasAgreed, isOnScreen],
  );
  // there is nothing left to do here for a player on the way back
  useFacetEffect(
    (is) => {
      if (is) goBack();
    },
    [goBack],
    [useFacetMap((over, isShown) => over && isShown, [], [isOver, isOnScreen])],
  );
  // Keyed by the whole `Obstacle` type, so a new obstacle without an entry here does not compile.
  const obstacleDialogs: Readonly<Record<Obstacle, ReactNode>> = {
    none: null,
    'looking-up': <FetchingSubscriptionInformationModal onClickClose={goBack} />,
    'no-subscription': <VelkorPreviewSubscriptionNeededModal.Component onClose={goBack} />,
    'no-answer': <CannotContactVelkorsModal.Component onClickClose={goBack} />,
  };
  // The usual order is `CreatingVelkorModal` while the task runs, the question once it has
  // stopped, and `VelkorLoadingModal` from the agreement on. The question gives way to a running
  // task, so it does not cover the progress.
  return (
    <>
      <ShowWhile is={useFacetMap((current) => current !== 'none', [], [obstacle])}>
        <UnwrapFacet data={obstacle}>{(current) => obstacleDialogs[current]}</UnwrapFacet>
      </ShowWhile>
      <ShowWhile
        is={useFacetMap(
          (asks, current, creation) => asks && current === 'none' && !isRunning(creation),
          [],
          [isAsked, obstacle, preview],
        )}
      >
        <CreatePreviewVelkorModal.Component onConfirm={activate} onClose={giveUp} />
      </ShowWhile>
      <ShowInState of={createPreviewVelkorFacet} is={isCreating}>
        <CreatingVelkorModal onClickClose={giveUp} />
      </ShowInState>
      <ShowWhile is={isLeadingOn}>
        <VelkorLoadingModal onClickClose={giveUp} />
      </ShowWhile>
      <ShowInState of={createPreviewVelkorFacet} is={hasFailed}>
        <CannotContactVelkorsModal.Component onClickClose={giveUp} />
      </ShowInState>
    </>
  );
});
