/** Of the button above the members, which begins a story. */
export const addStoryAlias = 'add-story-button';

export const entryLikeAlias = (kind: 'story' | 'comment', index: number): string =>
  `${kind}-entry-like-${index}`;
