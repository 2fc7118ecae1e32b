/*
 * Loads the slots of the Velkor in the route, lets the player pick one and gives the Velkor to the
 * waiting world once the slot is ready. `choice` holds how far the pick has come: `SlotDialogs`
 * shows it, and `useHandOver` acts on its last state. The handover begins the arrival, and when
 * that is no longer awaited the slots are loaded anew. Stored and new worlds take the same way and
 * part only at the handover.
 */
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { Grid } from '#kit/layout/grid';
import { ShowWhile } from '#kit/messages/showWhile';
import { FirstMatch } from '#kit/shared/firstMatch';
import { ActivatingSlotModal, CannotContactVelkorsModal } from '#menus/shared/dialogs/velkorServiceModals';
import { CreationDialogs } from '#menus/worlds/create/creationDialogs';
import { useRouteWorldId } from '#menus/worlds/page/worldId';
import { newForEachVisit } from '#router/newForEachVisit';
import { velkorSlotsFacet, velkorWorldUploaderFacet } from '#runtime/catalogue/velkorWorlds';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { LONGEST_SILENCE_MS, useReply } from '#runtime/services/reply';
import { useIsOnScreen, useRouterApi, useWhileShown } from '#runtime/services/routing';
import { useIsNarrowWindow } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { useArrival } from '../arrival';
import { NothingToChoose } from '../choiceColumn';
import { ChooseLayout } from '../chooseLayout';
import { useHasStoredWorld } from '../worldOnItsWay';
import { ChooseSlotGrid } from './chooseSlotGrid';
import { ChooseSlotList } from './chooseSlotList';
import { ChooseSlotState, useChooseSlotState } from './chooseSlotState';
import { PreviewVelkorReplaceWorldModal } from './previewVelkorReplaceWorldModal';

/** Where the player decides which of a Velkor's worlds the new one takes the place of. */
export const ChooseSlotRoute = newForEachVisit(() => {
  const { t } = useTranslation('ChooseSlotRoute');
  const { goBack } = useRouterApi();
  const slots = useSharedFacet(velkorSlotsFacet);
  const choice = useChooseSlotState();
  // Has to come before the two hooks below: the loading waits for its `isAwaited`, and the
  // handover ends with its `begin`.
  const arrival = useArrival(2);
  const [isLoading, load] = useLoadSlots(arrival.isAwaited);
  useHandOver(choice, arrival.begin);
  const title = useFacetMap(
    ({ selectedVelkorName }, loads) =>
      // it may still be the name of the Velkor from before
      loads || selectedVelkorName === '' ? '' : t('.chooseSlotHeader', [selectedVelkorName]),
    [t],
    [slots, isLoading],
  );
  // Decides on the dialogs, and also keeps the slots in view behind them: if a load is running
  // while a slot is being selected, the list is told false for `loading`.
  const isSelecting = useFacetMap((state) => state === ChooseSlotState.SELECTING_SLOT, [], [choice.state]);
  // List and grid are different components, so React mounts the slots anew when the window crosses
  // this width.
  const Slots = useIsNarrowWindow(70) ? ChooseSlotList : ChooseSlotGrid;
  return (
    <>
      <ChooseLayout
        title={title}
        narration={useFacetMap((text) => text && t('.screen', [text]), [t], [title])}
        arrival={arrival}
        gamepadAlias="choose-slote-route"
        backButtonHint={t('.backHint')}
        onBackButton={goBack}
      >
        <FirstMatch
          cases={[
            [
              useFacetMap(
                (data, loads) => data.didFailToQuerySelectedVelkorDetails && !loads,
                [],
                [slots, isLoading],
              ),
              <NothingToChoose
                key="failed"
                title={t('.noSlotsErrorTitle')}
                text={t('.noSlotsErrorMessage')}
                button={t('.noSlotsErrorButton')}
                inputLegend={t('.select')}
                onTryAgain={load}
              />,
            ],
          ]}
        >
          <Grid.Row fullHeight>
            <Grid.Column wideSize={12} narrowSize={8}>
              <Slots
                loading={useFacetMap((loads, selects) => loads && !selects, [], [isLoading, isSelecting])}
                onItemClick={choice.select}
              />
            </Grid.Column>
          </Grid.Row>
        </FirstMatch>
        <InputLegend.Space addSafeZone={false} />
        <SlotDialogs isSelecting={isSelecting} onReset={choice.reset} />
      </ChooseLayout>
      <CreationDialogs />
    </>
  );
});

/**
 * The state of the choice comes from the route, which owns it; the dialogs keep none themselves
 * and ask for its reset through `onReset`.
 */
interface SlotDialogsProps {
  isSelecting: Facet<boolean>;
  onReset(): void;
}

/**
 * During a selection one of two dialogs is up: the question while `isShowingConfirmationModal` is
 * true, else the one for activating. The failure dialog does not look at `isSelecting`, so it can
 * stand after the selection has ended. Closing any of the three resets the choice.
 */
function SlotDialogs({ isSelecting, onReset }: SlotDialogsProps) {
  const slots = useSharedFacet(velkorSlotsFacet);
  const confirm = useFacetCallback(
    (picker) => () => {
      // the dialog may still stand when it has been answered
      if (picker.isShowingConfirmationModal) picker.confirm();
    },
    [],
    [slots],
  );
  return (
    <>
      <ShowWhile
        is={useFacetMap(
          (data, selects) => selects && data.isShowingConfirmationModal,
          [],
          [slots, isSelecting],
        )}
      >
        <PreviewVelkorReplaceWorldModal.Component onConfirm={confirm} onClose={onReset} />
      </ShowWhile>
      <ShowWhile is={useFacetMap((data) => data.didFailToActivateSlot, [], [slots])}>
        <CannotContactVelkorsModal.Component onClickClose={onReset} />
      </ShowWhile>
      <ShowWhile
        is={useFacetMap(
          (data, selects) => selects && !data.isShowingConfirmationModal,
          [],
          [slots, isSelecting],
        )}
      >
        <ActivatingSlotModal onClickClose={onReset} />
      </ShowWhile>
    </>
  );
}

/**
 * Asks for the slots of the route's Velkor, and again once one of them may hold a new world. The result asks, too, for
 * when that has failed.
 */
function useLoadSlots(isWorldAwaited: Facet<boolean>): [isLoading: Facet<boolean>, load: () => void] {
  // The same facet takes the question and brings the answer, so `useReply` watches it for what
  // comes after a load.
  const slots = useSharedFacet(velkorSlotsFacet);
  const [reply, awaitReply] = useReply(slots, LONGEST_SILENCE_MS);
  const load = useFacetCallback(
    (picker, id) => () => {
      // or a slot that was chosen on another Velkor would count as the one chosen here
      picker.reset();
      // The wait starts before the question goes out, so that an immediate answer falls within it.
      awaitReply();
      picker.getSelectedVelkorDetails(id);
    },
    [awaitReply],
    [slots, useRouteWorldId()],
  );
  // Loads when no world is awaited, which is the case on arrival here and again after a wait has
  // ended. The second input is constant: it tells that the slots are there, but does not start
  // another load each time they change, as they do through the load itself.
  useFacetEffect(
    (awaits) => {
      if (!awaits) load();
    },
    [load],
    [useWhileShown(isWorldAwaited), useFacetMap(() => true, [], [slots])],
  );
  // No reply yet counts as loading, so the slots from before the question are not offered as the
  // answer to it.
  return [useFacetMap((current) => !current || current.isLoading, [], [reply]), load];
}

/** Gives the Velkor, once its slot is free, to the world that waits for it. */
function useHandOver({ state, reset }: ReturnType<typeof useChooseSlotState>, onHandOver: () => void): void {
  // The id comes from the route and not from the slots, so the world goes to the Velkor that this
  // screen was opened for.
  const velkorId = useRouteWorldId();
  const hasStoredWorld = useHasStoredWorld();
  const uploader = useSharedFacet(velkorWorldUploaderFacet);
  const creation = useSharedFacet(createNewWorldFacet);
  const handOver = useFacetCallback(
    (id, isStored, upload, newWorld) => () => {
      // The choice is cleared before the world is given away; left at `SLOT_SELECTED`, it would
      // still call for a handover when the player comes back to this screen.
      reset();
      // Only the stored world is looked for; anything else is taken to be a new one.
      if (isStored) upload.setPreviewVelkorForUpload(id);
      else newWorld.createWorldOnPreviewVelkor(id);
      // Last, once the world has its Velkor: this is `arrival.begin`, after which `ChooseLayout`
      // shows its spinner in place of the slots.
      onHandOver();
    },
    [reset, onHandOver],
    [velkorId, hasStoredWorld, uploader, creation],
  );
  // The function reads only the first two inputs. The others are listed so that there is no answer
  // before all that `handOver` needs is present. As the result is a plain boolean, later changes
  // to those records leave it at true and don't set off a second handover.
  const isReady = useFacetMap(
    (current, isOnScreen) => isOnScreen && current === ChooseSlotState.SLOT_SELECTED,
    [],
    [state, useIsOnScreen(), velkorId, hasStoredWorld, uploader, creation],
  );
  useFacetEffect(
    (is) => {
      // False is the usual case: no slot is ready, or the screen is not the one shown. A slot that
      // gets ready in the meantime is handed over when the screen is back.
      if (is) handOver();
    },
    [handOver],
    [isReady],
  );
}
