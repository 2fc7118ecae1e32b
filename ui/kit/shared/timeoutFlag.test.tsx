/*
 * Drives the flag with fake timers through a load that ends in time and one that doesn't, with a
 * limit of 1500 milliseconds.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { useFacetMap } from '#runtime/facets/hooks';
import { createFacet, type Facet } from '#runtime/facets/values';
import { showWithEngine } from '../../../host/testing/showWithEngine';
import { useTimeoutFlag } from './timeoutFlag';

// Has to come before the render, for the countdown starts in an effect of the mounted component.
beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

const Flag = ({ watched }: { watched: Facet<boolean> }) => (
  <fast-text text={useFacetMap(String, [], [useTimeoutFlag(watched, 1500)])} />
);

test('a screen that loads too long is told so once, for good', () => {
  const isLoaded = createFacet({ initialValue: false });
  const box = showWithEngine(<Flag watched={isLoaded} />);
  const after = (milliseconds: number) => {
    vi.advanceTimersByTime(milliseconds);
    return box.textContent;
  };
  // One millisecond short of the limit; the load then ends, which clears the timer, so 5000 more
  // change nothing.
  after(1499);
  isLoaded.set(true);
  expect(after(5000)).toBe('false');
  isLoaded.set(false);
  // The count starts from zero again: the earlier 1499 aren't carried over, and the flag turns
  // with the 1500th.
  expect([after(1499), after(1)]).toEqual(['false', 'true']);
  // Loading late doesn't take the flag back.
  isLoaded.set(true);
  expect(after(0)).toBe('true');
});
