import { createFacet } from '#runtime/facets/values';

export interface BetaFeaturesToggle {
  /** The first experiment is to be switched on, and the player has not confirmed it yet. */
  readonly userTriedToActivateToggle: boolean;
  /** Does what the player asked for. */
  readonly doSetToggleValue: () => void;
  readonly userHasAcceptedBetaFeatures: boolean;
}

export const noBetaFeaturesRequest: BetaFeaturesToggle = {
  userTriedToActivateToggle: false,
  doSetToggleValue() {},
  userHasAcceptedBetaFeatures: false,
};

/** Carries one switch from the list of experiments to the question before it. */
export const betaFeaturesToggleState = createFacet<BetaFeaturesToggle>({
  initialValue: noBetaFeaturesRequest,
});
