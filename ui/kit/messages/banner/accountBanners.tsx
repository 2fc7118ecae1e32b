/*
 * Provides the banners that tell a player what stands in the way of playing online, each a Notice
 * with its text and, in most cases, a link. Tables keyed by an enum hold the translation keys, and
 * ofPlace picks between the wording for servers and the one for the Velkors. The links lead to the
 * log-in, a subscription offer or a help page, and both log-in links share useLogIn.
 */
import { HelpLink } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { useOpenMultiplayerHelp } from '../../shared/openHelp';
import {
  AccountStateBannerLocation,
  guestBannerScreenName,
  NotLoggedInWarningLocation,
  notLoggedInWarningScreenName,
} from './bannerPlaces';
import { Notice } from './notice';

/** One for the servers tab, and one for the screens of the Velkors. */
type ByPlace = readonly [servers: string, velkors: string];

/**
 * Only ServersTab takes the first text; the tab, the plan picker and the PDP of the Velkors share
 * the second.
 */
const ofPlace = (location: AccountStateBannerLocation, [servers, velkors]: ByPlace): string =>
  location === AccountStateBannerLocation.ServersTab ? servers : velkors;

/** Leads to the log-in; telemetry is told from which screen, the log-in from which place. */
function useLogIn(screen: string, place: string): () => void {
  const { replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  return () => {
    // Recorded before the navigation, while the screen it names is still the current one.
    recordButton({ button: 'SignIn', screen });
    // replace puts the log-in in the place of the current history entry, so going back doesn't
    // lead to the screen with the banner. The place PlayScreen gives the source
    // PlayScreen_NotLoggedInWarning_ZirvoUI.
    replace(`/sign-in?signInSource=${place}_NotLoggedInWarning_ZirvoUI`);
  };
}

/**
 * The Ora members lack the Orvanta log-in, the Platform members the sign-in to the console's
 * network. OraPlaystation has the value 0, so a lookup that may find nothing must be compared with
 * undefined.
 */
export enum GuestAccountAndPlatform {
  OraPlaystation,
  OraNintendo,
  PlatformPlaystation,
  PlatformNintendo,
}

const { OraPlaystation, OraNintendo, PlatformPlaystation, PlatformNintendo } = GuestAccountAndPlatform;

const oraGuestKeys: ByPlace = ['.serversNoOrvantaAccount', '.velkorsNoOrvantaAccount'];
/**
 * A full Record, so a new member of the enum doesn't compile until it has its texts.
 */
const guestKeys: Readonly<Record<GuestAccountAndPlatform, ByPlace>> = {
  [OraPlaystation]: oraGuestKeys,
  [OraNintendo]: oraGuestKeys,
  [PlatformPlaystation]: ['.serversNoPlatformAccountPlaystation', '.velkorsNoPlatformAccountPlaystation'],
  [PlatformNintendo]: ['.serversNoPlatformAccountNintendo', '.velkorsNoPlatformAccountNintendo'],
};

interface GuestAccountBannerProps {
  accountAndPlatform?: GuestAccountAndPlatform;
  location: AccountStateBannerLocation;
}

/**
 * Only the Ora guests get a link, because the log-in it opens is the one they lack; guests of a
 * console's network get the text alone.
 */
export function GuestAccountBanner({
  accountAndPlatform = OraPlaystation,
  location,
}: GuestAccountBannerProps) {
  const { t } = useTranslation('PlayScreen.guestAccountMessage');
  // Called ahead of the early returns, which don't use it, because hooks must run in the same
  // order on each render.
  const logIn = useLogIn(guestBannerScreenName(location), 'PlayScreen');
  const key = ofPlace(location, guestKeys[accountAndPlatform]);
  if (accountAndPlatform === PlatformPlaystation) return <Notice text={t(key)} />;
  // This text takes the name of the place as a parameter: Servers on the servers tab, Velkors
  // elsewhere.
  if (accountAndPlatform === PlatformNintendo)
    return <Notice text={t(key, [ofPlace(location, ['Servers', 'Velkors'])])} />;
  return (
    <Notice
      text={t(key)}
      link={t('.bannerLogInOrvanta')}
      testId={`log-in-link-${location}`}
      onClick={logIn}
    />
  );
}

export enum PremiumSubscriptionPlatform {
  Playstation,
  Nintendo,
  Zell,
}

/**
 * Zell has no entry, and its banner therefore renders nothing.
 */
const subscriptionKeys: { readonly [P in PremiumSubscriptionPlatform]?: ByPlace } = {
  [PremiumSubscriptionPlatform.Playstation]: ['.serversPlaystation', '.velkorsPlaystation'],
  [PremiumSubscriptionPlatform.Nintendo]: ['.serversNintendo', '.velkorsNintendo'],
};

interface NoPremiumSubscriptionBannerProps {
  platform: PremiumSubscriptionPlatform;
  location: AccountStateBannerLocation;
}

export function NoPremiumSubscriptionBanner({ platform, location }: NoPremiumSubscriptionBannerProps) {
  const { t } = useTranslation('PlayScreen.noPremiumSubscriptionMessage');
  // The outer function receives the account and returns the click handler. The offer is called as
  // a method of the account, which keeps its this.
  const showOffer = useFacetCallback(
    (account) => () => account.showPremiumNetworkUpsellModal(),
    [],
    [useSharedFacet(userAccountFacet)],
  );
  const keys = subscriptionKeys[platform];
  return keys && <Notice text={t(ofPlace(location, keys))} link={t('.learnMore')} onClick={showOffer} />;
}

/**
 * Takes no location, since the text and the help page are the same in each place.
 */
export function MultiplayerDisabledBanner() {
  const { t } = useTranslation('PlayScreen.BannerMultiplayerDisabled');
  return (
    <Notice
      text={t('.text')}
      link={t('.learnMore')}
      testId="multiplayer-link"
      onClick={useOpenMultiplayerHelp(HelpLink.TroubleshootingMultiplayerDisabled)}
    />
  );
}

const ofPlayScreen = 'notLoggedInWarning.playScreen.message';
const ofTemplates = 'notLoggedInWarning.startFromTemplateScreen.message';

/** The text's scope and key, and the place that the log-in is told. */
const warnings: Readonly<
  Record<NotLoggedInWarningLocation, readonly [scope: string, key: string, place: string]>
> = {
  [NotLoggedInWarningLocation.PlayScreen_Servers]: [ofPlayScreen, '.servers', 'PlayScreen'],
  [NotLoggedInWarningLocation.PlayScreen_Velkors]: [ofPlayScreen, '.velkors', 'PlayScreen'],
  [NotLoggedInWarningLocation.TemplatesScreen_Trovecard]: [ofTemplates, '.trovecard', 'TemplatesScreen'],
  [NotLoggedInWarningLocation.TemplatesScreen_Featured]: [ofTemplates, '.featured', 'TemplatesScreen'],
  [NotLoggedInWarningLocation.Velkors_PlanPicker]: [ofPlayScreen, '.velkors', 'VelkorsPlanPicker'],
  [NotLoggedInWarningLocation.Velkors_PDP]: [ofPlayScreen, '.velkors', 'VelkorsPDP'],
};

export function NotLoggedInWarningBanner({ location }: { location: NotLoggedInWarningLocation }) {
  // Velkors_PDP, for example, borrows the play screen's .velkors text but tells the log-in
  // VelkorsPDP.
  const [scope, key, place] = warnings[location];
  const { t } = useTranslation('notLoggedInWarning');
  // The message comes from the scope of its screen, the link's label from the common
  // notLoggedInWarning scope.
  const message = useTranslation(scope);
  return (
    <Notice
      text={message.t(key)}
      link={t('.loginLink')}
      testId={`log-in-link-${location}`}
      onClick={useLogIn(notLoggedInWarningScreenName(location), place)}
    />
  );
}
