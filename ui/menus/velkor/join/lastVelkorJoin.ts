import type { JoinVelkorSource } from '#runtime/catalogue/enums';
import { createFacet } from '#runtime/facets/values';

/** A way into the world of a Velkor. */
export interface VelkorJoin {
  velkorId: string;
  /**
   * Where the player tries again from, as the game is told. Without it, a failure is only named: the screen has asked
   * about the network and the player's rights before.
   */
  velkorConnectionFlow?: JoinVelkorSource;
}

/** The one that the player has wanted last: what the game tells of a join is about it. */
export const lastVelkorJoin = createFacet<VelkorJoin>({ initialValue: { velkorId: '' } });
