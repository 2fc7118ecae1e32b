import { vi } from 'vitest';
import { frames } from './time';

const { waitFor } = vi;

/** On a busy machine the usual second is over before a screen has come. Held timers run much faster than by the clock. */
vi.waitFor = (callback, options) => {
  const patient = { timeout: 15_000, ...(typeof options === 'number' ? { timeout: options } : options) };
  if (!vi.isFakeTimers()) return waitFor(callback, patient);
  const runOn = async () => {
    vi.advanceTimersByTime(50);
    await frames();
    return callback();
  };
  return waitFor(runOn, { ...patient, interval: 1 });
};
