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

/** What the game tells of a join is about this one, which the player has wanted. Without one the game has begun it. */
export const lastVelkorJoin = createFacet<VelkorJoin | undefined>({ initialValue: undefined });
