/*
 * Fits the choice of touch controls into the path of a new player. Confirming records the press
 * and moves on with the function that creates and starts the first world, while skipping moves on
 * as a separate step and sets the touch scheme. The error display shares the state of that
 * creation.
 */
import { newForEachVisit } from '#router/newForEachVisit';
import { optionsFacet, TouchControlScheme } from '#runtime/catalogue/gameOptions';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useCreateAndStartNewPlayerWorld } from '../newPlayer/createFirstWorld';
import {
  type GoOn,
  useGoOn,
  useIsNewPlayerPathVariantActive,
  useNewPlayerPathParams,
} from '../newPlayer/newPlayerPath';
import { NewPlayerPathSkipButton } from '../newPlayer/newPlayerPathSkipButton';
import { NewPlayerPathWorldError } from '../newPlayer/newPlayerPathWorldError';
import type { Step } from '../newPlayer/steps';
import { TouchControlSelectionRoute } from './touchControlSelectionRoute';

const screen = 'NewPlayerPathRouteTouchControlsSelection';

/**
 * Binds a step to the mode and difficulty held in the path's parameters, so the returned function
 * needs no arguments.
 */
function useLeave(step: Step, createAndStart?: GoOn): () => void {
  const goOn = useGoOn(step, createAndStart);
  return useFacetCallback(
    ({ mode, difficulty }) =>
      () =>
        goOn(mode, difficulty),
    [goOn],
    [useNewPlayerPathParams()],
  );
}

/** One of the steps of a new player. */
export const NewPlayerPathTouchControlSelectionRoute = newForEachVisit(() => {
  const recordButton = useButtonPressedTelemetry();
  const { createAndStart, isOnItsWay } = useCreateAndStartNewPlayerWorld();
  const next = useLeave('touchControls', createAndStart);
  // Has its own step name and is given no function to create a world, unlike the step for a
  // confirmed choice.
  const goOnWithoutChoice = useLeave('skippedTouchControls');
  const takeDefault = useFacetCallback(
    (options) => () => {
      options.touchControlScheme = TouchControlScheme.TOUCH;
    },
    [],
    [useSharedFacet(optionsFacet)],
  );
  // Skipping bypasses the selection's own handler, so the scheme has to be set here; whatever was
  // highlighted is ignored.
  const skip = () => {
    recordButton({ button: 'Skip', screen });
    goOnWithoutChoice();
    takeDefault();
  };
  return (
    <>
      <TouchControlSelectionRoute
        startWorld={() => {
          // Runs after the selection has stored the chosen scheme, so nothing about the controls
          // needs saving here.
          recordButton({ button: 'Next', screen });
          next();
        }}
        navbarRight={useIsNewPlayerPathVariantActive() && <NewPlayerPathSkipButton onClick={skip} />}
      />
      <NewPlayerPathWorldError isOnItsWay={isOnItsWay} />
    </>
  );
});
