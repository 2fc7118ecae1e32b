import type { InboxCategoryData } from '#runtime/catalogue/messages';

/** How many messages of a category wait in the inbox. */
export const categoryUnreadCount = (categoryData: readonly InboxCategoryData[], name: string): number =>
  categoryData.find(({ categoryName }) => categoryName === name)?.unreadMessages ?? 0;
