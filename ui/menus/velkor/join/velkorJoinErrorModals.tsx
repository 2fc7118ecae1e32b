import { JoinVelkorErrorModal } from '#menus/shared/dialogs/joinVelkorErrorModal';
import { MultiplayerBlockedModal } from '#menus/shared/dialogs/multiplayerBlockedModal';
import {
  InvalidMultiplayerSkinModal,
  NoPlatformSubscriptionModal,
} from '#menus/shared/dialogs/velkorJoinRequirementModals';
import { MobileDataBlockedModal } from '#menus/social/join/mobileDataBlockedModal';
import { optionsFacet } from '#runtime/catalogue/gameOptions';
import { JoinVelkorResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { ConsoleOffer, useHasConsoleOffer } from './consoleOffer';
import { useClearJoin, useIsAskedForTimeline, useJoinResult } from './joinResult';
import { lastVelkorJoin, type VelkorJoin } from './lastVelkorJoin';

const {
  Ok,
  MissingPlatformMembership,
  MultiplayerPrivilegeBlocked,
  MobileDataBlockedAndNoWifi,
  InvalidCrossPlatformMultiplayerSkin,
  TimelineRequired,
} = JoinVelkorResult;

/** Tells why the player has not come into the world of a Velkor. */
export function VelkorJoinErrorModals() {
  const result = useJoinResult();
  const hasConsoleOffer = useHasConsoleOffer();
  const failure = useFacetMap(
    (reason, hasOffer, isAsked) =>
      isAsked || (reason === MissingPlatformMembership && hasOffer) ? Ok : reason,
    [],
    [result, hasConsoleOffer, useIsAskedForTimeline(result)],
  );
  return (
    <>
      <Mount when={hasConsoleOffer}>
        <ConsoleOffer result={result} />
      </Mount>
      <UnwrapFacet data={failure}>
        {(reason) =>
          reason !== Ok && (
            <UnwrapFacet data={lastVelkorJoin}>{(join) => <Failure reason={reason} {...join} />}</UnwrapFacet>
          )
        }
      </UnwrapFacet>
    </>
  );
}

interface FailureProps extends VelkorJoin {
  reason: JoinVelkorResult;
}

function Failure({ reason, velkorId, velkorConnectionFlow }: FailureProps) {
  const { push } = useRouterApi();
  const clearJoin = useClearJoin();
  const playOnceWithData = useFacetCallback(
    (options, joiner) => () => {
      if (velkorConnectionFlow === undefined) return;
      options.useMobileDataOnce = true;
      joiner.joinVelkorWorld(velkorId, velkorConnectionFlow);
    },
    [velkorId, velkorConnectionFlow],
    [useSharedFacet(optionsFacet), useSharedFacet(networkWorldJoinerFacet)],
  );
  if (reason === InvalidCrossPlatformMultiplayerSkin)
    return (
      <InvalidMultiplayerSkinModal.Component onChangeSkin={() => push('/persona')} onClose={clearJoin} />
    );
  const unexplained = <JoinVelkorErrorModal.Component worldId={velkorId} />;
  // the game leads from there to a screen that asks
  if (velkorConnectionFlow === undefined) return reason === TimelineRequired ? null : unexplained;
  switch (reason) {
    case MobileDataBlockedAndNoWifi:
      return <MobileDataBlockedModal.Component joinServer={playOnceWithData} onClose={clearJoin} />;
    case MissingPlatformMembership:
      return <NoPlatformSubscriptionModal.Component onClose={clearJoin} />;
    case MultiplayerPrivilegeBlocked:
      return <MultiplayerBlockedModal.Component onClose={clearJoin} />;
    default:
      return unexplained;
  }
}
