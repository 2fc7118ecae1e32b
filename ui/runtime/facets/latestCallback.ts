import { useRef, useState } from 'react';

/** A function that stays the same for the component's life and calls the action of the latest render. */
export function useLatestCallback<A extends unknown[], R>(action: (...args: A) => R): (...args: A) => R {
  const latest = useRef(action);
  latest.current = action;
  return useState(
    () =>
      (...args: A) =>
        latest.current(...args),
  )[0];
}
