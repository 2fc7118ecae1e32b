import { useSnackbar } from '../../../../kit/shared/snackbar';
import { path } from '../../../../router/routePatterns';
import {
  LeaveVelkorResult,
  velkorsListFacet,
  velkorsMembershipFacet,
} from '../../../../runtime/catalogue/velkors';
import { useFacetCallback } from '../../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../../runtime/facets/sharedFacets';
import type { Facet } from '../../../../runtime/facets/values';
import { engineTask } from '../../../../runtime/services/engineTask';
import { useRouterApi } from '../../../../runtime/services/routing';
import { useTaskRunner } from '../../../../runtime/services/taskRunner';
import { useButtonPressedTelemetry } from '../../../../runtime/services/telemetry/telemetry';
import { useTranslation } from '../../../../runtime/services/translation';
import { VelkorsLeaveVelkorErrorModal, VelkorsLeaveVelkorModal } from './leaveVelkorModals';
import type { VelkorDetails } from './velkorDetails';
import { nextVelkorId } from './velkorRules';

function useLeaveVelkorTask(details: Facet<VelkorDetails>): () => void {
  const { t } = useTranslation('PlayScreen.velkorsTab');
  const { replace } = useRouterApi();
  const membership = useSharedFacet(velkorsMembershipFacet);
  const recordButton = useButtonPressedTelemetry();
  const showNotice = useSnackbar();
  const showError = VelkorsLeaveVelkorErrorModal.useShowModal();
  return useTaskRunner(
    ({ velkorId, velkorName }, { velkors }) =>
      function* () {
        if (!velkorId) return;
        recordButton({ button: 'LeaveVelkor', screen: 'VelkorsTabContent', details: { velkorId } });
        const nextId = nextVelkorId(velkors ?? [], velkorId);
        const { leaveVelkorResult } = yield* engineTask(membership, 'leaveVelkorProgress', (data) => {
          data.clearLeaveVelkor();
          data.leaveVelkor(Number(velkorId));
        });
        if (leaveVelkorResult === LeaveVelkorResult.Success) {
          showNotice(t('.leaveVelkorNotification', [velkorName]));
          replace(path`/play/velkors/${nextId}`);
        } else if (leaveVelkorResult !== LeaveVelkorResult.Unknown) showError();
      },
    [t, replace, membership, recordButton, showNotice, showError],
    [details, useSharedFacet(velkorsListFacet), membership],
  );
}

/** Asks first. Stands in what stays when the Velkor has gone from the list. */
export function useLeaveVelkor(details: Facet<VelkorDetails>): () => void {
  const leave = useLeaveVelkorTask(details);
  const showQuestion = VelkorsLeaveVelkorModal.useShowModal();
  return useFacetCallback(
    ({ velkorName }) =>
      () =>
        void showQuestion({ velkorName, onLeaveVelkor: leave }),
    [showQuestion, leave],
    [details],
  );
}
