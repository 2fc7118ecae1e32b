/*
 * Checks what happens when the entry modules of the packs are loaded: the first cancels the
 * watchdog's termination, the second refuses to load without its dimensions.
 */
import { system } from '@brickmoor/server';
import { expect, it, vi } from 'vitest';
import '../zq_gametest/src/Main';

it('keeps the watchdog from ending the first pack', () => {
  const event = { cancel: false };
  system.beforeEvents.watchdogTerminate.deliver(event);
  expect(event.cancel).toBe(true);
});

it.each([
  ['nether', []],
  ['the_end', ['bed_explode_nether', 'no_water_nether']],
])('stops loading the second pack where %s is missing', async (missing, dimensionTests) => {
  // Makes the imports below run afresh, so the pack shares the module instances that are patched
  // and read here.
  vi.resetModules();
  const { DimensionTypes } = await import('@brickmoor/server');
  const { takeRegistrations } = await import('../../host/script-engine/server-gametest/registration');
  // Kept before the spy replaces it, so other identifiers still resolve.
  const get = DimensionTypes.get;
  vi.spyOn(DimensionTypes, 'get').mockImplementation((id) => (id.endsWith(missing) ? undefined : get(id)));
  await expect(import('../zodired_gametest_v2/src/Main')).rejects.toThrow('Cannot find the');
  // Names single tests for the dimension suite only, to show how far it got before the error.
  const loaded = takeRegistrations().map(({ className, testName }) =>
    className === 'DimensionTests' ? testName : className,
  );
  expect([...new Set(loaded)]).toEqual(['APITests', 'BoatTests', 'ComponentTests', ...dimensionTests]);
});
