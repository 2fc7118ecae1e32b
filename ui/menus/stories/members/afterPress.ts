import { useEffect, useRef } from 'react';
import { completeLastPress } from '#runtime/bridge/lastPress';

/** Runs an action at once, or as soon as what the player is pressing has been let go and has acted. */
export function useAfterPress(): (action: () => void) => void {
  const isPressing = useRef(false);
  const waiting = useRef<() => void>(undefined);
  useEffect(() => {
    let timer: ReturnType<typeof setTimeout> | undefined;
    const press = () => {
      isPressing.current = true;
    };
    const letGo = () => {
      isPressing.current = false;
      // the click follows
      timer = setTimeout(() => {
        completeLastPress();
        waiting.current?.();
        waiting.current = undefined;
      });
    };
    // a tap makes these events, too
    window.addEventListener('mousedown', press, true);
    window.addEventListener('mouseup', letGo, true);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('mousedown', press, true);
      window.removeEventListener('mouseup', letGo, true);
    };
  }, []);
  return (action) => {
    if (isPressing.current) waiting.current = action;
    else action();
  };
}
