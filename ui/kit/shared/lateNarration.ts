import { currentValue, useKeptCurrent } from '#runtime/facets/currentValue';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { mapSettings, type PlainSettings } from '#runtime/facets/mappedSettings';
import { NO_VALUE } from '#runtime/facets/values';

/**
 * For `getNarrationText` of controls that tell of a choice themselves: a text that changes would be read again,
 * over what they say. It is put together when it is read.
 */
export function useLateNarration<S extends object>(
  settings: S,
  describe: (settings: PlainSettings<S>) => string,
): () => string {
  useKeptCurrent(...Object.values(settings));
  return useLatestCallback(() => {
    const text = currentValue(mapSettings(settings, describe));
    return text === NO_VALUE ? '' : text;
  });
}
