import { isSet } from '#kit/shared/isSet';
import { InboxCategory, type InboxMessage, InviteStatus, InviteType } from '#runtime/catalogue/messages';
import type { RoleName } from '#theme/tokens/vocabulary';

type Invitation = Pick<InboxMessage, 'invStatus' | 'invType'>;

/** An invitation that the player has not answered. */
export const isPendingInvitation = ({ invStatus, invType }: Invitation): boolean =>
  invStatus === InviteStatus.NONE && invType !== InviteType.NONE;

/** One to a Velkor that waits for the player. */
export const canJoin = ({ invStatus, invType }: Invitation): boolean =>
  invType === InviteType.VELKORS && (invStatus === InviteStatus.JOIN || invStatus === InviteStatus.ACCEPTED);

export const isNew = (message: InboxMessage): boolean =>
  isPendingInvitation(message) || (!message.read && message.inboxCategory !== InboxCategory.INVITES);

interface Status {
  /** With the days that are left, where the text has them. */
  text: readonly [key: string, ...parameters: string[]];
  role: RoleName;
}

function describeTime(days: number): Status {
  if (days <= 0) return { text: ['.expired'], role: 'noticeTint' };
  if (days < 1) return { text: ['.endsToday'], role: 'informativeTint' };
  return { text: ['.endsSoon', `${Math.floor(days)}`], role: 'informativeTint' };
}

/** What a message says of how long it counts, or how it was answered. */
export function statusOf({ invStatus, expiryDaysLeft, inboxCategory }: InboxMessage): Status | undefined {
  switch (invStatus) {
    case InviteStatus.ACCEPTED:
      return { text: ['.accepted'], role: 'primaryTint' };
    case InviteStatus.REJECTED:
      return { text: ['.rejected'], role: 'neutral100' };
    case InviteStatus.EXPIRED:
      return { text: ['.expired'], role: 'noticeTint' };
  }
  if (!isSet(expiryDaysLeft) || inboxCategory === InboxCategory.INVITES) return undefined;
  const time = describeTime(expiryDaysLeft);
  return invStatus === InviteStatus.NONE ? time : { ...time, role: 'noticeTint' };
}
