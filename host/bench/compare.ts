export interface Comparison {
  /** Milliseconds, or bytes where the work says so. */
  readonly ours: number;
  readonly hand: number;
}

const median = (values: number[]): number =>
  values.sort((a, b) => a - b)[Math.floor(values.length / 2)] as number;

/** Runs both in turns, so that whatever else slows the machine slows them alike. */
export function compare(ours: () => void, hand: () => void, rounds = 15): Comparison {
  const times: { ours: number[]; hand: number[] } = { ours: [], hand: [] };
  const time = (work: () => void) => {
    const start = performance.now();
    work();
    return performance.now() - start;
  };
  for (let round = -3; round < rounds; round += 1) {
    const [first, second] = [time(ours), time(hand)];
    // the first rounds only warm the code up
    if (round < 0) continue;
    times.ours.push(first);
    times.hand.push(second);
  }
  return { ours: median(times.ours), hand: median(times.hand) };
}
