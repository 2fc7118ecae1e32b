import { VelkorJoinErrorModals } from '#menus/velkor/join/velkorJoinErrorModals';
import { JoinServerErrors } from '../servers/joinServerErrors';
import { JoinFriendServerErrors } from './joinFriendServerErrors';

/** Tells why the player has not come to others, wherever they are by then. */
export const JoinNews = () => (
  <>
    <VelkorJoinErrorModals />
    <JoinServerErrors />
    <JoinFriendServerErrors />
  </>
);
