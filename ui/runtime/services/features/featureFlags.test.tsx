/*
 * Renders one screen that records the answers of both flag hooks at every render, so that values
 * and the number of renders can be checked.
 */
import { expect, test, vi } from 'vitest';
import { testEngine } from '../../../../host/testing/engine';
import { showWithEngine } from '../../../../host/testing/showWithEngine';
import { useFacetUnwrap } from '../../facets/hooks';
import { FeatureFlagsDriver, useFeatureFlag } from './featureFlags';
import { useVelkorFeatureFlag } from './velkorFeatureFlag';

test('every flag is off until the game lists it', () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const seen: unknown[] = [];
  function Screen() {
    const isHubShown = useFacetUnwrap(useVelkorFeatureFlag('velkors_hub'));
    seen.push([useFeatureFlag('zodired.parties'), isHubShown === true]);
    return null;
  }
  showWithEngine(
    <FeatureFlagsDriver>
      <Screen />
    </FeatureFlagsDriver>,
  );
  expect(seen.splice(0)).toEqual([[false, false]]);
  // Differs from the real name only in its capitals, which must not switch the flag on.
  const flags = ['Zodired.Parties'];
  testEngine.setFacet('core.featureFlags', { flags });
  // a page has flags everywhere: the same ones again must not draw it anew
  const { length } = seen;
  testEngine.setFacet('core.featureFlags', { flags });
  expect(seen.length).toBe(length);
  testEngine.setFacet('zodired.velkorsFeatureFlags', { flags: ['velkors_hub'] });
  expect(seen.at(-1)).toEqual([false, true]);
  // The array sent before is changed in place; the driver notices because it compares with its own
  // copy.
  flags.push('zodired.parties');
  testEngine.setFacet('core.featureFlags', { flags });
  expect(seen.at(-1)).toEqual([true, true]);
  // The record was emptied above, so this is the render caused by 'Zodired.Parties'.
  expect(seen[0]).toEqual([false, false]);
});
