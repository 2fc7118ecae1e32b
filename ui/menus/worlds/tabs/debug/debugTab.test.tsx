/*
 * Checks in a browser that the spawn biome shown can differ from the one stored. The dimension is
 * changed through the real debug tab, and the shared settings are read beside the dropdown.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { find, world } from '../../../../../host/testing/showScreen';
import { showWorldTab } from '../../../../../host/testing/showWorldTab';
import { DebugTab } from './debugTab';

test('another dimension shows its first biome, and leaves the chosen one until the player chooses', async () => {
  showWorldTab(<DebugTab />);
  const settings = () => world.read('zodired.debugSettings');
  // Switching the default spawn biome off comes first, since the dimension toggles are disabled
  // while it is on.
  await userEvent.click(page.getByText('Default spawn biome', { exact: true }));
  await userEvent.click(page.getByText('Nether', { exact: true }));
  const dropdown = () => find('.toggle-inner-wrapper');
  await vi.waitFor(() => expect(dropdown().textContent).toBe('Ash fields'));
  // The dropdown already reads 'Ash fields', but the stored id is still 1: the fallback is for
  // display.
  expect(settings().spawnBiomeId).toBe(1);
  await userEvent.click(dropdown());
  // Picking the entry that is already shown must still count as a choice, and it writes id 3.
  await userEvent.click(page.elementLocator(find('.modal-menu-content')).getByText('Ash fields'));
  await vi.waitFor(() => expect(settings().spawnBiomeId).toBe(3));
});
