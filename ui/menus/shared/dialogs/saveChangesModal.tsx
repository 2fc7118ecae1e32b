/*
 * Asks whether changed world settings are to be saved or discarded, and keeps telemetry in step
 * with the answer. Each button first runs the caller's action, then settles the tracked options,
 * then records the press. Saving sends the tracked options as an event, discarding drops them.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';

interface SaveChangesInputs {
  saveChanges(): void;
  discardChanges(): void;
  /**
   * Handed on as the dialog's onClose. It is separate from the two answers: a click on the overlay
   * runs neither saveChanges nor discardChanges.
   */
  closeModal?(): void;
}

// for all editors: the game counts them as one
const screen = 'EditWorld';

/** Asks what to do with a world's changed settings before the player leaves them. */
export const SaveChangesModal = createMessageDialog<SaveChangesInputs>(
  'EditWorld.saveChangesModal',
  ({ saveChanges, discardChanges, closeModal }) => {
    const telemetry = useSharedFacet(telemetryFacet);
    // The outer function receives the telemetry data and the inner one is what the button calls.
    // The same shape is used for dropOptions.
    const sendOptions = useFacetCallback(
      (data) => () => data.fireEventOptionsChanged(screen),
      [],
      [telemetry],
    );
    const dropOptions = useFacetCallback((data) => () => data.discardTrackedOptions(), [], [telemetry]);
    const recordButton = useButtonPressedTelemetry();
    return {
      texts: ['.message'],
      alignLeft: true,
      buttons: [
        {
          label: '.save',
          inputLegend: '.saveInputLegend',
          variant: 'primary',
          alias: 'save-changes-modal-continue',
          // If saveChanges throws, the two calls after it don't run, so neither the options event
          // nor the press is reported for that attempt.
          onClick() {
            saveChanges();
            sendOptions();
            recordButton({ button: 'SaveChanges', screen });
          },
        },
        {
          label: '.discard',
          inputLegend: '.discardInputLegend',
          // Leaves out sendOptions on purpose of the choice: options that were not kept are not
          // reported as changed.
          onClick() {
            discardChanges();
            dropOptions();
            recordButton({ button: 'DiscardChanges', screen });
          },
        },
      ],
      onClose: closeModal,
      closeOnOverlayClick: true,
    };
  },
);
