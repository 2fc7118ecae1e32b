import { useEffect, useState } from 'react';
import { batch } from '#runtime/facets/batch';

/** What to do, and the milliseconds to wait in between. */
export type Step = (() => void) | number;

/** Does at once what is due within so many milliseconds of the beginning, unless it is done or cancelled. */
type Hurry = (milliseconds: number) => void;

interface WaitingStep {
  step: () => void;
  due: number;
  timer: ReturnType<typeof setTimeout>;
}

function createTimedSequence() {
  let waiting: WaitingStep[] = [];
  const cancel = () => {
    for (const { timer } of waiting.splice(0)) clearTimeout(timer);
  };
  const run = (steps: readonly Step[]): Hurry => {
    cancel();
    const own: WaitingStep[] = [];
    waiting = own;
    const runNext = () => {
      const next = own.shift();
      clearTimeout(next?.timer);
      if (next) batch(next.step);
    };
    let due = 0;
    for (const step of steps) {
      if (typeof step === 'number') due += step;
      else own.push({ step, due, timer: setTimeout(runNext, due) });
    }
    return (milliseconds) => {
      while (own[0] && own[0].due <= milliseconds) runNext();
    };
  };
  return { run, cancel };
}

/** Runs steps one after the other; a new run, or the end of the component, cancels those still to come. */
export function useTimedSequence(): (steps: readonly Step[]) => Hurry {
  const [{ run, cancel }] = useState(createTimedSequence);
  useEffect(() => cancel, [cancel]);
  return run;
}
