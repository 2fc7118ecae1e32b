/*
 * Checks the arithmetic behind the slider: its list of values, the nearest place, the pointer's
 * percent and which moves report a change.
 */
import { expect, test, vi } from 'vitest';
import { nearestIndex, pointerPercent, sliderStepValues, snapSliderToStep } from './sliderSteps';

// By 3 the range to 10 stops at 9. In the range to 0.4, the product 3 * 0.1 has to be rounded to
// come out as 0.3.
test.each<[readonly [number, number], number | undefined, number[]]>([
  [[0, 100], 25, [0, 25, 50, 75, 100]],
  [[0, 10], 3, [0, 3, 6, 9]],
  [[2, 8], undefined, [2, 3, 4, 5, 6, 7, 8]],
  [[0, 0.3], 0.1, [0, 0.1, 0.2, 0.3]],
  [[0, 0.4], 0.1, [0, 0.1, 0.2, 0.3, 0.4]],
  [[5, 5], 1, [5]],
])('a slider over %j by %s', (range, step, values) => {
  expect(sliderStepValues(range, step)).toEqual(values);
});

// 15 is as far from 10 as from 20, and goes to the lower.
test.each([
  [[0, 30, 60, 90], 100, 3],
  [[0, 10, 20], 15, 1],
  [[0, 10, 20], 16, 2],
  [[5, 10], -3, 0],
])('of %j the nearest to %i', (values, value, index) => {
  expect(nearestIndex(values, value)).toBe(index);
});

test('a pointer beside the track stands at its end', () => {
  const track = { left: 100, width: 200 };
  expect([50, 100, 150, 300, 400].map((x) => pointerPercent(x, track))).toEqual([0, 0, 25, 100, 100]);
  // Without any width, x 1 divides by zero; the infinite result is capped at 100.
  expect([0, 1].map((x) => pointerPercent(x, { left: 0, width: 0 }))).toEqual([0, 100]);
});

// Five values lie 25 percent apart, so 12.4 gives 0.496 and place 0, while 12.5 gives 0.5 and
// place 1.
test.each([
  [[0, 1], 0, 49.9, []],
  [[0, 1], 0, 50, [1]],
  [[0, 1, 2, 3, 4], 3, 12.4, [0]],
  [[0, 1, 2, 3, 4], 3, 12.5, [1]],
  [[0, 1, 2, 3, 4], 4, 100, []],
  [[], 0, 50, []],
])('on %j from place %i, %d per cent reports %j', (values, currentIndex, percent, reported) => {
  const onChange = vi.fn();
  snapSliderToStep(percent, currentIndex, values, onChange);
  expect(onChange.mock.calls.flat()).toEqual(reported);
});
