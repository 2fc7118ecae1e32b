import { useEffect, useState } from 'react';
import { batch } from '#runtime/facets/batch';

/** What to do, and the milliseconds to wait in between. */
export type Step = (() => void) | number;

function createTimedSequence() {
  let timers: ReturnType<typeof setTimeout>[] = [];
  const cancel = () => {
    for (const timer of timers) clearTimeout(timer);
    timers = [];
  };
  const run = (steps: readonly Step[]) => {
    cancel();
    let delay = 0;
    for (const step of steps) {
      if (typeof step === 'number') delay += step;
      else timers.push(setTimeout(() => batch(step), delay));
    }
  };
  return { run, cancel };
}

/** Runs steps one after the other; a new run, or the end of the component, cancels those still to come. */
export function useTimedSequence(): (steps: readonly Step[]) => void {
  const [{ run, cancel }] = useState(createTimedSequence);
  useEffect(() => cancel, [cancel]);
  return run;
}
