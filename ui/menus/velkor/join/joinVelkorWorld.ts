import { useCallback } from 'react';
import type { JoinVelkorSource } from '#runtime/catalogue/enums';
import { networkWorldJoinerFacet } from '#runtime/catalogue/networkWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { engineTask } from '#runtime/services/engineTask';
import { useTaskRunner } from '#runtime/services/taskRunner';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';
import { lastVelkorJoin, type VelkorJoin } from './lastVelkorJoin';

interface JoinOrigin extends Pick<VelkorJoin, 'velkorConnectionFlow'> {
  /** The names of screen and button in telemetry. */
  screen: string;
  button: string;
  telemetryLocation: JoinVelkorSource;
}

/** Leads into the world of a Velkor. A failure stays in the game's record for the dialog that tells of it. */
export function useJoinVelkor({
  screen,
  button,
  telemetryLocation,
  velkorConnectionFlow,
}: JoinOrigin): (velkorId: string) => void {
  const recordButton = useButtonPressedTelemetry();
  const joiner = useSharedFacet(networkWorldJoinerFacet);
  const join = useTaskRunner(
    () =>
      function* (velkorId: string) {
        lastVelkorJoin.set({ velkorId, velkorConnectionFlow });
        const end = yield* engineTask(joiner, 'joinVelkorTaskState', (data) =>
          data.joinVelkorWorld(velkorId, telemetryLocation),
        );
        end.clearJoinVelkorTaskState();
      },
    [joiner, telemetryLocation, velkorConnectionFlow],
    [joiner],
  );
  return useCallback(
    (velkorId) => {
      recordButton({ button, screen, details: { velkorId } });
      join(velkorId);
    },
    [recordButton, join, button, screen],
  );
}

/** The same as the click handler of a button, for the Velkor that is shown. */
export function useJoinVelkorWorld({ worldId, ...origin }: JoinOrigin & { worldId: Facet<string> }) {
  const join = useJoinVelkor(origin);
  return useFacetCallback((velkorId) => () => join(velkorId), [join], [worldId]);
}
