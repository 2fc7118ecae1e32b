import type { FacetName, FacetValues } from '#runtime/catalogue/facetValues';
import type { WorldPacks } from '#runtime/catalogue/templatesAndPacks';
import type { GameEngine } from '../gameEngine';
import { Endings } from './endings';

/** The game may write what the pages may only read. */
export type State<T> = T extends (...args: never[]) => unknown
  ? T
  : T extends object
    ? { -readonly [K in keyof T]: State<T[K]> }
    : T;

/**
 * The game's own values behind the facets. A page never holds them: it gets a new record for each change,
 * whose fields it may write and whose methods it may call, and both change the newest state.
 */
export class World {
  /** How long one step of the game's work takes; infinite for a game that never answers. */
  stepMs = 1000;
  readonly endings = new Endings();
  /** Packs and templates that the player has fetched, by their ids. */
  readonly downloaded = new Set<string>();
  /** The settings of each stored world as they were saved last, by its id. */
  readonly savedSettings = new Map<string, string>();
  /** The packs of each stored world whose packs have changed, by its id. */
  readonly savedPacks = new Map<string, WorldPacks>();
  /** Told the name of each world that the player comes into. */
  onEnter = (_name: string): void => {};
  /** Told what the page calls on the records, or writes into them. */
  onCommand = (_record: FacetName, _member: string, ..._values: unknown[]): void => {};
  /** Told the path that the player has left for good, and the one that is shown instead. */
  onLeave = (_path: string, _next: string): void => {};

  private readonly states = new Map<FacetName, object>();
  private readonly changed = new Set<FacetName>();
  private readonly observers = new Map<FacetName, () => void>();
  private commands = 0;
  /** What was under way when the game begins anew never ends. */
  private starts = 0;

  constructor(private readonly engine: GameEngine) {}

  start(values: FacetValues): void {
    this.starts += 1;
    this.downloaded.clear();
    this.savedSettings.clear();
    this.savedPacks.clear();
    const records = Object.entries(values) as [FacetName, object][];
    // all before the first is sent: some tell what others hold
    for (const [name, value] of records) this.states.set(name, value);
    for (const [name, value] of records) this.engine.setFacet(name, this.recordOf(name, value));
  }

  read<N extends FacetName>(name: N): FacetValues[N] {
    return this.states.get(name) as FacetValues[N];
  }

  /** For what the host shows itself: calls back after each change, before the page hears of it. */
  observe<N extends FacetName>(name: N, observer: (value: FacetValues[N]) => void): void {
    this.observers.set(name, () => observer(this.read(name)));
  }

  /** Runs what the game does after some steps of work. */
  later(steps: number, run: () => void): void {
    const { starts } = this;
    const end = () => {
      if (starts === this.starts) run();
    };
    if (Number.isFinite(this.stepMs)) setTimeout(end, steps * this.stepMs);
  }

  /** Changes a value, then sends it. */
  change<N extends FacetName>(name: N, edit: (state: State<FacetValues[N]>) => void): void {
    this.command(() => {
      edit(this.states.get(name) as State<FacetValues[N]>);
      this.changed.add(name);
    });
  }

  /** What changes during a command goes out when it has ended, so that its caller sees it first. */
  private command<T>(run: () => T): T {
    this.commands += 1;
    try {
      return run();
    } finally {
      this.commands -= 1;
      if (this.commands === 0 && this.changed.size > 0) this.engine.answerSoon(() => this.sendChanges());
    }
  }

  private sendChanges(): void {
    for (const name of this.changed) {
      this.changed.delete(name);
      this.observers.get(name)?.();
      this.engine.setFacet(name, this.recordOf(name, this.states.get(name) as object));
    }
  }

  /** A copy whose writes are commands, at any depth. */
  private recordOf(name: FacetName, state: object): object {
    const copy = (Array.isArray(state) ? [] : {}) as Record<PropertyKey, unknown>;
    const refresh = () => {
      if (Array.isArray(copy)) copy.length = 0;
      for (const [key, value] of Object.entries(state))
        copy[key] =
          typeof value === 'function'
            ? (...args: unknown[]) => {
                this.onCommand(name, key, ...args);
                return this.command(() => {
                  const result = value.apply(state, args);
                  // the record itself shows what its own command did, before the new one arrives
                  if (this.changed.has(name)) refresh();
                  return result;
                });
              }
            : typeof value === 'object' && value !== null
              ? this.recordOf(name, value)
              : value;
    };
    refresh();
    return new Proxy(copy, {
      set: (_copy, key, value) => {
        this.onCommand(name, String(key), value);
        copy[key] = value;
        this.command(() => {
          (state as typeof copy)[key] = value;
          this.changed.add(name);
        });
        return true;
      },
    });
  }
}
