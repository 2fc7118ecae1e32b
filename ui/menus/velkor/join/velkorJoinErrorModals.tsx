/*
 * Decides which dialog, if any, tells the player that a join has failed. The outcome of the join
 * is reduced to one reason, where Ok means that there is nothing to tell here, and any other
 * reason mounts Failure together with the last join on record. That record picks the colours,
 * supplies the id for the general error dialog and decides whether the join can be repeated from
 * here.
 */
import { JoinVelkorErrorModal } from '#menus/shared/dialogs/joinVelkorErrorModal';
import { MultiplayerBlockedModal } from '#menus/shared/dialogs/multiplayerBlockedModal';
import {
  InvalidMultiplayerSkinModal,
  NoPlatformSubscriptionModal,
} from '#menus/shared/dialogs/velkorJoinRequirementModals';
import { MobileDataBlockedModal } from '#menus/social/join/mobileDataBlockedModal';
import { JoinVelkorSource } from '#runtime/catalogue/enums';
import { optionsFacet } from '#runtime/catalogue/gameOptions';
import { JoinVelkorResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { zodiredTokenCollection } from '#theme/collections/zodired';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { ConsoleOffer, useHasConsoleOffer } from './consoleOffer';
import { useClearJoin, useForgetJoin, useIsAskedForTimeline, useJoinOutcome } from './joinResult';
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
  useForgetJoin();
  const result = useJoinOutcome();
  const hasConsoleOffer = useHasConsoleOffer();
  // Ok also covers what is told elsewhere. With MissingPlatformMembership and a console offer,
  // this yields Ok and no dialog from Failure, while ConsoleOffer still gets the unreduced result;
  // without the offer the same reason passes through.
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
            <UnwrapFacet data={lastVelkorJoin}>
              {(join) => (
                <SemanticTokenCollectionProvider collection={findColors(join)}>
                  <Failure reason={reason} join={join} />
                </SemanticTokenCollectionProvider>
              )}
            </UnwrapFacet>
          )
        }
      </UnwrapFacet>
    </>
  );
}

/** As those of the screen that has begun it. */
const findColors = (join: VelkorJoin | undefined) =>
  !join || join.velkorConnectionFlow === JoinVelkorSource.EditWorld
    ? zodiredTokenCollection
    : velkorTokenCollection;

interface FailureProps {
  reason: JoinVelkorResult;
  join: VelkorJoin | undefined;
}

function Failure({ reason, join }: FailureProps) {
  const { push } = useRouterApi();
  const clearJoin = useClearJoin();
  const playOnceWithData = useFacetCallback(
    (options, joiner) => () => {
      if (join?.velkorConnectionFlow === undefined) return;
      // Set before joinVelkorWorld is called, so that the option is already in place when the new
      // attempt starts.
      options.useMobileDataOnce = true;
      lastVelkorJoin.set({ ...join });
      joiner.joinVelkorWorld(join.velkorId, join.velkorConnectionFlow);
    },
    [join],
    [useSharedFacet(optionsFacet), useSharedFacet(networkWorldJoinerFacet)],
  );
  // Comes before any look at the join, so this dialog appears whether or not a join is on record.
  // The hooks stand above this first return because they have to run on every render.
  if (reason === InvalidCrossPlatformMultiplayerSkin)
    return (
      <InvalidMultiplayerSkinModal.Component onChangeSkin={() => push('/persona')} onClose={clearJoin} />
    );
  // False both without a join and for a join without a flow.
  const isRepeatable = join?.velkorConnectionFlow !== undefined;
  // the game leads from there to a screen that asks
  if (reason === TimelineRequired && !isRepeatable) return null;
  const unexplained = <JoinVelkorErrorModal.Component worldId={join?.velkorId ?? ''} />;
  // A join without a flow gets the general dialog whatever the remaining reason is. Without any
  // join the switch still decides: MissingPlatformMembership then shows the subscription dialog.
  if (join && !isRepeatable) return unexplained;
  switch (reason) {
    case MobileDataBlockedAndNoWifi:
      // Reached only when no join is on record, so playOnceWithData would have no id to join with.
      if (!isRepeatable) return unexplained;
      return <MobileDataBlockedModal.Component joinServer={playOnceWithData} onClose={clearJoin} />;
    case MissingPlatformMembership:
      return <NoPlatformSubscriptionModal.Component onClose={clearJoin} />;
    case MultiplayerPrivilegeBlocked:
      return <MultiplayerBlockedModal.Component onClose={clearJoin} />;
    default:
      return unexplained;
  }
}
