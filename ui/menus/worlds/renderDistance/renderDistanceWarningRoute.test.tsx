/*
 * Plays the warning route through with narration and a gamepad, from the first words heard to the
 * options left behind and the page returned to.
 */
import { expect, test, vi } from 'vitest';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, pressGamepad, world } from '../../../../host/testing/showScreen';
import { RenderDistanceWarningRoute } from './renderDistanceWarningRoute';

test('the player hears the warning and the first answer in one, and can keep the distance of that moment', async () => {
  const path = '/render-distance-warning-modal';
  showRoute(path, RenderDistanceWarningRoute, path);
  await hear(/^Far sight . Dialog .* at any time. . Use what we recommend: 10 chunks . Button/);
  // The dialog opened at 12 chunks; this later 8 must not reach the label, which still has to read
  // 12 below.
  world.change('zodired.options', (options) => {
    options.renderDistance = 8;
  });
  pressGamepad('B', 'DOWN');
  await hear(/^Keep what it is: 12 chunks . Button/);
  pressGamepad('A');
  await vi.waitFor(() => expect(currentPath()).toBe('/before'));
  expect(world.read('zodired.options')).toMatchObject({
    renderDistance: 8,
    showRenderDistanceWarningModal: false,
  });
});
