/*
 * Shows the failure dialog while the shared joiner holds a failed result, and reports the failure
 * to telemetry. Closing asks the joiner to clear its results, and it is that state, not a flag
 * kept here, that ends the dialog.
 */
import { ShowInState } from '#kit/messages/showWhile';
import { isSet } from '#kit/shared/isSet';
import { JoinServerResult, networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { useFacetCallback, useFacetEffect, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useModalShownTelemetry } from '#runtime/services/telemetry/telemetry';
import { SERVER_TAB } from '../join/joinNetworkWorld';
import { findJoinError, hasFailed, JoinServerErrorModal } from './joinServerErrorModal';

/** Tells why a server could not be joined. */
export const JoinServerErrors = () => (
  <ShowInState of={networkWorldJoinerFacet} is={(results) => isSet(findJoinError(results))}>
    <Failure />
  </ShowInState>
);

function Failure() {
  const joiner = useSharedFacet(networkWorldJoinerFacet);
  const recordModal = useModalShownTelemetry();
  // Follows the order of `findJoinError`: if both joins have failed, the featured one is shown and
  // must also be the one reported.
  const isFeatured = useFacetMap(
    ({ joinThirdPartyServerResult }) => hasFailed(joinThirdPartyServerResult),
    [],
    [joiner],
  );
  useFacetEffect(
    (error, featured) => {
      // The error becomes undefined when the results are cleared, which is nothing to report.
      if (error === undefined) return;
      recordModal({
        modal: featured ? 'JoinThirdPartyError' : 'JoinExternalError',
        screen: SERVER_TAB,
        details: { modalReason: JoinServerResult[error] },
      });
    },
    [recordModal],
    [
      useFacetMap(findJoinError, [], [joiner]),
      isFeatured,
      // what is reported before the game can listen would be lost
      useFacetMap(() => true, [], [useSharedFacet(telemetryFacet)]),
    ],
  );
  const clear = useFacetCallback(
    (data) => () => {
      // Both are cleared, since a failure left in either one would keep the dialog open.
      data.clearJoinThirdPartyServerTaskState();
      data.clearJoinExternalServerTaskState();
    },
    [],
    [joiner],
  );
  return <JoinServerErrorModal.Component onClose={clear} />;
}
