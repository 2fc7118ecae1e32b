/*
 * Drives the comments screen in a browser against a simulated game. The tests press buttons and
 * listen to the narration, then look at the game's data or at the commands that reached it.
 * Several wait for the narration of the empty field before they act, so that the screen is ready
 * and focus has settled. Where repeated presses matter, the game's answers are held back to
 * stretch the time between a press and its result.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { PostStatus } from '#runtime/catalogue/enums';
import { holdAnswers } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import {
  find,
  focusedText,
  hear,
  pressGamepad,
  switchDevice,
  world,
} from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { VelkorsStoriesCommentsRoute } from './velkorsStoriesCommentsRoute';

/**
 * The path names the story first and the Velkor second: s1 and 71 unless a test gives another.
 */
const show = (path = '/velkors-story-comments/s1/71') =>
  showRoute('/velkors-story-comments/:id/:velkorId?', VelkorsStoriesCommentsRoute, path);
const comments = () =>
  world.read('zodired.velkorsStories.comments').comments.filter(({ parentId }) => parentId === 's1');
const press = (name: string, index = 0) => userEvent.click(page.getByText(name, { exact: true }).nth(index));
/**
 * Each dot matches any one character between the narrated parts, and with no end mark the
 * narration may go on after the hint.
 */
const emptyField = /^Comments . Write a comment . Text field . 1 of 2 . Nothing written yet/;

test('a comment that was refused stays in its field until it is posted', async () => {
  show();
  await hear(emptyField);
  // The refusal is chosen once and meets the first post; the second press on Post goes through
  // without another choice.
  world.endings.choose('Writing a story, a comment or a setting', 'PostingFailed');
  pressGamepad('A');
  await hear(/^Editing/);
  await userEvent.keyboard('Here I am');
  await press('Post');
  await press('Close');
  const unsent = () => world.read('zodired.velkorsStories.persistentData').commentInProgressBody;
  expect(unsent()).toBe('Here I am');
  await press('Post');
  await vi.waitFor(() => expect(comments().at(-1)?.body).toBe('Here I am'));
  await vi.waitFor(() => expect(unsent()).toBe(''));
});

test('nobody types into a comment that is being posted', async () => {
  show();
  await hear(emptyField);
  // The status is set by hand and nothing is sent, so it is the status alone that has to lock the
  // field here.
  world.change('zodired.velkorsStories.comments', (data) =>
    Object.assign(data, { postCommentStatus: PostStatus.Uploading }),
  );
  await vi.waitFor(() => expect(document.querySelector('input')).toBeNull());
});

test('a comment is posted once, as it was then, and under the story that is shown', async () => {
  show();
  await hear(emptyField);
  // currentStoryId names another story on purpose. The comment still has to land under s1, because
  // posting first writes the id of the story that is shown.
  world.change('zodired.velkorsStories.persistentData', (data) =>
    Object.assign(data, { commentInProgressBody: 'Here I am', currentStoryId: 's2' }),
  );
  await vi.waitFor(() => expect(find<HTMLInputElement>('input').value).toBe('Here I am'));
  switchDevice(InputMethod.MOUSE);
  const commands = vi.spyOn(world, 'onCommand');
  const button = page.getByText('Post', { exact: true }).element() as HTMLElement;
  const answer = holdAnswers();
  // Both clicks happen in one synchronous loop, before any answer, so the screen itself has to
  // drop the second.
  for (const _press of [1, 2]) button.click();
  await vi.waitFor(() => expect(document.querySelector('input')).toBeNull());
  answer();
  await vi.waitFor(() => expect(comments().at(-1)?.body).toBe('Here I am'));
  expect(commands.mock.calls.filter(([, command]) => command === 'postComment')).toHaveLength(1);
});

test('the comment that the player meant is deleted, though others go meanwhile', async () => {
  show();
  const ids = () => comments().map(({ id }) => id);
  const [first = '', ...others] = ids();
  // The index others.length is that of the last comment: with five comments it is 4. When the
  // first is deleted below, the last moves to index 3, so a menu that remembered the position
  // would lose its comment.
  await press('Options', others.length);
  await press('Delete');
  world.read('zodired.velkorsStories.actions').delete(first, 's1');
  await vi.waitFor(() => expect(ids()).toEqual(others));
  await press('Delete');
  await vi.waitFor(() => expect(ids()).toEqual(others.slice(0, -1)));
});

test('a comment is deleted once, however late the game shows it, and the next one at once', async () => {
  show();
  await hear(emptyField);
  const commands = vi.spyOn(world, 'onCommand');
  const answer = holdAnswers();
  // No answer comes during the loop, so the rows keep their places and the third round asks for
  // the first comment again. That request must not be sent.
  for (const index of [0, 1, 0]) {
    await press('Options', index);
    await press('Delete');
    await press('Delete');
  }
  // The question about the first comment is open when the answers arrive. The last press must
  // neither delete that comment again nor hit the one that moves up into its place.
  await press('Options');
  await press('Delete');
  answer();
  await expect.element(page.getByText('Well done!')).not.toBeInTheDocument();
  await press('Delete');
  const deleted = commands.mock.calls.filter(([, command]) => command === 'delete').map(([, , id]) => id);
  expect(deleted).toEqual(['s1-c0', 's1-c1']);
});

test('whoever deletes the only comment comes back to the field for a new one', async () => {
  show('/velkors-story-comments/s2/71');
  await press('Options');
  await press('Delete');
  pressGamepad('A');
  // With the list empty, focus goes to the alias of the text field and not to another entry.
  await hear(emptyField);
});

test('a comment is reported on the screen for that', async () => {
  show();
  world.change('zodired.velkorsStories.velkorData', (velkor) => Object.assign(velkor, { ownerZuid: 'x' }));
  await press('Options');
  await press('Report');
  // 71 is the Velkor from the path of the screen, while postId carries the id of the comment.
  expect(currentPath()).toBe('/velkors-stories-report-feed-item/comment/71?postId=s1-c0');
});

test('comments that did not come can be asked for again', async () => {
  // Chosen before the screen is shown, because the comments are fetched as it opens.
  world.endings.choose('Loading stories, members or sessions', 'FetchFailed');
  show();
  await press('Try again');
  await expect.element(page.getByText('Well done!').first()).toBeVisible();
});

test('a second player on the screen only reads', async () => {
  show();
  world.change('core.splitScreen', (screen) => Object.assign(screen, { isPrimaryUser: false }));
  await expect.element(page.getByText(/^You can read along/)).toBeVisible();
  // The buttons have to be absent altogether, not just disabled.
  for (const name of ['Post', 'Like', 'Options'])
    expect(page.getByText(name, { exact: true }).all()).toEqual([]);
});

test('whoever goes on to another story at once gets its comments', async () => {
  show();
  await hear(emptyField);
  // Put in place after the first story has opened, so its fetch is not counted and the one for s2
  // stands alone.
  const fetchStoryComments = vi.fn();
  world.change('zodired.velkorsStories.actions', (actions) => Object.assign(actions, { fetchStoryComments }));
  world.read('core.router').history.replace('/velkors-story-comments/s2/71');
  await vi.waitFor(() => expect(fetchStoryComments).toHaveBeenCalledExactlyOnceWith('s2'));
});

test('whoever goes on to another story from a comment begins at the field', async () => {
  show();
  await hear(emptyField);
  pressGamepad('DOWN');
  await hear(/^Comment . Group . 1 of 5/);
  world.read('core.router').history.push('/velkors-story-comments/s2/71');
  await hear(/^Write a comment . Text field/);
  await expect.element(page.getByText('Like', { exact: true })).toBeVisible();
  // A few more frames give a late move of focus, such as back to a remembered comment, the chance
  // to show before the last check.
  await frames(3);
  expect(focusedText()).toBe('Write a comment');
});
