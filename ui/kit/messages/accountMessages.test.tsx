/*
 * Mounts the messages for missing internet, console guests and multiplayer restrictions in a fake
 * world, then checks the text on screen and the calls that the clicked buttons lead to. The
 * account in the sign-in test works as a small state machine: its two methods write a result back
 * into the world, and the modals follow that result.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { HelpLink, PlatformSignInResult } from '#runtime/catalogue/enums';
import type { UserAccountData } from '#runtime/catalogue/players';
import { createFacet } from '#runtime/facets/values';
import { pressGamepad, showScreen, world } from '../../../host/testing/showScreen';
import { GuestAccountMessage, GuestAccountPlatform } from './accountMessages';
import type { EmptyStateButton } from './emptyStateMessage';
import { NoInternetMessage } from './loadingMessages';
import { MultiplayerPermissionMessage } from './multiplayerMessages';

const panel = () => document.querySelector('.empty-state-wrapper')?.textContent;

test('without internet, a title and a button come only if they are given', () => {
  // Both are facets, so the set calls below change the mounted message without a second
  // showScreen.
  const title = createFacet({ initialValue: '' });
  const button = createFacet<EmptyStateButton | null>({ initialValue: null });
  showScreen(<NoInternetMessage title={title} text="No friends" button={button} />);
  // textContent joins the parts with nothing between them, hence the missing space after the
  // title.
  expect(panel()).toBe('No internet connectionNo friends');
  title.set('Offline');
  button.set({ text: 'Retry' });
  expect(panel()).toBe('OfflineNo friendsRetry');
});

test('a guest of a console signs in to its network, and is told if that fails', async () => {
  const account = {
    signInPlatformNetworkTaskResult: PlatformSignInResult.Anonymous,
    // Names setResult before its declaration; that works because the arrow runs only after the
    // click, when the constant is initialised.
    signInToPlatformNetwork: () => setResult(PlatformSignInResult.ConnectionFailed),
    resetSignInPlatformNetwork: () => setResult(PlatformSignInResult.Anonymous),
  } as unknown as UserAccountData;
  const setResult = (result: PlatformSignInResult) =>
    world.change('zodired.userAccount', (state) => {
      state.signInPlatformNetworkTaskResult = result;
    });
  // Gives undefined while no modal is in the document, which is how the assertions below state
  // that it has closed.
  const dialog = () => document.querySelector('.modal')?.textContent;
  showScreen(<GuestAccountMessage context={GuestAccountPlatform.Nintendo} />, {
    'zodired.userAccount': account,
  });
  await userEvent.click(page.getByTestId('log-in-to-network-button'));
  await vi.waitFor(() => expect(dialog()).toContain("couldn't sign you in"));
  // Dismissing the failure has to call resetSignInPlatformNetwork, so the result must be back at
  // Anonymous afterwards.
  pressGamepad('A');
  await vi.waitFor(() => expect(dialog()).toBeUndefined());
  expect(world.read('zodired.userAccount').signInPlatformNetworkTaskResult).toBe(
    PlatformSignInResult.Anonymous,
  );
  // These results are written without a click: NotConnected brings up a dialog of its own, and
  // UserBanned brings up none.
  setResult(PlatformSignInResult.NotConnected);
  expect(dialog()).toContain('No internet connection');
  setResult(PlatformSignInResult.UserBanned);
  expect(dialog()).toBeUndefined();
});

// The same parental variant leads to the system dialog on ZELL but to a help page on DOV32, where
// the variant decides which page.
test.each([
  [Platform.ZELL, 'parental', 'system dialog'],
  [Platform.DOV32, 'parental', HelpLink.ParentPermissionHelpPage],
  [Platform.DOV32, 'online', HelpLink.TroubleshootingMultiplayerDisabled],
] as const)('platform %d explains a "%s" restriction', async (platform, variant, expected) => {
  // Both ways out write into this one array, so comparing it with a single entry also fails if the
  // other way was taken too.
  const opened: unknown[] = [];
  showScreen(<MultiplayerPermissionMessage variant={variant} />, {
    'zodired.userAccount': {
      updateMultiplayerPrivilegeUsingSystemModal: () => opened.push('system dialog'),
    } as unknown as UserAccountData,
    'zodired.webBrowserFacet': { openLink: (link) => opened.push(link), openLinkWithParams() {} },
  });
  world.change('core.deviceInformation', (device) => {
    device.platform = platform;
  });
  await userEvent.click(page.getByTestId('help-button'));
  await vi.waitFor(() => expect(opened).toEqual([expected]));
});
