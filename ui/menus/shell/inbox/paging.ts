export interface ScrollPlace {
  scrollTop: number;
  scrollHeight: number;
  /** Of the part that is seen. */
  height: number;
}

/** Whether the player has just come so far down a list that more of it should be fetched. */
export function passesLoadPoint(
  { scrollTop, scrollHeight, height }: ScrollPlace,
  previousTop: number | undefined,
  threshold = 0.75,
): boolean {
  const loadPoint = (scrollHeight - height) * threshold;
  return scrollTop >= loadPoint && (previousTop === undefined || previousTop < loadPoint);
}
