/*
 * Gives neutral100 the background paletteGrey70, where the zodired collection has paletteGrey80.
 */
import { paletteGrey70 } from '../palette';
import { normalizeTokenCollection } from '../tokens/normalizeTokenCollection';

export const tidemarkCollection = normalizeTokenCollection({
  id: 'tidemarkCollection',
  color: { neutral100: { background: { default: paletteGrey70 } } },
});
