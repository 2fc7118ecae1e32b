/*
 * Runs a small two-step procedure in a mounted component and checks when it goes on, when it stops
 * and what a failure does. The tests drive it from outside by setting the task state, and read its
 * progress from a log that the procedure writes between its yields. Since the runner waits on
 * promises, a test awaits the run or lets pending work settle before it looks at the log.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { ErrorBoundaryCatcher } from '#router/errorBoundary';
import { TaskState } from '../catalogue/enums';
import { createFacet, NO_VALUE } from '../facets/values';
import { render } from '../renderer/render';
import { type TaskProcedure, useTaskRunner } from './taskRunner';

const { IDLE, RUNNING, DONE, CANCELLED, FAILED } = TaskState;

const box = document.createElement('div');
let unmount = () => {};
// The arrow function reads the variable at the end of each test, so it calls the function of the
// latest render.
afterEach(() => unmount());

/** A screen that saves a world in two steps, and what it has done so far. */
function mountRunner(
  state = createFacet<TaskState>({ initialValue: RUNNING }),
  world = 'hill' as string | null,
) {
  const log: string[] = [];
  // A null world becomes a facet without a value; a plain default argument could not express that,
  // as undefined would select "hill".
  const input = createFacet<string>({ initialValue: world ?? NO_VALUE });
  let run: (copy: string) => Promise<void> = async () => {};
  function Screen() {
    run = useTaskRunner(
      (name) =>
        function* (copy: string): TaskProcedure {
          log.push(`save ${name} as ${copy}`);
          yield state;
          log.push('clear');
          yield state;
          log.push('leave');
        },
      [],
      [input],
    );
    return null;
  }
  unmount = render(<Screen />, box);
  // `run` is wrapped so that a call reaches the function from the latest render, not the one
  // present when the object was made.
  return { log, input, state, run: (copy = 'copy') => run(copy) };
}

/**
 * A timeout fires after the pending promise callbacks, so whatever the runner could do by then is
 * done.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

test('goes on only when the operation is done, and not inside its notification', async () => {
  const { log, state, run } = mountRunner();
  const finished = run();
  // Ignored, because the first run is still waiting: the log keeps a single "save".
  run('again');
  expect(log).toEqual(['save hill as copy']);
  await settle();
  expect(log).toHaveLength(1);
  state.set(DONE);
  // Setting the state resolves the promise, but the procedure continues in a later microtask, so
  // nothing is logged inside `set`.
  expect(log).toHaveLength(1);
  // One DONE is enough for both steps: the second yield finds the state already ended.
  await finished;
  expect(log).toEqual(['save hill as copy', 'clear', 'leave']);
});

test.each([IDLE, CANCELLED, FAILED])('state %i ends the run, and a new one can start', async (end) => {
  const { log, state, run } = mountRunner();
  const finished = run();
  state.set(end);
  await finished;
  expect(log).toEqual(['save hill as copy']);
  state.set(DONE);
  await run();
  // One entry from the ended run and three from the complete one.
  expect(log).toHaveLength(4);
});

test('waits for its inputs: a run without them does nothing', async () => {
  const { log, input, state, run } = mountRunner(undefined, null);
  // The name has no value, so there is no procedure to start, and the promise still resolves.
  await run();
  expect(log).toEqual([]);
  input.set('lake');
  state.set(DONE);
  await run();
  expect(log[0]).toBe('save lake as copy');
});

test('ends with its component', async () => {
  const { log, state, run } = mountRunner();
  run();
  // Unmounting drops the wait, so the DONE that follows isn't heard, and the later run returns at
  // once.
  unmount();
  state.set(DONE);
  await settle();
  run();
  expect(log).toEqual(['save hill as copy']);
});

test('a procedure that throws takes its screen along', async () => {
  const state = createFacet<TaskState>({ initialValue: RUNNING });
  let run = async () => {};
  function Screen() {
    // The state serves as an input here just because it has a value, without which the run would
    // not start.
    run = useTaskRunner(
      () =>
        function* (): TaskProcedure {
          yield state;
          throw new Error('no such world');
        },
      [],
      [state],
    );
    return 'screen';
  }
  const caught = vi.fn();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  unmount = render(
    <ErrorBoundaryCatcher onError={caught}>
      <Screen />
    </ErrorBoundaryCatcher>,
    box,
  );
  const finished = run();
  state.set(DONE);
  // The run resolves although its procedure threw: the error goes to the error boundary instead of
  // the caller.
  await finished;
  // The boundary got the error once, and the text "screen" is gone from the page.
  expect([box.textContent, caught.mock.calls]).toEqual(['', [[new Error('no such world')]]]);
});
