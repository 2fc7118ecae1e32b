/*
 * Checks the choice of a Velkor for a screenshot and the choice of a screenshot for a story. The
 * table covers the pure decision in postToStoriesState; the other two tests drive the routes by
 * gamepad, wait for the narration before each press, and then look at the path or the shared data.
 */
import { expect, test, vi } from 'vitest';
import { VelkorsListState } from '#runtime/catalogue/enums';
import type { VelkorListEntry } from '#runtime/catalogue/velkors';
import { currentPath, showRoute } from '../../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../../host/testing/showScreen';
import { VelkorsStoriesScreenshotGalleryRoute } from '../picker/velkorsStoriesScreenshotGalleryRoute';
import { postToStoriesState } from './postToStoriesState';
import { PostToVelkorStoriesRoute } from './postToVelkorStoriesRoute';

/**
 * Error is renamed so that it doesn't shadow the global of that name.
 */
const { Error: Failed, Loading, Idle } = VelkorsListState;

test.each([
  [Failed, 1, false, false, 'velkorsCantLoad'],
  [Loading, 0, false, false, 'list'],
  [Idle, 0, false, false, 'noVelkorsFound'],
  [Idle, 1, false, true, 'youNeedPermission'],
  [Idle, 1, true, false, 'accessDenied'],
  [Idle, 1, true, true, 'list'],
])('list state %s, %s Velkors, club %s, captures %s: %s', (state, count, club, captures, expected) => {
  // Only the number of entries matters to the decision, so empty objects will do.
  const velkors = Array.from({ length: count }, () => ({}) as VelkorListEntry);
  expect(
    postToStoriesState({ state, velkors }, { getClubCheckResult: club, getAllowCapturesResult: captures }),
  ).toBe(expected);
});

test('the player takes the screenshot along to the Velkor that they choose', async () => {
  showRoute(
    '/post-to-velkor-stories',
    PostToVelkorStoriesRoute,
    '/post-to-velkor-stories?screenshotId=s%263',
  );
  await hear(/The Quarry . Button . Yours . 1 of /);
  pressGamepad('A');
  // The id is s&3 once decoded. It has to be encoded again on the way out, because a bare
  // ampersand would end the parameter after the s.
  await vi.waitFor(() =>
    expect(currentPath()).toMatch(/^\/velkors-story-entry-route\/new-story\/\d+\?screenshotId=s%263$/),
  );
});

test('a story gets the screenshot that the player chooses', async () => {
  showRoute('/gallery', VelkorsStoriesScreenshotGalleryRoute, '/gallery');
  await hear(/^Choose a picture/);
  pressGamepad('DOWN');
  await hear(/1 of 48$/);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  expect(world.read('zodired.velkorsStories.persistentData').storyScreenshotSelectionFilePath).toBe(
    world.read('zodired.screenshotGallery').screenshots[0]?.filePath,
  );
});
