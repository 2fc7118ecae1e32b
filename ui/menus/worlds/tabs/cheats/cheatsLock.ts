/*
 * Tells whether the single cheats are locked: while cheats as a whole are off, or when play is
 * locked even though they are on.
 */
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useIsPlayLocked } from '../../fields/playLock';
import { useWorldSetting } from '../../page/worldSettingsData';

/** Whether the single cheats can't be set. */
export function useAreCheatsLocked(): Facet<boolean> {
  const [areCheatsOn] = useWorldSetting('cheats', 'cheatsEnabled');
  return useFacetMap((isOn, isLocked) => !isOn || isLocked, [], [areCheatsOn, useIsPlayLocked()]);
}
