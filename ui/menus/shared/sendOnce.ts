import { useRef } from 'react';
import { useFacetCallback, useFacetLayoutEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

/** How the game's record tells of a command. */
interface Conversation<T> {
  /** Whether the game takes commands in this state; without it, in any. */
  isReady?(record: T): boolean;
  /** Whether a record that comes after a command can be its answer; without it, each is. */
  isAnswer?(record: T): boolean;
  /** After so many milliseconds without an answer, a press sends the command again. */
  patience?: number;
}

const always = () => true;

/** For what does less harm twice than a button that does nothing, should the game refuse it without a word. */
export const oncePerSecond = { patience: 1000 };

/** For what the player waits for behind a dialog, should the game take it without a word. */
export const untilGivenUp = { patience: 10_000 };

/** `about` tells commands apart that may follow one another. */
export type SendOnce = (send: () => void, about?: string) => void;

/**
 * For what must not be sent twice: a second press does nothing until the game has answered, in most cases by sending the
 * record again, which then shows that it is at it. `onSend` runs right before each command.
 */
export function useSendOnce<T>(
  record: Facet<T>,
  { isReady = always, isAnswer = always, patience }: Conversation<T> = {},
  onSend?: () => void,
): [sendOnce: SendOnce, isAnswerDue: Facet<boolean>, stopWaiting: () => void] {
  const [sent, setSent] = useFacetState<readonly string[]>([]);
  useFacetLayoutEffect(
    (current) => {
      if (isAnswer(current)) setSent([]);
    },
    [isAnswer, setSent],
    [record],
  );
  const endOfPatience = useRef<ReturnType<typeof setTimeout>>(undefined);
  const sendOnce = useFacetCallback(
    (current, before) =>
      (send: () => void, about: string = '') => {
        if (before.includes(about) || !isReady(current)) return;
        // first, for the game may answer at once
        setSent([...before, about]);
        onSend?.();
        send();
        clearTimeout(endOfPatience.current);
        if (patience) endOfPatience.current = setTimeout(() => setSent([]), patience);
      },
    [isReady, patience, setSent, onSend],
    [record, sent],
  );
  return [sendOnce, useFacetMap(({ length }) => length > 0, [], [sent]), () => setSent([])];
}
