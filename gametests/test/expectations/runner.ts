/*
 * Names the tests that fail or time out even though the game behaves, those that pass without any
 * rules, and two boat faults.
 */
import type { Expectations } from './expectations';

/**
 * Shared by three tests; `as const` keeps the result a literal instead of widening it to string.
 */
const timeout = { result: 'timeout', message: 'The test did not end within 50 ticks' } as const;

/**
 * One boat fault removes the component, the other keeps it without seats.
 */
export const runner: Expectations = {
  outcomes: {
    testFails_runOnFinish: { result: 'failure', message: 'Test Failed on Purpose' },
    testTimeouts_runOnFinish: timeout,
    runOnFinish_runsGameTestMethod: timeout,
    runOnFinish_assertsGameTestMethod: timeout,
  },
  inertSuccesses: {
    testSucceeds_runOnFinish: 'tests the runner',
    wait_one_tick: 'tests the runner',
    wait_half_tick: 'tests the runner',
  },
  faults: [
    {
      test: 'add_entity_in_boat',
      last: { entityCreated: (entity) => entity.removeComponent('rideable') },
      message: 'Boat missing rideable component',
    },
    {
      test: 'add_entity_in_boat',
      last: { entityCreated: (entity) => entity.addComponent('rideable', { seatCount: 0 }) },
      message: 'Failed to add rider',
    },
  ],
};
