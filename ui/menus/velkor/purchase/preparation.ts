import { userAccountFacet } from '../../../runtime/catalogue/players';
import { velkorsPurchaseCommandsFacet } from '../../../runtime/catalogue/velkors';
import { useFacetCallback, useFacetEffect, useFacetMap } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { useProfileSubscription } from '../../social/friends/profileRecords';
import type { Order } from './order';

/**
 * Asks the game for what it must know before anything is bought: who the player is, and whether they have paid
 * already for something that never came.
 */
export function usePreparation({ subscriptionId, playerCount }: Order): void {
  const commands = useSharedFacet(velkorsPurchaseCommandsFacet);
  const zuid = useFacetMap(({ currentZuid }) => currentZuid, [], [useSharedFacet(userAccountFacet)]);
  useProfileSubscription(useFacetMap((id) => [{ zuid: id, platformId: '' }], [], [zuid]));
  const search = useFacetCallback(
    (store) => (payer: string) => store.checkUnfulfilledPurchase(payer, subscriptionId, playerCount, false),
    [subscriptionId, playerCount],
    [commands],
  );
  useFacetEffect(
    (payer) => void search(payer),
    [search],
    // the commands only have to be there
    [zuid, useFacetMap(() => true, [], [commands])],
  );
}
