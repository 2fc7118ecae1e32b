/*
 * Answers the calls for picking a slot, making a preview Velkor and uploading a world, each with
 * its own facet and state. A command sets a first state and gives a function that works out the
 * members for the end of the work. That function asks a declared ending, where undefined means
 * success. A preview takes two calls in order: creation notes the subscription, and activation
 * then swaps that subscription for the new Velkor in the lists.
 */
import { TaskState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { PreviewVelkorCreationResult, UploadWorldError } from '#runtime/catalogue/velkorWorlds';
import { self } from '../people';
import { pictureOf } from '../pictures';
import { stateOf } from '../stateOf';
import { newVelkor, sampleVelkors } from '../velkors/samples';
import type { World } from '../world';

/**
 * The id of a slot without a world. selectSlot compares with it to decide whether the player has
 * to confirm first.
 */
const EMPTY_SLOT = -1;
/**
 * Text, as the facet hands it out; the lists of Velkors hold ids as numbers, hence the conversion
 * in activatePreview.
 */
const PREVIEW_VELKOR_ID = '78';

/**
 * Compares as text because the commands get their ids as strings. It searches the samples, not the
 * list that activatePreview replaces, so callers must cope with undefined.
 */
export const findVelkor = (id: string) => sampleVelkors.find(({ world }) => String(world.id) === id)?.world;

/** Choosing a Velkor, one of its slots, or a new preview Velkor for a world. */
export function velkorChoice(world: World) {
  const slots = stateOf(world, 'zodired.velkorSlots');
  const preview = stateOf(world, 'zodired.createPreviewVelkorFacet');
  const uploader = stateOf(world, 'zodired.VelkorWorldUploaderFacet');
  const endOfSlots = world.endings.declare('Loading the slots of a Velkor', { failed: 'failed' });
  const endOfActivation = world.endings.declare('Activating a slot', { failed: 'failed' });
  // Asked by both steps, so creation and activation can each fail on their own.
  const endOfPreview = world.endings.declare('Making a preview Velkor', { FAILED: TaskState.FAILED });
  // The errors are numbers and 'choose' is a string; the upload tells a failure from the request
  // for a preview Velkor by that type.
  const endOfUpload = world.endings.declare('Uploading a world to a Velkor', {
    ...UploadWorldError,
    'a preview Velkor to choose': 'choose',
  });

  // The state with nothing chosen. It is spread into a new object at each use, so the shared one
  // stays as it is.
  const noChoice = { isShowingConfirmationModal: false, isSlotSelected: false, didFailToActivateSlot: false };
  // Starting with noChoice closes the confirmation and clears an earlier failure before one of the
  // two outcomes is set.
  const activateSlot = () =>
    slots.work({ ...noChoice }, () =>
      endOfActivation() ? { didFailToActivateSlot: true } : { isSlotSelected: true },
    );
  const { CreatingPreviewVelkor, RetrievingCreatedPreviewVelkor, SuccessfullyCreatedPreviewVelkor } =
    PreviewVelkorCreationResult;
  /** A Velkor of the player's own takes the place of the subscription that it was made from. */
  const activatePreview = () => {
    const id = Number(PREVIEW_VELKOR_ID);
    world.change('zodired.velkorsListFacet', (list) => {
      // Taking out an entry with the same id first keeps the Velkor from being listed twice when
      // it is activated again. A list that is still null counts as empty.
      const others = (list.velkors ?? []).filter((entry) => entry.world.id !== id);
      list.velkors = [...others, newVelkor(id, 'First Look', self.zuid)] as typeof list.velkors;
    });
    world.change('zodired.unpairedVelkorsListFacet', (list) => {
      // A list that is null stays null. Ids are compared as text because usedSubscription is a
      // string.
      list.velkors = list.velkors?.filter((entry) => `${entry.world.id}` !== usedSubscription) ?? null;
    });
  };
  // Written when creation starts and read when activation succeeds, so it has to outlive the
  // single call.
  let usedSubscription = '';
  const task = 'createPreviewVelkorFromSubscriptionTaskState';
  const result = 'createPreviewVelkorFromSubscriptionResult';

  return {
    'zodired.velkorSlots': {
      velkorSlots: [],
      selectedVelkorName: '',
      isLoading: false,
      didFailToQuerySelectedVelkorDetails: false,
      ...noChoice,
      getSelectedVelkorDetails: (id) =>
        slots.work({ isLoading: true, didFailToQuerySelectedVelkorDetails: false }, () => {
          // Both outcomes must set isLoading back to false. After a failure the name and slots
          // from before stay.
          if (endOfSlots()) return { isLoading: false, didFailToQuerySelectedVelkorDetails: true };
          const { velkorName = '', slotName = '' } = findVelkor(id) ?? {};
          return {
            isLoading: false,
            selectedVelkorName: velkorName,
            velkorSlots: [
              { id: 1, worldName: slotName, slotImage: pictureOf(1) },
              { id: 2, worldName: 'The Sandpit', slotImage: '' },
              { id: EMPTY_SLOT, worldName: '', slotImage: '' },
            ],
          };
        }),
      selectSlot(index) {
        // Takes the place in the list, not the slot id. With the three slots above, 0 and 1 ask
        // for confirmation, while 2 is activated at once.
        const isUsed = world.read('zodired.velkorSlots').velkorSlots[index]?.id !== EMPTY_SLOT;
        if (isUsed) slots.set({ isShowingConfirmationModal: true });
        else activateSlot();
      },
      confirm: activateSlot,
      // newer work, for it ends what is being activated
      reset: () => slots.work({ ...noChoice }, () => ({})),
    },
    'zodired.createPreviewVelkorFacet': {
      [task]: TaskState.IDLE,
      [result]: CreatingPreviewVelkor,
      createPreviewVelkorFromSubscriptionId(id) {
        // Kept before the work starts, since activation has no parameter that names the
        // subscription.
        usedSubscription = id;
        // it is done only when it has been activated, too
        preview.run(task, () => ({ [task]: endOfPreview() ?? TaskState.IDLE }), 1.5);
      },
      getCreatedPreviewVelkorId: () => PREVIEW_VELKOR_ID,
      activateNewPreviewVelkor() {
        preview.set({ [result]: RetrievingCreatedPreviewVelkor });
        preview.run(task, () => {
          const state = endOfPreview() ?? TaskState.DONE;
          // The lists change only after success; a failed activation leaves the subscription where
          // it was.
          if (state === TaskState.DONE) activatePreview();
          return { [task]: state, [result]: SuccessfullyCreatedPreviewVelkor };
        });
      },
      reset: () => preview.set({ [task]: TaskState.IDLE, [result]: CreatingPreviewVelkor }),
    },
    'zodired.VelkorWorldUploaderFacet': {
      uploadWorldToVelkorTaskState: TaskState.IDLE,
      uploadWorldToVelkorError: null,
      uploadedVelkorWorldId: 0,
      choosePreviewVelkor: false,
      uploadWorldToVelkor: () =>
        uploader.run(
          'uploadWorldToVelkorTaskState',
          () => {
            // Asked once and kept, so that the checks below all judge the same ending.
            const end = endOfUpload();
            // the upload goes on once it has one
            if (end === 'choose')
              return { choosePreviewVelkor: true, uploadWorldToVelkorTaskState: TaskState.RUNNING };
            return typeof end === 'number'
              ? { uploadWorldToVelkorError: end, uploadWorldToVelkorTaskState: TaskState.FAILED }
              : { uploadedVelkorWorldId: 71 };
          },
          1.5,
        ),
      // Ends an upload that stopped for a choice: the chosen id becomes the uploaded one, and the
      // flag goes down so that the choice is not asked for again.
      setPreviewVelkorForUpload: (id) =>
        uploader.run('uploadWorldToVelkorTaskState', () => ({
          uploadedVelkorWorldId: Number(id),
          choosePreviewVelkor: false,
        })),
      clearUploadWorldToVelkorTaskState: () => {
        uploader.clear('uploadWorldToVelkorTaskState', 'uploadWorldToVelkorError');
        uploader.set({ choosePreviewVelkor: false });
      },
    },
  } satisfies Partial<FacetValues>;
}
