/** Handlers of one kind of event; each may come with options that say which events it wants. */
export class EventSignal<Event, Options = never> {
  private readonly handlers = new Map<(event: Event) => void, Options | undefined>();
  private readonly accepts: (event: Event, options: Options) => boolean;

  constructor(accepts: (event: Event, options: Options) => boolean = () => true) {
    this.accepts = accepts;
  }

  subscribe(handler: (event: Event) => void, options?: Options): (event: Event) => void {
    this.handlers.set(handler, options);
    return handler;
  }

  unsubscribe(handler: (event: Event) => void): void {
    this.handlers.delete(handler);
  }

  deliver(event: Event): void {
    for (const [handler, options] of [...this.handlers]) {
      if (options === undefined || this.accepts(event, options)) handler(event);
    }
  }
}
