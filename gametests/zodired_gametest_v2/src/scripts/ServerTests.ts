/*
 * Exercises runOnFinish for tests that succeed, fail or time out, and checks which test methods
 * may still be called inside its callback. Results show as console warnings, and every test is
 * tagged as disabled, some being meant to end without success.
 */
import { registerAsync, Tags, type Test } from '@brickmoor/server-gametest';

const STRUCTURE = 'Generic:flat_5x5x5';
/**
 * Has to stay between two limits: below the 200 ticks of the first two tests, which must reach
 * their end, and above the 50 of the time-out tests, which must not.
 */
const WAIT = 100;

const reportFinish = () => console.warn('Test runOnFinish hit.');

registerAsync('ServerTests', 'testSucceeds_runOnFinish', async (test) => {
  test.runOnFinish(reportFinish);
  await test.idle(WAIT);
  test.succeed();
})
  .tag(Tags.suiteDisabled)
  .maxTicks(200)
  .structureName(STRUCTURE);

registerAsync('ServerTests', 'testFails_runOnFinish', async (test) => {
  test.runOnFinish(reportFinish);
  await test.idle(WAIT);
  test.fail('Test Failed on Purpose');
})
  .tag(Tags.suiteDisabled)
  .maxTicks(200)
  .structureName(STRUCTURE);

/** The wait is longer than these tests' limit, so they end by time-out. */
function registerTimeout(testName: string, onFinish: (test: Test) => void): void {
  registerAsync('ServerTests', testName, async (test) => {
    test.runOnFinish(() => onFinish(test));
    await test.idle(WAIT);
  })
    .tag(Tags.suiteDisabled)
    .maxTicks(50)
    .structureName(STRUCTURE);
}

registerTimeout('testTimeouts_runOnFinish', reportFinish);

registerTimeout('runOnFinish_runsGameTestMethod', (test) => {
  // The block itself is of no interest; the warning below appears only if this call does not
  // throw.
  test.getBlock({ x: 0, y: 0, z: 0 });
  console.warn('Method runs as expected');
});

registerTimeout('runOnFinish_assertsGameTestMethod', (test) => {
  try {
    // Registering another callback from inside one is expected to throw. If it does not, control
    // passes the try block and reaches the throw at the end.
    test.runOnFinish(() => {});
  } catch {
    console.warn('Method Asserted as expected');
    return;
  }
  throw 'Method should not run!';
});
