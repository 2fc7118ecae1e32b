import { useCallback, useRef } from 'react';
import { ExternalServerError } from '#runtime/catalogue/networkWorlds';
import type { Facet } from '#runtime/facets/values';
import { useModalShownTelemetry } from '#runtime/services/telemetry/telemetry';
import { AddServerErrorModal } from './serverFormDialogs';

/** Tells the player why the game has refused what they asked of it, and reports that they were told. */
export function useTellError(): (error: ExternalServerError) => void {
  const showError = AddServerErrorModal.useShowModal();
  const recordModal = useModalShownTelemetry();
  const isOpen = useRef<Facet<boolean>>(undefined);
  return useCallback(
    (error) => {
      if (isOpen.current?.get() === true) return;
      isOpen.current = showError({ externalServerWorldError: error });
      recordModal({
        modal: 'AddJoinExternalServerError',
        screen: 'ExternalServer',
        details: { modalReason: ExternalServerError[error] },
      });
    },
    [showError, recordModal],
  );
}
