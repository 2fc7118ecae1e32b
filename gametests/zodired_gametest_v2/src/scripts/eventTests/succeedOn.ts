import type { Test } from '@brickmoor/server-gametest';

interface Signal<Event, Options> {
  subscribe(handler: (event: Event) => void, options?: Options): (event: Event) => void;
  unsubscribe(handler: (event: Event) => void): void;
}

interface Expected<Event, Options> {
  readonly isWanted: (event: Event) => boolean;
  readonly check: (event: Event) => void;
  readonly options?: Options;
}

/** Succeeds at the first event that is wanted and passes the check. */
export function succeedOn<Event, Options>(
  test: Test,
  signal: Signal<Event, Options>,
  { isWanted, check, options }: Expected<Event, Options>,
): void {
  const handle = (event: Event) => {
    if (!isWanted(event)) return;
    check(event);
    signal.unsubscribe(handler);
    test.succeed();
  };
  // A signal without filters takes nothing but the handler.
  const handler = options === undefined ? signal.subscribe(handle) : signal.subscribe(handle, options);
}
