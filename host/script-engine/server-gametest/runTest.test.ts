/*
 * Checks in which order runTest does its work and what outcome it reports. The helpers register a
 * test, take it from the shared list and run it in a structure without blocks, for at most 20
 * ticks and with just the rules that a case hands in. The cases look at the order within a tick,
 * the timing of sequences, the ways in which a test ends and what may still run afterwards.
 */
import { describe, expect, it } from 'vitest';
import type { Rule } from '../rules/rule';
import { system } from '../server/system';
import { type RegistrationBuilder, register, registerAsync, takeRegistrations } from './registration';
import { runTest, type TestOutcome } from './runTest';
import type { Test } from './test';

const AT = { x: 1, y: 1, z: 1 };
const structure = { size: { x: 4, y: 4, z: 4 }, blocks: [], entities: [] };

function run(builder: RegistrationBuilder, rules: readonly Rule[] = []): Promise<TestOutcome> {
  builder.maxTicks(20);
  // Taking empties the list, so a run gets the test that its caller has just registered and leaves
  // nothing behind for the next.
  const [registration] = takeRegistrations();
  if (!registration) throw new Error('Nothing is registered');
  return runTest(registration, structure, rules);
}

const plain = (body: (test: Test) => void, rules?: readonly Rule[]) => run(register('A', 'b', body), rules);
const async = (body: (test: Test) => Promise<void>, rules?: readonly Rule[]) =>
  run(registerAsync('A', 'b', body), rules);

/**
 * Nothing is thrown until the returned function is called, so it can serve as a body, a step, a
 * handler or a check.
 */
const raise = (message: string) => () => {
  throw new Error(message);
};

describe('one tick', () => {
  it('runs scripts, then rules, then event handlers, then the scripts that waited', async () => {
    const log: string[] = [];
    const note = (text: string) => () => log.push(`${system.currentTick} ${text}`);
    const outcome = await async(
      async (test) => {
        test.runAfterDelay(0, note('delayed'));
        test.startSequence().thenExecute(note('step'));
        test.succeedWhen(() => {
          note('condition')();
          test.assert(system.currentTick === 2, 'not yet');
        });
        test.spawn('pig', AT);
        // The handler is subscribed after the spawn and is still called, because the event waits
        // until the rules have run.
        test.getDimension().world.afterEvents.entitySpawn.subscribe(note('event'));
        // Half a tick does not reach the next one: the body goes on within tick 0, even ahead of
        // the call delayed by 0.
        await system.waitTicks(0.5);
        note('half a tick')();
        await test.idle(1);
        note('a tick')();
      },
      [{ tick: note('rule') }],
    );
    // The condition fails in ticks 0 and 1 and passes in tick 2. That ends the test on the spot,
    // which is why tick 2 has no line for the rule.
    expect(log).toEqual([
      '0 half a tick',
      '0 delayed',
      '0 step',
      '0 condition',
      '0 rule',
      '0 event',
      '1 a tick',
      '1 condition',
      '1 rule',
      '2 condition',
    ]);
    expect(outcome).toEqual({ result: 'success', message: '', ticks: 2 });
  });
});

describe('a sequence', () => {
  it('takes ticks for idling and failed checks only', async () => {
    const log: number[] = [];
    const note = () => log.push(system.currentTick);
    await plain((test) => {
      test
        .startSequence()
        .thenExecute(note)
        .thenWait(note)
        .thenIdle(2)
        .thenExecute(note)
        .thenExecuteAfter(3, note)
        .thenWait(() => test.assert(system.currentTick >= 7, 'not yet'))
        .thenExecute(note)
        .thenWaitAfter(1, note)
        .thenSucceed();
    });
    // The first step and the first check share tick 0. Idling for 2 leads to tick 2, the delay of
    // 3 to tick 5, the check holds the sequence up until tick 7, and the last wait adds one more.
    expect(log).toEqual([0, 0, 2, 5, 7, 8]);
  });
});

describe('the outcome', () => {
  it.each<[string, (test: Test) => void, Partial<TestOutcome>]>([
    ['an error in the body', raise('a'), { result: 'failure', message: 'a', ticks: 0 }],
    [
      'an error in a step',
      (test) => test.startSequence().thenIdle(3).thenExecute(raise('a')),
      { result: 'failure', message: 'a', ticks: 3 },
    ],
    [
      'an error in an event handler',
      (test) => {
        test.getDimension().world.afterEvents.entitySpawn.subscribe(raise('a'));
        test.spawn('pig', AT);
      },
      { result: 'failure', message: 'a' },
    ],
    [
      'a check that never passes',
      (test) => test.startSequence().thenWait(raise('a')),
      { result: 'timeout', message: 'a', ticks: 20 },
    ],
    ['nothing', () => {}, { result: 'timeout', message: 'The test did not end within 20 ticks' }],
    [
      'what must not come about',
      (test) => test.failIf(() => test.assert(system.currentTick === 5, 'not yet')),
      { result: 'failure', ticks: 5 },
    ],
    [
      'the first end counts',
      (test) => {
        test.fail('a');
        test.succeed();
      },
      { result: 'failure', message: 'a' },
    ],
    [
      'a sequence that fails',
      (test) => test.startSequence().thenFail('a'),
      { result: 'failure', message: 'a' },
    ],
  ])('%s', async (_name, body, outcome) => {
    // The rows name the fields that matter to them, and toMatchObject lets the others be anything.
    expect(await plain(body)).toMatchObject(outcome);
  });

  it.each<[string, (test: Test) => void]>([
    ['a failure', (test) => test.fail('')],
    ['the end of a sequence', (test) => test.startSequence().thenFail('')],
    ['what must not come about', (test) => test.failIf(() => {})],
    ['a check that never passes', (test) => test.succeedWhen(() => test.assert(false, ''))],
  ])('%s leads to the script', async (_name, body) => {
    // The stack shows where an error was made, not where it was thrown. A sequence's thenFail, for
    // example, has to make its error while the script is adding the step, as one made when the
    // step runs would not lead here.
    const { error } = await plain(body);
    expect((error as Error).stack).toContain('runTest.test');
  });

  it('stops everything but the finish actions', async () => {
    const log: string[] = [];
    await async(async (test) => {
      test.runOnFinish(() => log.push('finish'));
      test
        .startSequence()
        .thenIdle(2)
        .thenExecute(() => log.push('step'));
      test.runAfterDelay(2, () => log.push('delayed'));
      // Success comes in tick 1, one tick before the step, the other delayed call and the rest of
      // the body would be due.
      test.runAfterDelay(1, () => test.succeed());
      await test.idle(2);
      log.push('body');
    });
    // The outcome may arrive before a body that is still waiting goes on. This pause gives such a
    // body time to write its line, so that the check below would notice it.
    await new Promise((resolve) => setImmediate(resolve));
    expect(log).toEqual(['finish']);
  });
});
