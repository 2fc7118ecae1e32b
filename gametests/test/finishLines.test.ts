/*
 * Runs five tests of the runner by name, without any rules, and checks what they print rather than
 * how they end.
 */
import { expect, it, vi } from 'vitest';
import { runTest } from '../../host/script-engine/server-gametest/runTest';
import { gameTestNamed } from './packs';

// These tests report on the console alone: most of them have to end badly.
it.each([
  ['testSucceeds_runOnFinish', 'Test runOnFinish hit.'],
  ['testFails_runOnFinish', 'Test runOnFinish hit.'],
  ['testTimeouts_runOnFinish', 'Test runOnFinish hit.'],
  ['runOnFinish_runsGameTestMethod', 'Method runs as expected'],
  ['runOnFinish_assertsGameTestMethod', 'Method Asserted as expected'],
])('%s writes its line once', async (name, line) => {
  // Keeps the output quiet and records the calls for the check below.
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const { registration, structure } = gameTestNamed(name);
  await runTest(registration, structure, []);
  // Comparing the whole list of calls catches a repeated line as well as a wrong one.
  expect(warn.mock.calls).toEqual([[line]]);
  warn.mockRestore();
});
