import { useCallback, useRef } from 'react';
import { isSet } from '#kit/shared/isSet';
import { ExternalServerError } from '#runtime/catalogue/networkWorlds';
import type { Facet } from '#runtime/facets/values';
import { useModalShownTelemetry } from '#runtime/services/telemetry/telemetry';
import { AddServerErrorModal } from './serverFormDialogs';

/** Whether the game has done what it was asked; if not, the player is told why. */
export function useCheckAnswer(): (error: ExternalServerError | null | undefined) => boolean {
  const showError = AddServerErrorModal.useShowModal();
  const recordModal = useModalShownTelemetry();
  const isOpen = useRef<Facet<boolean>>(undefined);
  return useCallback(
    (error) => {
      if (!isSet(error)) return true;
      if (isOpen.current?.get() === true) return false;
      isOpen.current = showError({ externalServerWorldError: error });
      recordModal({
        modal: 'AddJoinExternalServerError',
        screen: 'ExternalServer',
        details: { modalReason: ExternalServerError[error] },
      });
      return false;
    },
    [showError, recordModal],
  );
}
