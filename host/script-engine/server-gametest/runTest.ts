import type { Rule } from '../rules/rule';
import { enterWorld } from '../server/currentWorld';
import { World } from '../server/world';
import type { Structure } from '../structures/structure';
import type { Registration } from './registration';
import { Test, type TestResult } from './test';

export interface TestOutcome extends TestResult {
  /** Ticks from the start of the body to the end of the test. */
  readonly ticks: number;
}

/** Away from zero, so that a mix-up of test and world locations shows. */
const ORIGIN = { x: 40, y: -60, z: 24 };

const OVERWORLD = 'brickmoor:overworld';

/** Lets every promise reaction run that is ready. */
const settle = () => new Promise((resolve) => setImmediate(resolve));

/** Runs the test in a world of its own, where only the given rules hold. */
export async function runTest(
  registration: Registration,
  structure: Structure,
  rules: readonly Rule[],
): Promise<TestOutcome> {
  const world = new World({
    rules,
    structure,
    dimensionId: registration.location?.dimensionId ?? OVERWORLD,
    origin: registration.location?.position ?? ORIGIN,
    isDay: registration.batch === 'day',
  });
  enterWorld(world);
  for (let tick = 0; tick < registration.setupTicks; tick++) {
    world.runRules();
    world.advance();
  }
  // What happened before the test is no news for its handlers.
  world.deliverEvents();

  const test = new Test(world);
  world.onHandlerError = test.failWith;
  let isAsync = false;
  try {
    const body = registration.body(test);
    isAsync = body instanceof Promise;
    if (isAsync) (body as Promise<void>).catch(test.failWith);
  } catch (error) {
    test.failWith(error);
  }
  const stages = [() => test.runScripts(), () => world.runRules(), () => world.deliverEvents()];
  while (!test.hasEnded()) {
    for (const stage of stages) {
      if (isAsync) await settle();
      if (!test.hasEnded()) stage();
    }
    if (!test.hasEnded()) {
      world.advance();
      if (isAsync) await settle();
    }
    if (test.age >= registration.maxTicks) test.timeOut(registration.maxTicks);
  }
  world.abandonWaiting();
  test.runFinishActions();
  return { ...test.outcome, ticks: test.age };
}
