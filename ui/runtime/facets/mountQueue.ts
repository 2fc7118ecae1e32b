import { batch } from './batch';

/** Told to go on; the queue grants no turn between handing it out and its call. */
export type ResumeQueue = () => void;

/** Called with a part's new "deferred" flag at its turn. A function that it returns pauses the queue. */
type MountFunction = (deferred: false) => undefined | ((resume: ResumeQueue) => void);

export interface MountQueue {
  /** Asks for a turn; the result withdraws the request. */
  request(mount: MountFunction): () => void;
  dispose(): void;
}

/** Each commit costs something by itself, so several parts share one; too many would make a frame long. */
const MOST_AT_ONCE = 8;

/** Grants turns in order of request, as many in each frame as fit into `frameTimeBudget` ms and at least one. */
export function createMountQueue(frameTimeBudget: number, onDrained: () => void): MountQueue {
  const waiting = new Set<MountFunction>();
  let paused = false;
  let frame: number | undefined;

  const resume = () => {
    paused = false;
  };

  const stop = () => {
    if (frame !== undefined) cancelAnimationFrame(frame);
    frame = undefined;
  };

  /** Mounts up to `count` parts in one commit, fewer if one of them pauses the queue; returns how many. */
  const mountTogether = (count: number): number => {
    let mounted = 0;
    let pause = undefined as ReturnType<MountFunction>;
    // the batch ends with the parts in the document: their whole cost falls into their turns
    batch(() => {
      for (const mount of waiting) {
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

  /** Milliseconds that each of the last parts took; the next ones are taken to cost as much. */
  let cost = frameTimeBudget;
  const countFitting = (time: number) =>
    time > cost ? Math.min(Math.ceil(time / cost) - 1, MOST_AT_ONCE) : 0;

  const grantTurns = (frameStart: number) => {
    // asked for first, so that a part that throws doesn't hold up the others
    frame = requestAnimationFrame(grantTurns);
    let mark = frameStart;
    let count = Math.max(countFitting(frameTimeBudget), 1);
    while (waiting.size > 0 && !paused && count > 0) {
      const mounted = mountTogether(count);
      const now = performance.now();
      cost = (now - mark) / mounted;
      mark = now;
      count = countFitting(frameTimeBudget - (now - frameStart));
    }
    if (waiting.size === 0 && !paused) {
      stop();
      onDrained();
    }
  };

  return {
    request(mount) {
      waiting.add(mount);
      frame ??= requestAnimationFrame(grantTurns);
      return () => waiting.delete(mount);
    },
    dispose: stop,
  };
}
