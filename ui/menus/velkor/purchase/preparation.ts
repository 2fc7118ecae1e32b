import { useProfileSubscription } from '#menus/social/friends/profileRecords';
import { userAccountFacet } from '#runtime/catalogue/players';
import { velkorsPurchaseCommandsFacet } from '#runtime/catalogue/velkors';
import { useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useWhileShown } from '#runtime/services/routing';
import type { Purchase } from './purchase';

/**
 * Asks the game for what it must know before anything is bought: who the player is, and whether they have paid
 * already for something that never came.
 */
export function usePreparation({ search }: Purchase): void {
  const zuid = useFacetMap(({ currentZuid }) => currentZuid, [], [useSharedFacet(userAccountFacet)]);
  useProfileSubscription(useFacetMap((id) => [{ zuid: id, platformId: '' }], [], [zuid]));
  useFacetEffect(
    () => void search(),
    [search],
    // the commands only have to be there
    [useWhileShown(zuid), useFacetMap(() => true, [], [useSharedFacet(velkorsPurchaseCommandsFacet)])],
  );
}
