import { useIsOnProfileRoute } from '#kit/shared/profileRoute';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useOpenProfile } from '../friends/profilePaths';
import type { PlayerIds } from '../friends/profileRecords';

/** Another profile takes the place of the one under the drawer: the player wants to see it. */
export function useOpenProfileFromDrawer(closeDrawer: () => void): (player: Partial<PlayerIds>) => void {
  const hasDrawerEverywhere = useFeatureFlag('zodired.friendsDrawerOnMultipleScreens');
  const openProfile = useOpenProfile();
  return useFacetCallback(
    (isOnProfile) => (player: Partial<PlayerIds>) => {
      if (hasDrawerEverywhere && isOnProfile) closeDrawer();
      openProfile(player);
    },
    [hasDrawerEverywhere, closeDrawer, openProfile],
    [useIsOnProfileRoute()],
  );
}
