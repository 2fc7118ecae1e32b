import type { FacetName, FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import type { World } from './world';

const DURATION_MS = 1000;

/** What every enum of the game for long work begins with, under names of its own. */
const IDLE = 0;
const RUNNING = 1;
const DONE = 2;

type StageMember<T> = { [K in keyof T]-?: T[K] extends number ? K : never }[keyof T];

/** How the game's own code changes one record, or a part of it, and shows long work in it. */
export function stateOf<N extends FacetName, T = FacetValues[N]>(
  world: World,
  name: N,
  find: (record: FacetValues[N]) => T | undefined = (record) => record as unknown as T,
) {
  const set = (members: Partial<T>) =>
    world.change(name, () => Object.assign(find(world.read(name)) ?? {}, members));

  /** Sets some members now and others a second later, unless the first were changed meanwhile. */
  const work = (now: Partial<T>, atEnd: () => Partial<T>) => {
    set(now);
    setTimeout(() => {
      const record = find(world.read(name));
      if (record && Object.entries(now).every(([key, value]) => record[key as keyof T] === value))
        set(atEnd());
    }, DURATION_MS);
  };

  return {
    set,
    work,
    /** Takes a member through the stages of long work; what comes out of it stands beside it. */
    run: (member: StageMember<T>, outcome: () => Partial<T> = () => ({})) =>
      work({ [member]: RUNNING } as Partial<T>, () => ({ ...outcome(), [member]: DONE })),
    clear: (member: StageMember<T>, ...outcomes: (keyof T)[]) =>
      set(Object.fromEntries([[member, IDLE], ...outcomes.map((key) => [key, null])]) as Partial<T>),
  };
}
