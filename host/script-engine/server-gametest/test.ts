/*
 * Holds the state of one running test: the work still waiting and, once known, the result. Scripts
 * queue delayed actions, sequences and conditions, and the runner has them worked off once per
 * tick. Every ending goes through one private method that keeps the first result, so a later
 * success or failure changes nothing. The last failed check is remembered, so that a timeout can
 * say what the test was still waiting for.
 */
import type { Vector3 } from '../server/vector';
import type { World } from '../server/world';
import { GameTestSequence } from './gameTestSequence';
import { TestAssertions } from './testAssertions';

export interface TestResult {
  readonly result: 'success' | 'failure' | 'timeout';
  readonly message: string;
  /** What was raised, if anything; its stack tells where. */
  readonly error?: unknown;
}

/** Returns true when it is done. */
type Condition = () => boolean;

const textOf = (error: unknown): string => (error instanceof Error ? error.message : String(error));

/** What a test's body is given. All places are test locations, unless a name says world. */
export class Test extends TestAssertions {
  /**
   * Taken at construction, which the runner does after the setup ticks, so those do not count
   * towards `age`.
   */
  private readonly startTick: number;
  private readonly sequences: GameTestSequence[] = [];
  private readonly delayed: { readonly tick: number; readonly action: () => void }[] = [];
  private readonly finishActions: (() => void)[] = [];
  private conditions: Condition[] = [];
  private result: TestResult | undefined;
  private lastFailedCheck: unknown;

  constructor(world: World) {
    super(world);
    this.startTick = world.tick;
  }

  succeed(): void {
    this.end({ result: 'success', message: '' });
  }

  /** Ends the test; unlike a failed assertion it returns. */
  fail(message: string): void {
    this.failWith(new Error(message));
  }

  succeedWhen(check: () => void): void {
    this.conditions.push(() => {
      const hasPassed = this.attempt(check);
      if (hasPassed) this.succeed();
      return hasPassed;
    });
  }

  succeedIf(check: () => void): void {
    this.succeedWhen(check);
  }

  succeedWhenEntityPresent(entityType: string, location: Vector3, isPresent = true): void {
    this.succeedWhen(() => this.assertEntityPresent(entityType, location, 0, isPresent));
  }

  /** The check is tried every tick until the test ends. */
  failIf(check: () => void): void {
    // Made here and not inside the condition, so that its stack leads to the `failIf` call.
    const error = new Error('What should fail the test has come about');
    this.conditions.push(() => {
      // Does not use `attempt`, because a raised error is the normal case here and must not turn
      // up as the reason for a timeout.
      try {
        check();
      } catch {
        return false;
      }
      this.failWith(error);
      return true;
    });
  }

  private end(result: TestResult): void {
    // The first result stays: a `fail` after a `succeed` has no effect.
    this.result ??= result;
  }

  startSequence(): GameTestSequence {
    const sequence = new GameTestSequence(this.world.tick, () => this.succeed());
    this.sequences.push(sequence);
    return sequence;
  }

  idle(ticks: number): Promise<void> {
    return this.world.waitTicks(ticks);
  }

  until(check: () => void): Promise<void> {
    // The promise never rejects. If the test ends before the check passes, the condition is
    // dropped and the promise stays pending.
    return new Promise((resolve) => {
      this.conditions.push(() => {
        const hasPassed = this.attempt(check);
        if (hasPassed) resolve();
        return hasPassed;
      });
    });
  }

  runAfterDelay(ticks: number, action: () => void): void {
    // Counts from now, while `runAtTickTime` counts from the start. In a test begun at world tick
    // 20, a delay of 5 asked for at tick 30 is due at 35, but tick time 5 is due at 25.
    this.delayed.push({ tick: this.world.tick + ticks, action });
  }

  runAtTickTime(tick: number, action: () => void): void {
    this.delayed.push({ tick: this.startTick + tick, action });
  }

  runOnFinish(action: () => void): void {
    if (this.result) throw new Error('The test has ended; it takes no more finish actions');
    this.finishActions.push(action);
  }

  print(text: string): void {
    console.log(text);
  }

  get outcome(): TestResult {
    if (!this.result) throw new Error('The test has not ended yet');
    return this.result;
  }

  /** Ticks since the body began. */
  get age(): number {
    return this.world.tick - this.startTick;
  }

  /**
   * A property and not a method, so that it can be passed to a sequence without losing `this`.
   */
  readonly hasEnded = (): boolean => this.result !== undefined;

  /** An error that leaves the body, a step or a handler fails the test. */
  readonly failWith = (error: unknown): void =>
    this.end({ result: 'failure', message: textOf(error), error });

  timeOut(limit: number): void {
    const error = this.lastFailedCheck;
    // With no failed check, or one whose message is empty, the general text about the limit is
    // used instead.
    const text = error === undefined ? '' : textOf(error);
    this.end({ result: 'timeout', message: text || `The test did not end within ${limit} ticks`, error });
  }

  private readonly attempt = (check: () => void): boolean => {
    try {
      check();
    } catch (error) {
      this.lastFailedCheck = error;
      return false;
    }
    // A check that passes clears the earlier failure, so a timeout does not report something long
    // resolved.
    this.lastFailedCheck = undefined;
    return true;
  };

  /** Delayed actions, then sequences, then conditions. */
  runScripts(): void {
    try {
      // Entries stay in the list after they run. Only the exact match of ticks keeps them from
      // running again, so this must be called once per tick.
      const due = this.delayed.filter(({ tick }) => tick === this.world.tick);
      for (const { action } of due) if (!this.result) action();
      for (const sequence of this.sequences) sequence.run(this.world.tick, this.hasEnded, this.attempt);
      // Conditions that are done leave the list. Once there is a result, the rest are dropped
      // without being tried.
      this.conditions = this.conditions.filter((isDone) => !this.result && !isDone());
    } catch (error) {
      this.failWith(error);
    }
  }

  /** An action that raises an error ends, and the others run all the same. */
  runFinishActions(): void {
    for (const action of this.finishActions) {
      try {
        action();
      } catch (error) {
        console.error(`A finish action failed: ${textOf(error)}`);
      }
    }
  }
}
