import { useEffect } from 'react';
import { batch } from './batch';
import { useLatestCallback } from './latestCallback';
import type { Unsubscribe } from './values';

type WindowHandlers = { [K in keyof WindowEventMap]?: (event: WindowEventMap[K]) => void };

/** Listens on the window until the returned function is called, one batch for each event. */
export function onWindowEvents(handlers: WindowHandlers): Unsubscribe {
  const listeners = Object.entries(handlers).map(([name, handler]) => {
    const listener = (event: Event) => batch(() => (handler as (event: Event) => void)(event));
    window.addEventListener(name, listener);
    return () => window.removeEventListener(name, listener);
  });
  return () => {
    for (const stop of listeners) stop();
  };
}

/** Listens on the window while the component lives, always with the latest handler. */
export function useWindowEvent<K extends keyof WindowEventMap>(
  name: K,
  handler: (event: WindowEventMap[K]) => void,
): void {
  const latest = useLatestCallback(handler);
  useEffect(() => onWindowEvents({ [name]: latest }), [name, latest]);
}
