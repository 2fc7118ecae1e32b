/*
 * Shows the one banner that friendsDrawerBannerType picks from the account, the platform and the
 * premium state, or nothing. Each kind of banner is a Notice with its own text and press action:
 * guests are led to sign in, and the others to help or to a premium offer. The type is unwrapped
 * from its facet, so a change of it renders the component again.
 */
import { useContext } from 'react';
import { Notice } from '#kit/messages/banner/notice';
import { useIsMissingPremiumNetwork } from '#kit/permissions/multiplayerPermission';
import { useOpenMultiplayerHelp } from '#kit/shared/openHelp';
import { signInPath } from '#menus/shared/signInPath';
import { Spacing } from '#primitives/spacing';
import { HelpLink } from '#runtime/catalogue/enums';
import { userAccountFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouterApi } from '#runtime/services/routing';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { friendsDrawerBannerType } from './friendsDrawerBannerType';

interface FriendsDrawerBannersProps {
  screenAnalyticsId: string;
}

interface GuestBannerProps extends FriendsDrawerBannersProps {
  textKey: string;
  testId?: string;
}

/**
 * Serves all four guest types, which differ only in text and test id.
 */
function GuestBanner({ textKey, testId, screenAnalyticsId }: GuestBannerProps) {
  const { t } = useTranslation('FriendsDrawer');
  const { replace } = useRouterApi();
  const recordButton = useButtonPressedTelemetry();
  return (
    <Notice
      text={t(textKey)}
      link={t('.bannerLogInOrvanta')}
      testId={testId}
      onClick={() => {
        // The press is recorded before the route is replaced, while this screen is still the
        // current one.
        recordButton({ button: 'SignIn', screen: screenAnalyticsId });
        replace(signInPath('FriendsDrawer_NotLoggedInBanner_ZirvoUI'));
      }}
    />
  );
}

function MultiplayerBanner() {
  const { t } = useTranslation('FriendsDrawer');
  const openHelp = useOpenMultiplayerHelp(HelpLink.TroubleshootingMultiplayerDisabled);
  // The same banner type stands for missing premium and for a denied permission, so the press has
  // to tell them apart: the first opens the premium offer, the second the help page.
  const help = useFacetCallback(
    (account, isMissingPremium) => () =>
      isMissingPremium ? account.showPremiumNetworkUpsellModal() : openHelp(),
    [openHelp],
    [useSharedFacet(userAccountFacet), useIsMissingPremiumNetwork()],
  );
  return (
    <Notice
      text={t('.multiplayerBanner.text')}
      link={t('.multiplayerBanner.learnMore')}
      testId="multiplayer-troubleshooting-link"
      onClick={help}
    />
  );
}

/**
 * Shares its link text with MultiplayerBanner but leads to the help page about parental
 * permission, with no premium offer.
 */
function ParentalBanner() {
  const { t } = useTranslation('FriendsDrawer');
  return (
    <Notice
      text={t('.multiplayerBanner.textParental')}
      link={t('.multiplayerBanner.learnMore')}
      testId="multiplayer-parental-permission-help-link"
      onClick={useOpenMultiplayerHelp(HelpLink.ParentPermissionHelpPage)}
    />
  );
}

/** Says what keeps the player from playing with friends, and leads to what helps. */
export function FriendsDrawerBanners({ screenAnalyticsId }: FriendsDrawerBannersProps) {
  const hasNewDrawer = useFeatureFlag('zodired.newFriendsDrawer');
  // The facets must stay in the order of the parameters of friendsDrawerBannerType, which is used
  // directly as the mapping function.
  const type = useFacetUnwrap(
    useFacetMap(
      friendsDrawerBannerType,
      [],
      [useSharedFacet(userAccountFacet), useContext(PlatformContext), useIsMissingPremiumNetwork()],
    ),
  );
  // Undefined means that nothing is in the way, and NO_VALUE that the facets have no value yet.
  // Returning here also leaves out the spacing above the banner.
  if (type === undefined || type === NO_VALUE) return null;
  // Defaults for the guest banners. Props written after the spread win, so the two types without
  // premium put in their own text.
  const guest = { screenAnalyticsId, textKey: '.oraGuestPremiumBanner' };
  // Has one entry for each FriendsDrawerBannerType; a new type needs one here too. Only the
  // element picked by type is mounted.
  const banners = {
    'ora-guest-playstation': (
      <GuestBanner {...guest} textKey=".oraGuestPlaystationBanner" testId="login-link" />
    ),
    'ora-guest-nintendo': <GuestBanner {...guest} textKey=".oraGuestNintendoBanner" />,
    'ora-guest-with-premium-playstation': <GuestBanner {...guest} />,
    'ora-guest-with-premium-nintendo': <GuestBanner {...guest} />,
    multiplayer: <MultiplayerBanner />,
    'multiplayer-parental': <ParentalBanner />,
  };
  return (
    <>
      {!hasNewDrawer && <Spacing size={2} />}
      {banners[type]}
    </>
  );
}
