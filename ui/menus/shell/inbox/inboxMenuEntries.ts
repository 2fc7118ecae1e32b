/*
 * Turns category views into the entries of the side menu, keeping their order. Categories that the
 * platform or player is not offered are dropped first, then name, picture and count are filled in.
 * It depends on its arguments alone, so InboxCategoryMenu can run it again inside a facet map.
 */
import feedback from '#assets/Feedback.png';
import invites from '#assets/Invites.png';
import news from '#assets/News.png';
import trovecard from '#assets/Trovecard.png';
import velkors from '#assets/Velkors.png';
import { isConsolePlatform } from '#kit/permissions/platforms';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { InboxCategory, type InboxData, type InboxSettingsData } from '#runtime/catalogue/messages';
import type { ScopedTranslate } from '#runtime/services/translation';
import type { InboxCategoryView } from '../messages/inboxCategories';

/**
 * Used when a view brings no picture. A category missing here ends up with an empty `imageUrl`.
 */
const icons = new Map<string, string>([
  [InboxCategory.FEEDBACK, feedback],
  [InboxCategory.INVITES, invites],
  [InboxCategory.TROVECARD, trovecard],
  [InboxCategory.NEWS, news],
  [InboxCategory.VELKORS, velkors],
]);

export interface InboxMenuEntry {
  /**
   * The raw category, from which the menu builds both route and focus alias.
   */
  value: string;
  /**
   * An empty name is replaced by the translation of the category.
   */
  displayName: string;
  imageUrl: string;
  /** Of the mark beside the name; 0 for none. */
  count: number;
}

const isOffered = (
  category: string,
  platform: Platform,
  { trovecardSubscriber }: Pick<InboxData, 'trovecardSubscriber'>,
): boolean => {
  // On this one platform the category is for subscribers only; elsewhere everyone gets it.
  if (category === InboxCategory.TROVECARD)
    return platform !== Platform.AMAZON_HANDHELD || trovecardSubscriber;
  // Feedback is left out on consoles.
  return category !== InboxCategory.FEEDBACK || !isConsolePlatform(platform);
};

/**
 * Invitations have a switch of their own, the other categories share one. With `showMessageBadges`
 * off, 4 unread news give a count of 0.
 */
const showsCount = (category: string, settings: InboxSettingsData): boolean =>
  category === InboxCategory.INVITES ? settings.showInvitesBadges : settings.showMessageBadges;

/** What the player can choose from at the side of the inbox. */
export const listMenuEntries = (
  views: readonly InboxCategoryView[],
  inbox: Pick<InboxData, 'trovecardSubscriber' | 'settings'>,
  platform: Platform,
  t: ScopedTranslate,
): InboxMenuEntry[] =>
  views
    .filter(({ category }) => isOffered(category, platform, inbox))
    .map(({ category, name, imageUrl, unreadCount }) => ({
      value: category,
      displayName: name || t(`.${category}`),
      imageUrl: imageUrl || (icons.get(category) ?? ''),
      count: showsCount(category, inbox.settings) ? unreadCount : 0,
    }));
