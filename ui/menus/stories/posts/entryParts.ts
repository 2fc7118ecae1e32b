import { placeInList } from '#kit/shared/placeInList';

/** What a post or comment may hold for the focus, in order. */
export type EntryPart = 'content' | 'likesCount' | 'commentsCount' | 'like' | 'comments' | 'options';

interface EntryState {
  isComment: boolean;
  hasLikes: boolean;
  /** The player may only read. */
  isReadOnly: boolean;
  isNarrow: boolean;
}

export function entryParts({ isComment, hasLikes, isReadOnly, isNarrow }: EntryState): readonly EntryPart[] {
  const isThere: Record<EntryPart, boolean> = {
    content: true,
    likesCount: hasLikes,
    commentsCount: !isComment && !isNarrow,
    like: !isReadOnly,
    comments: !isComment,
    options: !isReadOnly,
  };
  return (Object.keys(isThere) as EntryPart[]).filter((part) => isThere[part]);
}

/** The parameters of a text such as "2 of 5". */
export const placeOfPart = (parts: readonly EntryPart[], part: EntryPart) =>
  placeInList(parts.indexOf(part), parts.length);
