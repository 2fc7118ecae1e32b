import { VelkorWorldFetchState, velkorsWorldContextQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useReply } from '#runtime/services/reply';

/**
 * The Velkor that the game has found for the player: undefined while it looks for one, and after an order until it says
 * more, for by then its record is about a Velkor from before.
 */
export function useFoundVelkor() {
  const context = useSharedFacet(velkorsWorldContextQueriesFacet);
  const [reply, awaitReply] = useReply(context);
  const [hasOrdered, setHasOrdered] = useFacetState(false);
  const id = useFacetMap(
    (latest, latestReply, hasOwn) => {
      const velkor = hasOwn ? latestReply : latest;
      return velkor?.state === VelkorWorldFetchState.FETCHING_WORLD ? undefined : velkor?.velkorId;
    },
    [],
    [context, reply, hasOrdered],
  );
  const awaitVelkor = () => {
    setHasOrdered(true);
    awaitReply();
  };
  return { id, hasOrdered, awaitVelkor };
}
