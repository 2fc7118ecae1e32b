/*
 * Runs ask inside a task of the real useTaskRunner, with a dialog reduced to a facet that says
 * whether it is open. Each test presses the answers of the opened dialogs or closes them by hand,
 * and reads from learnt what the task received.
 */
import { afterEach, expect, test } from 'vitest';
import { createFacet } from '../facets/values';
import { render } from '../renderer/render';
import { ask } from './ask';
import { type TaskProcedure, useTaskRunner } from './taskRunner';

interface Question {
  onCopy(): void;
  onContinue(): void;
}

let unmount = () => {};
afterEach(() => unmount());

/** A task that asks one question, the dialogs that it has opened, and what it has learnt. */
function mountTask() {
  const opened: (Question & { close(): void })[] = [];
  const learnt: boolean[] = [];
  const show = (question: Question) => {
    const isOpen = createFacet({ initialValue: true });
    opened.push({ ...question, close: () => isOpen.set(false) });
    return isOpen;
  };
  // Replaced when Screen renders. The object returned below calls it through a closure, so a test
  // reaches the runner's function and not this empty one.
  let run = async () => {};
  function Screen() {
    run = useTaskRunner(
      () =>
        function* (): TaskProcedure {
          const isCopied: boolean = yield* ask(show, (answer) => ({
            onCopy: answer(true),
            onContinue: answer(false),
          }));
          learnt.push(isCopied);
        },
      [],
      [createFacet({ initialValue: 0 })],
    );
    return null;
  }
  unmount = render(<Screen />, document.createElement('div'));
  return { opened, learnt, run: () => run() };
}

test('a task goes on with the answer, whether the dialog closes before or after it', async () => {
  const { opened, learnt, run } = mountTask();
  const first = run();
  // A run while the first still waits opens no second dialog, and its promise resolves although no
  // answer has been given.
  await run();
  expect(opened).toHaveLength(1);
  // Close and answer follow each other without an await, so the task must not take the close alone
  // for its end.
  opened[0]?.close();
  opened[0]?.onContinue();
  await first;
  const second = run();
  opened[1]?.onCopy();
  opened[1]?.close();
  await second;
  expect(learnt).toEqual([false, true]);
});

test('a dialog that is closed without an answer ends the task, and it can begin again', async () => {
  const { opened, learnt, run } = mountTask();
  const finished = run();
  opened[0]?.close();
  await finished;
  // Not awaited, because this run stays at its open dialog.
  run();
  expect(opened).toHaveLength(2);
  expect(learnt).toEqual([]);
});
