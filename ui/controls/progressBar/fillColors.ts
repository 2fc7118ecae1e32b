/** Colours by the fraction from which each is used. */
export type ColorThresholds = Readonly<Record<string | number, string>>;

export function getFillColor(fraction: number, fillColor: string, thresholds?: ColorThresholds): string {
  if (thresholds === undefined) return fillColor;
  const steps = Object.entries(thresholds).map(([from, color]) => ({ from: Number(from), color }));
  if (steps.length === 0) console.warn('Empty thresholds object passed to ProgressBar.');
  const reached = steps.sort((a, b) => a.from - b.from).filter(({ from }) => from <= fraction);
  return reached.at(-1)?.color ?? fillColor;
}

/** In whole numbers; nothing for a share of nothing (0 / 0). */
export const toPercent = (fraction: number): number => Math.round(fraction * 100) || 0;

export const getFillWidth = (fraction: number): string =>
  `${Math.min(Math.max(toPercent(fraction), 0), 100)}%`;
