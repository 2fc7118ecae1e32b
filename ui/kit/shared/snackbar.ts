import { notificationsFacet } from '#runtime/catalogue/messages';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/**
 * Shows a short notice. An effect may depend on it: it stays the same when the notice changes the game's record. To
 * tell of a result once, let the effect watch the result alone, and not the record that comes again with it.
 */
export const useSnackbar = (): ((text: string) => void) =>
  useFacetCallback(
    (notifications) => (text: string) => notifications.queueSnackbar(text),
    [],
    [useSharedFacet(notificationsFacet)],
  );
