/** Work that runs once when the outermost batch ends, however often it was scheduled during it. */
export interface Task {
  (): void;
  /** Lives on the task itself, so that scheduling and cancelling never search the queue. */
  scheduled?: boolean;
}

let depth = 0;
let queue: Task[] = [];
let commit: () => void = () => {};

/** The renderer brings its components up to date here; the facets need not know it for that. */
export function afterOutermostBatch(callback: () => void): void {
  commit = callback;
}

export const isBatching = (): boolean => depth > 0;

export function batch(work: () => void): void {
  depth += 1;
  try {
    work();
    if (depth === 1) flush();
  } finally {
    depth -= 1;
    if (depth === 0) commit();
  }
}

export function scheduleTask(task: Task): void {
  if (depth === 0) task();
  else if (!task.scheduled) {
    task.scheduled = true;
    queue.push(task);
  }
}

export function cancelScheduledTask(task: Task): void {
  task.scheduled = false;
}

/** Runs the queue in waves: what a wave schedules makes up the next one. */
function flush(): void {
  let wave: Task[] = [];
  try {
    while (queue.length > 0) {
      wave = queue;
      queue = [];
      for (const task of wave) {
        if (!task.scheduled) continue;
        task.scheduled = false;
        task();
      }
    }
  } catch (error) {
    // A task that kept its mark outside the queue could never be scheduled again.
    for (const task of [...wave, ...queue]) task.scheduled = false;
    queue = [];
    throw error;
  }
}
