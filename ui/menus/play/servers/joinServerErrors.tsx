import { ShowInState } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { JoinServerResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useWhileShown } from '#runtime/services/routing';
import { useModalShownTelemetry } from '#runtime/services/telemetry/telemetry';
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
  useFacetEffect(
    (error, featured) => {
      if (error === undefined) return;
      recordModal({
        modal: featured ? 'JoinThirdPartyError' : 'JoinExternalError',
        screen: SERVER_TAB,
        details: { modalReason: JoinServerResult[error] },
      });
    },
    [recordModal],
    [useWhileShown(useFacetMap(findJoinError, [], [joiner])), useWhileShown(isFeatured)],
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
