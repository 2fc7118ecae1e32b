/*
 * Subscribes to the profile under the account's current zuid and returns the current player's
 * record, so callers need no separate request.
 */
import { useCurrentPlayerProfile, useProfileSubscription } from '#menus/social/friends/profileRecords';
import { type PlayerProfile, userAccountFacet } from '#runtime/catalogue/players';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

/** The signed-in player's own, which the game is asked for. */
export function useOwnProfile(): Facet<PlayerProfile | undefined> {
  useProfileSubscription(
    useFacetMap(
      ({ currentZuid }) => [{ zuid: currentZuid, platformId: '' }],
      [],
      [useSharedFacet(userAccountFacet)],
    ),
  );
  // May still be undefined, which callers such as CompareStatsRoute check before use.
  return useCurrentPlayerProfile();
}
