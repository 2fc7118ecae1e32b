/*
 * Checks the velkor and message selectors and the comparison of versions without a running game.
 * The `select` helper feeds a selector from a plain object of facet values and hands back what it
 * selected, so each case supplies just the facets it needs.
 */
import { expect, test } from 'vitest';
import type { SharedFacetDefinition, SharedFacetDriver } from '../facets/sharedFacets';
import { NO_VALUE } from '../facets/values';
import type { FacetName } from './facetValues';
import { compareVersions } from './gameOptions';
import { MessagingStatus } from './messages';
import {
  messageByIdSelector,
  ownedUnpairedVelkorWorldsSelector,
  ownedVelkorWorldsSelector,
  reportDismissSelector,
} from './selectors';

/**
 * The driver answers during the subscription itself, so the observer has run before the function
 * returns. A facet that is not in `values` delivers nothing, which leaves the result at NO_VALUE.
 */
function select<T>(selector: SharedFacetDefinition<T>, values: Partial<Record<FacetName, unknown>>) {
  const driver: SharedFacetDriver = (name, onChange) => {
    if (name in values) onChange(values[name as FacetName] as never);
    return () => {};
  };
  let selected: T | typeof NO_VALUE = NO_VALUE;
  // The call at the end unsubscribes at once, as only the synchronous value is wanted.
  selector(driver).observe((value) => {
    selected = value;
  })();
  // TypeScript does not follow the assignment inside the callback and would still take `selected`
  // for NO_VALUE without the cast.
  return selected as T | typeof NO_VALUE;
}

test('the worlds that the player owns and can still use', () => {
  const entry = (id: number, isOwner: boolean, isInitialized: boolean, expired: boolean) => ({
    isOwner,
    world: { id, isInitialized, expired },
  });
  const velkors = [
    entry(1, true, true, false),
    entry(2, false, true, false),
    entry(3, true, false, false),
    entry(4, true, true, true),
    entry(5, true, true, false),
  ];
  // Entries 2, 3 and 4 each fail exactly one condition, so dropping any of the three from the
  // filter breaks this expectation.
  expect(select(ownedVelkorWorldsSelector, { 'zodired.velkorsListFacet': { velkors } })).toEqual([
    velkors[0]?.world,
    velkors[4]?.world,
  ]);
  expect(select(ownedUnpairedVelkorWorldsSelector, { 'zodired.unpairedVelkorsListFacet': {} })).toEqual([]);
  expect(select(ownedVelkorWorldsSelector, {})).toBe(NO_VALUE);
});

test('a message by its id, and its dismissal sent through the record of the game', () => {
  const dismissed: unknown[] = [];
  const service = {
    status: MessagingStatus.LOADING,
    data: { messages: [{ id: 'a' }, { id: 'b' }] },
    reportDismiss(...ids: string[]) {
      // Recording `this` proves that the selected function still runs on the service.
      dismissed.push([this, ...ids]);
    },
  };
  const values = { 'zodired.playermessagingservice': service };
  expect(select(messageByIdSelector('b'), values)).toEqual({ isLoaded: false, message: { id: 'b' } });
  expect(select(messageByIdSelector('c'), values)).toEqual({ isLoaded: false, message: undefined });
  const dismiss = select(reportDismissSelector, values);
  if (dismiss !== NO_VALUE) dismiss('b', '1');
  expect(dismissed).toEqual([[service, 'b', '1']]);
});

test.each([
  ['1.21.0.3', '1.20.9.9', 1],
  ['1.21.0.3', '1.21.0.3', 0],
  ['1.21.0.3', '1.21.1.0', -1],
  ['1.21.0.3', '1.21.0.5', -2],
])('version %s against %s gives %i', (a, b, difference) => {
  const version = (text: string) => {
    const [major = 0, minor = 0, patch = 0, revision = 0] = text.split('.').map(Number);
    return { major, minor, patch, revision };
  };
  expect(compareVersions(version(a), version(b))).toBe(difference);
});
