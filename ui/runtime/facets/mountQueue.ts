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

  const grantTurns = (frameStart: number) => {
    // asked for first, so that a part that throws doesn't hold up the others
    frame = requestAnimationFrame(grantTurns);
    let mark = frameStart;
    let lastDuration = 0;
    for (const mount of waiting) {
      // the next turn is taken to cost as much as the last one
      if (paused || mark - frameStart + lastDuration >= frameTimeBudget) break;
      waiting.delete(mount);
      let pause = undefined as ReturnType<MountFunction>;
      // the batch ends with the part in the document: its whole cost falls into its turn
      batch(() => {
        pause = mount(false);
      });
      const now = performance.now();
      lastDuration = now - mark;
      mark = now;
      if (pause) {
        paused = true;
        pause(resume);
      }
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
