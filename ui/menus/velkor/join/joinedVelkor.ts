import { createFacet } from '#runtime/facets/values';

/** The Velkor that the player has wanted to join last: what the game tells of a join is about it. */
export const joinedVelkorId = createFacet({ initialValue: '' });
