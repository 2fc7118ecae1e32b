/*
 * Panels of the multiplayer tab that send the player elsewhere: to the subscription offer, to the
 * sign-in or to the list of members. They change no world setting themselves. What they need from
 * the account, the world settings or the route comes from facets, and the tab decides which panel
 * is shown.
 */
import island from '#assets/nintendo-subscription-island.png';
import { Button } from '#controls/button/button';
import { FieldLabel } from '#controls/formField/fieldTexts';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { ArtMessage } from '#kit/messages/artMessage';
import { signInPath } from '#menus/shared/signInPath';
import { Spacing } from '#primitives/spacing';
import { path } from '#router/routePatterns';
import { userAccountFacet } from '#runtime/catalogue/players';
import { MultiplayerWarning } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useRouteWorldId } from '../../page/worldId';
import { useWorldSetting } from '../../page/worldSettingsData';
import { useMultiplayerLock } from './multiplayerLock';

/** Offers the subscription that the console asks for. */
export function NintendoPromotionPanel() {
  const { t } = useTranslation('CreateNewWorld.multiplayer');
  // The account is taken from its facet, and the offer is called as a method on it, so whatever
  // account data is current supplies the function.
  const showOffer = useFacetCallback(
    (account) => () => account.showPremiumNetworkUpsellModal(),
    [],
    [useSharedFacet(userAccountFacet)],
  );
  const label = t('.nintendoSubscriptionPromotionButtonLabel');
  return (
    <ArtMessage
      borderless
      title={t('.nintendoSubscriptionPromotionTitle')}
      text={t('.nintendoSubscriptionPromotionBody')}
      imgSrc={island}
      hasSmallArt
      buttons={[{ text: label, inputLegend: label, onClick: showOffer }]}
    />
  );
}

/** Stands in for who may join through the account, until there is one. */
export function AccountSignInPanel() {
  const { t } = useTranslation('CreateNewWorld.multiplayer');
  const { push } = useRouterApi();
  const [warning] = useWorldSetting('multiplayer', 'generalWarningState');
  // Signing in is barred while the connection is to be checked, and also whenever the other
  // settings are disabled. Turning multiplayer off therefore disables this button too.
  const isDisabled = useFacetMap(
    (state, areDisabled) => state === MultiplayerWarning.CHECK_INTERNET_CONNECTION || areDisabled,
    [],
    [warning, useMultiplayerLock('areSettingsDisabled')],
  );
  const label = t('.orvantaSignInButtonLabel');
  // Title and button share one flag, so they are greyed out together.
  return (
    <SurfacePanel>
      <FieldLabel disabled={isDisabled}>{t('.orvantaSignInButtonTitle')}</FieldLabel>
      <Spacing size={1} />
      <Button
        inputLegend={label}
        disabled={isDisabled}
        onClick={() => push(signInPath('MultiplayerTab_ZirvoUI'))}
      >
        {label}
      </Button>
    </SurfacePanel>
  );
}

/** Leads to the members of the Velkor that the world is on. */
export function PlayerAccessPanel() {
  const { t } = useTranslation('MultiplayerTab.PlayerAccessPanel');
  const { push } = useRouterApi();
  // The world id comes from the route as a facet and is put into the path when the button is
  // pressed. An id of w1 leads to /settings/members/w1.
  const manage = useFacetCallback(
    (worldId) => () => push(path`/settings/members/${worldId}`),
    [push],
    [useRouteWorldId()],
  );
  return (
    <SurfacePanel compact>
      <Spacing size={4} />
      <FieldLabel>{t('.title')}</FieldLabel>
      <Spacing size={2} />
      <Button variant="secondary" inputLegend={t('.manageMembersLegend')} onClick={manage}>
        {t('.manageMembersButton')}
      </Button>
      <Spacing size={4} />
    </SurfacePanel>
  );
}
