/*
 * Checks derived facets and the hooks built on them by feeding values into writable facets and
 * recording what comes out: delivered values, mapping calls, effect logs or the text on screen.
 * Tests of hooks render a small component into one shared `box`, change facets from outside and
 * read the result straight after, so delivery has to be synchronous. Expected arrays fix order and
 * counts, so an extra run fails just as a missing one does.
 */
import { useLayoutEffect } from 'react';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from '../renderer/render';
import { batch } from './batch';
import { Map, Mount, With } from './components';
import { strictEqualityCheck } from './equality';
import {
  useEffectUntilDone,
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetMemo,
  useFacetRef,
  useFacetUnwrap,
} from './hooks';
import { mapFacetsCached, mapFacetsLightweight, multiObserve } from './mapping';
import { createFacet, type Facet, NO_VALUE, type WritableFacet } from './values';

const box = document.createElement('div');
/**
 * Does nothing until the first `show`. Some tests unmount themselves and `afterEach` then calls
 * this again, so a second call has to be harmless.
 */
let unmount = () => {};
const show = (element: Parameters<typeof render>[0]) => {
  unmount = render(element, box);
};
afterEach(() => unmount());

const without = <T,>() => createFacet<T>({ initialValue: NO_VALUE });
const holding = <T,>(initialValue: T) => createFacet<T>({ initialValue });

test.each([
  ['lightweight', mapFacetsLightweight],
  ['cached', mapFacetsCached],
])('a %s derived facet waits for all inputs and maps once for each batch', (_name, map) => {
  const width = without<number>();
  const height = holding(2);
  const mapping = vi.fn((w: number, h: number) => (w < 0 ? NO_VALUE : w * h));
  const seen: number[] = [];
  const stop = map([width, height], mapping).observe((area) => seen.push(area));
  width.set(3);
  // Both inputs change but the mapping sees only (4, 5), giving 20; a run after the first set
  // would have added (4, 2) and 8.
  batch(() => {
    width.set(4);
    height.set(5);
  });
  // The mapping runs and answers `NO_VALUE`, so its calls grow by [-1, 5] while `seen` stays at
  // two values.
  width.set(-1);
  expect([seen, mapping.mock.calls]).toEqual([
    [6, 20],
    [
      [3, 2],
      [4, 5],
      [-1, 5],
    ],
  ]);
  stop();
  width.set(9);
  expect(seen).toHaveLength(2);
});

test('a cached facet nobody observes keeps its first answer until it has been observed', () => {
  const input = holding(1);
  const doubled = mapFacetsCached([input], (value) => value * 2);
  expect(doubled.get()).toBe(2);
  input.set(2);
  // The first `get` stored 2, and without an observer nothing tells the cached facet that its
  // input moved on.
  expect(doubled.get()).toBe(2);
  const seen: number[] = [];
  // The trailing call ends the observation at once. The listener first gets the stored 2, then 4
  // as the subscription reads the input, and 4 remains stored afterwards.
  doubled.observe((value) => seen.push(value))();
  expect([seen, doubled.get()]).toEqual([[2, 4], 4]);
});

test('an observation whose first value throws leaves nothing behind', () => {
  const fail = () => {
    throw new Error('broken');
  };
  const cleanup = vi.fn();
  const fed = createFacet<number>({
    initialValue: NO_VALUE,
    startSubscription: (update) => {
      // Delivers before the cleanup has been returned, yet a failing listener must still lead to
      // exactly one cleanup.
      update(1);
      return cleanup;
    },
  });
  const input = holding(1);
  expect(() => input.observe(fail)).toThrow('broken');
  expect(() => multiObserve(fail, [input, fed])).toThrow('broken');
  expect([cleanup.mock.calls.length, fed.get()]).toEqual([1, NO_VALUE]);
  // `fail` throws on any call, so this set passes quietly only if neither failed observation still
  // listens to `input`.
  input.set(2);
});

test('effects run once for each batch, clean up before the next run and at unmount', () => {
  const a = holding(1);
  const b = holding(1);
  const log: string[] = [];
  function Effects() {
    useFacetEffect(
      (x) => {
        log.push(`one ${x}`);
        return () => log.push(`end ${x}`);
      },
      [],
      [a],
    );
    useFacetEffect((x, y) => void log.push(`both ${x} ${y}`), [], [a, b]);
    // With no inputs there is nothing to observe, so the effect returns early and never runs.
    useFacetEffect(() => void log.push('never'), [], []);
    return null;
  }
  show(<Effects />);
  // The effect on `a` alone acts inside its notification, hence "end 1" and "one 2" come first.
  // The one with two inputs waits for the batch to end and never sees 2 with 1.
  batch(() => {
    a.set(2);
    b.set(2);
  });
  unmount();
  expect(log).toEqual(['one 1', 'both 1 1', 'end 1', 'one 2', 'both 2 2', 'end 2']);
});

test('an effect that changes its own input is still cleaned up', () => {
  const stage = holding(1);
  const ended: number[] = [];
  function Stages() {
    // The second input never changes; having two sends the effect through `multiObserve`.
    useFacetEffect(
      (current) => {
        // The next run can start before this one has returned its cleanup. That late cleanup must
        // neither be lost nor replace the newer one. Only stage 1 sets the input, which keeps this
        // from looping.
        if (current === 1) stage.set(2);
        return () => void ended.push(current);
      },
      [],
      [stage, holding(true)],
    );
    return null;
  }
  show(<Stages />);
  stage.set(3);
  unmount();
  expect(ended).toEqual([1, 2, 3]);
});

test('an effect for once per mount waits until it can act', () => {
  const stories = without<number>();
  const isLoading = holding(true);
  // Changes an input while the step is still running; the hook has to count as done already, or
  // the step would be entered again.
  const load = vi.fn(() => stories.set(10));
  function Stories() {
    useEffectUntilDone(
      (count, isBusy) => {
        if (!isBusy && count === 0) load();
        return !isBusy;
      },
      [],
      [stories, isLoading],
    );
    return null;
  }
  show(<Stories />);
  stories.set(0);
  expect(load).not.toHaveBeenCalled();
  isLoading.set(false);
  // Goes from 10 back to 0, which would meet the condition for loading again if the effect were
  // not done.
  stories.set(0);
  expect(load).toHaveBeenCalledTimes(1);
});

test('a callback reads the values of the moment, and does nothing without them', () => {
  const name = without<string>();
  let greet: (mark: string) => unknown = () => {};
  let greetOr: (mark: string) => unknown = () => {};
  function Greeter() {
    greet = useFacetCallback((value) => (mark: string) => value + mark, [], [name]);
    greetOr = useFacetCallback((value) => (mark: string) => value + mark, [], [name], 'nobody');
    return null;
  }
  show(<Greeter />);
  expect([greet('!'), greetOr('!')]).toEqual([NO_VALUE, 'nobody']);
  name.set('Ada');
  // The component has not rendered again: the same function computes from the input's value at the
  // time of the call.
  expect(greet('!')).toBe('Ada!');
});

test('unwrapping renders for changes only, also for a record changed in place', () => {
  const count = holding(1);
  const record = { lives: 3 };
  const player = holding(record);
  const renders = vi.fn();
  function Lives() {
    renders();
    const value = useFacetUnwrap(player);
    return `${useFacetUnwrap(count) as number} ${value === NO_VALUE ? '' : value.lives}`;
  }
  show(<Lives />);
  // Observing delivers the values already shown, which must not cause a second render.
  expect(renders).toHaveBeenCalledTimes(1);
  count.set(1);
  // The record keeps its identity, so comparing references would miss this change. Setting `count`
  // to 1 again adds no render, which leaves two in total.
  record.lives = 2;
  player.set(record);
  expect([box.textContent, renders.mock.calls.length]).toEqual(['1 2', 2]);
});

test.each([
  ['the default check', undefined],
  ['a check of its own', strictEqualityCheck],
])('with %s, a value set between render and effects is not lost', (_name, check) => {
  const value = holding('old');
  const Show = () => useFacetUnwrap(value, check) as string;
  function Setter() {
    useLayoutEffect(() => value.set('new'), []);
    return null;
  }
  // Order matters: layout effects of earlier siblings run first, so `value` is already "new" when
  // `Show`, rendered with "old", begins to observe.
  show([<Setter key="a" />, <Show key="b" />]);
  expect(box.textContent).toBe('new');
});

test('Mount, With and Map follow their facets', () => {
  // Without a value neither `Mount` shows its children, not even the one waiting for false.
  const open = without<boolean>();
  const owner = holding<{ name: string } | null>(null);
  const items = holding(['a', 'b']);
  const Name = ({ data }: { data: Facet<{ name: string }> }) => (
    <fast-text text={useFacetMap((value) => value.name, [], [data])} />
  );
  const mounted = vi.fn();
  function Item({ item }: { item: Facet<string> }) {
    useLayoutEffect(() => mounted(), []);
    return <fast-text text={item} />;
  }
  show(
    <>
      <Mount when={open}>open </Mount>
      <Mount when={open} condition={false}>
        closed{' '}
      </Mount>
      <With data={owner}>{(data) => <Name data={data} />}</With>
      <Map array={items}>
        {(item, index, length) => [`${index + 1}/${length}`, <Item key="i" item={item} />]}
      </Map>
    </>,
  );
  expect(box.textContent).toBe('1/2a2/2b');
  open.set(false);
  owner.set({ name: 'Ada ' });
  items.set(['c', 'b', 'd']);
  // Three mounts for five items shown over time: the first two components stay and get "c" and "b"
  // through their facets, and only "d" mounts anew.
  expect([box.textContent, mounted.mock.calls.length]).toEqual(['closed Ada 1/3c2/3b3/3d', 3]);
  open.set(true);
  owner.set(null);
  items.set([]);
  expect(box.textContent).toBe('open ');
});

test('a reference and a memo follow a facet without rendering', () => {
  const value: WritableFacet<number> = without();
  let ref = { current: 0 };
  const mapping = vi.fn((x: number) => x * 2);
  function Reader() {
    ref = useFacetRef(value, 7);
    const doubled = useFacetMemo(mapping, [], [value]);
    return [<fast-text key="1" text={doubled} />, <fast-text key="2" text={doubled} />];
  }
  show(<Reader />);
  expect(ref.current).toBe(7);
  value.set(4);
  // Two elements observe `doubled`, yet 4 is mapped to 8 once; `useFacetMap` would have run the
  // mapping for each observer.
  expect([ref.current, box.textContent, mapping.mock.calls.length]).toEqual([4, '88', 1]);
});
