import { reportNewError } from './newErrors';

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

/**
 * Runs the queue in waves: what a wave schedules makes up the next one. The tasks belong to different parts of
 * the page, so one that throws keeps none of the others from running.
 */
function flush(): void {
  const errors: unknown[] = [];
  while (queue.length > 0) {
    const wave = queue;
    queue = [];
    for (const task of wave) {
      if (!task.scheduled) continue;
      task.scheduled = false;
      try {
        task();
      } catch (error) {
        errors.push(error);
      }
    }
  }
  if (errors.length === 0) return;
  const [first, ...others] = errors;
  for (const error of others) reportNewError(error);
  throw first;
}
