/** Every date that the game writes has this form, whichever record it comes with. */
export const formatDate = (seconds: number, locale = 'en-US', timeStyle?: 'short'): string =>
  new Date(seconds * 1000).toLocaleString(locale, { dateStyle: 'medium', timeStyle });
