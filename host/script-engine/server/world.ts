import type { Rule } from '../rules/rule';
import { RuleBook } from '../rules/ruleBook';
import type { Structure } from '../structures/structure';
import { AfterEvents } from './afterEvents';
import { Dimension } from './dimension';
import type { Entity } from './entity';
import type { Vector3 } from './vector';

interface WorldOptions {
  readonly rules: readonly Rule[];
  readonly structure: Structure;
  readonly dimensionId: string;
  readonly origin: Vector3;
  readonly isDay: boolean;
}

type AfterEventOf<K extends keyof AfterEvents> = Parameters<AfterEvents[K]['deliver']>[0];

interface Pulse {
  readonly location: Vector3;
  readonly from: number;
  readonly until: number;
}

/** One run's own world, with the test's structure in it. */
export class World {
  readonly afterEvents = new AfterEvents();
  readonly rules: RuleBook;
  readonly isDay: boolean;
  /** The one dimension, and the place of the test's structure in it. */
  readonly dimension: Dimension;
  readonly origin: Vector3;
  readonly size: Vector3;
  entities: Entity[] = [];
  tick = 0;
  /** Told of errors that leave an event handler. */
  onHandlerError: (error: unknown) => void = () => {};
  private raised: (() => void)[] = [];
  private waiting: { readonly due: number; readonly resume: () => void }[] = [];
  private pulses: Pulse[] = [];
  private lastId = 0;
  private seed = 1;

  constructor(options: WorldOptions) {
    this.rules = new RuleBook(options.rules);
    this.isDay = options.isDay;
    this.origin = options.origin;
    this.size = options.structure.size;
    this.dimension = new Dimension(this, options.dimensionId);
    this.dimension.load(options.structure, options.origin);
    this.rules.each('start', this);
  }

  nextId(): string {
    this.lastId += 1;
    return String(this.lastId);
  }

  /** A number from 0 to 1; every run draws the same ones. */
  random(): number {
    this.seed = (this.seed * 48271) % 2147483647;
    return this.seed / 2147483647;
  }

  raise<K extends keyof AfterEvents>(signal: K, event: AfterEventOf<K>): void {
    this.raised.push(() => (this.afterEvents[signal].deliver as (event: AfterEventOf<K>) => void)(event));
  }

  deliverEvents(): void {
    const { raised } = this;
    this.raised = [];
    for (const deliver of raised) {
      try {
        deliver();
      } catch (error) {
        this.onHandlerError(error);
      }
    }
  }

  /** Powers a place from the next tick on. */
  pulse(location: Vector3, ticks: number): void {
    this.pulses.push({ location, from: this.tick + 1, until: this.tick + 1 + ticks });
  }

  isPulsed({ x, y, z }: Vector3): boolean {
    return this.pulses.some(
      ({ location, from, until }) =>
        location.x === x && location.y === y && location.z === z && this.tick >= from && this.tick < until,
    );
  }

  runRules(): void {
    this.rules.each('tick', this);
    for (const entity of this.entities) entity.clearAway();
    this.entities = this.entities.filter(({ isValid }) => isValid);
    this.pulses = this.pulses.filter(({ until }) => until > this.tick);
  }

  /** Less than a whole tick passes within the same tick. */
  waitTicks(ticks: number): Promise<void> {
    const due = this.tick + Math.floor(ticks);
    if (due <= this.tick) return Promise.resolve();
    return new Promise((resume) => {
      this.waiting.push({ due, resume });
    });
  }

  /** Ends the tick; scripts that have waited long enough go on. */
  advance(): void {
    this.tick += 1;
    const due = this.waiting.filter((wait) => wait.due <= this.tick);
    this.waiting = this.waiting.filter((wait) => wait.due > this.tick);
    for (const { resume } of due) resume();
  }

  /** Leaves every waiting script where it is. */
  abandonWaiting(): void {
    this.waiting = [];
  }
}
