import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useIsHardcore } from '../page/worldSettingsData';

/** What a field shows: a hardcore world has a value of its own there, and keeps the player's for later. */
export const useHardcoreValue = <T>(value: Facet<T>, inHardcore: T): Facet<T> =>
  useFacetMap(
    (current, isHardcore) => (isHardcore ? inHardcore : current),
    [inHardcore],
    [value, useIsHardcore()],
  );
