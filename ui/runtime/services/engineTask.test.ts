/*
 * Steps the generator of engineTask by hand, without a task runner, against a facet that plays the
 * game's record. One test follows a command to its end, the other starts without a record.
 */
import { expect, test, vi } from 'vitest';
import { TaskState } from '../catalogue/enums';
import { createFacet, NO_VALUE } from '../facets/values';
import { engineTask } from './engineTask';
import { cancelled } from './taskRunner';

interface SyncData {
  syncWorldTaskState: TaskState;
  progress: number;
  syncWorld(id: string): void;
}

test('waits for the end of the command and gives the newest record', () => {
  const sync = createFacet<SyncData>({ initialValue: NO_VALUE });
  // Calling syncWorld on a record replaces it with a running one, so the state has already changed
  // when the task begins to wait.
  const change = (syncWorldTaskState: TaskState, progress: number) =>
    sync.set({ syncWorldTaskState, progress, syncWorld: () => change(TaskState.RUNNING, 0) });
  change(TaskState.IDLE, 0);
  const task = engineTask(sync, 'syncWorldTaskState', (data) => data.syncWorld('w1'));

  const states: TaskState[] = [];
  const step = task.next();
  if (step.done) throw new Error('The task waits for nothing');
  // Observing gives the present state first, which is RUNNING because next() has called the
  // command.
  step.value.observe((state) => states.push(state));
  change(TaskState.DONE, 100);
  expect(states).toEqual([TaskState.RUNNING, TaskState.DONE]);
  // The task reads the record again when it resumes; the one it started from had a progress of 0.
  expect(task.next().value).toMatchObject({ progress: 100 });
  // @ts-expect-error a misspelled state would never end
  engineTask(sync, 'progress', () => {});
});

test('a command without its record ends the task, and the developer learns why', () => {
  const complain = vi.spyOn(console, 'error').mockImplementation(() => {});
  const start = vi.fn();
  const step = engineTask(
    createFacet<SyncData>({ initialValue: NO_VALUE }),
    'syncWorldTaskState',
    start,
  ).next();
  expect(step.value).toBe(cancelled);
  expect(start).not.toHaveBeenCalled();
  expect(complain).toHaveBeenCalledWith(expect.stringContaining('useTaskRunner'));
});
