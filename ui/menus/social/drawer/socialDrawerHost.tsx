import { useIsOnProfileRoute } from '../../../kit/shared/profileRoute';
import { useFeatureFlag } from '../../../runtime/services/features/featureFlags';
import type { FriendsDrawerHostProps } from '../../shared/frame/friendsDrawer';
import { PeopleTab } from '../people/peopleTab';
import { SocialWorldTab } from '../worldTab/socialWorldTab';
import { DrawerHost } from './drawerHost';
import { SocialDrawer } from './socialDrawer';

function PartyDrawerHost({ screenAnalyticsId = '', children }: FriendsDrawerHostProps) {
  const isOnProfileRoute = useIsOnProfileRoute();
  return (
    <DrawerHost
      screenAnalyticsId={screenAnalyticsId}
      role="neutral"
      textScope="PeopleTab"
      content={({ closeFriendsDrawer }, isShown) => (
        <SocialDrawer
          screenAnalyticsId={screenAnalyticsId}
          isDrawerOpen={isShown}
          closeFriendsDrawer={closeFriendsDrawer}
          closeDrawerOnProfileClick={isOnProfileRoute}
        />
      )}
    >
      {children}
    </DrawerHost>
  );
}

function FriendsDrawerHost({ screenAnalyticsId = '', children }: FriendsDrawerHostProps) {
  const isOnProfileRoute = useIsOnProfileRoute();
  return (
    <DrawerHost
      screenAnalyticsId={screenAnalyticsId}
      role="neutral80"
      textScope="PeopleTab"
      content={({ closeFriendsDrawer, isFriendsDrawerOpen }) => (
        <PeopleTab
          screenAnalyticsId={screenAnalyticsId}
          isDrawerOpen={isFriendsDrawerOpen}
          closeFriendsDrawer={closeFriendsDrawer}
          closeDrawerOnProfileClick={isOnProfileRoute}
        />
      )}
    >
      {children}
    </DrawerHost>
  );
}

const WorldDrawerHost = ({ screenAnalyticsId = '', children }: FriendsDrawerHostProps) => (
  <DrawerHost
    screenAnalyticsId={screenAnalyticsId}
    role="neutral80"
    textScope="SocialWorldTab"
    content={({ closeFriendsDrawer }) => (
      <SocialWorldTab screenAnalyticsId={screenAnalyticsId} closeFriendsDrawer={() => closeFriendsDrawer()} />
    )}
  >
    {children}
  </DrawerHost>
);

interface SocialDrawerHostProps extends FriendsDrawerHostProps {
  /** The drawer is opened over a running world. */
  isOverWorld?: boolean;
}

/** The drawer at the side of a screen, as full as the game's features make it. */
export function SocialDrawerHost({ isOverWorld = false, ...host }: SocialDrawerHostProps) {
  const hasParties = useFeatureFlag('zodired.parties');
  const hasPlayersInWorld = useFeatureFlag('zodired.friendsDrawerPlayersInMyWorld');
  if (hasParties) return <PartyDrawerHost {...host} />;
  return isOverWorld && hasPlayersInWorld ? <WorldDrawerHost {...host} /> : <FriendsDrawerHost {...host} />;
}
