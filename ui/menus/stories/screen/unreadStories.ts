import type { VelkorsStoriesSettingsData, VelkorsStoriesStoriesData } from '#runtime/catalogue/velkorStories';

/** How many stories the player is told of; 0 for none. */
export const countAnnouncedStories = (
  { velkorNotificationsStatus }: Pick<VelkorsStoriesSettingsData, 'velkorNotificationsStatus'>,
  {
    mostRecentStoriesViewed,
    unreadStoryCount,
  }: Pick<VelkorsStoriesStoriesData, 'mostRecentStoriesViewed' | 'unreadStoryCount'>,
): number => (velkorNotificationsStatus && !mostRecentStoriesViewed ? unreadStoryCount : 0);
