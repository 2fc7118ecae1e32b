/*
 * Checks which parts of an entry the focus can reach. The order counts as well, because toEqual
 * compares arrays place by place.
 */
import { expect, test } from 'vitest';
import { type EntryPart, entryParts } from './entryParts';

/**
 * The state in which all six parts are there; each row below overrides only the flags that it is
 * about.
 */
const all = { isComment: false, hasLikes: true, isReadOnly: false, isNarrow: false };

test.each<[Partial<typeof all>, EntryPart[]]>([
  [{}, ['content', 'likesCount', 'commentsCount', 'like', 'comments', 'options']],
  [{ isReadOnly: true }, ['content', 'likesCount', 'commentsCount', 'comments']],
  [{ hasLikes: false, isNarrow: true }, ['content', 'like', 'comments', 'options']],
  [{ isComment: true }, ['content', 'likesCount', 'like', 'options']],
  [{ isComment: true, hasLikes: false, isReadOnly: true }, ['content']],
])('with %o the focus finds %o', (state, expected) => {
  expect(entryParts({ ...all, ...state })).toEqual(expected);
});
