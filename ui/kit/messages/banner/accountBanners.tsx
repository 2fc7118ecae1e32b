import { useRouterApi } from '../../../focus/routeContexts';
import { HelpLink } from '../../../runtime/catalogue/enums';
import { userAccountFacet } from '../../../runtime/catalogue/players';
import { useFacetCallback } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { useButtonPressedTelemetry } from '../../../runtime/services/telemetry';
import { useTranslation } from '../../../runtime/services/translation';
import { useOpenMultiplayerHelp } from '../../shared/openHelp';
import { Banner } from './banner';
import {
  AccountStateBannerLocation,
  guestBannerScreenName,
  NotLoggedInWarningLocation,
  notLoggedInWarningScreenName,
} from './bannerPlaces';

const placeNames = { servers: 'Servers', velkors: 'Velkors' };

const placeOf = (location: AccountStateBannerLocation): keyof typeof placeNames =>
  location === AccountStateBannerLocation.ServersTab ? 'servers' : 'velkors';

interface NoticeProps {
  text: string;
  /** What can be done about it. */
  link?: string;
  testId?: string;
  onClick?: () => void;
}

const Notice = ({ text, link, testId, onClick }: NoticeProps) => (
  <Banner role="noticeTint">
    <Banner.Text>{text}</Banner.Text>
    {link && (
      <Banner.Link data-testId={testId} onClick={onClick}>
        {link}
      </Banner.Link>
    )}
  </Banner>
);

/** Leads to the log-in; telemetry is told from which screen, the log-in from which place. */
function useLogIn(screen: string, place: string): () => void {
  const { replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  return () => {
    recordButton({ button: 'SignIn', screen });
    replace(`/sign-in?signInSource=${place}_NotLoggedInWarning_ZirvoUI`);
  };
}

export enum GuestAccountAndPlatform {
  OraPlaystation,
  OraNintendo,
  PlatformPlaystation,
  PlatformNintendo,
}

const { PlatformPlaystation, PlatformNintendo } = GuestAccountAndPlatform;

export interface GuestAccountBannerProps {
  accountAndPlatform?: GuestAccountAndPlatform | undefined;
  location: AccountStateBannerLocation;
}

export function GuestAccountBanner({
  accountAndPlatform = GuestAccountAndPlatform.OraPlaystation,
  location,
}: GuestAccountBannerProps) {
  const { t } = useTranslation('PlayScreen.guestAccountMessage');
  const logIn = useLogIn(guestBannerScreenName(location), 'PlayScreen');
  const place = placeOf(location);
  if (accountAndPlatform === PlatformPlaystation)
    return <Notice text={t(`.${place}NoPlatformAccountPlaystation`)} />;
  if (accountAndPlatform === PlatformNintendo)
    return <Notice text={t(`.${place}NoPlatformAccountNintendo`, [placeNames[place]])} />;
  return (
    <Notice
      text={t(`.${place}NoOrvantaAccount`)}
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

const subscriptionKeys: { readonly [P in PremiumSubscriptionPlatform]?: string } = {
  [PremiumSubscriptionPlatform.Playstation]: 'Playstation',
  [PremiumSubscriptionPlatform.Nintendo]: 'Nintendo',
};

export interface NoPremiumSubscriptionBannerProps {
  platform: PremiumSubscriptionPlatform;
  location: AccountStateBannerLocation;
}

export function NoPremiumSubscriptionBanner({ platform, location }: NoPremiumSubscriptionBannerProps) {
  const { t } = useTranslation('PlayScreen.noPremiumSubscriptionMessage');
  const showOffer = useFacetCallback(
    (account) => () => account.showPremiumNetworkUpsellModal(),
    [],
    [useSharedFacet(userAccountFacet)],
  );
  const key = subscriptionKeys[platform];
  return key && <Notice text={t(`.${placeOf(location)}${key}`)} link={t('.learnMore')} onClick={showOffer} />;
}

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

/** The text's scope and key, and the place that the log-in is told. */
const warnings: Readonly<
  Record<NotLoggedInWarningLocation, readonly [scope: string, key: string, place: string]>
> = {
  [NotLoggedInWarningLocation.PlayScreen_Servers]: ['playScreen', '.servers', 'PlayScreen'],
  [NotLoggedInWarningLocation.PlayScreen_Velkors]: ['playScreen', '.velkors', 'PlayScreen'],
  [NotLoggedInWarningLocation.TemplatesScreen_Trovecard]: [
    'startFromTemplateScreen',
    '.trovecard',
    'TemplatesScreen',
  ],
  [NotLoggedInWarningLocation.TemplatesScreen_Featured]: [
    'startFromTemplateScreen',
    '.featured',
    'TemplatesScreen',
  ],
  [NotLoggedInWarningLocation.Velkors_PlanPicker]: ['playScreen', '.velkors', 'VelkorsPlanPicker'],
  [NotLoggedInWarningLocation.Velkors_PDP]: ['playScreen', '.velkors', 'VelkorsPDP'],
};

export function NotLoggedInWarningBanner({ location }: { location: NotLoggedInWarningLocation }) {
  const [scope, key, place] = warnings[location];
  const { t } = useTranslation('notLoggedInWarning');
  const message = useTranslation(`notLoggedInWarning.${scope}.message`);
  return (
    <Notice
      text={message.t(key)}
      link={t('.loginLink')}
      testId={`log-in-link-${location}`}
      onClick={useLogIn(notLoggedInWarningScreenName(location), place)}
    />
  );
}
