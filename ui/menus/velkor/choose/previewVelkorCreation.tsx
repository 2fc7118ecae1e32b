import { ShowInState, ShowWhile } from '#kit/messages/showWhile';
import { CreatePreviewVelkorModal } from '#menus/shared/dialogs/velkorPreviewModals';
import { CannotContactVelkorsModal, CreatingVelkorModal } from '#menus/shared/dialogs/velkorServiceModals';
import { TaskState } from '#runtime/catalogue/enums';
import {
  type CreatePreviewVelkorData,
  createPreviewVelkorFacet,
  velkorWorldUploaderFacet,
} from '#runtime/catalogue/velkorWorlds';
import { createNewWorldFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useIsOnScreen } from '#runtime/services/routing';
import { useHasNewWorld, useHasStoredWorld } from './worldOnItsWay';

type Creation = Pick<CreatePreviewVelkorData, 'createPreviewVelkorFromSubscriptionTaskState'>;

/** For `ShowInState`. */
export const isCreationIn =
  (state: TaskState) =>
  ({ createPreviewVelkorFromSubscriptionTaskState }: Creation): boolean =>
    createPreviewVelkorFromSubscriptionTaskState === state;
export const isRunning = isCreationIn(TaskState.RUNNING);
const hasFailed = isCreationIn(TaskState.FAILED);
const isDone = isCreationIn(TaskState.DONE);

interface PreviewVelkorDialogsProps {
  /** The player has chosen a subscription, and is asked next whether to activate the Velkor that it gives. */
  isAsked: Facet<boolean>;
  /** The question is answered, or its reason gone. */
  onAnswered(hasAgreed: boolean): void;
}

/** While a preview Velkor is made, and when that fails. */
export function PreviewVelkorDialogs({ isAsked, onAnswered }: PreviewVelkorDialogsProps) {
  const preview = useSharedFacet(createPreviewVelkorFacet);
  const activate = useFacetCallback(
    (creation, isCreating, isUploading) => () => {
      // first, for the game may answer at once
      onAnswered(true);
      creation.activateNewPreviewVelkor(isCreating || isUploading);
    },
    [onAnswered],
    [preview, useHasNewWorld(), useHasStoredWorld()],
  );
  const giveUp = useFacetCallback(
    (creation) => () => {
      creation.reset();
      onAnswered(false);
    },
    [onAnswered],
    [preview],
  );
  return (
    <>
      <ShowWhile is={useFacetMap((asks, creation) => asks && !isRunning(creation), [], [isAsked, preview])}>
        <CreatePreviewVelkorModal.Component onConfirm={activate} onClose={giveUp} />
      </ShowWhile>
      <ShowInState of={createPreviewVelkorFacet} is={hasFailed}>
        <CannotContactVelkorsModal.Component onClickClose={giveUp} />
      </ShowInState>
      <ShowInState of={createPreviewVelkorFacet} is={isRunning}>
        <CreatingVelkorModal onClickClose={giveUp} />
      </ShowInState>
    </>
  );
}

interface HandOverInputs {
  /** To this very preview Velkor: the game may still tell of one from before. */
  hasAgreed: Facet<boolean>;
  /** Whoever only wanted the Velkor has no world for it. */
  onDone(hasWorld: boolean): void;
}

/** Gives the preview Velkor, once it is there, to the world that waits for it. */
export function useHandOverOfPreviewVelkor({ hasAgreed, onDone }: HandOverInputs): void {
  const preview = useSharedFacet(createPreviewVelkorFacet);
  const creation = useSharedFacet(createNewWorldFacet);
  const uploader = useSharedFacet(velkorWorldUploaderFacet);
  const isCreating = useHasNewWorld();
  const isUploading = useHasStoredWorld();
  // the same function for good, or a render would hand over again
  const tellOwner = useLatestCallback(onDone);
  const handOver = useFacetCallback(
    (velkor, newWorld, upload, isNew, isStored) => () => {
      const id = velkor.getCreatedPreviewVelkorId();
      velkor.reset();
      if (isNew) newWorld.createWorldOnPreviewVelkor(id);
      else if (isStored) upload.setPreviewVelkorForUpload(id);
      tellOwner(isNew || isStored);
    },
    [tellOwner],
    [preview, creation, uploader, isCreating, isUploading],
  );
  // once, though the records that it needs come again while it works
  const isReady = useFacetMap(
    (velkor, agrees, isOnScreen) => isDone(velkor) && agrees && isOnScreen,
    [],
    [preview, hasAgreed, useIsOnScreen(), isCreating, isUploading, creation, uploader],
  );
  useFacetEffect(
    (is) => {
      if (is) handOver();
    },
    [handOver],
    [isReady],
  );
}
