/** The values that a slider can take, from the smallest to the largest. */
export function sliderStepValues([min, max]: readonly [number, number], step = 1): readonly number[] {
  // 0.3 / 0.1 is a little less than 3
  const steps = step > 0 ? Math.max(0, Math.floor((max - min) / step + 1e-9)) : 0;
  // 7 * 0.05 is a little more than 0.35, which players would hear digit by digit
  const exact = (value: number) => Number(value.toFixed(9));
  return Array.from({ length: steps + 1 }, (_, index) => Math.min(exact(index * step + min), max));
}

/** The place of the nearest value, the lower one of two. */
export const nearestIndex = (values: readonly number[], value: number): number =>
  values.reduce(
    (best, candidate, index) =>
      Math.abs(candidate - value) < Math.abs((values[best] ?? 0) - value) ? index : best,
    0,
  );

/** Where a pointer stands over a track, from 0 to 100. */
export const pointerPercent = (x: number, { left, width }: Pick<DOMRect, 'left' | 'width'>): number =>
  x <= left ? 0 : Math.min(((x - left) / width) * 100, 100);

/** Reports the value nearest to a place on the track, unless it is the current one. */
export function snapSliderToStep(
  percent: number,
  currentIndex: number,
  values: readonly number[],
  onChange: (value: number) => void,
): void {
  const last = values.length - 1;
  const index = Math.max(0, Math.min(Math.round((percent / 100) * last), last));
  const value = values[index];
  if (index !== currentIndex && value !== undefined) onChange(value);
}
