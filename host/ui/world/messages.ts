/*
 * Builds the records for announcements, the inbox, snackbars and notification warnings. The sample
 * messages supply the starting lists, and after that the inbox record in the world is the one
 * source of truth. Each action that alters messages reads the current list from there, derives a
 * new array and writes it back through `inbox`. Unread counts are not stored but worked out from
 * that list, while presses and closed announcements are merely reported through `did`.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { InboxCategory, InviteStatus, MessagingStatus } from '#runtime/catalogue/messages';
import { LATE_INVITATION, messageSamples } from './messages/samples';
import type { Report } from './services';
import { stateOf } from './stateOf';
import type { World } from './world';

/** So often a category has older messages. */
const MORE_PAGES = 3;

/**
 * Typed as a full record over the enum, so a new category does not compile until it has a name
 * here.
 */
const categoryNames: Readonly<Record<InboxCategory, string>> = {
  [InboxCategory.NEWS]: 'News',
  [InboxCategory.INVITES]: 'Invitations',
  [InboxCategory.VELKORS]: 'Velkors',
  [InboxCategory.TROVECARD]: 'Trovecard',
  [InboxCategory.FEEDBACK]: 'Feedback',
};

/** What the game tells the player. */
export function messages(
  world: World,
  showSnackbar: (text: string) => void,
  { did }: Pick<Report, 'did'> = { did() {} },
) {
  const inbox = stateOf(world, 'zodired.inbox');
  // Reaches into the nested settings of the same record, so that a toggle can write one flag by
  // its own name.
  const settings = stateOf(world, 'zodired.inbox', (record) => record.settings);
  const { announcements, inboxMessages, more } = messageSamples(did);
  // Counts the older pages asked for so far, by category; a category without an entry has had
  // none.
  const pages = new Map<string, number>();
  // Has to be called anew for each change: `inboxMessages` above is just the starting list and
  // goes stale with the first write.
  const read = () => world.read('zodired.inbox').inboxMessages;

  const markRead = (isMeant: (instanceId: string) => boolean) =>
    inbox.set({
      inboxMessages: read().map((each) => (isMeant(each.instanceId) ? { ...each, read: true } : each)),
    });
  // Also marks the invitation as read, so answering it takes it out of the unread count.
  const answer = (instanceId: string, invStatus: InviteStatus) =>
    inbox.set({
      inboxMessages: read().map((each) =>
        each.instanceId === instanceId ? { ...each, invStatus, read: true } : each,
      ),
    });
  // Returns the handler rather than running it. The flag is looked up when the handler is called,
  // so repeated calls alternate.
  const toggle = (name: 'showInvitesBadges' | 'showMessageBadges' | 'showOnlyFriendInvites') => () =>
    settings.set({ [name]: !world.read('zodired.inbox').settings[name] });

  return {
    'zodired.playermessagingservice': {
      status: MessagingStatus.LOADED,
      data: { messages: announcements },
      reportDismiss: (id) => did(`hears that the announcement ${id} was closed`),
      reportClick: (id, _instanceId, button) => did(`hears of a press on ${button} of ${id}`),
    },
    'zodired.inbox': {
      inboxMessages,
      // A getter, so that the counts follow `inboxMessages` without being updated by each action.
      // It relies on `this` being the record that holds the current list; copying the record with
      // a spread would freeze the counts at that moment.
      get categoryData() {
        return Object.values(InboxCategory).map((categoryName) => ({
          categoryName,
          localizedName: categoryNames[categoryName],
          imageUrl: '',
          unreadMessages: this.inboxMessages.filter(
            (each) => each.inboxCategory === categoryName && !each.read,
          ).length,
        }));
      },
      messagingServiceFailed: false,
      trovecardSubscriber: true,
      velkorsSubscriber: true,
      settings: {
        showInvitesBadges: true,
        showMessageBadges: true,
        showOnlyFriendInvites: false,
        toggleInvitesBadges: toggle('showInvitesBadges'),
        toggleMessageBadges: toggle('showMessageBadges'),
        toggleOnlyFriendInvites: toggle('showOnlyFriendInvites'),
      },
      saveSettings: () => did('keeps the settings of the inbox'),
      reloadInvites() {},
      requestMessages(category) {
        // Pages 0, 1 and 2 are delivered and a fourth request for the category does nothing. The
        // counter moves on before the delayed delivery, so two quick requests fetch two different
        // pages instead of the same one twice.
        const page = pages.get(category) ?? 0;
        if (page >= MORE_PAGES) return;
        pages.set(category, page + 1);
        // The list is read inside the callback, so messages deleted or marked as read during the
        // delay stay that way.
        world.later(1, () => inbox.set({ inboxMessages: [...read(), ...more(category, page)] }));
      },
      setNotificationRead: (instanceId) => markRead((id) => id === instanceId),
      markAllRead: () => markRead(() => true),
      deleteAllRead: () => inbox.set({ inboxMessages: read().filter((each) => !each.read) }),
      // Compares instance ids, not message ids; the first argument plays no part.
      deleteNotification: (_id, instanceId) =>
        inbox.set({ inboxMessages: read().filter((each) => each.instanceId !== instanceId) }),
      // Instance ids are the id with “-1” added, hence the prefix test: “i6-1” starts with “i6”
      // and ends as expired, whereas “i1-1” is accepted. Ids of other samples must therefore not
      // begin with “i6”.
      acceptInvitation: (instanceId) =>
        answer(
          instanceId,
          instanceId.startsWith(LATE_INVITATION) ? InviteStatus.EXPIRED : InviteStatus.ACCEPTED,
        ),
      rejectInvitation: (instanceId) => answer(instanceId, InviteStatus.REJECTED),
      reportClick: (id, _instanceId, button) => did(`hears of a press on ${button} of ${id}`),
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
