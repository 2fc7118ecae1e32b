import type { TaskState } from '../catalogue/enums';
import { mapFacetsLightweight } from '../facets/mapping';
import { type Facet, NO_VALUE } from '../facets/values';
import { cancelled } from './taskRunner';

/** The members of a record that tell how far a command is: they hold any task state, but not any number. */
type TaskStateOf<T> = {
  [K in keyof T]-?: TaskState extends T[K] ? (99 extends T[K] ? never : K) : never;
}[keyof T];

/**
 * A command of the game and the wait for its end, as a step of a task: `start` calls it on the record. The step
 * returns the newest record, where what came out of the command stands. The record has to be an input of the task.
 */
export function* engineTask<T extends object>(
  record: Facet<T>,
  state: TaskStateOf<T> | ((data: T) => TaskState),
  start: (data: T) => void,
): Generator<Facet<TaskState>, T, void> {
  const data = record.get();
  if (data === NO_VALUE) {
    // never for want of news from the game: without a value for each input, no task begins
    console.error('A task ends without its command: its record is not among the inputs of useTaskRunner');
    yield cancelled;
  } else start(data);
  yield mapFacetsLightweight([record], (latest) =>
    typeof state === 'function' ? state(latest) : ((latest[state] ?? NO_VALUE) as TaskState),
  );
  return record.get() as T;
}
