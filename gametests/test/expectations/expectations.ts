import type { Rule } from '../../../host/script-engine/rules/rule';
import type { TestResult } from '../../../host/script-engine/server-gametest/test';

/** A way for the game to misbehave, and the message that the test must then fail with. */
interface Fault {
  readonly test: string;
  /** Answers before the game's rules do. */
  readonly first?: Rule;
  /** Changes what the game's rules have done. */
  readonly last?: Rule;
  readonly message: string;
}

/** What is to come out of a group of tests, where it is not the plain success. Keys are test names. */
export interface Expectations {
  /** Tests that end otherwise although the game behaves. */
  readonly outcomes?: Readonly<Record<string, TestResult>>;
  /** Tests that succeed in a world where nothing happens, each with the reason. */
  readonly inertSuccesses?: Readonly<Record<string, string>>;
  readonly faults?: readonly Fault[];
}
