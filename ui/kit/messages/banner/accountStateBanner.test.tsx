/*
 * Checks first which banner type follows from the facts of an account and the platform, then
 * follows a mounted banner from its text through a click to the log-in route and the telemetry
 * event.
 */
import { expect, test, vi } from 'vitest';
import { page, userEvent } from 'vitest/browser';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { DenyReason } from '#runtime/catalogue/enums';
import type { UserAccountData } from '#runtime/catalogue/players';
import { showScreen, world } from '../../../../host/testing/showScreen';
import { AccountStateBanner } from './accountStateBanner';
import { accountStateBannerType } from './accountStateBannerType';
import { AccountStateBannerLocation } from './bannerPlaces';

/** Facts by their letters: logged in with Orvanta, signed in to the console's network, premium, denied. */
const account = (facts: string) =>
  ({
    isLoggedInWithOrvantaAccount: facts.includes('O'),
    isSignedInPlatformNetwork: facts.includes('N'),
    hasPremiumNetworkAccess: facts.includes('P'),
    userPermissions: { multiplayer: { denyReasons: facts.includes('D') ? [DenyReason.ZellLive] : [] } },
  }) as unknown as UserAccountData;

// The types stand for a Nintendo console, a PlayStation and a computer, in that order. The rows
// fix which state wins on a console: a missing sign-in or log-in comes before a denial (OD, ND),
// and a denial before a missing subscription (OND). On the computer only a denial for a logged-in
// account changes the result. ONP lacks nothing and still gives not-signed-in, which is thus the
// fallback too.
test.each([
  ['O', 'platform-guest-nintendo', 'platform-guest-playstation', 'not-signed-in'],
  ['OD', 'platform-guest-nintendo', 'platform-guest-playstation', 'multiplayer-disabled'],
  ['NP', 'ora-guest-with-premium-nintendo', 'ora-guest-with-premium-playstation', 'not-signed-in'],
  ['ND', 'ora-guest-nintendo', 'ora-guest-playstation', 'not-signed-in'],
  ['OND', 'multiplayer-disabled', 'multiplayer-disabled', 'multiplayer-disabled'],
  ['ON', 'no-premium-subscription-nintendo', 'no-premium-subscription-playstation', 'not-signed-in'],
  ['ONP', 'not-signed-in', 'not-signed-in', 'not-signed-in'],
  ['', 'not-signed-in', 'not-signed-in', 'not-signed-in'],
])('an account with "%s" on two consoles and a computer', (facts, ...types) => {
  const platforms = [Platform.NX_TV, Platform.PS5, Platform.DOV32];
  expect(platforms.map((platform) => accountStateBannerType(account(facts), platform))).toEqual(types);
});

// Both rows show the same text through different banners. With NP it is the guest banner, which
// tells the log-in PlayScreen wherever it stands; without facts it is the warning, which tells it
// VelkorsPlanPicker.
test.each([
  ['NP', 'Log in to play on Velkors.', 'PlayScreen'],
  ['', 'Log in to play on Velkors.', 'VelkorsPlanPicker'],
])('the way to the log-in from the plan picker, for "%s" on a console', async (facts, text, place) => {
  const fireEventButtonPressed = vi.fn();
  showScreen(<AccountStateBanner tab={AccountStateBannerLocation.VelkorsPlanPicker} />, {
    'zodired.userAccount': account(facts),
  });
  world.change('core.deviceInformation', (device) => {
    device.platform = Platform.PS5;
  });
  // The spy has to be in place before the click, as the press is recorded at once.
  world.change('zodired.telemetry', (telemetry) => {
    telemetry.fireEventButtonPressed = fireEventButtonPressed;
  });
  expect(document.querySelector('.banner')?.textContent).toBe(`${text}Log in`);
  await userEvent.click(page.getByText('Log in', { exact: true }));
  // A single entry shows that the log-in replaced the starting one and was not added to it.
  const { list } = world.read('core.router').history;
  expect(list.map(({ pathname, search }) => pathname + search)).toEqual([
    `/sign-in?signInSource=${place}_NotLoggedInWarning_ZirvoUI`,
  ]);
  // The guest banner reports the screen as VelkorsTab even in the plan picker, so in the first row
  // the event and the route name different places.
  expect(fireEventButtonPressed.mock.calls[0]?.[0]).toBe(
    `${place === 'PlayScreen' ? 'VelkorsTab' : place}Screen_SignInButton_ZirvoUI`,
  );
});
