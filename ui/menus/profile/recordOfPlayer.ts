import { useCallback, useRef } from 'react';
import { useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { type SharedFacetDefinition, useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useReply } from '#runtime/services/reply';

/** Whom each record was last asked for, by any screen: it doesn't say so itself. */
const lastAsked = new WeakMap<SharedFacetDefinition<unknown>, string>();

/**
 * A record that the game has for one player at a time; undefined while it may still be about another one. Call the
 * function with the player's id right before the command that asks for theirs.
 */
export function useRecordOfPlayer<T>(
  definition: SharedFacetDefinition<T>,
): [record: Facet<T | undefined>, ask: (zuid: string) => void] {
  const latest = useSharedFacet(definition);
  const [reply, awaitReply] = useReply(latest);
  const hasWaited = useRef(false);
  const [needsReply, setNeedsReply] = useFacetState(true);
  const ask = useCallback(
    (zuid: string) => {
      if (lastAsked.get(definition) !== zuid) {
        lastAsked.set(definition, zuid);
        hasWaited.current = true;
        awaitReply();
      }
      // the game may have nothing new to say of the player whom an earlier screen has asked for
      setNeedsReply(hasWaited.current);
    },
    [definition, setNeedsReply, awaitReply],
  );
  return [useFacetMap((own, any, isNeeded) => (isNeeded ? own : any), [], [reply, latest, needsReply]), ask];
}
