import { reportNewError } from './newErrors';
import {
  createFacet,
  type Facet,
  type Listener,
  NO_VALUE,
  type NoValue,
  type StartSubscription,
} from './values';

export const reportFacetError = (name: string, error: unknown): void =>
  console.warn(`Error "${error}" while using facet ${name}`);

/** Asks the game for something that the page can do without. */
export function askGame<R>(name: string, ask: () => R): R | undefined {
  try {
    return ask();
  } catch (error) {
    reportFacetError(name, error);
    return undefined;
  }
}

/**
 * A facet that the game feeds, with `NO_VALUE` for what it doesn't have yet. An observer that can't use a value
 * keeps what it had, and neither the other observers nor the game's own call suffer for it.
 */
export function createGameFacet<T>(
  name: string,
  startSubscription: StartSubscription<T | NoValue>,
): Facet<T> {
  const reportErrors =
    (listener: Listener<T>): Listener<T> =>
    (value) => {
      try {
        listener(value);
      } catch (error) {
        reportNewError(error, `While using facet ${name}:`);
      }
    };
  const facet = createFacet<T>({
    initialValue: NO_VALUE,
    startSubscription: (update) => {
      const receive = reportErrors(update);
      return startSubscription((value) =>
        value === NO_VALUE ? facet.setWithCallback(() => value) : receive(value),
      );
    },
  });
  return { get: () => facet.get(), observe: (listener) => facet.observe(reportErrors(listener)) };
}
