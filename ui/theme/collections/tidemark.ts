import { normalizeTokenCollection } from '../tokens/normalizeTokenCollection';

export const tidemarkCollection = normalizeTokenCollection({
  id: 'tidemarkCollection',
  color: { neutral100: { background: { default: '#242425' } } },
});
