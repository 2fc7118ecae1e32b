/*
 * Sets the time of the browser's own animation by hand and reads from the background position
 * which picture is shown.
 */
import { expect, test } from 'vitest';
import { createFacet } from '#runtime/facets/values';
import { showWithEngine } from '../../../host/testing/showWithEngine';
import { SpriteAnimation } from './spriteAnimation';

/**
 * Four frames and the closing picture make five, so each is 10 / 5 = 2rem wide and each frame
 * lasts 400 / 4 = 100 ms.
 */
const sheet = { src: 'sheet.png', frames: 4, duration: 400, width: 10, height: 2 };

/** Which picture of the sheet is shown after so many milliseconds, from 0. */
function pictureAfter(box: HTMLElement, milliseconds: number): number {
  const sprite = box.firstElementChild as HTMLElement;
  const [animation] = sprite.getAnimations();
  if (!animation) throw new Error('No animation');
  animation.pause();
  animation.currentTime = milliseconds;
  // A position of 100% shows the fifth picture, so one step is 25%: 75% gives 0.75 * 4 = 3.
  return (Number.parseFloat(getComputedStyle(sprite).backgroundPositionX) / 100) * sheet.frames;
}

test('shows its frames in turn and ends with the last picture', () => {
  const once = showWithEngine(<SpriteAnimation {...sheet} repeat={1} />);
  expect([0, 99, 101, 399, 400, 900].map((time) => pictureAfter(once, time))).toEqual([0, 0, 1, 3, 4, 4]);
  expect((once.firstElementChild as HTMLElement).style.width).toBe('2rem');
  // Starting at frame 3 means a delay of -300 ms, so 1 ms is already in the last frame and 101 ms
  // in the second pass.
  const later = showWithEngine(<SpriteAnimation {...sheet} startFrame={3} />);
  expect([1, 101, 201].map((time) => pictureAfter(later, time))).toEqual([3, 0, 1]);
});

test('shows nothing while it is disabled', () => {
  const disabled = createFacet({ initialValue: true });
  const box = showWithEngine(<SpriteAnimation {...sheet} disabled={disabled} />);
  expect(box.childElementCount).toBe(0);
  disabled.set(false);
  expect(pictureAfter(box, 0)).toBe(0);
});
