/*
 * Checks both ways of giving a world a picture: choosing a world for a screenshot, and choosing a
 * screenshot for a world. Each test opens a route with the save operation replaced by a recorder,
 * then drives the screen by gamepad. Waiting for a narration before a press makes sure that the
 * focus is where the press should land.
 */
import type { ComponentType } from 'react';
import { expect, test, vi } from 'vitest';
import { EditWorldThumbnailRoute } from '#menus/worlds/thumbnail/editWorldThumbnailRoute';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { SetWorldThumbnailRoute } from './setWorldThumbnailRoute';

/**
 * Read on each call rather than once at import, so that it reflects the simulated gallery at that
 * moment.
 */
const firstScreenshot = () => world.read('zodired.screenshotGallery').screenshots[0];

/**
 * Returns the live array that the recorder fills, so a test can hold it from the start and look at
 * it after the presses. The void in the recorder keeps the length that push returns from becoming
 * the operation's result.
 */
function open(route: string, screen: ComponentType, path: string) {
  showRoute(route, screen, path);
  const saved: unknown[] = [];
  world.change('zodired.worldOperations', (operations) => {
    operations.saveScreenshotAsWorldIcon = (...call) => void saved.push(call);
  });
  return saved;
}

test('a screenshot becomes the picture of the world that the player chooses', async () => {
  const saved = open('/set-world-thumbnail/:thumbnailId', SetWorldThumbnailRoute, '/set-world-thumbnail/s1');
  await hear(/Harbour Town . World . 1 of /);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  expect(saved).toEqual([['w1', firstScreenshot()?.filePath, 's1']]);
});

// The ban arrives after the screen is shown, so the list has to cope with the change. One step
// down moves from the first world to the second, hence w2.
test('who is banned chooses a picture without being asked to play offline', async () => {
  const saved = open('/set-world-thumbnail/:thumbnailId', SetWorldThumbnailRoute, '/set-world-thumbnail/s1');
  world.change('zodired.userAccount', (account) => Object.assign(account, { isBanned: true }));
  await hear(/Harbour Town . World . 1 of /);
  pressGamepad('DOWN');
  await hear(/The Long Valley/);
  pressGamepad('A');
  await vi.waitFor(() => expect(saved).toEqual([['w2', firstScreenshot()?.filePath, 's1']]));
});

// No screenshot has the id x, so the save callback returns early. The step down after the press
// yields a later narration to wait for; without it, the empty array could be checked too soon.
test('a screenshot that is gone becomes no picture', async () => {
  const saved = open('/set-world-thumbnail/:thumbnailId', SetWorldThumbnailRoute, '/set-world-thumbnail/x');
  await hear(/Harbour Town . World . 1 of /);
  pressGamepad('A', 'DOWN');
  await hear(/2 of /);
  expect([saved, currentPath()]).toEqual([[], '/set-world-thumbnail/x']);
});

// The escaped space in the path must reach the operation decoded, as 'My World'.
test('a world gets the screenshot that the player chooses', async () => {
  const saved = open(
    '/edit-world-thumbnail/:id',
    EditWorldThumbnailRoute,
    '/edit-world-thumbnail/My%20World',
  );
  await hear(/^Choose a screenshot/);
  pressGamepad('DOWN');
  await hear(/1 of 48$/);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  expect(saved).toEqual([['My World', firstScreenshot()?.filePath, 's1']]);
});
