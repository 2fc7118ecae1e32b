/*
 * Renders the button that starts a search for players and hands the screen's analytics id to that
 * search. The drawer flag changes only its look: secondary with a search icon in the newer drawer,
 * primary without an icon in the older one.
 */
import { Button } from '#controls/button/button';
import { Icons } from '#kit/icons/icons';
import { useSearchForPlayers } from '#kit/permissions/friendsPermission';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useTranslation } from '#runtime/services/translation';

export function AddFriendsButton({ screenAnalyticsId }: { screenAnalyticsId: string }) {
  const { t } = useTranslation('AddFriendsButton');
  const hasNewDrawer = useFeatureFlag('zodired.newFriendsDrawer');
  const label = t('.searchForFriends');
  return (
    <Button
      variant={hasNewDrawer ? 'secondary' : 'primary'}
      Icon={hasNewDrawer ? Icons.Search : undefined}
      inputLegend={label}
      data-testid="friends-drawer-add-friends-button"
      onClick={useSearchForPlayers(screenAnalyticsId)}
    >
      {label}
    </Button>
  );
}
