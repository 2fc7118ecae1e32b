import { useContext } from 'react';
import { isPlayStationPlatform } from '#kit/permissions/platforms';
import { JoinVelkorErrorModal } from '#menus/shared/dialogs/joinVelkorErrorModal';
import { MultiplayerBlockedModal } from '#menus/shared/dialogs/multiplayerBlockedModal';
import {
  InvalidMultiplayerSkinModal,
  NoPlatformSubscriptionModal,
} from '#menus/shared/dialogs/velkorJoinRequirementModals';
import { MobileDataBlockedModal } from '#menus/social/join/mobileDataBlockedModal';
import type { JoinVelkorSource } from '#runtime/catalogue/enums';
import { optionsFacet } from '#runtime/catalogue/gameOptions';
import { JoinVelkorResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { userAccountFacet } from '#runtime/catalogue/players';
import {
  type FacetOr,
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetUnwrap,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useIsOnScreen, useRouterApi } from '#runtime/services/routing';

const {
  Ok,
  MissingPlatformMembership,
  MultiplayerPrivilegeBlocked,
  MobileDataBlockedAndNoWifi,
  InvalidCrossPlatformMultiplayerSkin,
} = JoinVelkorResult;

interface VelkorJoinErrorModalsProps {
  worldId: FacetOr<string>;
  /** Where the join has started, for when the player tries again. */
  velkorConnectionFlow: JoinVelkorSource;
}

/** Shows why the last join has failed; stands in the screen that joins. */
export function VelkorJoinErrorModals({ worldId, velkorConnectionFlow }: VelkorJoinErrorModalsProps) {
  const { push } = useRouterApi();
  const joiner = useSharedFacet(networkWorldJoinerFacet);
  const account = useSharedFacet(userAccountFacet);
  const result = useFacetMap(({ joinVelkorResult }) => joinVelkorResult ?? Ok, [], [joiner]);
  const isPlayStation = useFacetMap(isPlayStationPlatform, [], [useContext(PlatformContext)]);
  const velkorId = useFacetUnwrap(worldId);

  const clearJoin = useFacetCallback((data) => () => data.clearJoinVelkorTaskState(), [], [joiner]);
  const playOnceWithData = useFacetCallback(
    (options, data) => () => {
      options.useMobileDataOnce = true;
      if (velkorId !== NO_VALUE) data.joinVelkorWorld(velkorId, velkorConnectionFlow);
    },
    [velkorId, velkorConnectionFlow],
    [useSharedFacet(optionsFacet), joiner],
  );
  // this console has a dialog of its own
  useFacetEffect(
    (reason, hasOwnDialog, data) => {
      if (reason === MissingPlatformMembership && hasOwnDialog && !data.hasPremiumNetworkAccess)
        data.showPremiumNetworkUpsellModal();
    },
    [],
    [result, isPlayStation, account],
  );

  const reason = useFacetUnwrap(result);
  const hasOwnDialog = useFacetUnwrap(isPlayStation) === true;
  const isOnScreen = useFacetUnwrap(useIsOnScreen()) === true;
  if (reason === NO_VALUE || velkorId === NO_VALUE || !isOnScreen) return null;
  switch (reason) {
    case Ok:
      return null;
    case MobileDataBlockedAndNoWifi:
      return <MobileDataBlockedModal.Component joinServer={playOnceWithData} onClose={clearJoin} />;
    case InvalidCrossPlatformMultiplayerSkin:
      return (
        <InvalidMultiplayerSkinModal.Component onChangeSkin={() => push('/persona')} onClose={clearJoin} />
      );
    case MissingPlatformMembership:
      return hasOwnDialog ? null : <NoPlatformSubscriptionModal.Component onClose={clearJoin} />;
    case MultiplayerPrivilegeBlocked:
      return <MultiplayerBlockedModal.Component onClose={clearJoin} />;
    default:
      return <JoinVelkorErrorModal.Component worldId={velkorId} />;
  }
}
