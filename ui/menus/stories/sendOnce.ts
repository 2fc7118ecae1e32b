import { useFacetCallback, useFacetLayoutEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

/** `about` tells commands apart that may follow one another. */
type SendOnce = (send: () => void, about?: string) => void;

/**
 * For what must not be sent twice: a second press does nothing until the game has sent the record again, which then
 * shows that it is at it.
 */
export function useSendOnce(record: Facet<unknown>): [sendOnce: SendOnce, isAnswerDue: Facet<boolean>] {
  const [sent, setSent] = useFacetState<readonly string[]>([]);
  useFacetLayoutEffect(() => setSent([]), [setSent], [record]);
  const sendOnce = useFacetCallback(
    (before) =>
      (send: () => void, about: string = '') => {
        if (before.includes(about)) return;
        // first, for the game may answer at once
        setSent([...before, about]);
        send();
      },
    [setSent],
    [sent],
  );
  return [sendOnce, useFacetMap(({ length }) => length > 0, [], [sent])];
}
