/*
 * Shows a dialog for a failed deletion and one for a failed change of the showcase, each driven by
 * its own error field in the shared gallery data. Closing a dialog clears that field, which ends
 * the state it is shown in. Failures can therefore come from anywhere that sets the field, as
 * nothing here starts the work.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { ShowInState } from '#kit/messages/showWhile';
import {
  GalleryLoadError,
  type ScreenshotGalleryData,
  screenshotGalleryFacet,
} from '#runtime/catalogue/progress';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/**
 * The clear function must reset the same field that the matching ShowInState below tests;
 * otherwise the condition stays true after closing. The function given to createMessageDialog
 * calls hooks, so it has to run during rendering.
 */
const createErrorModal = (
  scope: string,
  titlebarGamepadAlias: string,
  clear: (gallery: ScreenshotGalleryData) => void,
) =>
  createMessageDialog(scope, () => ({
    texts: ['.text'],
    buttons: [{ label: '.close', variant: 'secondary' }],
    titlebarGamepadAlias,
    onClose: useFacetCallback(
      (gallery) => () => clear(gallery),
      [],
      [useSharedFacet(screenshotGalleryFacet)],
    ),
  }));

const ScreenshotDeleteErrorModal = createErrorModal(
  'ScreenshotDeleteErrorModal',
  'delete-screenshots-error-close-button-wrapper',
  (gallery) => gallery.clearDeleteScreenshotsError(),
);
const ManageShowcaseErrorModal = createErrorModal(
  'ManageShowcaseErrorModal',
  'manage-showcase-close-button-wrapper',
  (gallery) => gallery.clearModifyShowcaseGalleryError(),
);

/** Tells that the game could not delete what the player no longer wants. */
export const ScreenshotDeleteErrors = () => (
  <ShowInState
    of={screenshotGalleryFacet}
    is={({ deleteScreenshotsError }) => deleteScreenshotsError === GalleryLoadError.HttpError}
  >
    <ScreenshotDeleteErrorModal.Component />
  </ShowInState>
);

/** Tells that others still see the same screenshots as before. */
export const ManageShowcaseErrors = () => (
  <ShowInState
    of={screenshotGalleryFacet}
    is={({ modifyShowcaseGalleryError }) => modifyShowcaseGalleryError === GalleryLoadError.HttpError}
  >
    <ManageShowcaseErrorModal.Component />
  </ShowInState>
);
