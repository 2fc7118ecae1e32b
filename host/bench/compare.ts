/** Milliseconds, or bytes where the work says so. */
export interface Comparison {
  readonly ours: number;
  readonly hand: number;
}

/** Long enough that neither the clock's steps nor a short pause of the machine matter. */
const SHORTEST_MEASUREMENT = 20;
const ROUNDS = 25;
/** Until the browser has compiled all that runs often. */
const WARM_UP_ROUNDS = 10;

export const median = (values: readonly number[]): number =>
  [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)] as number;

/** Repeats the work and returns its usual duration. */
function time(work: () => void): number {
  const start = performance.now();
  let count = 0;
  let duration = 0;
  while (duration < SHORTEST_MEASUREMENT) {
    work();
    count += 1;
    duration = performance.now() - start;
  }
  return duration / count;
}

/**
 * Runs both in turns, so that whatever else slows the machine slows them alike. `cleanUp` ends what they left, and
 * is not measured.
 */
export async function compare(ours: () => void, hand: () => void, cleanUp = () => {}): Promise<Comparison> {
  const times: { ours: number[]; hand: number[] } = { ours: [], hand: [] };
  const measure = async (work: () => void) => {
    const duration = time(work);
    cleanUp();
    // React puts its books in order in a microtask, and every change costs more until then
    await null;
    return duration;
  };
  for (let round = -WARM_UP_ROUNDS; round < ROUNDS; round += 1) {
    const [first, second] = [await measure(ours), await measure(hand)];
    if (round < 0) continue;
    times.ours.push(first);
    times.hand.push(second);
  }
  return { ours: median(times.ours), hand: median(times.hand) };
}
