import { paletteGrey70, paletteGrey80 } from '../palette';
import { normalizeTokenCollection } from '../tokens/normalizeTokenCollection';

/** Sets off the bar of party actions above the party tab's list. */
export const partyTabOpenPartyCollection = normalizeTokenCollection({
  id: 'partyTabOpenPartyCollection',
  color: {
    neutral80: { background: { default: paletteGrey70 }, border: { regular: { default: paletteGrey80 } } },
  },
});
