/*
 * Renders the preloader in a real document and steps through animation frames by hand, counting
 * how many textures its style holds after each.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { UnwrapFacet } from '#runtime/facets/components';
import { createFacet } from '#runtime/facets/values';
import { render } from '#runtime/renderer/render';
import { TexturePreloader } from './texturePreloader';

const list = (name: string, count: number) =>
  Array.from({ length: count }, (_, index) => `url("${name}${index}")`);

const countLoaded = (name: string) => {
  const { backgroundImage } = document.getElementById('preload-textures')?.style ?? {};
  return backgroundImage?.split(', ').filter((texture) => texture.includes(name)).length;
};

afterEach(() => vi.useRealTimers());

test('textures load a few in each frame, and a new list starts over', () => {
  // Only the frame functions are faked, so a pending timer here means a frame still to come.
  vi.useFakeTimers({ toFake: ['requestAnimationFrame', 'cancelAnimationFrame'] });
  const textures = createFacet({ initialValue: list('old', 12) });
  const unmount = render(
    <UnwrapFacet data={textures}>{(value) => <TexturePreloader textures={value} />}</UnwrapFacet>,
    document.body,
  );
  const counts = [countLoaded('old')];
  while (vi.getTimerCount() > 0) {
    vi.advanceTimersToNextFrame();
    counts.push(countLoaded('old'));
  }
  // Five at once, ten after one frame, then the slice to fifteen ends at the twelve there are.
  expect(counts).toEqual([5, 10, 12]);

  // The second list replaces the first before any frame runs, and seven textures need two steps.
  textures.set(list('late', 12));
  textures.set(list('new', 7));
  vi.advanceTimersToNextFrame();
  vi.advanceTimersToNextFrame();
  expect([countLoaded('old'), countLoaded('late'), countLoaded('new')]).toEqual([0, 0, 7]);

  textures.set([]);
  // An empty list is finished at the first step, so no frame may be left waiting.
  expect(vi.getTimerCount()).toBe(0);
  unmount();
});
