import { useCallback } from 'react';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';

/** Leads to the settings of a new world; `screen` is the name in telemetry of the one that offers it. */
export function useNavigateToCreateNewWorld(screen = 'Play'): () => void {
  const { push } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  return useCallback(() => {
    recordButton({ button: 'CreateNewWorld', screen });
    push('/create-new-world');
  }, [recordButton, push, screen]);
}
