import { system } from '@brickmoor/server';
import { expect, it } from 'vitest';
import '../zq_gametest/src/Main';

it('keeps the watchdog from ending the first pack', () => {
  const event = { cancel: false };
  system.beforeEvents.watchdogTerminate.deliver(event);
  expect(event.cancel).toBe(true);
});
