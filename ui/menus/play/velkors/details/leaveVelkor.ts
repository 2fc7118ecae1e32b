import { useCallback } from 'react';
import { useSnackbar } from '#kit/shared/snackbar';
import { path } from '#router/routePatterns';
import { LeaveVelkorResult, velkorsListFacet, velkorsMembershipFacet } from '#runtime/catalogue/velkors';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { engineTask } from '#runtime/services/engineTask';
import { useRouterApi } from '#runtime/services/routing';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useUntilShown } from '#runtime/services/visit';
import { VelkorsLeaveVelkorErrorModal, VelkorsLeaveVelkorModal } from './leaveVelkorModals';
import type { VelkorDetails } from './velkorDetails';
import { nextVelkorId } from './velkorRules';

function useLeaveVelkorTask(): (velkor: VelkorDetails) => void {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  const { replace } = useRouterApi();
  const membership = useSharedFacet(velkorsMembershipFacet);
  const recordButton = useButtonPressedTelemetry();
  const showNotice = useSnackbar();
  const showError = VelkorsLeaveVelkorErrorModal.useShowModal();
  const untilShown = useUntilShown();
  return useTaskRunner(
    ({ velkors }) =>
      function* ({ velkorId, velkorName }: VelkorDetails) {
        if (!velkorId) return;
        recordButton({ button: 'LeaveVelkor', screen: 'VelkorsTabContent', details: { velkorId } });
        const nextId = nextVelkorId(velkors ?? [], velkorId);
        const { leaveVelkorResult } = yield* engineTask(membership, 'leaveVelkorProgress', (data) => {
          data.clearLeaveVelkor();
          data.leaveVelkor(Number(velkorId));
        });
        yield untilShown;
        if (leaveVelkorResult === LeaveVelkorResult.Success) {
          showNotice(t('.leaveVelkorNotification', [velkorName]));
          replace(path`/play/velkors/${nextId}`);
        } else if (leaveVelkorResult !== LeaveVelkorResult.Unknown) showError();
      },
    [t, replace, membership, recordButton, showNotice, showError, untilShown],
    [useSharedFacet(velkorsListFacet), membership],
  );
}

/** Asks first. Stands in what stays when the last Velkor has gone from the list. */
export function useLeaveVelkor(): (velkor: VelkorDetails) => void {
  const leave = useLeaveVelkorTask();
  const showQuestion = VelkorsLeaveVelkorModal.useShowModal();
  return useCallback(
    (velkor) => void showQuestion({ velkorName: velkor.velkorName, onLeaveVelkor: () => leave(velkor) }),
    [showQuestion, leave],
  );
}
