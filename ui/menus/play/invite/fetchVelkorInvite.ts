/*
 * Asks the game about an invitation code and hands back the function that does so, along with
 * facets of the progress, result and error in the membership record. That one record holds a
 * single answer, so a new lookup clears it first and every caller of the hook sees the change.
 */
import { isSet } from '#kit/shared/isSet';
import { velkorsMembershipFacet } from '#runtime/catalogue/velkors';
import { type FacetOr, useFacetCallback, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { engineTask } from '#runtime/services/engineTask';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { useUntilShown } from '#runtime/services/visit';

interface FetchVelkorInviteOptions {
  /** The screen's name in telemetry. */
  analyticsId?: string;
  onSuccess?(code: string): void;
}

/** Looks up which Velkor an invitation leads to. The answer stays in the game's record. */
export function useFetchVelkorInvite(
  code: FacetOr<string>,
  { analyticsId, onSuccess }: FetchVelkorInviteOptions = {},
) {
  const membership = useSharedFacet(velkorsMembershipFacet);
  const recordButton = useButtonPressedTelemetry();
  const untilShown = useUntilShown();
  return {
    fetch: useTaskRunner(
      (written) =>
        function* () {
          // An empty code ends here, before anything is recorded or cleared.
          if (written === '') return;
          if (analyticsId) recordButton({ button: 'JoinVelkorLink', screen: analyticsId });
          const inviteCode = written.trim();
          const end = yield* engineTask(membership, 'fetchVelkorProgress', (data) => {
            // Cleared before asking, or the error of an earlier code could be taken for the answer
            // to this one.
            data.clearFetchVelkor();
            data.fetchVelkor(inviteCode);
          });
          // An error stays in the record for the screen to show, and onSuccess is left out.
          if (isSet(end.fetchVelkorError) || !onSuccess) return;
          yield untilShown;
          // The caller gets the trimmed code, the same one the game was asked about.
          onSuccess(inviteCode);
        },
      [membership, analyticsId, onSuccess, recordButton, untilShown],
      [useFacetWrap(code), membership],
    ),
    progress: useFacetMap((data) => data.fetchVelkorProgress, [], [membership]),
    result: useFacetMap((data) => data.fetchVelkorResult, [], [membership]),
    error: useFacetMap((data) => data.fetchVelkorError, [], [membership]),
    clear: useFacetCallback((data) => () => data.clearFetchVelkor(), [], [membership]),
  };
}
