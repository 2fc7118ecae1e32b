/*
 * Tests the moderation feed and the hub of a Velkor by way of their paths. Most tests open a
 * route, wait for its narration as the sign that it is ready, change a record of the game or press
 * buttons, and then check the path or what was spoken. The feed tests expect pages of ten stories;
 * the error tests expect that closing the message leads back to where the player came from.
 */
import { expect, test, vi } from 'vitest';
import { lastPreparation } from '#menus/stories/preparation';
import { path } from '#router/routePatterns';
import { VelkorWorldFetchState } from '#runtime/catalogue/velkorWorlds';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, spoken, world } from '../../../../host/testing/showScreen';
import { VelkorsFeedModerationRoute } from './velkorsFeedModerationRoute';
import { VelkorsHubRoute } from './velkorsHubRoute';

/**
 * The id is encoded into the path, while rest is appended as it is and may hold a slash, a query
 * or both. The preparation gets the plain id and has to be set before the route is shown.
 */
function showModeration(velkorId: string, rest = '') {
  lastPreparation.set({ velkorId });
  showRoute(
    '/moderate-velkors-feed/:id',
    VelkorsFeedModerationRoute,
    `${path`/moderate-velkors-feed/${velkorId}`}${rest}`,
  );
}

test('stories are loaded by the page that the path asks for, if there is one', async () => {
  // The slash within the id checks that it survives the way through the path: turning the page
  // must write 7%2F1 again.
  showModeration('7/1', '/');
  await hear(/^Stories on The Quarry/);
  const loaded: [number, number][] = [];
  world.change('zodired.velkorsStories.actions', (actions) => {
    // From here on the requests are only recorded, as pairs of start and end, and no longer reach
    // the game.
    actions.loadStoriesSlice = (...slice) => void loaded.push(slice);
  });
  pressGamepad('RIGHT_TRIGGER');
  await vi.waitFor(() => expect(currentPath()).toBe('/moderate-velkors-feed/7%2F1/?page=2'));
  const { history } = world.read('core.router');
  // Only 3 is a page here. The others must leave it as the current one, so the last request
  // remains that for stories 20 to 30.
  for (const page of ['3', '4', '0', '1.5', 'last'])
    history.replace(`/moderate-velkors-feed/7%2F1/?page=${page}`);
  await vi.waitFor(() => expect(loaded.at(-1)).toEqual([20, 30]));
  expect(loaded[0]).toEqual([10, 20]);
  // This is what page 1.5 would ask for if fractions were let through: half a page of ten after
  // the start, and ten stories from there.
  expect(loaded).not.toContainEqual([5, 15]);
});

test('the stories go by no name until the game has told that of their Velkor', async () => {
  lastPreparation.set({ velkorId: '72' });
  showRoute('/moderate-velkors-feed/:id', VelkorsFeedModerationRoute, '/before');
  world.change('zodired.velkorsStories.velkorData', (velkor) => {
    velkor.isFetchingVelkorWorld = true;
  });
  // The screen is entered only now, so that it meets the fetching flag from its first moment while
  // the record still holds the name of before.
  world.read('core.router').history.push('/moderate-velkors-feed/72');
  await hear(/lighthouse/);
  world.change('zodired.velkorsStories.velkorData', (velkor) =>
    Object.assign(velkor, { name: 'Fernwick', isFetchingVelkorWorld: false }),
  );
  await hear(/^Stories on Fernwick/);
  expect(spoken.join()).not.toContain('The Quarry');
});

test('a story shows its picture in full, if it has one', async () => {
  showModeration('71');
  await hear(/^Stories on The Quarry/);
  const isShown = () => document.querySelector('.full-image') !== null;
  // The first step down goes to the actions of the first story and the second to the next story,
  // which has no picture.
  pressGamepad('DOWN', 'DOWN', 'A');
  expect(isShown()).toBe(false);
  pressGamepad('UP', 'UP', 'A');
  await vi.waitFor(() => expect(isShown()).toBe(true));
  pressGamepad('B');
  await vi.waitFor(() => expect(isShown()).toBe(false));
});

test('the way down leads past what can be done about each story', async () => {
  showModeration('71', '?page=2');
  await hear(/^Stories on The Quarry/);
  // From the first story the way leads over its actions and the second story to the delete button
  // of the second.
  pressGamepad('DOWN', 'DOWN', 'DOWN');
  await hear(/^Delete . Button/);
});

test('who closes the error of a Velkor that was not found leaves its hub', async () => {
  showRoute('/velkors/:velkorId/hub', VelkorsHubRoute, '/velkors/71/hub');
  await hear('Hub of The Quarry');
  world.change('zodired.velkorsWorldContextQueries', (context) =>
    Object.assign(context, { state: VelkorWorldFetchState.FAILED }),
  );
  await hear(/^Something went wrong/);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

test('the hub of a Velkor that was not found goes by the name of no other', async () => {
  showRoute('/velkors/:velkorId/hub', VelkorsHubRoute, '/velkors/71/hub');
  await hear('Hub of The Quarry');
  // The lookup of 74 is made to fail while the context still names the Velkor found before.
  world.endings.choose('Looking up a Velkor', 'GenericError');
  world.read('core.router').history.push('/velkors/74/hub');
  await hear(/^Something went wrong/);
  expect(document.body.textContent).not.toContain('The Quarry');
});

test('who looks after a Velkor that is gone is led back from its stories', async () => {
  showModeration('71');
  await hear(/^Stories on The Quarry/);
  world.change('zodired.velkorsStories.velkorData', (velkor) => {
    velkor.isVelkorWorldValid = false;
  });
  await hear(/^Something went wrong/);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});

test('a page that is gone gives way to the last one', async () => {
  showModeration('71', '?page=3');
  // The first loaded story tells the page: s1 stands for page 1 and s21 for page 3.
  const first = () => world.read('zodired.velkorsStories.stories').stories[0]?.id;
  await vi.waitFor(() => expect(first()).toBe('s21'));
  const actions = world.read('zodired.velkorsStories.actions');
  // Takes away 13 stories, s11 to s23, so that ten are left. Page 2 is then gone as well, and the
  // feed must end on page 1.
  for (let number = 11; number <= 23; number += 1) actions.delete(`s${number}`, '');
  await vi.waitFor(() => expect(currentPath()).toBe('/moderate-velkors-feed/71/?page=1'));
  expect(first()).toBe('s1');
});
