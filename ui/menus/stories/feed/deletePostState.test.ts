/*
 * Runs followDeletion through a table of cases, each with a record, the stories on the page, the
 * page number and the record that should come out. Since the function works on plain values,
 * neither a screen nor a game is needed.
 */
import { expect, test } from 'vitest';
import { PostStatus } from '#runtime/catalogue/enums';
import type { StoryPost } from '#runtime/catalogue/velkorStories';
import { DeletePostState, type Deletion, followDeletion, noDeletion } from './deletePostState';

const { DELETING_POST, SWAPING_PAGE, ERROR } = DeletePostState;
const asked = ['a'];
/**
 * Post 'a' has been asked for and its page is known, but there is no failure yet.
 */
const deleting = (page: number): Deletion => ({ ...noDeletion, state: DELETING_POST, page, asked });
const bothDeleting: Deletion = { ...deleting(1), asked: ['a', 'b'] };
const swapping = (page: number): Deletion => ({ ...deleting(page), state: SWAPING_PAGE });
const failed = (error = PostStatus.PostingFailed): Deletion => ({
  ...deleting(1),
  state: ERROR,
  id: 'a',
  error,
});
/**
 * The finished record still remembers 'a'. That is why a failure seen later is reported from here,
 * but not from noDeletion, whose list is empty.
 */
const done: Deletion = { ...noDeletion, asked };
/**
 * The cast is enough because followDeletion reads only the id and the status of a post.
 */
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
  ['it had failed before the page was shown again', done, [post('a', PostStatus.PostingFailed)], 1, failed()],
  ['it had failed on an earlier visit', noDeletion, [post('a', PostStatus.PostingFailed)], 1, noDeletion],
  ['the player has not taken note yet', failed(), [post('a')], 1, failed()],
  ['others stay on the page', deleting(3), [post('b')], 3, done],
  ['the next one is under way', bothDeleting, [post('b', PostStatus.InProgress)], 1, bothDeleting],
  ['it was the last of page 3', deleting(3), [], 3, swapping(3)],
  ['it was the last of page 1', deleting(1), [], 1, done],
  ['the player has turned the page', deleting(3), [], 2, done],
  ['page 2 is on its way', swapping(3), [], 2, swapping(3)],
  ['page 2 is there', swapping(3), [post('b')], 2, done],
  ['page 3 was not left yet', swapping(3), [post('b')], 3, swapping(3)],
  ['others have deleted all of page 4', noDeletion, [], 4, { ...swapping(4), asked: [] }],
  ['page 3 is still to come', noDeletion, [], 3, noDeletion],
])('%s', (_name, deletion, stories, page, expected) => {
  // Thirty stories at ten a page make three pages. An empty page 4 is therefore past the end and
  // must be left, while an empty page 3 may just not have loaded. The total stays at 30 even when
  // the page is empty, so no case here covers a feed without stories.
  const feed = { stories, totalStories: 30, pageLength: 10, storiesFirstPageReady: true };
  expect(followDeletion(deletion, feed, page)).toEqual(expected);
});
