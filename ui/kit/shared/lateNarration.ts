import { currentValue, useKeptCurrent } from '../../runtime/facets/currentValue';
import { useLatestCallback } from '../../runtime/facets/latestCallback';
import { type PlainSettings, useMappedSettings } from '../../runtime/facets/mappedSettings';
import { NO_VALUE } from '../../runtime/facets/values';

/**
 * For `getNarrationText` of controls that tell of a choice themselves: a text that changes would be read again,
 * over what they say. Give the same function on each render.
 */
export function useLateNarration<S extends object>(
  settings: S,
  describe: (settings: PlainSettings<S>) => string,
): () => string {
  const text = useMappedSettings(settings, describe);
  useKeptCurrent(text);
  return useLatestCallback(() => {
    const current = currentValue(text);
    return current === NO_VALUE ? '' : current;
  });
}
