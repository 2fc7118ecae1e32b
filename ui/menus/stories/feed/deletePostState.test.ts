import { expect, test } from 'vitest';
import { PostStatus } from '../../../runtime/catalogue/enums';
import type { StoryPost } from '../../../runtime/catalogue/velkorStories';
import { DeletePostState, type Deletion, followDeletion, noDeletion } from './deletePostState';

const { DELETING_POST, SWAPING_PAGE, ERROR } = DeletePostState;
const deleting: Deletion = { ...noDeletion, state: DELETING_POST, id: 'a' };
const swapping: Deletion = { ...deleting, state: SWAPING_PAGE, emptiedPage: 3 };
const post = (id: string, deleteStatus = PostStatus.Idle) => ({ id, deleteStatus }) as StoryPost;

test.each<[string, Deletion, StoryPost[], page: number, Deletion]>([
  ['the game is at it', deleting, [post('a', PostStatus.InProgress)], 1, deleting],
  [
    'it has failed',
    deleting,
    [post('a', PostStatus.PostingFailed)],
    1,
    { ...deleting, state: ERROR, error: PostStatus.PostingFailed },
  ],
  [
    'there were too many requests',
    deleting,
    [post('a', PostStatus.RateLimit)],
    1,
    { ...deleting, state: ERROR, error: PostStatus.RateLimit },
  ],
  ['others stay on the page', deleting, [post('b')], 3, noDeletion],
  ['it was the last of page 3', deleting, [], 3, swapping],
  ['it was the last of page 1', deleting, [], 1, noDeletion],
  ['page 2 is on its way', swapping, [], 2, swapping],
  ['page 2 is there', swapping, [post('b')], 2, noDeletion],
  ['page 3 was not left yet', swapping, [post('b')], 3, swapping],
])('%s', (_name, deletion, stories, page, expected) => {
  expect(followDeletion(deletion, { stories, totalStories: 20 }, page)).toEqual(expected);
});
