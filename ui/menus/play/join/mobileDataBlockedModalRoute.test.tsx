/*
 * Leaves the dialog by each of three texts and checks the path reached and whether mobile data was
 * allowed once.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { currentPath, showRoute } from '../../../../host/testing/showRoute';
import { hear, world } from '../../../../host/testing/showScreen';
import { MobileDataBlockedModalRoute } from './mobileDataBlockedModalRoute';

/**
 * Without parameters in it, one string serves as both pattern and address.
 */
const path = '/mobile-data-blocked-modal/show-modal';

test.each([
  ['Go back', '/before', false],
  ['Play once over mobile data', '/before', true],
  ['Change this in the settings', '/mobile-data-blocked-modal/links/settings-page', false],
])('"%s" leads to %s', async (text, expected, isAllowed) => {
  showRoute(path, MobileDataBlockedModalRoute, path);
  await hear(/^Mobile data/);
  await userEvent.click(page.getByText(text));
  // The buttons use a delayed click, so the path may change some time after it.
  await vi.waitFor(() => expect(currentPath()).toBe(expected));
  expect(world.read('zodired.options').useMobileDataOnce).toBe(isAllowed);
});
