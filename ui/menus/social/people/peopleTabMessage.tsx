/*
 * Turns a state of the people tab into the message that takes the place of the friends.
 * PeopleTabContent calls it before drawing anything else and goes on to its own rows only when it
 * gets undefined back. Which obstacle matters most is already settled by peopleTabState, so no
 * priority is decided here.
 */
import type { ReactNode } from 'react';
import {
  AddFriendsOnlineSafetyMessage,
  GuestAccountMessage,
  GuestAccountPlatform,
} from '#kit/messages/accountMessages';
import { BannedOrSuspendedMessage } from '#kit/messages/banned/bannedMessage';
import { ErrorOnLoadingMessage, NoInternetMessage } from '#kit/messages/loadingMessages';
import { UnderConstructionMessage } from '#kit/messages/underConstructionMessage';
import type { ScopedTranslate } from '#runtime/services/translation';
import { PeopleTabLoginPrompt } from './peopleTabLoginPrompt';
import type { PeopleTabState } from './peopleTabState';

/** What stands in the place of the friends; nothing in states that show them. */
export function peopleTabMessage(state: PeopleTabState, t: ScopedTranslate): ReactNode {
  switch (state) {
    case 'under-construction':
      return <UnderConstructionMessage />;
    case 'offline':
      return <NoInternetMessage text={t('.noInternetMessage')} borderless disableResize />;
    case 'login-prompt':
      return <PeopleTabLoginPrompt />;
    case 'platform-guest-nintendo':
      return <GuestAccountMessage context={GuestAccountPlatform.Nintendo} borderless />;
    case 'platform-guest-playstation':
      return <GuestAccountMessage context={GuestAccountPlatform.Playstation} borderless />;
    case 'banned':
      return <BannedOrSuspendedMessage usedInDrawer />;
    case 'add-friends-parental-online-safety':
      return <AddFriendsOnlineSafetyMessage isParental borderless />;
    case 'add-friends-online-safety':
      return <AddFriendsOnlineSafetyMessage borderless />;
    case 'error-on-loading':
      return <ErrorOnLoadingMessage tab={t('.title')} borderless />;
    // Reached by 'friends-list', 'ad-hoc-mode' and 'empty-friends-list', which PeopleTabContent
    // draws itself, but also by the 'ora-guest' and 'no-online-subscription' states, for which the
    // friend list is drawn as well.
    default:
      return undefined;
  }
}
