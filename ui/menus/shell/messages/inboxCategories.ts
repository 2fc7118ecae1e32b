/*
 * Sorts the inbox messages under categories and, within each, into recent ones and history. The
 * categories come either from the fixed enum or from the service's data; both ways only prepare
 * headings and leave the sorting to sortIn. The selectors at the end offer the results to the
 * screens, drawn from inboxFacet.
 */
import { categoryUnreadCount } from '#menus/shared/categoryUnreadCount';
import { InboxCategory, type InboxData, type InboxMessage, inboxFacet } from '#runtime/catalogue/messages';
import { sharedSelector } from '#runtime/facets/sharedFacets';

/** What the inbox shows under one of its categories. */
export interface InboxCategoryView {
  recent: readonly InboxMessage[];
  history: readonly InboxMessage[];
  unreadCount: number;
  category: string;
  /** Empty where the screen has a name of its own for it, as with the picture. */
  name: string;
  imageUrl: string;
}

const DAY_S = 86_400;
/**
 * Whole days are compared, not hours: a message from day 100 is recent until the end of day 107
 * and moves to the history on day 108.
 */
const RECENT_DAYS = 7;

const dayOf = (seconds: number): number => Math.trunc(seconds / DAY_S);

/** Counted in calendar days of the same clock for all players. */
export const isRecent = (dateReceived: number, now = Math.trunc(Date.now() / 1000)): boolean =>
  dayOf(now) - dayOf(dateReceived) <= RECENT_DAYS;

type Heading = Omit<InboxCategoryView, 'recent' | 'history'>;

/**
 * Keeps the order of the headings and of the messages. A category without messages stays, with two
 * empty lists.
 */
function sortIn(messages: readonly InboxMessage[], headings: readonly Heading[]): InboxCategoryView[] {
  const views = headings.map((heading) => ({
    ...heading,
    recent: [] as InboxMessage[],
    history: [] as InboxMessage[],
  }));
  for (const message of messages) {
    const view = views.find(({ category }) => category === message.inboxCategory);
    // A message whose category has no heading is left out.
    view?.[isRecent(message.dateReceived) ? 'recent' : 'history'].push(message);
  }
  return views;
}

type Inbox = Pick<InboxData, 'inboxMessages' | 'categoryData'>;

/**
 * These headings carry neither name nor picture; only the unread count is looked up in the
 * service's data.
 */
export const fixedCategories = ({ inboxMessages, categoryData }: Inbox): InboxCategoryView[] =>
  sortIn(
    inboxMessages,
    Object.values(InboxCategory).map((category) => ({
      category,
      unreadCount: categoryUnreadCount(categoryData, category),
      name: '',
      imageUrl: '',
    })),
  );

export const serviceCategories = ({ inboxMessages, categoryData }: Inbox): InboxCategoryView[] =>
  sortIn(
    inboxMessages,
    categoryData.map(({ categoryName, localizedName, unreadMessages, imageUrl }) => ({
      category: categoryName,
      unreadCount: unreadMessages,
      name: localizedName,
      imageUrl,
    })),
  );

export const inboxEnumCategoriesSelector = sharedSelector(fixedCategories, [inboxFacet]);
export const inboxServiceCategoriesSelector = sharedSelector(serviceCategories, [inboxFacet]);
export const inboxSettingsSelector = sharedSelector(({ settings }) => settings, [inboxFacet]);
