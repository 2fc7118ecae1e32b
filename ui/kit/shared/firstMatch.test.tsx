/*
 * Leads one mounted screen through the states of two conditions and checks which panel it shows
 * after each change.
 */
import { expect, test } from 'vitest';
import { createFacet, NO_VALUE } from '#runtime/facets/values';
import { find, showScreen } from '../../../host/testing/showScreen';
import { FirstMatch } from './firstMatch';

test('a screen shows the panel of the first condition that holds, once all are known', () => {
  const isOffline = createFacet({ initialValue: false });
  // Without a value at first, so the screen stays empty although the other condition is already
  // known to be false.
  const hasFailed = createFacet<boolean>({ initialValue: NO_VALUE });
  showScreen(
    <fast-div id="screen">
      <FirstMatch
        cases={[
          [isOffline, 'Offline'],
          [hasFailed, 'Failed'],
        ]}
      >
        Content
      </FirstMatch>
    </fast-div>,
  );
  const shown = () => find('#screen').textContent;
  expect(shown()).toBe('');
  hasFailed.set(true);
  expect(shown()).toBe('Failed');
  // Both conditions hold now, and the earlier case wins.
  isOffline.set(true);
  expect(shown()).toBe('Offline');
  // With both known and false, no case matches and the children are shown.
  isOffline.set(false);
  hasFailed.set(false);
  expect(shown()).toBe('Content');
});
