type Step =
  | { readonly kind: 'execute'; readonly after: number; readonly action: () => void }
  | { readonly kind: 'wait'; readonly after: number; readonly check: () => void };

/** Steps that run one after the other; only idling and failed checks take ticks. */
export class GameTestSequence {
  private readonly steps: Step[] = [];
  private readonly succeed: () => void;
  /** The tick that the delay of the next step counts from. */
  private since: number;

  constructor(tick: number, succeed: () => void) {
    this.since = tick;
    this.succeed = succeed;
  }

  private add(step: Step): this {
    this.steps.push(step);
    return this;
  }

  thenExecute(action: () => void): this {
    return this.add({ kind: 'execute', after: 0, action });
  }

  thenExecuteAfter(delayTicks: number, action: () => void): this {
    return this.add({ kind: 'execute', after: delayTicks, action });
  }

  thenIdle(delayTicks: number): this {
    return this.add({ kind: 'execute', after: delayTicks, action: () => {} });
  }

  thenWait(check: () => void): this {
    return this.add({ kind: 'wait', after: 0, check });
  }

  thenWaitAfter(delayTicks: number, check: () => void): this {
    return this.add({ kind: 'wait', after: delayTicks, check });
  }

  thenSucceed(): void {
    this.add({ kind: 'execute', after: 0, action: this.succeed });
  }

  thenFail(message: string): void {
    // Made here, so that its stack leads to the test's script.
    const error = new Error(message);
    const action = () => {
      throw error;
    };
    this.add({ kind: 'execute', after: 0, action });
  }

  /** Runs what is due until the test ends or something has to wait; `attempt` says whether a check passed. */
  run(tick: number, hasEnded: () => boolean, attempt: (check: () => void) => boolean): void {
    for (let step = this.steps[0]; step && !hasEnded(); step = this.steps[0]) {
      if (tick < this.since + step.after) return;
      if (step.kind === 'wait' && !attempt(step.check)) return;
      this.steps.shift();
      this.since = tick;
      if (step.kind === 'execute') step.action();
    }
  }
}
