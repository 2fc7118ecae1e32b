import { useTimeoutFlag } from '#kit/shared/timeoutFlag';
import type { Facet } from '#runtime/facets/values';

/** Whether the player should hear that loading takes long, and whether to stop waiting for it. */
export const useLateLoading = (isLoaded: Facet<boolean>) => ({
  isSlow: useTimeoutFlag(isLoaded, 1500),
  hasFailed: useTimeoutFlag(isLoaded, 10_000),
});
