/*
 * Runs the screen for writing a story in a browser against world, the game data that the tests
 * read, change and spy on. The first two tests call canPostStory and newStoryControls directly;
 * the others open the route with show, type with write and press the button with post. What they
 * judge is mainly the unsent story in the persistent data and the current path. Where the moment
 * of an outcome matters, a test holds the answers or the steps of the world and sets the status
 * itself.
 */
import { beforeEach, expect, test, vi } from 'vitest';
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
import { lastPreparation } from '../preparation';
import { canPostStory, NewStoryControl, newStoryControls } from './newStory';
import { VelkorsNewStoryRoute } from './velkorsNewStoryRoute';

// Without a picture the text alone decides, so Hello can be posted although pictures are
// forbidden; with one the permission alone decides, so an empty text is no obstacle.
test.each([
  ['', '', true, false],
  ['Hello', '', false, true],
  ['', 's1.png', true, true],
  ['Hello', 's1.png', false, false],
])('text "%s", picture "%s", pictures allowed: %s', (text, picture, areCapturesAllowed, expected) => {
  const unsent = { postInProgressBody: text, storyScreenshotSelectionFilePath: picture };
  expect(canPostStory(unsent, areCapturesAllowed)).toBe(expected);
});

test('only the controls that are there are counted', () => {
  const { AddScreenshotButton, ChangeScreenshotButton, RemoveScrenshotButton } = NewStoryControl;
  const { PostTextField, PostStoryButton, CancelPostButton } = NewStoryControl;
  // toEqual compares the order too, which matters because a control's narrated place comes from
  // its index: the text field is at index 1 of 3 here, and at index 2 of 5 in the list below.
  expect(newStoryControls(false, false)).toEqual([AddScreenshotButton, PostTextField, CancelPostButton]);
  expect(newStoryControls(true, true)).toEqual([
    ChangeScreenshotButton,
    RemoveScrenshotButton,
    PostTextField,
    PostStoryButton,
    CancelPostButton,
  ]);
});

// as the feed does that the player writes for
beforeEach(() => {
  lastPreparation.set({ velkorId: '71' });
  // Vitest calls a function that beforeEach returns once the test is over, which is why the result
  // of observe is handed back.
  return lastPreparation.observe(() => {});
});

const path = '/velkors-new-story/71';
const show = (firstPath = path) =>
  showRoute('/velkors-new-story/:velkorId?', VelkorsNewStoryRoute, firstPath);
const unsentStory = () => world.read('zodired.velkorsStories.persistentData');
async function write(text: string) {
  await userEvent.click(page.getByTestId('new-story-field-id'));
  await userEvent.keyboard(text);
}
const setStatus = (postStoryStatus: PostStatus) =>
  world.change('zodired.velkorsStories.stories', (stories) => Object.assign(stories, { postStoryStatus }));
const post = () => userEvent.click(page.getByText('Post', { exact: true }));

test('the player is at the text of their story again when the connection was gone for a moment', async () => {
  show();
  await hear(/Add a picture/);
  pressGamepad('DOWN');
  await hear(/What has happened/);
  for (const isOnline of [false, true]) {
    world.change('core.deviceInformation', (device) => Object.assign(device, { isOnline }));
    await frames(5);
  }
  await vi.waitFor(() => expect(focusedText()).toContain('What has happened'));
});

test('a story with a screenshot leads back to where the screenshot was', async () => {
  show();
  const queueSnackbar = vi.fn();
  world.change('zodired.notifications', (notices) => Object.assign(notices, { queueSnackbar }));
  const { history } = world.read('core.router');
  // The history ends as details, post-to-velkor-stories, composer. With the middle one at index i
  // of n entries, stepsBack gives i - n, counted from n - 1, which lands on i - 1, the details;
  // for index 2 of 4 that is -2.
  history.replace('/screenshot-details/s1');
  history.push('/post-to-velkor-stories?screenshotId=s1');
  history.push(path);
  await write('Look!');
  await post();
  await vi.waitFor(() => expect(currentPath()).toBe('/screenshot-details/s1'));
  expect(queueSnackbar).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^Posted to ./));
  expect(unsentStory()).toMatchObject({ postInProgressBody: '', newPostAvailable: true });
});

test('a story is posted once, and to the Velkor that the player had chosen, whatever a link opens meanwhile', async () => {
  show();
  const { history } = world.read('core.router');
  history.replace('/post-to-velkor-stories?screenshotId=s1');
  history.push(path);
  await write('Look!');
  switchDevice(InputMethod.MOUSE);
  const commands = vi.spyOn(world, 'onCommand');
  // From here the game's answer waits for the call of answer, so that the second press falls
  // between the sending and the outcome.
  const answer = holdAnswers();
  await post();
  await vi.waitFor(() => expect(document.querySelector('textarea')).toBeNull());
  // the same button again
  pressGamepad('A');
  answer();
  history.push('/elsewhere');
  world.change('zodired.velkorsStories.velkorData', (velkor) => Object.assign(velkor, { name: 'Fernwick' }));
  const valuesOf = (command: string) =>
    commands.mock.calls.filter(([, each]) => each === command).map(([, , ...values]) => values);
  await vi.waitFor(() => expect(valuesOf('queueSnackbar')).toEqual([['Posted to The Quarry']]));
  expect(valuesOf('postStory')).toHaveLength(1);
  // The second press must not have landed on a control that opens another screen.
  expect(valuesOf('push')).toEqual([]);
});

test('a story that can not be posted stays, and can be posted again', async () => {
  show();
  world.endings.choose('Writing a story, a comment or a setting', 'UploadFailed');
  await write('Look!');
  await post();
  await hear(/^Your story was not posted/);
  // Closing clears the status, without which post in the form would return early on the second
  // try.
  await userEvent.click(page.getByText('Close', { exact: true }));
  expect(unsentStory().postInProgressBody).toBe('Look!');
  await post();
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

test('a text has up to ten lines, and goes nowhere with words that others must not see', async () => {
  show();
  // Nine breaks make ten lines, so keepToLines holds back the tenth Enter and the last line
  // becomes 1011.
  await write('darn{Enter}2{Enter}3{Enter}4{Enter}5{Enter}6{Enter}7{Enter}8{Enter}9{Enter}10{Enter}11');
  expect(find<HTMLTextAreaElement>('textarea').value.split('\n')).toHaveLength(10);
  await post();
  await hear(/^Choose other words/);
  expect(world.read('zodired.velkorsStories.stories').postStoryStatus).toBe(0);
});

test('an earlier success leaves a new story alone, also while the game still tells of it', async () => {
  show('/elsewhere');
  // With this action doing nothing, Success stays in the data after the composer has asked to
  // clear it.
  world.change('zodired.velkorsStories.actions', (actions) =>
    Object.assign(actions, { clearPostStoryStatus() {} }),
  );
  setStatus(PostStatus.Success);
  world.read('core.router').history.push(path);
  await write('Look!');
  // Neither Idle nor a running post was seen since the composer opened, so this is still taken for
  // the earlier story's outcome.
  setStatus(PostStatus.Success);
  await frames(3);
  expect(unsentStory().postInProgressBody).toBe('Look!');
  expect(currentPath()).toBe(path);
});

test('whoever leaves right after posting finds room for the next story', async () => {
  show();
  await write('Look!');
  world.stepMs = Number.POSITIVE_INFINITY;
  await post();
  const { history } = world.read('core.router');
  history.goBack();
  // The composer has to be gone before the success arrives, or the same visit would still handle
  // it.
  await vi.waitFor(() => expect(document.querySelector('textarea')).toBeNull());
  setStatus(PostStatus.Success);
  history.push(path);
  await vi.waitFor(() => expect(unsentStory().postInProgressBody).toBe(''));
  await write('And look!');
  expect(unsentStory().postInProgressBody).toBe('And look!');
});

test('a story that is posted behind another screen is not there any more when the player comes back', async () => {
  show();
  await write('Look!');
  world.stepMs = Number.POSITIVE_INFINITY;
  await post();
  const { history } = world.read('core.router');
  history.push('/elsewhere');
  setStatus(PostStatus.Success);
  await vi.waitFor(() =>
    expect(unsentStory()).toMatchObject({ postInProgressBody: '', newPostAvailable: true }),
  );
  // The story is ended at once, but the leaving waits until the composer is shown again, and then
  // goes one step further back.
  expect(currentPath()).toBe('/elsewhere');
  history.goBack();
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});
