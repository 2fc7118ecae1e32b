/*
 * Checks the seed gallery on two levels: `shownTemplates` alone with plain data, and the whole
 * route with the host's `zodired.seedTemplates` changed under it. The screen tests go through
 * `show`, then read the result from the page, the path, the narration or the data of the new
 * world.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import type { SeedTemplatesData } from '#runtime/catalogue/worldCreation';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, spoken, world } from '../../../../host/testing/showScreen';
import { holdTimers, passTime } from '../../../../host/testing/time';
import { shownTemplates } from './seedGallery';
import { SeedTemplatesRoute } from './seedTemplatesRoute';

// A missing picture holds back the list until the wait is over, and a failed fetch empties it even
// then.
test.each<[Partial<SeedTemplatesData>, hasWaited: boolean, titles: string]>([
  [{}, false, ''],
  [{}, true, 'Hill, Lake'],
  [{ failedToFetch: true }, true, ''],
])('of templates with %o, waited for: %s, shows "%s"', (changes, hasWaited, titles) => {
  // Lake has no picture, which keeps the first case empty; the third entry repeats seed 1 and is
  // dropped in favour of Hill.
  const templates = [
    { title: 'Hill', seedValue: '1', image: 'hill.png' },
    { title: 'Lake', seedValue: '2', image: '' },
    { title: 'The same hill', seedValue: '1', image: 'hill.png' },
  ];
  const shown = shownTemplates({ templates, failedToFetch: false, ...changes }, hasWaited);
  expect(shown.map(({ title }) => title).join(', ')).toBe(titles);
});

function show(changes: Partial<SeedTemplatesData> = {}) {
  showRoute('/create-new-world/seed-templates', SeedTemplatesRoute, '/create-new-world/seed-templates');
  world.change('zodired.seedTemplates', (data) => void Object.assign(data, changes));
}

test('a press on a seed takes it and its picture for the new world', async () => {
  show();
  await userEvent.click(page.getByText('Twin peaks'));
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  const { worldData, worldPreviewImagePath } = world.read('zodired.createNewWorld');
  const template = world.read('zodired.seedTemplates').templates.find(({ title }) => title === 'Twin peaks');
  expect([worldData.advanced.worldSeed, worldPreviewImagePath]).toEqual([
    template?.seedValue,
    template?.image,
  ]);
});

// Timers are held before the screen mounts, so its limits count from zero: 2000 ms is past the
// 1500 of the loading message, 9000 is short of the 10,000 for failure, and 11,000 is beyond it.
test('a gallery that stays empty says that it is loading, and at last that it has failed', async () => {
  holdTimers();
  show({ templates: [] });
  await passTime(2000);
  expect(spoken.join()).toContain('Looking for seeds');
  await passTime(7000);
  expect(page.getByText('No seeds found').query()).toBeNull();
  await passTime(2000);
  expect(page.getByText('No seeds found').query()).not.toBeNull();
});

test('a service that fails says so at once, and leads back', async () => {
  show({ failedToFetch: true });
  await hear(/^Choose a seed . No seeds found/);
  await userEvent.click(page.getByText('Go back'));
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
});
