import { normalizeTokenCollection } from '../tokens/normalizeTokenCollection';

/** Sets off the bar of party actions above the party tab's list. */
export const partyTabOpenPartyCollection = normalizeTokenCollection({
  id: 'partyTabOpenPartyCollection',
  color: {
    neutral80: { background: { default: '#242425' }, border: { regular: { default: '#1e1e1f' } } },
  },
});
