import type { FriendsDrawerHostProps } from '#menus/shared/frame/friendsDrawer';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { PeopleTab } from '../people/peopleTab';
import { SocialWorldTab } from '../worldTab/socialWorldTab';
import { DrawerHost, type DrawerKind } from './drawerHost';
import { SocialDrawer } from './socialDrawer';

const friendsDrawer: DrawerKind = { Content: PeopleTab, role: 'neutral80', textScope: 'PeopleTab' };
const worldDrawer: DrawerKind = { Content: SocialWorldTab, role: 'neutral80', textScope: 'SocialWorldTab' };
const partyDrawer: DrawerKind = { Content: SocialDrawer, role: 'neutral', textScope: 'PeopleTab' };

interface SocialDrawerHostProps extends FriendsDrawerHostProps {
  /** The drawer is opened over a running world. */
  isOverWorld?: boolean;
}

/** A screen with a drawer at its side, as full as the game's features make it. */
export function SocialDrawerHost({ isOverWorld = false, ...host }: SocialDrawerHostProps) {
  const hasParties = useFeatureFlag('zodired.parties');
  const hasPlayersInWorld = useFeatureFlag('zodired.friendsDrawerPlayersInMyWorld');
  const withoutParties = isOverWorld && hasPlayersInWorld ? worldDrawer : friendsDrawer;
  return <DrawerHost {...host} {...(hasParties ? partyDrawer : withoutParties)} />;
}
