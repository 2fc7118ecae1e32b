/*
 * Takes the player out of a Velkor and shows how that ended. `useLeaveVelkor` runs the question,
 * the engine's task and the outcome one after the other, with the id and name it was given at the
 * press. After a success `useShowNext` compares that id with the present selection and moves the
 * screen on.
 */
import { useSnackbar } from '#kit/shared/snackbar';
import { path } from '#router/routePatterns';
import { LeaveVelkorResult, velkorsListFacet, velkorsMembershipFacet } from '#runtime/catalogue/velkors';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { ask } from '#runtime/services/ask';
import { engineTask } from '#runtime/services/engineTask';
import { useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useUntilShown } from '#runtime/services/visit';
import { useSelectedVelkorId } from '../selectedVelkor';
import { VelkorsLeaveVelkorErrorModal, VelkorsLeaveVelkorModal } from './leaveVelkorModals';
import type { VelkorDetails } from './velkorDetails';
import { nextVelkorId } from './velkorRules';

/** Shows another Velkor in the place of the one that was left, unless the game has led elsewhere meanwhile. */
function useShowNext(): (leftId: string) => void {
  const { replace } = useRouterApi();
  return useFacetCallback(
    ({ velkors }, selectedId) =>
      (leftId: string) => {
        // If A was left but B is selected by now, the player stays at B. A list that isn't there
        // counts as empty. `replace` keeps the page of the Velkor that was left out of the way
        // back.
        if (selectedId === leftId) replace(path`/play/velkors/${nextVelkorId(velkors ?? [], leftId)}`);
      },
    [replace],
    [useSharedFacet(velkorsListFacet), useSelectedVelkorId()],
  );
}

/** Asks first. Stands in what stays when the last Velkor has gone from the list, or the connection for a moment. */
export function useLeaveVelkor(): (velkor: VelkorDetails) => void {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  const membership = useSharedFacet(velkorsMembershipFacet);
  const recordButton = useButtonPressedTelemetry();
  const showQuestion = VelkorsLeaveVelkorModal.useShowModal();
  const showNotice = useSnackbar();
  const showError = VelkorsLeaveVelkorErrorModal.useShowModal();
  const showNext = useShowNext();
  const untilShown = useUntilShown();
  return useTaskRunner(
    () =>
      function* ({ velkorId, velkorName }: VelkorDetails) {
        // The details have no usable id while no Velkor is chosen; then not even the question is
        // shown.
        if (!velkorId) return;
        yield* ask(showQuestion, (answer) => ({ velkorName, onLeaveVelkor: answer(true) }));
        // Recorded after the answer, so it stands for a confirmed choice and not for the press on
        // the card.
        recordButton({ button: 'LeaveVelkor', screen: 'VelkorsTabContent', details: { velkorId } });
        const { leaveVelkorResult } = yield* engineTask(membership, 'leaveVelkorProgress', (data) => {
          // Cleared just before the call, so that the result of an earlier attempt can't be taken
          // for this one's.
          data.clearLeaveVelkor();
          // `useVelkorDetails` made the id a string; the engine is given a number again.
          data.leaveVelkor(Number(velkorId));
        });
        // What follows is meant for the player's eyes, so it is held back until here, though the
        // engine's part is over.
        yield untilShown;
        // Success gives the notice and moves on, Unknown ends without a word, and other results
        // open the error dialog.
        if (leaveVelkorResult === LeaveVelkorResult.Success) {
          showNotice(t('.leaveVelkorNotification', [velkorName]));
          showNext(velkorId);
        } else if (leaveVelkorResult !== LeaveVelkorResult.Unknown) showError();
      },
    [t, membership, recordButton, showQuestion, showNotice, showError, showNext, untilShown],
    [membership],
  );
}
