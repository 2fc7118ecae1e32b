/** Of the button with which the player likes a post or comment; the focus that is sent to either comes there. */
export const entryLikeAlias = (kind: 'story' | 'comment', index: number): string =>
  `${kind}-entry-like-${index}`;
