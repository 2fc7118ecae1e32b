import { useEffect, useLayoutEffect, useRef } from 'react';
import { batch } from './batch';

/** Listens on the window while the component lives, always with the latest handler, one batch for each event. */
export function useWindowEvent<K extends keyof WindowEventMap>(
  name: K,
  handler: (event: WindowEventMap[K]) => void,
): void {
  const latest = useRef(handler);
  useLayoutEffect(() => {
    latest.current = handler;
  });
  useEffect(() => {
    const listener = (event: WindowEventMap[K]) => batch(() => latest.current(event));
    window.addEventListener(name, listener);
    return () => window.removeEventListener(name, listener);
  }, [name]);
}
