import { useEffect } from 'react';
import { batch } from './batch';
import { useLatestCallback } from './latestCallback';

/** Listens on the window while the component lives, always with the latest handler, one batch for each event. */
export function useWindowEvent<K extends keyof WindowEventMap>(
  name: K,
  handler: (event: WindowEventMap[K]) => void,
): void {
  const latest = useLatestCallback(handler);
  useEffect(() => {
    const listener = (event: WindowEventMap[K]) => batch(() => latest(event));
    window.addEventListener(name, listener);
    return () => window.removeEventListener(name, listener);
  }, [name, latest]);
}
