/*
 * Shows a dialog while the shared gallery data holds an HTTP error from a deletion, and clears
 * that error when the dialog closes. Other values of the error field show nothing.
 */
import { createMessageDialog } from '../../../../kit/messages/createMessageDialog';
import { ShowInState } from '../../../../kit/messages/showWhile';
import { GalleryLoadError, screenshotGalleryFacet } from '../../../../runtime/catalogue/progress';
import { useFacetCallback } from '../../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../../runtime/facets/sharedFacets';

/**
 * Clearing the error on close is what makes the condition in ScreenshotDeleteErrors false again;
 * without it the failure would still count as current.
 */
const ScreenshotDeleteErrorModal = createMessageDialog('ScreenshotDeleteErrorModal', () => ({
  texts: ['.text'],
  buttons: [{ label: '.close' }],
  titlebarGamepadAlias: 'delete-screenshots-error-close-button-wrapper',
  onClose: useFacetCallback(
    (gallery) => () => gallery.clearDeleteScreenshotsError(),
    [],
    [useSharedFacet(screenshotGalleryFacet)],
  ),
}));

/** Tells that the game could not delete what the player no longer wants. */
export const ScreenshotDeleteErrors = () => (
  <ShowInState
    of={screenshotGalleryFacet}
    is={({ deleteScreenshotsError }) => deleteScreenshotsError === GalleryLoadError.HttpError}
  >
    <ScreenshotDeleteErrorModal.Component />
  </ShowInState>
);
