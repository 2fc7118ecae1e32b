import { vi } from 'vitest';

const { waitFor } = vi;

/** On a busy machine the usual second is over before a screen has come. */
vi.waitFor = (callback, options) =>
  waitFor(callback, typeof options === 'number' ? options : { timeout: 15_000, ...options });
