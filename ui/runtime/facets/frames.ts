import { batch } from './batch';

/** Runs `action` before the next paint, unless the returned function is called first. */
export function nextFrame(action: (time: number) => void): () => void {
  const frame = requestAnimationFrame((time) => batch(() => action(time)));
  return () => cancelAnimationFrame(frame);
}

/** Runs `action` before every paint until the returned function is called. */
export function everyFrame(action: (time: number) => void): () => void {
  let cancel: () => void;
  const step = (time: number) => {
    cancel = nextFrame(step);
    action(time);
  };
  cancel = nextFrame(step);
  return () => cancel();
}
