/** How many players must sleep, in words: the key and its parameters, or nothing to show the number itself. */
export function sleepPercentText(percent: number): readonly [key?: string, ...parameters: string[]] {
  const share = `(${percent}%)`;
  if (percent > 100) return ['.disabled'];
  if (percent === 100) return ['.all', share];
  if (percent === 50) return ['.half', share];
  if (percent > 50) return ['.most', share];
  if (percent === 0) return ['.one'];
  return percent > 0 ? ['.some', share] : [];
}
