import { system } from '@brickmoor/server';
import { expect, it, vi } from 'vitest';
import '../zq_gametest/src/Main';

it('keeps the watchdog from ending the first pack', () => {
  const event = { cancel: false };
  system.beforeEvents.watchdogTerminate.deliver(event);
  expect(event.cancel).toBe(true);
});

it.each([
  ['nether', 67],
  ['the_end', 69],
])('stops loading the second pack without %s, after %i tests', async (missing, count) => {
  vi.resetModules();
  const { DimensionTypes } = await import('@brickmoor/server');
  const { takeRegistrations } = await import('../../host/script-engine/server-gametest/registration');
  const get = DimensionTypes.get;
  vi.spyOn(DimensionTypes, 'get').mockImplementation((id) => (id.endsWith(missing) ? undefined : get(id)));
  await expect(import('../zodired_gametest_v2/src/Main')).rejects.toThrow('Cannot find the');
  expect(takeRegistrations()).toHaveLength(count);
});
