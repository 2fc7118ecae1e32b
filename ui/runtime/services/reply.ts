import { useCallback, useRef } from 'react';
import { useFacetEffect, useFacetLayoutEffect, useFacetState } from '../facets/hooks';
import type { Facet } from '../facets/values';

/** The patience for what the game may have already. What it has yet to load, it shows as loading by then. */
export const LONGEST_SILENCE_MS = 2000;

/**
 * A record of the game as it comes after a command; undefined until then, for what it said before is about something
 * else. Call the function right before the command. After so many milliseconds of `patience` without a record the last
 * one counts; without it, never.
 */
export function useReply<T>(
  record: Facet<T>,
  patience?: number,
): [reply: Facet<T | undefined>, awaitReply: () => void] {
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
  useFacetEffect(
    (current, latest) => {
      if (!patience || !isAwaited.current || current) return undefined;
      const endOfPatience = setTimeout(() => setReply(latest), patience);
      return () => clearTimeout(endOfPatience);
    },
    [patience, setReply],
    [reply, record],
  );
  const awaitReply = useCallback(() => {
    isAwaited.current = true;
    setReply(undefined);
  }, [setReply]);
  return [reply, awaitReply];
}
