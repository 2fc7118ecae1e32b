import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useIsHardcore, useIsLockedTemplate } from '../page/worldSettingsData';

/** Whether the template or hardcore mode says how the world is played. */
export const useIsPlayLocked = (): Facet<boolean> =>
  useFacetMap((isLocked, isHardcore) => isLocked || isHardcore, [], [useIsLockedTemplate(), useIsHardcore()]);
