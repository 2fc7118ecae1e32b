import { createFacet, type Facet, type Listener, NO_VALUE, type StartSubscription } from './values';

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
 * A facet that the game feeds. An observer that can't use a value of the game keeps what it had, and neither
 * the other observers nor the game's own call suffer for it.
 */
export function createGameFacet<T>(name: string, startSubscription: StartSubscription<T>): Facet<T> {
  let reported: unknown = NO_VALUE;
  const reportErrors =
    (listener: Listener<T>): Listener<T> =>
    (value) => {
      try {
        listener(value);
      } catch (error) {
        // once for each value, however many observers it fails
        if (value !== reported) reportFacetError(name, error);
        reported = value;
      }
    };
  const facet = createFacet<T>({
    initialValue: NO_VALUE,
    startSubscription: (update) => startSubscription(reportErrors(update)),
  });
  return {
    // the game sends null for what it doesn't have yet
    get: () => facet.get() ?? NO_VALUE,
    observe: (listener) => facet.observe(reportErrors(listener)),
  };
}
