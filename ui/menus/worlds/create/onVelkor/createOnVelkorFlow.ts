/*
 * Carries a new world to a Velkor by a loop of states and steps. `nextStep` derives a step from
 * the state, the game's records and whether the page is shown; an effect takes that step, and the
 * changed state leads to the next one. The player enters the loop through `create`, `confirm` and
 * `reset`. The shared mark `inWorldCreation` ties it together: asking the game sets it, giving up
 * clears it, and the world is made only while it still stands.
 */
import { oncePerSecond, useSendOnce } from '#menus/shared/sendOnce';
import { userAccountFacet } from '#runtime/catalogue/players';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { ownedUnpairedVelkorWorldsSelector, ownedVelkorWorldsSelector } from '#runtime/catalogue/selectors';
import { unpairedVelkorsListFacet, velkorsListFacet } from '#runtime/catalogue/velkors';
import { createPreviewVelkorFacet } from '#runtime/catalogue/velkorWorlds';
import { type CreateNewWorldData, createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { batch } from '#runtime/facets/batch';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsRouteActive, useRouterApi } from '#runtime/services/routing';
import { hasCreationFailed } from '../creationError';
import { CreateOnVelkorState, nextStep, type Step } from './createOnVelkorSteps';

/**
 * A cleared mark or an error is the game's answer and allows the next request at once.
 */
const request = {
  ...oncePerSecond,
  // the record that comes at once only shows what the page has written into it
  isAnswer: (creation: CreateNewWorldData) => !creation.inWorldCreation || hasCreationFailed(creation),
};

/** Hands the new world over to the game, which takes care of the rest or asks where it shall go. */
export function useAskGameToCreateOnVelkor(): () => void {
  const record = useSharedFacet(createNewWorldFacet);
  const [sendOnce] = useSendOnce(record, request);
  return useFacetCallback(
    (creation, telemetry) => () =>
      sendOnce(() => {
        // Inside `sendOnce`, so a press that is dropped changes nothing and is not recorded in
        // telemetry either. The mark is set before the command goes out.
        creation.inWorldCreation = true;
        telemetry.fireEventButtonPressed('Create_On_Velkors_ZirvoUI', {});
        creation.createOnVelkors();
      }),
    [sendOnce],
    [record, useSharedFacet(telemetryFacet)],
  );
}

/** The way of a new world to a Velkor, on test builds. */
export function useCreateOnVelkorFlow() {
  const { push } = useRouterApi();
  const [state, setState] = useFacetState<CreateOnVelkorState>(CreateOnVelkorState.IDLE);
  const creation = useSharedFacet(createNewWorldFacet);
  const preview = useSharedFacet(createPreviewVelkorFacet);
  const velkors = useSharedFacet(ownedVelkorWorldsSelector);
  const subscriptions = useSharedFacet(ownedUnpairedVelkorWorldsSelector);
  const askGame = useAskGameToCreateOnVelkor();
  // Unlike `giveUp` this leaves `inWorldCreation` alone. It serves the step taken when the page is
  // left after the world has been ordered, where the creation must not be withdrawn.
  const resetPreview = useFacetCallback((data) => () => data.reset(), [], [preview]);
  const giveUp = useFacetCallback(
    (data, newWorld) => () => {
      data.reset();
      // or the next screen that asks for it would make the world after all
      newWorld.inWorldCreation = false;
    },
    [],
    [preview, creation],
  );
  // `nextStep` asks for this only with exactly one subscription, so the first is the only one.
  // With an empty list nothing is sent.
  const createPreview = useFacetCallback(
    (data, [subscription]) =>
      () =>
        subscription && data.createPreviewVelkorFromSubscriptionId(`${subscription.id}`),
    [],
    [preview, subscriptions],
  );
  const createWorld = useFacetCallback(
    (data, newWorld) => () => {
      // The id is fetched before the preview record is reset, so that the reset cannot affect what
      // is passed on.
      const id = data.getCreatedPreviewVelkorId();
      data.reset();
      // If the mark has been cleared in the meantime, the preview is still reset but no world is
      // made.
      if (newWorld.inWorldCreation) newWorld.createWorldOnPreviewVelkor(id);
    },
    [],
    [preview, creation],
  );
  const activatePreview = useFacetCallback(
    (data, { inWorldCreation }) =>
      () =>
        data.activateNewPreviewVelkor(inWorldCreation),
    [],
    [preview, creation],
  );

  // The parameters follow the order of the facets listed below, and the two have to be changed
  // together. A change in any of them can bring about the next step.
  const step = useFacetMap(
    (current, isActive, account, velkorsList, unpairedList, ownVelkors, ownSubscriptions, data, newWorld) =>
      nextStep(current, {
        hasFailed: hasCreationFailed(newWorld),
        isActive,
        isAccountVerified: account.isLoggedInWithOrvantaAccount && !account.isBanned,
        listStates: [velkorsList.state, unpairedList.state],
        velkorCount: ownVelkors.length,
        subscriptionCount: ownSubscriptions.length,
        previewTask: data.createPreviewVelkorFromSubscriptionTaskState,
      }),
    [],
    [
      state,
      useIsRouteActive(),
      useSharedFacet(userAccountFacet),
      useSharedFacet(velkorsListFacet),
      useSharedFacet(unpairedVelkorsListFacet),
      velkors,
      subscriptions,
      preview,
      creation,
    ],
  );
  // Has an entry for each action that a `Step` can name. The object is built anew on each render,
  // which is why `take` goes through `useLatestCallback`.
  const actions = {
    'ask-game': askGame,
    'create-preview': createPreview,
    'choose-subscription': () => push('/velkors-choose-velkor/velkor-subscriptions'),
    'choose-velkor': () => push('/velkors-choose-velkor/preview-velkors'),
    'create-world': createWorld,
    reset: resetPreview,
    'give-up': giveUp,
  };
  const take = useLatestCallback((next: Step | undefined) => {
    if (!next) return;
    // together, or the step after this one would be taken in the middle of it
    batch(() => {
      // From `START`, for example, the state becomes `VERIFYING_ACCOUNT` before `askGame` runs.
      // Without the batch a verified account could already move the flow on to
      // `LOADING_VELKORS_LIST` while the mark is not yet set.
      setState(next.to);
      if (next.action) actions[next.action]();
    });
  });
  useFacetEffect(take, [take], [step]);

  return {
    state,
    create: () => setState(CreateOnVelkorState.START),
    confirm() {
      // Has to come first: the preview may already be `DONE`, and then `CONFIRMED` leads on to
      // `create-world`, which resets the preview record.
      activatePreview();
      setState(CreateOnVelkorState.CONFIRMED);
    },
    reset() {
      // In `IDLE` the flow takes no step, not even on a failure, so the changes that `giveUp`
      // makes to the records set nothing further in motion.
      setState(CreateOnVelkorState.IDLE);
      giveUp();
    },
  };
}
