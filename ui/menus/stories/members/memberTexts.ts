import { type StoryPlayer, VelkorRole } from '#runtime/catalogue/velkorStories';

/** Where a member is, as a key in the scope "VelkorsStories". */
export function presenceKeyOf({ isInVelkor, isOnline }: StoryPlayer) {
  if (isInVelkor) return '.feed.inVelkor';
  return isOnline ? '.feed.online' : '.feed.offline';
}

const roleKeys = {
  [VelkorRole.OWNER]: undefined, // stands in a section of its own
  [VelkorRole.OPERATOR]: '.members.operator',
  [VelkorRole.MEMBER]: '.members.member',
  [VelkorRole.VISITOR]: '.members.visitor',
  [VelkorRole.NONMEMBER]: '.members.visitor',
} as const;

/** What a member may do there. */
export const roleKeyOf = (role: VelkorRole) => (role in roleKeys ? roleKeys[role] : '.members.visitor');
