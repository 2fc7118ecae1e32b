/*
 * Checks that system.waitTicks resumes on the right tick, by comparing system.currentTick with the
 * tick noted at the start.
 */
import { system } from '@brickmoor/server';
import { registerAsync, Tags } from '@brickmoor/server-gametest';
import { GameTestExtensions } from './GameTestExtensions';

registerAsync('WaitTicks_V2', 'wait_one_tick', async (test) => {
  const extensions = new GameTestExtensions(test);
  const start = system.currentTick;
  await system.waitTicks(1);
  // Both checks count from the same start, so an extra tick in the first wait is not hidden by the
  // second.
  extensions.assertNumberEqual(start + 1, system.currentTick, 'Expect waitTick() to wait exactly 1 tick');
  await system.waitTicks(1);
  extensions.assertNumberEqual(start + 2, system.currentTick, 'Expect waitTick(1) to wait exactly 1 tick');
  test.succeed();
})
  .maxTicks(5)
  .tag(Tags.suiteDefault)
  .structureName('Generic:flat_5x5x5');

registerAsync('WaitTicks_V2', 'wait_half_tick', async (test) => {
  const extensions = new GameTestExtensions(test);
  const start = system.currentTick;
  await system.waitTicks(0.5);
  // A wait of less than a whole tick must resume within the same tick, so the counter may not have
  // moved.
  extensions.assertNumberEqual(start, system.currentTick, 'Expect waitTick(0) to not wait an entire tick');
  test.succeed();
})
  .maxTicks(5)
  .tag(Tags.suiteDefault)
  .structureName('Generic:flat_5x5x5');
