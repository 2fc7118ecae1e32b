/*
 * Picks the one main button of the Velkor in VelkorDetailsContext and wires it to joining,
 * renewing or reopening. The details go through findPrimaryAction, whose answer is the key into a
 * table of button components. Each component brings the hooks for its own action, so only those of
 * the button on screen are in use. The narration suffix is worked out once at the top and passed
 * down to whichever button is chosen.
 */
import { useContext } from 'react';
import { Button, type ButtonProps } from '#controls/button/button';
import { networkWorldTypeSegment } from '#menus/shared/networkWorlds/networkWorldTypeSegment';
import { useJoinGate } from '#menus/social/join/joinGate';
import { useJoinVelkor } from '#menus/velkor/join/joinVelkorWorld';
import { path } from '#router/routePatterns';
import { JoinVelkorSource } from '#runtime/catalogue/enums';
import { notificationOptionsFacet } from '#runtime/catalogue/messages';
import { NetworkWorldType } from '#runtime/catalogue/networkWorlds';
import { isAnyBetaSelector } from '#runtime/catalogue/selectors';
import { openAndCloseVelkorCommandsFacet } from '#runtime/catalogue/velkors';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { useVelkorPlayBlocked } from '../../online/velkorPlayBlocked';
import { VelkorFocusAlias } from '../velkorFocusAlias';
import { RenewVelkorsInPreviewModal, RenewVelkorsMissingSubscriptionIdModal } from './renewVelkorModals';
import { VelkorDetailsContext } from './velkorDetails';
import { findPrimaryAction, renewVelkorPath } from './velkorRules';

const useTexts = () => useTranslation('PlayScreen.velkorsTab').t;

type NarrationSuffix = Pick<ButtonProps, 'narrationSuffix'>;

/**
 * Hands the join gate three facets: the join itself, whether the player has turned the online
 * safety warning off, and the path of that warning. The join and the path are both built from the
 * same id, so the warning concerns the Velkor that would be joined.
 */
function PlayButton(props: NarrationSuffix) {
  const t = useTexts();
  // The Velkor's own id serves as the world id, both for the join and as the last part of the
  // warning's path.
  const worldId = useFacetMap(({ velkorId }) => velkorId, [], [useContext(VelkorDetailsContext)]);
  const join = useJoinVelkor({
    screen: 'VelkorsTabContent',
    button: 'PlayVelkor',
    telemetryLocation: JoinVelkorSource.PlayScreen,
  });
  return (
    <Button
      {...props}
      variant="hero"
      delayedClick
      gamepadAlias={VelkorFocusAlias.VELKORS_PLAY_BUTTON}
      data-testid="play-velkor-button"
      disabled={useVelkorPlayBlocked()}
      inputLegend={t('.play')}
      onClick={useJoinGate({
        join: useFacetMap((id) => () => join(id), [join], [worldId]),
        hasSeenWarning: useFacetMap(
          (options) => options.doNotShowMultiplayerOnlineSafetyWarning,
          [],
          [useSharedFacet(notificationOptionsFacet)],
        ),
        warningPath: useFacetMap(
          (id) => path`/online-play-warning/${networkWorldTypeSegment(NetworkWorldType.Velkor)}/${id}`,
          [],
          [worldId],
        ),
      })}
    >
      {t('.play')}
    </Button>
  );
}

/** Leads to the shop; for that, the game must know what the player pays for the Velkor with. */
function useRenew(): () => void {
  const { push } = useRouterApi();
  // Chooses the route inside renewVelkorPath: for 2 players, the flag leads to
  // /velkors-purchase-subscription/core, and without it to /velkors-create-screen with
  // offerTier=2player.
  const hasShopInMenus = useFeatureFlag('zodired.velkorsZirvoUIPurchaseEnabled');
  // Hooks can't run inside a click handler, so both modals' show functions are fetched during
  // render.
  const showNotInPreview = RenewVelkorsInPreviewModal.useShowModal();
  const showMissingSubscription = RenewVelkorsMissingSubscriptionIdModal.useShowModal();
  return useFacetCallback(
    (isBeta, details) => () => {
      // Shared by the direct route and the modal, so that a subscription id obtained later leads
      // to the same path as one known from the start.
      const renew = (subscriptionId: string) =>
        push(renewVelkorPath(details, subscriptionId, hasShopInMenus));
      // The beta check comes first, so a beta build shows its modal even when a subscription id is
      // known. After that, an absent or empty id goes to the modal, which receives renew to carry
      // on with.
      if (isBeta) showNotInPreview();
      else if (details.velkorSubscriptionId) renew(details.velkorSubscriptionId);
      else showMissingSubscription({ velkorId: details.velkorId, onRenew: renew });
    },
    [push, hasShopInMenus, showNotInPreview, showMissingSubscription],
    [useSharedFacet(isAnyBetaSelector), useContext(VelkorDetailsContext)],
  );
}

interface OwnerButtonProps extends NarrationSuffix, Pick<ButtonProps, 'onClick' | 'data-testid'> {
  label: '.renew' | '.reOpen';
}

/** Brings a Velkor back. */
function OwnerButton({ label, ...button }: OwnerButtonProps) {
  const t = useTexts();
  return (
    <Button
      {...button}
      variant="primary"
      delayedClick
      gamepadAlias={VelkorFocusAlias.VELKORS_PLAY_BUTTON}
      disabled={useVelkorPlayBlocked()}
      inputLegend={t(label)}
    >
      {t(label)}
    </Button>
  );
}

const RenewButton = (props: NarrationSuffix) => (
  <OwnerButton {...props} label=".renew" data-testid="renew-velkor-button" onClick={useRenew()} />
);

/**
 * The details keep the id as a string while openVelkor is given a number, hence the conversion.
 */
function ReOpenButton(props: NarrationSuffix) {
  const open = useFacetCallback(
    (commands, { velkorId }) =>
      () =>
        commands.openVelkor(Number(velkorId)),
    [],
    [useSharedFacet(openAndCloseVelkorCommandsFacet), useContext(VelkorDetailsContext)],
  );
  return <OwnerButton {...props} label=".reOpen" data-testid="reopen-velkor-button" onClick={open} />;
}

/**
 * Has no click handler and asks for no join hooks. An owner gets it when the Velkor is full but
 * neither expired nor closed; a member gets it in all three of those states.
 */
function DisabledPlayButton(props: NarrationSuffix) {
  const t = useTexts();
  return (
    <Button {...props} variant="hero" disabled inputLegend={t('.play')}>
      {t('.play')}
    </Button>
  );
}

/**
 * The keys are the exact strings that findPrimaryAction returns, so a new result there needs an
 * entry here.
 */
const buttons = {
  play: PlayButton,
  renew: RenewButton,
  're-open': ReOpenButton,
  'disabled-play': DisabledPlayButton,
};

export function VelkorPrimaryButton() {
  const { t } = useTranslation('PlayScreen.velkorsTab.narration');
  const details = useContext(VelkorDetailsContext);
  // The primary button is the first of 4 for an owner, whose two extra buttons are numbered 3 and
  // 4 in VelkorOwnerActions. The total has to change with the buttons shown.
  const narrationSuffix = useFacetMap(
    ({ isVelkorOwner }) => t('.buttonSiblings', ['1', isVelkorOwner ? '4' : '3']),
    [t],
    [details],
  );
  // A component can't be picked from a facet directly, so the action is unwrapped to a plain value
  // first. When it changes, say from play to renew, React replaces one button component with the
  // other and its hooks go with it.
  return (
    <UnwrapFacet data={useFacetMap(findPrimaryAction, [], [details])}>
      {(action) => {
        // JSX reads a lower-case name as a built-in element, so the component needs a capitalised
        // one.
        const PrimaryButton = buttons[action];
        return <PrimaryButton narrationSuffix={narrationSuffix} />;
      }}
    </UnwrapFacet>
  );
}
