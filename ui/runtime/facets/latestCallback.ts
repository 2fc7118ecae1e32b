import { useState } from 'react';

/** A function that stays the same for the component's life and calls the action of the latest render. */
export function useLatestCallback<A extends unknown[], R>(action: (...args: A) => R): (...args: A) => R {
  const [latest] = useState(() => {
    const held = { action, call: (...args: A) => held.action(...args) };
    return held;
  });
  latest.action = action;
  return latest.call;
}
