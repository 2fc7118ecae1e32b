import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import { InviteStatus, MessagingStatus } from '../../../ui/runtime/catalogue/messages';
import { stateOf } from './stateOf';
import type { World } from './world';

/** What the game tells the player. */
export function messages(world: World, showSnackbar: (text: string) => void) {
  const inbox = stateOf(world, 'zodired.inbox');
  const settings = stateOf(world, 'zodired.inbox', (record) => record.settings);
  const inboxMessages = () => world.read('zodired.inbox').inboxMessages;

  const markRead = (isMeant: (instanceId: string) => boolean) =>
    inbox.set({
      inboxMessages: inboxMessages().map((each) =>
        isMeant(each.instanceId) ? { ...each, read: true } : each,
      ),
    });
  const answer = (instanceId: string, invStatus: InviteStatus) =>
    inbox.set({
      inboxMessages: inboxMessages().map((each) =>
        each.instanceId === instanceId ? { ...each, invStatus } : each,
      ),
    });
  const toggle = (name: 'showInvitesBadges' | 'showMessageBadges' | 'showOnlyFriendInvites') => () =>
    settings.set({ [name]: !world.read('zodired.inbox').settings[name] });

  return {
    'zodired.playermessagingservice': {
      status: MessagingStatus.LOADED,
      data: { messages: [] },
      reportDismiss() {},
      reportClick() {},
    },
    'zodired.inbox': {
      inboxMessages: [],
      categoryData: [],
      messagingServiceFailed: false,
      trovecardSubscriber: false,
      velkorsSubscriber: false,
      settings: {
        showInvitesBadges: true,
        showMessageBadges: true,
        showOnlyFriendInvites: false,
        toggleInvitesBadges: toggle('showInvitesBadges'),
        toggleMessageBadges: toggle('showMessageBadges'),
        toggleOnlyFriendInvites: toggle('showOnlyFriendInvites'),
      },
      saveSettings() {},
      reloadInvites() {},
      requestMessages() {},
      setNotificationRead: (instanceId) => markRead((id) => id === instanceId),
      markAllRead: () => markRead(() => true),
      deleteAllRead: () => inbox.set({ inboxMessages: inboxMessages().filter(({ read }) => !read) }),
      deleteNotification: (_id, instanceId) =>
        inbox.set({ inboxMessages: inboxMessages().filter((each) => each.instanceId !== instanceId) }),
      acceptInvitation: (instanceId) => answer(instanceId, InviteStatus.ACCEPTED),
      rejectInvitation: (instanceId) => answer(instanceId, InviteStatus.REJECTED),
      reportClick() {},
    },
    'zodired.notifications': { queueSnackbar: showSnackbar },
    'zodired.notificationOptions': {
      doNotShowOldWorldsWarning: false,
      doNotShowHiddenLocalWorldsWarning: false,
      doNotShowHiddenAlternativeStorageWorldsWarning: false,
      doNotShowUsingExternalStorageWarning: false,
      doNotShowAlternativeStorageHasWorlds: false,
      doNotShowHardcoreModeWarning: false,
      doNotShowAddonStackingWarning: false,
      doNotShowMultiplayerIpSafetyWarning: false,
      doNotShowMultiplayerOnlineSafetyWarning: false,
      doNotShowManageShowcaseClearWarning: false,
      doNotShowManageShowcaseReplaceWarning: false,
    },
  } satisfies Partial<FacetValues>;
}
