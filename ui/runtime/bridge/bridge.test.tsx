/*
 * Drives the bridge from both ends: testEngine plays the game's side by setting facets, answering
 * queries and sending events, while the tests use the page's side and then compare what arrived
 * with what the page sent. The feeds, the fallbacks and the last press live in module variables,
 * so they outlast a test. That is why tests stop their subscriptions, put back an empty press and
 * use names whose leftovers do not disturb the next test. Most expectations are synchronous, since
 * the engine answers within the call unless answersLater is set.
 */
import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { sentByPage, sentEvents, testEngine } from '../../../host/testing/engine';
import {
  SharedFacetDriverProvider,
  sharedDynamicSelector,
  sharedFacet,
  useSharedFacet,
} from '../facets/sharedFacets';
import { type Facet, NO_VALUE } from '../facets/values';
import { render } from '../renderer/render';
import { onEngineEvent } from './engineBinding';
import { getCommand } from './hostCommands';
import { setLastPress } from './lastPress';
import { QueryCacheProvider, queryFacetDriver, queryId, queryKeyText, useQuery } from './queries';
import { sharedFacetDriver } from './sharedFacetDriver';

/**
 * One element for all rendering tests; each of them unmounts, so the next starts with an empty
 * box.
 */
const box = document.createElement('div');
beforeEach(() => {
  // Emptied in place: the import is a binding to one array, which a test cannot replace with a new
  // one.
  sentEvents.length = 0;
});
afterEach(() => {
  // Only the parametrized test sets this. The others expect the answer before the observing call
  // returns.
  testEngine.answersLater = false;
  vi.restoreAllMocks();
});

// Runs once with answers inside the request and once with answers after it, as the driver must
// cope with both.
describe.each([false, true])('shared facets, engine answers later: %s', (answersLater) => {
  test('one request and one release for all users of a name', async () => {
    testEngine.answersLater = answersLater;
    testEngine.setFacet('a', { name: 'Ada' });
    const seen: unknown[] = [];
    const first = sharedFacetDriver('a', (value) => seen.push(value));
    await vi.waitFor(() => expect(seen).toHaveLength(1));
    const second = sharedFacetDriver('a', (value) => seen.push(value));
    // The second user is told from the cache before its call returns, so two values stand against
    // a single request.
    expect([seen.length, sentByPage('facet:request')]).toEqual([2, [['a', 'a', {}]]]);
    first();
    expect(sentByPage('facet:discard')).toEqual([]);
    second();
    expect(sentByPage('facet:discard')).toEqual([['a']]);
    // The release has also dropped the cached value, so this user counts as a first one again and
    // causes the second request.
    sharedFacetDriver('a', () => {})();
    expect(sentByPage('facet:request')).toHaveLength(2);
  });
});

// The order matters: the fallback is kept by name for the life of the module, so the plain report
// has to be tested before a fallback is given.
test('an unknown facet is reported, or replaced for good by a fallback', () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  sharedFacetDriver('unknown', () => {})();
  expect(warn).toHaveBeenCalledWith('Error "activate-facet-not-found" while using facet unknown');
  const seen: unknown[] = [];
  sharedFacetDriver('unknown', (value) => seen.push(value), 'spare')();
  // Forgets the request and the release of the user before, so that an empty list proves the next
  // user never reaches the engine.
  sentEvents.length = 0;
  sharedFacetDriver('unknown', (value) => seen.push(value))();
  expect([seen, sentEvents]).toEqual([['spare', 'spare'], []]);
});

test('components share a facet and its selectors; without an engine it has no value', () => {
  const players = sharedFacet<{ id: number; name: string }[]>('players');
  // Both components ask for id 2 and must get the same facet object; the set below would otherwise
  // hold two.
  const nameOf = sharedDynamicSelector((id: number) => [
    (all) => all.find((player) => player.id === id)?.name ?? '',
    [players],
  ]);
  const seen = new Set<Facet<unknown>>();
  function Name() {
    const name = useSharedFacet(nameOf(2));
    seen.add(name);
    return <fast-text text={name} />;
  }
  testEngine.setFacet('players', [{ id: 2, name: 'Ada' }]);
  // Rendered without a provider and unmounted at once: nothing may be requested from the engine.
  render([<Name key="a" />], box)();
  expect(sentEvents).toEqual([]);
  // The facet seen without a driver must not count in the size checked below.
  seen.clear();
  const unmount = render(
    <SharedFacetDriverProvider value={sharedFacetDriver}>
      <Name />
      <Name />
    </SharedFacetDriverProvider>,
    box,
  );
  // Two components show the name, yet there is one facet object and one request.
  expect([box.textContent, seen.size, sentByPage('facet:request').length]).toEqual(['AdaAda', 1, 1]);
  unmount();
  expect(sentByPage('facet:discard')).toEqual([['players']]);
});

test('who cannot use a value of the game keeps the last one; the others and the game go on', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  const world = sharedFacet<{ owner: { name: string } }>('world')(sharedFacetDriver);
  const seen: unknown[] = [];
  const stops = [
    world.observe((value) => seen.push(value.owner.name.length)),
    world.observe((value) => seen.push(value.owner.name)),
    world.observe((value) => seen.push(value)),
  ];
  // The first record suits all three observers. Each {} makes the first two throw, as owner is
  // undefined, while the third still receives it. The second {} shows that a repeated failure is
  // not reported again. The null reaches nobody, or the third observer would have added a sixth
  // entry.
  for (const value of [{ owner: { name: 'Ada' } }, {}, {}, null]) testEngine.setFacet('world', value);
  expect(seen).toEqual([3, 'Ada', { owner: { name: 'Ada' } }, {}, {}]);
  // each of the two, once
  expect(error.mock.calls).toEqual(Array(2).fill(['While using facet world:', expect.any(TypeError)]));
  // For a shared facet null means that there is no value, unlike for a query, as the next test
  // shows.
  expect(world.get()).toBe(NO_VALUE);
  for (const stop of stops) stop();
});

test('null is a value of a query', () => {
  testEngine.setQuery('held item', () => null);
  // Made by the driver directly, without the provider's cache, so the test picks the id itself.
  const item = queryFacetDriver('held item', [], 1);
  const seen: unknown[] = [];
  const stop = item.observe((value) => seen.push(value));
  expect([seen, item.get()]).toEqual([[null], null]);
  stop();
});

test('an answer to a query comes after what the last press has begun', () => {
  testEngine.setQuery('held item', () => 'coal');
  const seen: unknown[] = [];
  setLastPress(() => seen.push('pressed'));
  // Observing subscribes, and the answer comes within that call. It first completes the press and
  // only then reaches the observer, hence 'pressed' before 'coal'.
  queryFacetDriver('held item', [], 1).observe((value) => seen.push(value))();
  setLastPress(() => {});
  expect(seen).toEqual(['pressed', 'coal']);
});

test('a press that fails keeps no news from the page', () => {
  testEngine.setFacet('a', 1);
  const seen: unknown[] = [];
  const stop = sharedFacetDriver('a', (value) => seen.push(value));
  setLastPress(() => {
    throw new Error('no such command');
  });
  // The error still travels up to the sender of the news, but the value is handed on before that,
  // so 2 is in the list below.
  expect(() => testEngine.setFacet('a', 2)).toThrow('no such command');
  setLastPress(() => {});
  stop();
  expect(seen).toEqual([1, 2]);
});

// Both listeners share one event name, so ending the first must remove that very handler and not
// the whole event.
test('an engine listener ends alone', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  const stop = onEngineEvent('x', first);
  onEngineEvent('x', second);
  stop();
  testEngine.send('x', 1, 2);
  expect([first.mock.calls, second.mock.calls]).toEqual([[], [[1, 2]]]);
});

// For 'abc' the steps are 97, then 98 + 97 * 31 = 3105, then 99 + 3105 * 31 = 96354. The ids above
// 4294967296 would come out differently if the whole sum were cut to 32 bits, and the last two
// rows show that swapped parameters give another id.
test.each([
  ['abc', [], 96354],
  ['zodiredGameplayUIProfile', [], 3911614968],
  ['zodiredGameplayContainerItemQuery', [7, 29], 8324424697],
  ['zodiredGameplayContainerItemQuery', [29, 7], 8324287117],
])('query id of %s %j', (name, parameters, id) => {
  expect(queryId(queryKeyText(name, parameters))).toBe(id);
});

test('equal queries share one subscription, which can end and start again', () => {
  testEngine.setQuery('slot', (container: number, slot: number) => container * 100 + slot);
  // Container 7 with slot 1 gives 701 and with slot 2 gives 702, so the text tells which query fed
  // which place.
  const Slot = ({ slot }: { slot: number }) => <fast-text text={useQuery<number>('slot', 7, slot)} />;
  const page = (...slots: number[]) => (
    <QueryCacheProvider driver={queryFacetDriver}>
      {slots.map((slot, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: each place stays
        <Slot key={index} slot={slot} />
      ))}
    </QueryCacheProvider>
  );
  const unmount = render(page(1, 1, 2), box);
  expect(box.textContent).toBe('701701702');
  // The first argument is the id and is cut off. Three places make two subscriptions, because slot
  // 1 is asked for twice.
  expect(sentByPage('query:subscribe/slot').map(([, ...parameters]) => parameters)).toEqual([
    [7, 1],
    [7, 2],
  ]);
  // A new answer alone changes nothing on the page; the update sent next carries it to all three
  // places.
  testEngine.setQuery('slot', () => 5);
  testEngine.updateQueries();
  expect(box.textContent).toBe('555');
  unmount();
  // One for each distinct query, not one for each place.
  expect(sentByPage('query:unsubscribe')).toHaveLength(2);
});

test('a missing command is reported and harmless; a present one gets its record as receiver', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  window.__commands__ = {
    group: {
      add: {
        id: 3,
        // A method rather than an arrow function, since bind cannot give an arrow function another
        // receiver. With id 3 and the argument 4 it returns 7.
        callable(this: { id: number }, a: number) {
          return this.id + a;
        },
      },
      off: { id: 0, callable: () => 1 },
    },
  };
  expect(getCommand('group', 'add')(4)).toBe(7);
  // The id 0 counts as missing although there is a callable: one message comes from the lookup and
  // one from the call. The lookup in 'nowhere' is not followed by a call and so adds a single
  // message.
  getCommand('group', 'off')();
  getCommand('nowhere', 'add');
  expect(error.mock.calls.flat()).toEqual([
    'Command not found: group.off',
    'Cannot call function missing on window: off',
    'Command not found: nowhere.add',
  ]);
});
