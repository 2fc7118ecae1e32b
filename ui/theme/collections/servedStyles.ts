import { collectionStyleId, collectionStyleText } from '../tokens/tokenStyleRules';
import { velkorTokenCollection } from './velkors';
import { zodiredTokenCollection } from './zodired';

const styleOf = (collection: typeof zodiredTokenCollection) => ({
  id: collectionStyleId(collection.id),
  text: collectionStyleText(collection),
});

/**
 * The rules that the first screen of each page needs. The build writes them into the page, so that its script finds
 * them there and need not make them.
 */
export const servedStyles = {
  index: [zodiredTokenCollection, velkorTokenCollection].map(styleOf),
  gameplay: [styleOf(zodiredTokenCollection)],
};
