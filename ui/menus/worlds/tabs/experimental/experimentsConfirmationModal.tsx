/*
 * Decides when the question about the first experiment is due, and describes the dialog that asks
 * it. The toggle leaves a request in betaFeaturesToggleState; the pending facet combines it with
 * the world data, and the dialog runs the stored function on confirmation. Closing puts the empty
 * request back, which ends the pending state.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { useFacetMap } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { betaFeaturesToggleState, noBetaFeaturesRequest } from '../../betaFeaturesToggle';
import { useWorldSettingsData } from '../../page/worldSettingsData';

/** True while the player has to confirm the first experiment of the page's world. */
export const useExperimentsConfirmationPending = (): Facet<boolean> =>
  useFacetMap(
    ({ betaFeatures }, { userTriedToActivateToggle }) =>
      userTriedToActivateToggle && betaFeatures.every(({ isEnabled }) => !isEnabled),
    [],
    [useWorldSettingsData(), betaFeaturesToggleState],
  );

/** Asks before the first experiment of a world is switched on. */
export const ExperimentsConfirmationModal = createMessageDialog('CreateNewWorld.experimentalFeatures', () => {
  // Taken once for this dialog, so the confirm button keeps the function it was opened for, even
  // if the state is reset before the click is handled.
  const request = betaFeaturesToggleState.get();
  return {
    title: '.activateExperimentsConfirmationTitle',
    texts: [
      '.activateExperimentsConfirmationDescriptionPart1',
      '.activateExperimentsConfirmationDescriptionPart2',
    ],
    buttons: [
      {
        label: '.activateExperimentsConfirmationCancel',
        inputLegend: '.activateExperimentsConfirmationCancelInputLegend',
        variant: 'primary',
        alias: 'cnw-bfw-cancel',
      },
      {
        label: '.activateExperimentsConfirm',
        inputLegend: '.activateExperimentsConfirmationConfirmInputLegend',
        // The state may hold NO_VALUE, which has no function to call. The cancel button has no
        // handler, so cancelling writes nothing.
        onClick: () => request !== NO_VALUE && request.doSetToggleValue(),
      },
    ],
    // Without this reset the request would stay open after a cancel, and the question would remain
    // pending as long as no experiment is on.
    onClose: () => betaFeaturesToggleState.set(noBetaFeaturesRequest),
  };
});
