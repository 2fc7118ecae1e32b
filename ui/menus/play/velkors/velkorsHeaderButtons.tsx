/*
 * Builds the row of buttons above the product page: an upsell, the invitations and a way to join a
 * Velkor. A single state facet decides which upsell stands first, and UnwrapFacet turns it into a
 * plain value so that UpsellButton can branch on it. The invitations follow the player's login,
 * while the other buttons follow the disabled prop. The narration tells each button's place in the
 * row, so adding or moving a button means changing those numbers too.
 */
import { useContext } from 'react';
import { Button } from '#controls/button/button';
import { BadgeButton } from '#kit/controls/tags/badgeButton';
import { isNintendoPlatform } from '#kit/permissions/platforms';
import { StoreLoadingState, useStoreLoadingState } from '#menus/velkor/shop/storeLoadingState';
import { isTrialOffered } from '#menus/velkor/shop/trial';
import { LoadingSpinner } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { userAccountFacet } from '#runtime/catalogue/players';
import { isAnyBetaSelector } from '#runtime/catalogue/selectors';
import { offerRepositoryFacet, velkorsPDPFacet } from '#runtime/catalogue/velkors';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useInvitationCount } from './invitationCount';
import './velkorsHeaderButtons.css';

/**
 * 'no-upsell' and 'loading' have no entry in upsellButtons; UpsellButton returns early for them. A
 * new state needs one or the other.
 */
type HeaderButtonState = 'no-upsell' | 'subscribe-now' | 'loading' | 'free-trial' | 'buy-now';

/**
 * Each pair is the key of the label, then the test id. The const assertion keeps them as tuples,
 * so they can be taken apart by position with their exact types.
 */
const upsellButtons = {
  'subscribe-now': ['.subscribeNowUpsell', 'pdp-header-subscribe-now-velkor-button'],
  'free-trial': ['.freeTrialUpsell', 'pdp-header-free-trial-velkor-button'],
  'buy-now': ['.buyNowUpsell', 'pdp-header-buy-now-velkor-button'],
} as const;

const usePrefixes = () => ({
  t: useTranslation('PlayScreen.velkorsTab.buttonHeader').t,
  narration: useTranslation('PlayScreen.velkorsTab.buttonHeader.narration').t,
});

interface UpsellButtonProps {
  state: HeaderButtonState;
  disabled: boolean;
}

function UpsellButton({ state, disabled }: UpsellButtonProps) {
  // The hooks stand before the early returns, so they run in the same order whatever the state is;
  // React requires this when the state changes.
  const { t, narration } = usePrefixes();
  const { push } = useRouterApi();
  // The gap after the upsell belongs to the branches below, so nothing is left in front of the
  // invitations here.
  if (state === 'no-upsell') return null;
  if (state === 'loading')
    return (
      <>
        <fast-div className="velkors-header-spinner">
          <LoadingSpinner />
        </fast-div>
        <Spacing size={2} />
      </>
    );
  // After the two returns above, state can only be one of the three keys of upsellButtons.
  const [label, testId] = upsellButtons[state];
  // The three upsells differ in label and test id alone; all lead to the plan picker.
  return (
    <>
      <Button
        linebreak
        horizontal
        variant="primary"
        disabled={disabled}
        inputLegend={t(label)}
        narrationSuffix={narration('.buttonSiblings', ['1', '3'])}
        data-testid={testId}
        onClick={() => push('/velkors-plan-picker')}
      >
        {t(label)}
      </Button>
      <Spacing size={2} />
    </>
  );
}

interface VelkorsHeaderButtonsProps {
  /** All but the invitations. */
  disabled?: boolean;
}

/** The ways to a first Velkor: buy one, or join somebody's. */
export function VelkorsHeaderButtons({ disabled = false }: VelkorsHeaderButtonsProps) {
  const { t, narration } = usePrefixes();
  const { push } = useRouterApi();
  const isBeta = useSharedFacet(isAnyBetaSelector);
  const storeState = useStoreLoadingState();
  // The checks run from the strongest reason down, and the first that holds decides. The declared
  // type keeps the returned texts within the states that UpsellButton knows.
  const state: Facet<HeaderButtonState> = useFacetMap(
    (isBetaBuild, platform, store, offers, product) => {
      // Comes first, so a beta offers no purchase on any platform.
      if (isBetaBuild) return 'no-upsell';
      // Stands before the check of the store, so this platform gets its button without a spinner,
      // and offers are not looked at.
      if (isNintendoPlatform(platform)) return 'subscribe-now';
      // Holds back the choice between trial and purchase while the store is active, so the label
      // does not switch under the player.
      if (store === StoreLoadingState.ACTIVE) return 'loading';
      return isTrialOffered(offers, product) ? 'free-trial' : 'buy-now';
    },
    [],
    [
      isBeta,
      useContext(PlatformContext),
      storeState,
      useSharedFacet(offerRepositoryFacet),
      useSharedFacet(velkorsPDPFacet),
    ],
  );
  const hasUpsell = useFacetMap(
    (isBetaBuild, store) => !isBetaBuild && store !== StoreLoadingState.ACTIVE,
    [],
    [isBeta, storeState],
  );
  // Feeds the number on the badge, whether the badge shows, and the spoken amount.
  const invitations = useInvitationCount();
  // Governs the invitations button alone: it can be pressed while the disabled prop blocks the
  // others, and is blocked without a login even if they are not.
  const isLoggedIn = useFacetMap(
    ({ isLoggedInWithOrvantaAccount }) => isLoggedInWithOrvantaAccount,
    [],
    [useSharedFacet(userAccountFacet)],
  );
  // The badge needs both a login and a count other than 0, so 3 invitations without a login show a
  // disabled button and no badge.
  return (
    <fast-div className="velkors-header-buttons">
      <UnwrapFacet data={state}>
        {(current) => <UpsellButton state={current} disabled={disabled} />}
      </UnwrapFacet>
      <BadgeButton
        linebreak
        horizontal
        disabled={useFacetMap((isIn) => !isIn, [], [isLoggedIn])}
        showBadge={useFacetMap((isIn, count) => isIn && count !== 0, [], [isLoggedIn, invitations])}
        badgeRole="neutral"
        badgeCount={invitations}
        inputLegend={t('.invitations')}
        narrationSuffix={useFacetMap(
          (has, count) =>
            joinNarration([
              narration('.buttonSiblings', has ? ['2', '3'] : ['1', '2']),
              narration('.invitationsAmount', [`${count}`]),
            ]),
          [narration],
          [hasUpsell, invitations],
        )}
        data-testid="pdp-header-invitation-velkor-button"
        onClick={() => push('/inbox/invites')}
      >
        {t('.invitations')}
      </BadgeButton>
      <Spacing size={2} />
      <Button
        linebreak
        horizontal
        disabled={disabled}
        inputLegend={t('.joinVelkor')}
        narrationSuffix={useFacetMap(
          (has) => narration('.buttonSiblings', has ? ['3', '3'] : ['2', '2']),
          [narration],
          [hasUpsell],
        )}
        data-testid="pdp-header-join-velkor-button"
        onClick={() => push('/join-velkors-server')}
      >
        {t('.joinVelkor')}
      </Button>
    </fast-div>
  );
}
