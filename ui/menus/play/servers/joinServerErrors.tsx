import { ShowInState } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { JoinServerResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useModalShownTelemetry } from '#runtime/services/telemetry/telemetry';
import { useVisitEffect } from '#runtime/services/visit';
import { SERVER_TAB } from '../join/joinNetworkWorld';
import { findJoinError, hasFailed, JoinServerErrorModal } from './joinServerErrorModal';

/** Tells of a join that has failed, until the player has read it. */
export function JoinServerErrors() {
  const joiner = useSharedFacet(networkWorldJoinerFacet);
  const recordModal = useModalShownTelemetry();
  const isFeatured = useFacetMap(
    ({ joinThirdPartyServerResult }) => hasFailed(joinThirdPartyServerResult),
    [],
    [joiner],
  );
  useVisitEffect(
    (_visit, error, featured) => {
      if (error === undefined) return;
      recordModal({
        modal: featured ? 'JoinThirdPartyError' : 'JoinExternalError',
        screen: SERVER_TAB,
        details: { modalReason: JoinServerResult[error] },
      });
    },
    [recordModal],
    [useFacetMap(findJoinError, [], [joiner]), isFeatured],
  );
  const clear = useFacetCallback(
    (data) => () => {
      data.clearJoinThirdPartyServerTaskState();
      data.clearJoinExternalServerTaskState();
    },
    [],
    [joiner],
  );
  return (
    <ShowInState of={networkWorldJoinerFacet} is={(results) => isSet(findJoinError(results))}>
      <JoinServerErrorModal.Component onClose={clear} />
    </ShowInState>
  );
}
