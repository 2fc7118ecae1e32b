import { useContext } from 'react';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { RouterHistoryContext } from '#runtime/services/routing';

/** Whether the player looks at a profile, whichever route asks. */
export const useIsOnProfileRoute = (): Facet<boolean> =>
  useFacetMap(
    ({ list }) => list.at(-1)?.pathname.startsWith('/profile') === true,
    [],
    [useContext(RouterHistoryContext)],
  );
