/*
 * Turns the reason in the route's parameters into the question of LeavePartyModal. Both answers
 * end in onClose, which goes back from this route; confirming also calls leaveParty, except for a
 * switch.
 */
import { partyCommandsFacet } from '#runtime/catalogue/players';
import { Mount, UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useIsRouteActive, useRouteParams, useRouterApi } from '#runtime/services/routing';
import { LeavePartyModal, LeavePartyReason } from './leavePartyModal';

/**
 * Only reasons that differ from plain leaving need an entry: 'leave', an unknown word and a
 * missing parameter all fall back to LEAVE.
 */
const reasons = new Map([
  ['switch', LeavePartyReason.SWITCH],
  ['declined-move', LeavePartyReason.DECLINED_MOVE],
]);

/** The game asks whether the player wants to leave the party. */
export function LeavePartyRoute() {
  const { goBack } = useRouterApi();
  const reason = useFacetMap(
    (params) => reasons.get(params.reason ?? '') ?? LeavePartyReason.LEAVE,
    [],
    [useRouteParams()],
  );
  const leave = useFacetCallback(
    (party) => () => party.leaveParty(),
    [],
    [useSharedFacet(partyCommandsFacet)],
  );
  // Tied to the active route, so the question doesn't stay up once another route is shown.
  return (
    <Mount when={useIsRouteActive()}>
      <UnwrapFacet data={reason}>
        {(current) => (
          <LeavePartyModal.Component
            reason={current}
            // the game has no command for changing to another party
            onConfirm={current === LeavePartyReason.SWITCH ? undefined : leave}
            onClose={goBack}
          />
        )}
      </UnwrapFacet>
    </Mount>
  );
}
