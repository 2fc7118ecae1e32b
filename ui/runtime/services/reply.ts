import { useCallback, useRef } from 'react';
import { useFacetLayoutEffect, useFacetState } from '../facets/hooks';
import type { Facet } from '../facets/values';

/**
 * A record of the game as it comes after a command; undefined until then, for what it said before is about something
 * else. Call the function right before the command.
 */
export function useReply<T>(record: Facet<T>): [reply: Facet<T | undefined>, awaitReply: () => void] {
  const [reply, setReply] = useFacetState<T | undefined>(undefined, null);
  const isAwaited = useRef(false);
  // in this phase: asked for any later than the commands, the record of before would come after them
  useFacetLayoutEffect(
    (latest) => {
      if (isAwaited.current) setReply(latest);
    },
    [setReply],
    [record],
  );
  const awaitReply = useCallback(() => {
    isAwaited.current = true;
    setReply(undefined);
  }, [setReply]);
  return [reply, awaitReply];
}
