import { useRef } from 'react';
import { TaskState } from '#runtime/catalogue/enums';
import { networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet, createStaticFacet, type Facet } from '#runtime/facets/values';
import { useVisitEffect } from '#runtime/services/visit';

/** The Velkor that the player has wanted to join last: what the game tells of a join is about it. */
export const joinedVelkorId = createFacet({ initialValue: '' });

const { IDLE, RUNNING } = TaskState;
const none = createStaticFacet('');

/** For a screen where the game itself joins the Velkor that is shown, such as that of an invitation. */
export function useNameShownVelkor(shownId: Facet<string> = none): void {
  // a join that is under way when the player comes is another one
  const last = useRef(RUNNING);
  useVisitEffect(
    (_visit, id, state) => {
      const begins = state === RUNNING && last.current !== RUNNING;
      last.current = state;
      if (id && (begins || state === IDLE)) joinedVelkorId.set(id);
    },
    [],
    [
      shownId,
      useFacetMap(
        ({ joinVelkorTaskState }) => joinVelkorTaskState,
        [],
        [useSharedFacet(networkWorldJoinerFacet)],
      ),
    ],
  );
}
