/*
 * Tests two failures on the stories screen: a feed that could not be fetched and a Velkor that
 * isn't valid. Both open the feed tab, change the shared data beneath it and follow what is
 * narrated.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { FetchStatus } from '#runtime/catalogue/enums';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { lastPreparation } from '../preparation';
import { VelkorsStoriesRoute } from './velkorsStoriesRoute';

beforeEach(() => lastPreparation.set({ velkorId: '71' }));

test('a feed that fails again brings the player back to the button for that', async () => {
  showRoute('/velkors-stories/:tab/:velkorId?', VelkorsStoriesRoute, '/velkors-stories/feed/71');
  const fail = async () => {
    const { Success, FetchFailed } = FetchStatus;
    // The failure is set only after a success, since the fetch that the screen itself has started
    // could otherwise overwrite it.
    await vi.waitFor(() => expect(world.read('zodired.velkorsStories.stories').storiesStatus).toBe(Success));
    world.change('zodired.velkorsStories.stories', (feed) =>
      Object.assign(feed, { storiesStatus: FetchFailed }),
    );
  };
  await hear(/Feed . Tab/);
  await fail();
  await vi.waitFor(() => expect(document.body.textContent).toContain('Try again'));
  pressGamepad('DOWN');
  await hear(/Try again . Button/);
  pressGamepad('A');
  await hear(/Feed . Tab/);
  await fail();
  // There is no DOWN before this one, unlike the first time: the focus has to return to the button
  // by itself.
  await hear(/Try again . Button/);
});

test('a Velkor that the game can’t find leads back', async () => {
  showRoute('/velkors-stories/:tab/:velkorId?', VelkorsStoriesRoute, '/velkors-stories/feed/71');
  world.change('zodired.velkorsStories.velkorData', (velkor) =>
    Object.assign(velkor, { isVelkorWorldValid: false }),
  );
  await hear(/^Something went wrong . Dialog/);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});
