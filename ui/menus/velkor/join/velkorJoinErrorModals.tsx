import { useContext, useRef } from 'react';
import { isPlayStationPlatform } from '#kit/permissions/platforms';
import { JoinVelkorErrorModal } from '#menus/shared/dialogs/joinVelkorErrorModal';
import { MultiplayerBlockedModal } from '#menus/shared/dialogs/multiplayerBlockedModal';
import {
  InvalidMultiplayerSkinModal,
  NoPlatformSubscriptionModal,
} from '#menus/shared/dialogs/velkorJoinRequirementModals';
import { MobileDataBlockedModal } from '#menus/social/join/mobileDataBlockedModal';
import { JoinVelkorSource, TaskState } from '#runtime/catalogue/enums';
import { optionsFacet } from '#runtime/catalogue/gameOptions';
import { JoinVelkorResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { userAccountFacet } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useIsOnScreen, useRouterApi } from '#runtime/services/routing';
import { joinedVelkorId } from './joinedVelkor';

const {
  Ok,
  MissingPlatformMembership,
  MultiplayerPrivilegeBlocked,
  MobileDataBlockedAndNoWifi,
  InvalidCrossPlatformMultiplayerSkin,
  TimelineRequired,
} = JoinVelkorResult;

interface VelkorJoinErrorModalsProps {
  /** Where the join has started, for when the player tries again. */
  velkorConnectionFlow: JoinVelkorSource;
}

/** Shows why the last join has failed; stands in the screen that joins. */
export function VelkorJoinErrorModals({ velkorConnectionFlow }: VelkorJoinErrorModalsProps) {
  const { push } = useRouterApi();
  const joiner = useSharedFacet(networkWorldJoinerFacet);
  const result = useFacetMap(({ joinVelkorResult }) => joinVelkorResult ?? Ok, [], [joiner]);
  const velkorId = useFacetUnwrap(joinedVelkorId);

  const clearJoin = useFacetCallback((data) => () => data.clearJoinVelkorTaskState(), [], [joiner]);
  const playOnceWithData = useFacetCallback(
    (options, data) => () => {
      options.useMobileDataOnce = true;
      if (velkorId !== NO_VALUE) data.joinVelkorWorld(velkorId, velkorConnectionFlow);
    },
    [velkorId, velkorConnectionFlow],
    [useSharedFacet(optionsFacet), joiner],
  );
  useConsoleOffer();

  const reason = useFacetUnwrap(result);
  const hasOwnDialog = useFacetUnwrap(useHasOwnDialog()) === true;
  // there, the game has the player asked about it
  const isAskedAbout =
    reason === TimelineRequired && velkorConnectionFlow === JoinVelkorSource.TimelineRequiredScreen;
  if (reason === NO_VALUE || velkorId === NO_VALUE || isAskedAbout) return null;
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

/** The PlayStation itself offers what a player needs to play with others. */
const useHasOwnDialog = (): Facet<boolean> =>
  useFacetMap(isPlayStationPlatform, [], [useContext(PlatformContext)]);

/** Opens the console's offer once for each join that fails without it. The result stays until the next join ends. */
function useConsoleOffer(): void {
  const openOffer = useFacetCallback(
    (hasOwnDialog, isOnScreen, account) => () => {
      if (hasOwnDialog && isOnScreen && !account.hasPremiumNetworkAccess)
        account.showPremiumNetworkUpsellModal();
    },
    [],
    [useHasOwnDialog(), useIsOnScreen(), useSharedFacet(userAccountFacet)],
  );
  const last = useRef<JoinVelkorResult>(undefined);
  useFacetEffect(
    (reason) => {
      // what was there before the screen belongs to another join
      const isNew = last.current !== undefined && last.current !== reason;
      last.current = reason;
      if (isNew && reason === MissingPlatformMembership) openOffer();
    },
    [openOffer],
    [
      useFacetMap(
        ({ joinVelkorTaskState, joinVelkorResult }) =>
          joinVelkorTaskState === TaskState.RUNNING ? Ok : (joinVelkorResult ?? Ok),
        [],
        [useSharedFacet(networkWorldJoinerFacet)],
      ),
    ],
  );
}
