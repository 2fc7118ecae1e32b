/*
 * Checks that ShowWhile mounts and removes a dialog with its facet, and that the dialog belongs to
 * the screen that opened it.
 */
import { expect, test, vi } from 'vitest';
import { createFacet } from '#runtime/facets/values';
import { hear, showScreen, world } from '../../../host/testing/showScreen';
import { ProgressSpinnerModal } from './progressSpinnerModal';
import { ShowWhile } from './showWhile';

const isDialogShown = () => document.querySelector('.modal') !== null;

test('a dialog stands while its condition holds, and does not cover other screens', async () => {
  const isRunning = createFacet({ initialValue: false });
  showScreen(
    <ShowWhile is={isRunning}>
      <ProgressSpinnerModal.Component />
    </ShowWhile>,
  );
  expect(isDialogShown()).toBe(false);
  isRunning.set(true);
  expect(isDialogShown()).toBe(true);
  await hear('One moment... . Dialog');
  const { history } = world.read('core.router');
  // The condition still holds here: the dialog goes only because another screen was entered, and
  // goBack brings it back without a new set.
  history.push('/elsewhere');
  await vi.waitFor(() => expect(isDialogShown()).toBe(false));
  history.goBack();
  await vi.waitFor(() => expect(isDialogShown()).toBe(true));
  isRunning.set(false);
  expect(isDialogShown()).toBe(false);
});
