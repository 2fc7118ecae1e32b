import { batch } from './batch';

/** Told to go on; the queue grants no turn between handing it out and its call. */
export type ResumeQueue = () => void;

/** Called with a part's new "deferred" flag at its turn. A function that it returns pauses the queue. */
type MountFunction = (deferred: false) => undefined | ((resume: ResumeQueue) => void);

/** Whether the window shows the place that a part will take; undefined while nothing is drawn there. */
type IsInWindow = () => boolean | undefined;

export interface MountQueue {
  /** Asks for a turn; the result withdraws the request. */
  request(mount: MountFunction, isInWindow?: IsInWindow): () => void;
  dispose(): void;
}

/** Each commit costs something by itself, so several parts share one; too many would make a frame long. */
const MOST_AT_ONCE = 8;

/** Looking where a part will stand takes time, too: of a long list so many are looked at in each frame. */
const MOST_LOOKED_AT = 100;

const unknownPlace: IsInWindow = () => undefined;

/**
 * Parts that the window shows get their turns first and together, for the player waits for them. The others get
 * theirs in order of request, as many in each frame as fit into `frameTimeBudget` ms and at least one. `onReady`
 * is called when only those are left, if any.
 */
export function createMountQueue(frameTimeBudget: number, onReady: () => void): MountQueue {
  const waiting = new Map<MountFunction, IsInWindow>();
  let paused = false;
  let frame: number | undefined;

  const resume = () => {
    paused = false;
  };

  const stop = () => {
    if (frame !== undefined) cancelAnimationFrame(frame);
    frame = undefined;
  };

  /** Mounts the first `count` of the parts in one commit, fewer if one pauses the queue; returns how many. */
  const mountTogether = (parts: Iterable<MountFunction>, count: number): number => {
    let mounted = 0;
    let pause = undefined as ReturnType<MountFunction>;
    // the batch ends with the parts in the document: their whole cost falls into their turns
    batch(() => {
      for (const mount of parts) {
        waiting.delete(mount);
        mounted += 1;
        pause = mount(false);
        if (pause || mounted === count) break;
      }
    });
    if (pause) {
      paused = true;
      pause(resume);
    }
    return mounted;
  };

  let lookFrom = 0;
  /** Returns whether something was missing in the window. */
  const fillWindow = (): boolean => {
    let wasMissing = false;
    while (!paused) {
      const next = [...waiting].slice(lookFrom, lookFrom + MOST_LOOKED_AT);
      const places = next.map(([mount, isInWindow]) => ({ mount, isShown: isInWindow() }));
      const missing = places.filter(({ isShown }) => isShown).map(({ mount }) => mount);
      if (missing.length === 0) {
        if (places.some(({ isShown }) => isShown === false)) onReady();
        // the player may have scrolled to where the others are
        lookFrom = next.length < MOST_LOOKED_AT ? 0 : lookFrom + MOST_LOOKED_AT;
        break;
      }
      wasMissing = true;
      mountTogether(missing, MOST_AT_ONCE);
    }
    return wasMissing;
  };

  /** Milliseconds that each of the last parts took; the next ones are taken to cost as much. */
  let cost = frameTimeBudget;
  const countFitting = (time: number) =>
    time > cost ? Math.min(Math.ceil(time / cost) - 1, MOST_AT_ONCE) : 0;

  const fillFrame = (frameStart: number) => {
    let mark = frameStart;
    let count = Math.max(countFitting(frameTimeBudget), 1);
    while (waiting.size > 0 && !paused && count > 0) {
      const mounted = mountTogether(waiting.keys(), count);
      const now = performance.now();
      cost = (now - mark) / mounted;
      mark = now;
      count = countFitting(frameTimeBudget - (now - frameStart));
    }
  };

  const grantTurns = (frameStart: number) => {
    // asked for first, so that a part that throws doesn't hold up the others
    frame = requestAnimationFrame(grantTurns);
    if (!fillWindow()) fillFrame(frameStart);
    if (waiting.size === 0 && !paused) {
      stop();
      onReady();
    }
  };

  return {
    request(mount, isInWindow = unknownPlace) {
      waiting.set(mount, isInWindow);
      frame ??= requestAnimationFrame(grantTurns);
      return () => waiting.delete(mount);
    },
    dispose: stop,
  };
}
