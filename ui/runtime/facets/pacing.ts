import { useEffect, useMemo } from 'react';
import { useLatestCallback } from './latestCallback';

/** A function whose call may still be waiting; `cancel` drops that call. */
export interface Paced<A extends unknown[]> {
  (...args: A): void;
  cancel(): void;
}

/** Calls `action` once, with the latest arguments, when `wait` ms have passed since the last call. */
export function debounce<A extends unknown[]>(action: (...args: A) => void, wait: number): Paced<A> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const cancel = () => clearTimeout(timer);
  const debounced = (...args: A) => {
    clearTimeout(timer);
    timer = setTimeout(() => action(...args), wait);
  };
  return Object.assign(debounced, { cancel });
}

/** Lets a call through at once, then at most one per `wait` ms: calls in between end in one, with the latest arguments. */
export function throttle<A extends unknown[]>(action: (...args: A) => void, wait: number): Paced<A> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  let pending: A | undefined;
  const endWindow = () => {
    timer = undefined;
    const args = pending;
    pending = undefined;
    if (args) run(args);
  };
  const run = (args: A) => {
    timer = setTimeout(endWindow, wait);
    action(...args);
  };
  const throttled = (...args: A) => {
    if (timer === undefined) run(args);
    else pending = args;
  };
  return Object.assign(throttled, {
    cancel: () => {
      pending = undefined;
    },
  });
}

type Pacer = typeof debounce;

function usePaced<A extends unknown[]>(pacer: Pacer, action: (...args: A) => void, wait: number): Paced<A> {
  const latest = useLatestCallback(action);
  const paced = useMemo(() => pacer(latest, wait), [pacer, latest, wait]);
  useEffect(() => paced.cancel, [paced]);
  return paced;
}

/** `debounce` of the latest `action`, the same function for the component's life, cancelled on unmount. */
export const useDebounce = <A extends unknown[]>(action: (...args: A) => void, wait: number) =>
  usePaced(debounce, action, wait);

/** `throttle` of the latest `action`, the same function for the component's life, cancelled on unmount. */
export const useThrottle = <A extends unknown[]>(action: (...args: A) => void, wait: number) =>
  usePaced(throttle, action, wait);
