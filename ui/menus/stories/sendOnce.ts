import { useCallback, useRef } from 'react';
import { useFacetLayoutEffect } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

/**
 * For what must not be sent twice: a second press does nothing until the game has sent the record again, which then
 * shows that it is at it.
 */
export function useSendOnce(record: Facet<unknown>): (send: () => void) => void {
  const isAnswerDue = useRef(false);
  useFacetLayoutEffect(
    () => {
      isAnswerDue.current = false;
    },
    [],
    [record],
  );
  return useCallback((send) => {
    if (isAnswerDue.current) return;
    isAnswerDue.current = true;
    send();
  }, []);
}
