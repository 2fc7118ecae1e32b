/*
 * Plays through the feed tab in a browser against a simulated game. The tests press buttons by
 * their text, change the game's records through `world`, and check what is spoken, shown or sent
 * as a command. Many turn on where the focus ends up when stories come or go around the player.
 * The stories are named s1 to s23, ten to a page, so the first id tells which page is loaded.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { InputMethod } from '#runtime/catalogue/deviceEnums';
import { FetchStatus, PostStatus } from '#runtime/catalogue/enums';
import { holdAnswers, testEngine } from '../../../../host/testing/engine';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import {
  focusedText,
  hear,
  pressGamepad,
  spoken,
  switchDevice,
  world,
} from '../../../../host/testing/showScreen';
import { frames } from '../../../../host/testing/time';
import { VelkorsStoriesFeedTab } from './velkorsStoriesFeedTab';

/**
 * The key under which a test picks the outcome of a command, through world.endings.choose.
 */
const writing = 'Writing a story, a comment or a setting';
const show = () =>
  showRoute('/velkors-stories/:tab/:velkorId?', VelkorsStoriesFeedTab, '/velkors-stories/feed/71');
/**
 * Reads the record anew on each call, so that a check inside vi.waitFor sees later changes.
 */
const stories = () => world.read('zodired.velkorsStories.stories').stories;
const ids = () => stories().map(({ id }) => id);
/**
 * The exact match keeps longer texts that contain the name out. The index picks a story: 'Options'
 * with index 3 belongs to the fourth.
 */
const press = (name: string, index = 0) => userEvent.click(page.getByText(name, { exact: true }).nth(index));

test('a page that has lost its last story gives way to the one before it', async () => {
  show();
  const actions = world.read('zodired.velkorsStories.actions');
  // Leaves s23 as the only story on page 3, so that deleting it empties the page.
  for (const id of ['s21', 's22']) actions.delete(id, '');
  await press('3');
  await vi.waitFor(() => expect(ids()).toEqual(['s23']));
  await press('Options');
  // The first 'Delete' is the entry among the options, the second the answer to the question that
  // follows.
  await press('Delete');
  await press('Delete');
  await vi.waitFor(() => expect(ids()[0]).toBe('s11'));
  switchDevice(InputMethod.GAMEPAD);
  await hear(/Like . Button/);
});

test('the focus goes to the story that takes the place of a deleted one', async () => {
  show();
  await press('Options');
  await press('Delete');
  // The gamepad confirms in place of a click, so this also relies on the question having the focus
  // on its 'Delete'.
  pressGamepad('A');
  await hear(/Like . Button . Part 4 of 6/);
  expect(ids()[0]).toBe('s2');
});

test.each([
  ['at once', true],
  ['only when the feed has asked again', false],
])('who has posted a story that the game lists %s is at it, and stays there', async (_, isListedAtOnce) => {
  // The fixed height makes the feed scroll. Without it, the checks of what is in the viewport
  // would say little.
  const ScrolledFeed = () => (
    <fast-div style={{ display: 'flex', height: '500px' }}>
      <VelkorsStoriesFeedTab />
    </fast-div>
  );
  showRoute('/velkors-stories/:tab/:velkorId?', ScrolledFeed, '/velkors-stories/feed/71');
  switchDevice(InputMethod.GAMEPAD);
  await hear(/^Tell a story/);
  // Puts a copy of the first story on top under another id and raises the total with it, so that
  // the count still fits the list.
  const list = (id: string) =>
    world.change('zodired.velkorsStories.stories', (feed) => {
      const [first, ...others] = feed.stories;
      if (first) feed.stories = [{ ...first, id, body: `Written by ${id}`, image: '' }, first, ...others];
      feed.totalStories = (feed.totalStories ?? 0) + 1;
    });
  const { history } = world.read('core.router');
  // The player is elsewhere when the flag for the new post goes up, so the feed has to act on it
  // on their return.
  history.push('/elsewhere');
  world.change('zodired.velkorsStories.persistentData', (data) =>
    Object.assign(data, { postInProgressBody: 'Written by me', newPostAvailable: true }),
  );
  if (isListedAtOnce) {
    world.read('zodired.velkorsStories.actions').postStory();
    // Waits until the new story heads the list; going back sooner would test the other case.
    await vi.waitFor(() => expect(stories()[0]?.id).not.toBe('s1'));
  }
  history.goBack();
  await hear(/^Story . Group . 1 of \d+ .* Like . Button/);
  // The story is not listed yet, so the player lands on the old first one. The top of that story
  // being out of view shows that the feed has scrolled, which makes the later check meaningful.
  if (!isListedAtOnce) {
    // the buttons stand below a picture
    await expect.element(page.getByText('An hour ago').first()).not.toBeInViewport();
    list('me');
  }
  await expect.element(page.getByText('Written by me')).toBeInViewport({ ratio: 1 });
  // Leaves time for late moves of focus or scrolling before another story pushes in above.
  await frames(15);
  list('another');
  await frames(15);
  // Looked up by its text, because the id is 'me' in only one of the two cases.
  const own = stories().find(({ body }) => body === 'Written by me');
  const commands = vi.spyOn(world, 'onCommand');
  // A presses whatever has the focus, so the id in the command shows which story the player is at.
  pressGamepad('A');
  await vi.waitFor(() =>
    expect(commands.mock.calls.find(([, command]) => command === 'toggleLike')).toContain(own?.id),
  );
});

test('without a story below, the focus goes to the one above', async () => {
  show();
  await press('3');
  await vi.waitFor(() => expect(ids()).toHaveLength(3));
  // Index 2 is the last of the three stories on page 3, so nothing follows that could take over
  // the focus.
  await press('Options', 2);
  await press('Delete');
  pressGamepad('A');
  await hear(/^Story . Group . 2 of 2 . .* Like . Button/);
});

test('whoever has gone on to another story stays with it, and at its button, when one above is deleted', async () => {
  show();
  const removeFirst = async () => {
    // The second story moving to the front is the sign that the first is gone.
    const [first, second] = ids();
    world.read('zodired.velkorsStories.actions').delete(first ?? '', '');
    await vi.waitFor(() => expect(ids()[0]).toBe(second));
  };
  await press('Options', 3);
  await hear(/^Options . Dialog/);
  // Happens while the options of the fourth story are open. Closing them must lead back to the
  // same story, now the third; the page is filled up to ten again from the next one.
  await removeFirst();
  pressGamepad('B');
  await hear(/^Story . Group . 3 of 10 .* Options . Button/);
  await removeFirst();
  await hear(/^Story . Group . 2 of 10 .* Options . Button/);
  world.change('zodired.velkorsStories.stories', (feed) => {
    // Moves the last story to the front without removing any, so the player's story goes from
    // second to third place.
    feed.stories = [...feed.stories.slice(-1), ...feed.stories.slice(0, -1)];
  });
  await hear(/^Story . Group . 3 of 10 .* Options . Button/);
});

// Each row has the button, the number of presses to the right that lead to it from 'Like', and
// what sets the new story apart.
test.each([
  ['Comments', 1, {}],
  ['Like', 0, { hasLiked: true }],
])(
  'the player stays at %s of a story when one with other buttons comes above',
  async (button, steps, other) => {
    show();
    switchDevice(InputMethod.GAMEPAD);
    await hear(/^Tell a story/);
    pressGamepad('RIGHT');
    await hear(/^Story . Group . 1 of 10 .* Like . Button/);
    for (let step = 0; step < steps; step += 1) pressGamepad('RIGHT');
    await vi.waitFor(() => expect(focusedText()).toBe(button));
    world.change('zodired.velkorsStories.stories', (feed) => {
      const [first, ...others] = feed.stories;
      // The newcomer has no picture and, in the second row, is already liked. Its buttons thus
      // differ from those of the story below, and keeping the focus by position alone would not
      // do.
      if (first) feed.stories = [{ ...first, id: 'new', image: '', ...other }, first, ...others];
    });
    await hear(/^Story . Group . 2 of 11/);
    await frames(15);
    expect(focusedText()).toBe(button);
  },
);

test('the game can lead a player to a story, by the alias of its button', async () => {
  show();
  switchDevice(InputMethod.GAMEPAD);
  await hear(/^Tell a story/);
  // Only the query is new, the route stays. The alias counts from 0, so 2 means the third story.
  world.read('core.router').history.replace('/velkors-stories/feed/71?alias=story-entry-like-2');
  await hear(/^Story . Group . 3 of 10 .* Like . Button/);
});

test('the player can still answer what they were asked about a story when the connection was gone for a moment', async () => {
  show();
  await press('Options', 3);
  await press('Delete');
  const question = page.getByText('Delete this story?');
  await expect.element(question).toBeVisible();
  const setOnline = (isOnline: boolean) =>
    world.change('core.deviceInformation', (device) => Object.assign(device, { isOnline }));
  setOnline(false);
  // The question has to be gone for a moment, or its return would prove nothing.
  await expect.element(question).not.toBeInTheDocument();
  setOnline(true);
  // A single press is enough, as the question itself is back and not the options before it.
  await press('Delete');
  await vi.waitFor(() => expect(ids()).not.toContain('s4'));
});

test('a second player who turns the page is at its first story, too', async () => {
  show();
  // Takes away the button for a new story, which only the primary user has, so the focus can't
  // rely on it.
  world.change('core.splitScreen', (screen) => Object.assign(screen, { isPrimaryUser: false }));
  await press('2');
  await vi.waitFor(() => expect(ids()[0]).toBe('s11'));
  switchDevice(InputMethod.GAMEPAD);
  await hear(/^Story . Group . 1 of 10/);
});

test('what the service has refused can be tried again', async () => {
  show();
  const isLiked = () => stories()[0]?.hasLiked;
  // The choice holds for one command: the second 'Like' succeeds without another one.
  world.endings.choose(writing, 'PostingFailed');
  await press('Like');
  // The second try waits until the status is back at 0, so that it doesn't run into the first.
  await vi.waitFor(() => expect(stories()[0]?.toggleLikeStatus).toBe(0));
  expect(isLiked()).toBe(false);
  await press('Like');
  await vi.waitFor(() => expect(isLiked()).toBe(true));

  for (const [ending, message] of [
    ['PostingFailed', 'The story is still there'],
    ['RateLimit', 'Not so fast'],
  ] as const) {
    await press('Options');
    await press('Delete');
    // Chosen just before the second 'Delete', since that is the press that sends the command.
    world.endings.choose(writing, ending);
    await press('Delete');
    await expect.element(page.getByText(message)).toBeVisible();
    await press('Close');
  }
  expect(ids()[0]).toBe('s1');
});

test('a story is liked once, however late the game shows it', async () => {
  show();
  const like = page.getByText('Like', { exact: true }).first();
  await expect.element(like).toBeVisible();
  switchDevice(InputMethod.MOUSE);
  const commands = vi.spyOn(world, 'onCommand');
  // Holds back the game's answers, so the second click comes while the story still looks unliked.
  const answer = holdAnswers();
  // Clicks the element directly, twice in a row with no waiting in between, which userEvent would
  // not allow.
  for (const _press of [1, 2]) (like.element() as HTMLElement).click();
  answer();
  await vi.waitFor(() => expect(stories()[0]?.hasLiked).toBe(true));
  expect(commands.mock.calls.filter(([, command]) => command === 'toggleLike')).toHaveLength(1);
});

test('a story that was not deleted while the player read on says so when they see it again', async () => {
  show();
  // Keeps the record itself, because stories() gives those of page 2 once the player has moved on.
  const [story] = stories();
  // The game takes no further steps by itself, so the deletion stays open until the test sets its
  // status.
  world.stepMs = Number.POSITIVE_INFINITY;
  await press('Options');
  await press('Delete');
  await press('Delete');
  await press('2');
  await vi.waitFor(() => expect(ids()[0]).toBe('s11'));
  // Changes the record without announcing it; the failure comes to light when page 1 is loaded
  // again.
  Object.assign(story ?? {}, { deleteStatus: PostStatus.PostingFailed });
  await press('1');
  await expect.element(page.getByText('The story is still there')).toBeVisible();
  await press('Close');
  await vi.waitFor(() => expect(story?.deleteStatus).toBe(PostStatus.Idle));
});

test('the next story is deleted at once, none twice, and the player hears of each that is still there', async () => {
  show();
  const [first, second] = stories();
  world.stepMs = Number.POSITIVE_INFINITY;
  const commands = vi.spyOn(world, 'onCommand');
  // Asks for s1, s2 and then s1 again. The third round must send no command, as the expected calls
  // below show.
  for (const index of [0, 1, 0]) {
    await press('Options', index);
    await press('Delete');
    await press('Delete');
  }
  expect(commands.mock.calls.filter(([, command]) => command === 'delete')).toEqual(
    ['s1', 's2'].map((id) => ['zodired.velkorsStories.actions', 'delete', id, '']),
  );
  // Both fail in the same change, yet the messages have to come one after the other.
  world.change('zodired.velkorsStories.stories', () => {
    for (const story of [first, second])
      Object.assign(story ?? {}, { deleteStatus: PostStatus.PostingFailed });
  });
  for (const story of [first, second]) {
    await hear(/^The story is still there/);
    // Empties what was spoken, or the message of the first story would also pass for that of the
    // second.
    spoken.length = 0;
    await press('Close');
    await vi.waitFor(() => expect(story?.deleteStatus).toBe(PostStatus.Idle));
  }
  await expect.element(page.getByText('The story is still there')).not.toBeInTheDocument();
});

test('whoever comes back finds the page that they had left, though others were loaded meanwhile', async () => {
  show();
  await press('2');
  await vi.waitFor(() => expect(ids()[0]).toBe('s11'));
  const { history } = world.read('core.router');
  history.push('/elsewhere');
  // Loads the slice of page 3, as another screen might, while the feed's own page number is still
  // 2.
  world.read('zodired.velkorsStories.actions').loadStoriesSlice(20, 30);
  expect(ids()[0]).toBe('s21');
  history.goBack();
  await vi.waitFor(() => expect(ids()[0]).toBe('s11'));
});

test('the feed tells where something has happened only as long as the player wants that', async () => {
  show();
  const place = page.getByText('Place: 120, 11, -48');
  await expect.element(place).toBeInTheDocument();
  world.change('zodired.velkorsStories.settings', (settings) =>
    Object.assign(settings, { velkorCoordinatesStatus: false }),
  );
  await expect.element(place).not.toBeInTheDocument();
});

test('players are told once what has become of a report', async () => {
  show();
  await expect.element(page.getByText('Like', { exact: true }).first()).toBeVisible();
  world.read('zodired.velkorsStories.actions').reportFeedItemToZell('s1', '', 'spam', '');
  await expect.element(page.getByText('Thank you for your report')).toBeVisible();
  await press('Close');
  await vi.waitFor(() => expect(stories()[0]?.reportToZellStatus).toBe(0));
  // Searches for a part of the message without an exact match, so it also finds the longer
  // sentence if that came back.
  await expect.element(page.getByText('your report')).not.toBeInTheDocument();
});

test('members are listed though a part of what is known of them can’t be had', async () => {
  show();
  const row = page.getByText('Quillfeather').first();
  const set = (fetchSessionStatus: FetchStatus) =>
    world.change('zodired.velkorsStories.sessions', (sessions) =>
      Object.assign(sessions, { fetchSessionStatus }),
    );
  set(FetchStatus.InProgress);
  await expect.element(row).not.toBeVisible();
  // A failed fetch must count as an end to the waiting, or the row would stay hidden for good.
  set(FetchStatus.FetchFailed);
  await expect.element(row).toBeVisible();
});

test('whoever has read comments finds no story marked as new', async () => {
  show();
  await press('Comments', 1);
  expect(currentPath()).toBe('/velkors-story-comments/s2/71');
  expect(world.read('zodired.velkorsStories.persistentData').currentStoryId).toBe('s2');
  // Opening the comments of s2 marks the other stories of the page as viewed, too.
  expect(stories().every(({ hasViewed }) => hasViewed)).toBe(true);
});

test('a page that others have emptied gives way to the last one', async () => {
  show();
  await press('3');
  await vi.waitFor(() => expect(ids()[0]).toBe('s21'));
  const actions = world.read('zodired.velkorsStories.actions');
  // Removes s11 to s23, which empties pages 2 and 3. Ten stories are left, so the last page is
  // page 1 and the feed has to go back two pages at once.
  for (let number = 11; number <= 23; number += 1) actions.delete(`s${number}`, '');
  await vi.waitFor(() => expect(ids()[0]).toBe('s1'));
});

test('a player is told once that a story is still there, also if the game does not take note', async () => {
  show();
  // Without a working clearDeleteStatus the story keeps its failed status. What stops a second
  // message is that reset takes its id out of `asked`.
  world.change('zodired.velkorsStories.actions', (actions) =>
    Object.assign(actions, { clearDeleteStatus() {} }),
  );
  world.endings.choose(writing, 'PostingFailed');
  await press('Options');
  await press('Delete');
  await press('Delete');
  await press('Close');
  const message = page.getByText('The story is still there');
  await expect.element(message).not.toBeInTheDocument();
  const { history } = world.read('core.router');
  history.push('/velkors-stories/feed/72');
  await frames(5);
  // query() looks once and does not wait, so it fails if the message is there at this moment.
  expect(message.query()).toBeNull();
});

test('a deletion also ends when the game changes its record in place', async () => {
  show();
  const name = 'zodired.velkorsStories.stories';
  // A copy with a single story, which the test then sends and changes itself.
  const feed = { ...world.read(name), stories: stories().slice(0, 1), totalStories: 1 };
  const send = () => testEngine.setFacet(name, feed);
  world.change('zodired.velkorsStories.actions', (actions) =>
    Object.assign(actions, {
      loadStoriesSlice() {},
      fetchStoryImage() {},
      setViewed() {},
      delete() {
        // Changes the same object and sends it again. Code that compared records by identity would
        // miss the change, and the deletion would never end.
        Object.assign(feed, { stories: [], totalStories: 0 });
        send();
      },
    }),
  );
  await frames();
  send();
  await press('Options');
  await press('Delete');
  await press('Delete');
  await expect.element(page.getByText('No stories yet')).toBeVisible();
});
