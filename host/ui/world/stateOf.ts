import type { FacetName, FacetValues } from '#runtime/catalogue/facetValues';
import type { World } from './world';

/** What every enum of the game for long work begins with, under names of its own. */
const IDLE = 0;
const RUNNING = 1;
const DONE = 2;

type NumberMember<T> = { [K in keyof T]-?: NonNullable<T[K]> extends number ? K : never }[keyof T];

/** The newest work on the members of each record, by their names. */
const newestWork = new WeakMap<object, Record<string, object>>();

/** How the game's own code changes one record, or a part of it, and shows long work in it. */
export function stateOf<N extends FacetName, T = FacetValues[N]>(
  world: World,
  name: N,
  find: (record: FacetValues[N]) => T | undefined = (record) => record as unknown as T,
) {
  const set = (members: Partial<T>) =>
    world.change(name, () => Object.assign(find(world.read(name)) ?? {}, members));

  const begin = (now: Partial<T>) => {
    const record = find(world.read(name)) ?? {};
    const works = Object.fromEntries(Object.keys(now).map((key) => [key, now]));
    newestWork.set(record, { ...newestWork.get(record), ...works });
  };
  /** Whether what the work has set is unchanged, also by newer work that sets the same. */
  const isGoingOn = (now: Partial<T>) => {
    const record = find(world.read(name)) ?? ({} as Partial<T>);
    return Object.entries(now).every(
      ([key, value]) => record[key as keyof T] === value && newestWork.get(record)?.[key] === now,
    );
  };

  /** Sets some members now and others when the work is done, unless the first were changed meanwhile. */
  const work = (now: Partial<T>, atEnd: () => Partial<T>, steps = 1) => {
    begin(now);
    set(now);
    world.later(steps, () => {
      if (isGoingOn(now)) set(atEnd());
    });
  };

  return {
    set,
    work,
    /** The same, while a member grows from 0 to 1. */
    grow(now: Partial<T>, member: NumberMember<T>, atEnd: () => Partial<T>, steps = 3) {
      const PARTS = 10;
      const goOn = (done: number) => {
        if (done > 0 && !isGoingOn(now)) return;
        set(
          done < PARTS
            ? ({ ...now, [member]: done / PARTS } as Partial<T>)
            : ({ [member]: 1, ...atEnd() } as Partial<T>),
        );
        if (done < PARTS) world.later(steps / PARTS, () => goOn(done + 1));
      };
      begin(now);
      goOn(0);
    },
    /** Takes a member through the stages of long work; the outcome may name another last stage. */
    run: (member: NumberMember<T>, outcome: () => Partial<T> = () => ({}), steps?: number) =>
      work({ [member]: RUNNING } as Partial<T>, () => ({ [member]: DONE, ...outcome() }), steps),
    clear: (member: NumberMember<T>, ...outcomes: (keyof T)[]) =>
      set(Object.fromEntries([[member, IDLE], ...outcomes.map((key) => [key, null])]) as Partial<T>),
  };
}
