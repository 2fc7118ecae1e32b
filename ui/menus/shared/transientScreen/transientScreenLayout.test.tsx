/*
 * Checks that the B button of a gamepad leaves the screen only when `disableBackButton` is
 * explicitly false.
 */
import { expect, test } from 'vitest';
import { Button } from '#controls/button/button';
import { pressGamepad, showScreen, world } from '../../../../host/testing/showScreen';
import { TransientScreenLayout } from './transientScreenLayout';

// The push below makes two entries: two left means that B did nothing, one that it went back.
test.each([
  [undefined, 2],
  [false, 1],
])('with disableBackButton %s B leaves %i entries', (disableBackButton, entries) => {
  showScreen(
    <TransientScreenLayout.Root title="Join" disableBackButton={disableBackButton}>
      <TransientScreenLayout.Footer>
        <Button>Go on</Button>
      </TransientScreenLayout.Footer>
    </TransientScreenLayout.Root>,
  );
  const { history } = world.read('core.router');
  history.push('/screen');
  pressGamepad('B');
  expect(history.list).toHaveLength(entries);
});
