import { useFacetCallback, useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

interface Conversation<T> {
  /** Whether the game takes commands in this state. */
  isReady(record: T): boolean;
  /** Whether a record that comes after a command can be its answer. */
  isAnswer(record: T): boolean;
}

interface SingleCommand {
  /** The command is on its way, and the game has not answered yet. */
  isAwaited: Facet<boolean>;
  send(command: () => void): void;
  stopWaiting(): void;
}

/**
 * For commands that cost money: `send` drops all that come before the game is through with the last. `onSend` runs
 * right before each.
 */
export function useSingleCommand<T>(
  record: Facet<T>,
  { isReady, isAnswer }: Conversation<T>,
  onSend: () => void,
): SingleCommand {
  const [isAwaited, setIsAwaited] = useFacetState(false);
  useFacetEffect(
    (current) => {
      if (isAnswer(current)) setIsAwaited(false);
    },
    [isAnswer, setIsAwaited],
    [record],
  );
  const send = useFacetCallback(
    (current, awaits) => (command: () => void) => {
      if (awaits || !isReady(current)) return;
      // first, for the game may answer at once
      setIsAwaited(true);
      onSend();
      command();
    },
    [isReady, setIsAwaited, onSend],
    [record, isAwaited],
  );
  return { isAwaited, send, stopWaiting: () => setIsAwaited(false) };
}
