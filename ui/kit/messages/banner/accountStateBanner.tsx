/*
 * Shows the one banner that fits the current state of the account. The type comes from a facet and
 * is unwrapped here, so a change of state swaps the banner. bannerOf looks the type up in one
 * table after the other, and the tab travels along to choose the wording and the place told to the
 * log-in.
 */
import type { ReactNode } from 'react';
import { UnwrapFacet } from '#runtime/facets/components';
import {
  GuestAccountAndPlatform,
  GuestAccountBanner,
  MultiplayerDisabledBanner,
  NoPremiumSubscriptionBanner,
  NotLoggedInWarningBanner,
  PremiumSubscriptionPlatform,
} from './accountBanners';
import { type AccountStateBannerType, useAccountStateBannerType } from './accountStateBannerType';
import { AccountStateBannerLocation, NotLoggedInWarningLocation } from './bannerPlaces';

/**
 * Ora guests get the same banner with and without premium. A type that is absent here goes on to
 * the next lookup in bannerOf.
 */
const guestKinds: { readonly [T in AccountStateBannerType]?: GuestAccountAndPlatform } = {
  'ora-guest-nintendo': GuestAccountAndPlatform.OraNintendo,
  'ora-guest-with-premium-nintendo': GuestAccountAndPlatform.OraNintendo,
  'ora-guest-playstation': GuestAccountAndPlatform.OraPlaystation,
  'ora-guest-with-premium-playstation': GuestAccountAndPlatform.OraPlaystation,
  'platform-guest-nintendo': GuestAccountAndPlatform.PlatformNintendo,
  'platform-guest-playstation': GuestAccountAndPlatform.PlatformPlaystation,
};

/**
 * Only the two consoles occur, so bannerOf never asks for the subscription banner of Zell.
 */
const subscriptionPlatforms: { readonly [T in AccountStateBannerType]?: PremiumSubscriptionPlatform } = {
  'no-premium-subscription-nintendo': PremiumSubscriptionPlatform.Nintendo,
  'no-premium-subscription-playstation': PremiumSubscriptionPlatform.Playstation,
};

/**
 * A full Record, so a new location doesn't compile until it has a warning.
 */
const warningLocations: Readonly<Record<AccountStateBannerLocation, NotLoggedInWarningLocation>> = {
  [AccountStateBannerLocation.ServersTab]: NotLoggedInWarningLocation.PlayScreen_Servers,
  [AccountStateBannerLocation.VelkorsTab]: NotLoggedInWarningLocation.PlayScreen_Velkors,
  [AccountStateBannerLocation.VelkorsPlanPicker]: NotLoggedInWarningLocation.Velkors_PlanPicker,
  [AccountStateBannerLocation.VelkorsPDP]: NotLoggedInWarningLocation.Velkors_PDP,
};

function bannerOf(type: AccountStateBannerType, tab: AccountStateBannerLocation): ReactNode {
  const guestKind = guestKinds[type];
  // Compared with undefined because OraPlaystation is 0; a test for truthiness would send those
  // guests on to the log-in warning.
  if (guestKind !== undefined) return <GuestAccountBanner accountAndPlatform={guestKind} location={tab} />;
  const platform = subscriptionPlatforms[type];
  // Playstation is 0 in this enum too, so the same comparison is needed.
  if (platform !== undefined) return <NoPremiumSubscriptionBanner platform={platform} location={tab} />;
  // What is left apart from multiplayer-disabled gets the log-in warning, and so would a new type
  // without an entry in the tables.
  return type === 'multiplayer-disabled' ? (
    <MultiplayerDisabledBanner />
  ) : (
    <NotLoggedInWarningBanner location={warningLocations[tab]} />
  );
}

/** Tells which state of the account keeps the player from playing online, and offers the way out. */
export const AccountStateBanner = ({ tab }: { tab: AccountStateBannerLocation }) => (
  <fast-div>
    <UnwrapFacet data={useAccountStateBannerType()}>{(type) => bannerOf(type, tab)}</UnwrapFacet>
  </fast-div>
);
