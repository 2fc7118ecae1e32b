import { decodePathValue } from '#router/routePatterns';
import { OfferPlayerCount } from '#runtime/catalogue/velkors';
import type { RouteParams } from '#runtime/services/routing';

/** What the path of the purchase screen asks for. */
export interface Order {
  plan: 'core' | 'plus' | 'trial';
  playerCount: OfferPlayerCount;
  /** Of the Velkor that is renewed; empty for a new one. */
  subscriptionId: string;
  /** What the player sees in the field at first. */
  velkorName: string;
}

const { Offer2Player, Offer10Player } = OfferPlayerCount;

/** The trial is one of Plus, and so is every plan that isn't known. */
export function readOrder({ subscription = '' }: RouteParams, query: URLSearchParams): Order {
  const name = decodePathValue(subscription);
  return {
    plan: name === 'core' ? 'core' : name === 'plus-free-trial' ? 'trial' : 'plus',
    playerCount: name === 'core' ? Offer2Player : Offer10Player,
    subscriptionId: query.get('subscriptionId') ?? '',
    velkorName: query.get('velkorName') ?? '',
  };
}
