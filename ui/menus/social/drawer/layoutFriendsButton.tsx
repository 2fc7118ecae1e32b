/*
 * Connects the friends button of the navigation bar to the player's friends, the feature flags and
 * telemetry. The number on the button counts friends online, while telemetry reports the count of
 * the whole friends list.
 */
import { NavigationBarLayout } from '#kit/layout/navigationBar/navigationBarLayout';
import { useHideFriendsCount } from '#kit/permissions/friendsPermission';
import type { LayoutFriendsButtonProps } from '#menus/shared/frame/friendsDrawer';
import { useFacetMap } from '#runtime/facets/hooks';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useFriendsList } from '../friends/friendsList';
import { useFriendsTelemetry } from './friendsTelemetry';

export function LayoutFriendsButton({ screenAnalyticsId = '', onClick }: LayoutFriendsButtonProps) {
  const hasFriendsDrawer = useFeatureFlag('zodired.friendsDrawer');
  const hasParties = useFeatureFlag('zodired.parties');
  const recordButton = useFriendsTelemetry(screenAnalyticsId, true);
  const { friendsOnline } = useFriendsList(true);
  // The number shows only with the drawer flag on, the parties flag off and the count not hidden
  // by permission: true && !false && !false. Turning parties on is enough to remove it.
  return (
    <NavigationBarLayout.FriendsButton
      testId="zodired-screen-layout-friends-button"
      friendsOnline={useFacetMap(({ length }) => length, [], [friendsOnline])}
      displayAmountOfOnlineFriends={useFacetMap(
        (isHidden) => hasFriendsDrawer && !hasParties && !isHidden,
        [hasFriendsDrawer, hasParties],
        [useHideFriendsCount()],
      )}
      onClick={() => {
        // The press is recorded before the drawer moves, and under the name that fits the drawer:
        // Social with parties, Friends without.
        recordButton(hasParties ? 'Social' : 'Friends');
        onClick();
      }}
    />
  );
}
