import type { JoinVelkorSource } from '#runtime/catalogue/enums';
import { networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { engineTask } from '#runtime/services/engineTask';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';

interface JoinVelkorWorldOptions {
  worldId: Facet<string>;
  /** The names of screen and button in telemetry. */
  screen: string;
  button: string;
  telemetryLocation: JoinVelkorSource;
}

/** The click handler of a button that leads into a Velkor's world. A failure stays for `VelkorJoinErrorModals`. */
export function useJoinVelkorWorld({ worldId, screen, button, telemetryLocation }: JoinVelkorWorldOptions) {
  const recordButton = useButtonPressedTelemetry();
  const joiner = useSharedFacet(networkWorldJoinerFacet);
  const join = useTaskRunner(
    () =>
      function* (velkorId: string) {
        const end = yield* engineTask(joiner, 'joinVelkorTaskState', (data) =>
          data.joinVelkorWorld(velkorId, telemetryLocation),
        );
        end.clearJoinVelkorTaskState();
      },
    [joiner, telemetryLocation],
    [joiner],
  );
  return useFacetCallback(
    (velkorId) => () => {
      recordButton({ button, screen, details: { velkorId } });
      join(velkorId);
    },
    [recordButton, join, button, screen],
    [worldId],
  );
}
