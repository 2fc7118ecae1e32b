/*
 * Hands out a `load` function that starts the requests for one player across seven shared facets,
 * and `isReady`, which tells when calling it has an effect. The profile is always subscribed to
 * first; the other requests depend on the id and the account.
 */
import type { PlayerIds } from '#menus/social/friends/profileRecords';
import {
  playerFollowingListFacet,
  playerPrivacyFacet,
  playerProfileFacet,
  userAccountFacet,
} from '#runtime/catalogue/players';
import {
  playerAchievementsFacet,
  playerShowcasedGalleryFacet,
  playerStatisticsFacet,
} from '#runtime/catalogue/progress';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { setOwner } from '../../recordOfPlayer';
import { useHasShowcase } from '../../screenshots/showcase/hasShowcase';

/** Asks the game for a player's profile and all that stands beside it. Does nothing until the game is ready for it. */
export function useLoadProfile() {
  const hasShowcase = useHasShowcase();
  const services = [
    useSharedFacet(userAccountFacet),
    useSharedFacet(playerProfileFacet),
    useSharedFacet(playerStatisticsFacet),
    useSharedFacet(playerFollowingListFacet),
    useSharedFacet(playerAchievementsFacet),
    useSharedFacet(playerPrivacyFacet),
    useSharedFacet(playerShowcasedGalleryFacet),
  ] as const;
  const load = useFacetCallback(
    (account, profiles, statistics, following, achievements, privacy, gallery) =>
      ({ zuid, platformId }: PlayerIds) => {
        profiles.subscribeToProfile(zuid, platformId);
        // A player known only by a platform id stops here, as does anyone when the account is not
        // logged in, because the remaining requests are keyed by zuid.
        if (zuid === '' || !account.isLoggedInWithOrvantaAccount) return;
        for (const each of [statistics, following, achievements, privacy]) each.load(zuid);
        // Records the owner in step with the privacy request above, so both must use the same
        // zuid.
        setOwner(playerPrivacyFacet, zuid);
        if (!hasShowcase || zuid === account.currentZuid) return;
        gallery.loadCount(zuid);
        gallery.loadFeaturedScreenshot(zuid);
      },
    [hasShowcase],
    services,
  );
  // The mapping ignores its inputs and yields true once all seven facets have a value, the same
  // condition `load` waits for.
  return { load, isReady: useFacetMap(() => true, [], services) };
}
