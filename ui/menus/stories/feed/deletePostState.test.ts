import { expect, test } from 'vitest';
import { PostStatus } from '#runtime/catalogue/enums';
import type { StoryPost } from '#runtime/catalogue/velkorStories';
import { DeletePostState, type Deletion, followDeletion, noDeletion } from './deletePostState';

const { DELETING_POST, SWAPING_PAGE, ERROR } = DeletePostState;
const deleting = (page: number): Deletion => ({ ...noDeletion, state: DELETING_POST, id: 'a', page });
const swapping: Deletion = { ...deleting(3), state: SWAPING_PAGE };
const failed = (error = PostStatus.PostingFailed): Deletion => ({ ...deleting(1), state: ERROR, error });
const post = (id: string, deleteStatus = PostStatus.Idle) => ({ id, deleteStatus }) as StoryPost;

test.each<[string, Deletion, StoryPost[], page: number, Deletion]>([
  ['the game is at it', deleting(1), [post('a', PostStatus.InProgress)], 1, deleting(1)],
  ['it has failed', deleting(1), [post('a', PostStatus.PostingFailed)], 1, failed()],
  [
    'there were too many requests',
    deleting(1),
    [post('a', PostStatus.RateLimit)],
    1,
    failed(PostStatus.RateLimit),
  ],
  ['it had failed before the page was shown', noDeletion, [post('a', PostStatus.PostingFailed)], 1, failed()],
  ['the player has been told', failed(), [post('a')], 1, noDeletion],
  ['others stay on the page', deleting(3), [post('b')], 3, noDeletion],
  ['it was the last of page 3', deleting(3), [], 3, swapping],
  ['it was the last of page 1', deleting(1), [], 1, noDeletion],
  ['the player has turned the page', deleting(3), [], 2, noDeletion],
  ['page 2 is on its way', swapping, [], 2, swapping],
  ['page 2 is there', swapping, [post('b')], 2, noDeletion],
  ['page 3 was not left yet', swapping, [post('b')], 3, swapping],
])('%s', (_name, deletion, stories, page, expected) => {
  expect(followDeletion(deletion, { stories, totalStories: 20 }, page)).toEqual(expected);
});
