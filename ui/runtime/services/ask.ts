import { TaskState } from '../catalogue/enums';
import { mapFacetsLightweight } from '../facets/mapping';
import type { Facet } from '../facets/values';
import { cancelled } from './taskRunner';

/** What a dialog calls when the player has decided, and what the task learns of it. */
interface Answer<A> {
  (): void;
  readonly answer: A;
}

type AnswersIn<P> = { [K in keyof P]: P[K] extends Answer<infer A> ? A : never }[keyof P];

/**
 * Asks the player something as a step of a task: `describe` gives the dialog its properties, with `answer(x)` where
 * it calls back. The step returns the answer; a dialog closed without one ends the task.
 */
export function* ask<P extends object, G extends P>(
  show: (payload: P) => Facet<boolean>,
  describe: (answer: <const A>(value: A) => Answer<A>) => G,
): Generator<Facet<TaskState>, AnswersIn<G>, void> {
  const answers: unknown[] = [];
  const isOpen = show(describe((answer) => Object.assign(() => void answers.push(answer), { answer })));
  yield mapFacetsLightweight([isOpen], (open) => (open ? TaskState.RUNNING : TaskState.DONE));
  if (answers.length === 0) yield cancelled;
  return answers[0] as AnswersIn<G>;
}
