import type { EngineBinding } from '#runtime/bridge/engineBinding';

type Handler = Parameters<EngineBinding['on']>[1];

/** Handlers by event name. */
class Events {
  private readonly handlers = new Map<string, Set<Handler>>();

  on(name: string, handler: Handler): void {
    const known = this.handlers.get(name);
    if (known) known.add(handler);
    else this.handlers.set(name, new Set([handler]));
  }

  off(name: string, handler: Handler): void {
    this.handlers.get(name)?.delete(handler);
  }

  emit(name: string, ...args: unknown[]): void {
    for (const handler of [...(this.handlers.get(name) ?? [])]) handler(...args);
  }
}

export interface SentEvent {
  readonly from: 'page' | 'game';
  readonly name: string;
  readonly args: readonly unknown[];
}

/** Computes a query's value from its parameters. */
type QueryAnswer = (...parameters: never[]) => unknown;

/**
 * The game's end of the `engine` object that a page finds in its global scope: answers for facets and
 * queries, and passes events in both directions. The page calls `on`, `off` and `trigger`, the game the rest.
 */
export class GameEngine implements EngineBinding {
  /** The game usually answers in a later task; a page must also bear an answer inside its own call. */
  answersLater = true;
  /** Hears of every event that passes, in either direction. */
  watch: (event: SentEvent) => void = () => {};

  private readonly page = new Events();
  private readonly game = new Events();
  private readonly facets = new Map<string, unknown>();
  private readonly requested = new Set<string>();
  private readonly answers = new Map<string, QueryAnswer>();
  private readonly queries = new Map<number, { name: string; parameters: unknown[]; last: string }>();

  on(name: string, handler: Handler): void {
    this.page.on(name, handler);
  }

  off(name: string, handler: Handler): void {
    this.page.off(name, handler);
  }

  trigger(name: string, ...args: unknown[]): void {
    this.watch({ from: 'page', name, args });
    if (name === 'facet:request') this.requestFacet(String(args[0]));
    else if (name === 'facet:discard') this.requested.delete(String(args[0]));
    else if (name === 'query:unsubscribe') this.queries.delete(Number(args[0]));
    else if (name.startsWith('query:subscribe/'))
      this.subscribe(name.slice(16), Number(args[0]), args.slice(1));
    this.game.emit(name, ...args);
  }

  /** Listens to what the page sends. */
  hear(name: string, handler: Handler): void {
    this.game.on(name, handler);
  }

  send(name: string, ...args: unknown[]): void {
    this.watch({ from: 'game', name, args });
    this.page.emit(name, ...args);
  }

  /** Has no values and no answers any more. */
  forget(): void {
    this.facets.clear();
    this.answers.clear();
  }

  getFacet(name: string): unknown {
    return this.facets.get(name);
  }

  setFacet(name: string, value: unknown): void {
    this.facets.set(name, value);
    if (this.requested.has(name)) this.send(`facet:updated:${name}`, value);
  }

  setQuery(name: string, answer: QueryAnswer): void {
    this.answers.set(name, answer);
  }

  /** Sends the queries whose answers have changed. */
  updateQueries(): void {
    for (const [id, query] of this.queries) {
      const value = this.answer(query.name, query.parameters);
      const text = JSON.stringify(value);
      if (text === query.last) continue;
      query.last = text;
      this.send(`query:updated/${id}`, value);
    }
  }

  private requestFacet(name: string): void {
    this.requested.add(name);
    this.answerSoon(() => {
      if (!this.requested.has(name)) return;
      if (this.facets.has(name)) this.send(`facet:updated:${name}`, this.facets.get(name));
      else this.send(`facet:error:${name}`, 'activate-facet-not-found');
    });
  }

  private subscribe(name: string, id: number, parameters: unknown[]): void {
    const query = { name, parameters, last: '' };
    this.queries.set(id, query);
    this.answerSoon(() => {
      if (this.queries.get(id) !== query || !this.answers.has(name)) return;
      const value = this.answer(name, parameters);
      query.last = JSON.stringify(value);
      // the game has no answer for what it doesn't know
      if (value !== undefined) this.send(`query:subscribed/${id}`, value);
    });
  }

  private answer(name: string, parameters: unknown[]): unknown {
    return this.answers.get(name)?.(...(parameters as never[]));
  }

  /** In a later task or now, as the switch says. */
  answerSoon(answer: () => void): void {
    if (this.answersLater) setTimeout(answer);
    else answer();
  }
}
