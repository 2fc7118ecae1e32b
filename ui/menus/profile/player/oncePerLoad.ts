import { createContext, useContext } from 'react';
import { telemetryFacet } from '#runtime/catalogue/runtimeServices';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { useVisitEffect } from '#runtime/services/visit';

interface ProfileLoads {
  /** How often the profile has been loaded. */
  count: Facet<number>;
  /** The load that each event has told of last. It outlives the tabs, which go while there is an error. */
  reported: Map<string, number>;
}

export const ProfileLoadsContext = createContext<ProfileLoads>({
  count: createStaticFacet(0),
  reported: new Map(),
});

/** For telemetry: runs once after each load of the profile, as soon as there is something to tell. */
export function useOncePerLoad(event: string, isReady: Facet<boolean>, report: () => void): void {
  const { count, reported } = useContext(ProfileLoadsContext);
  useVisitEffect(
    (_visit, loads, is) => {
      if (!is || loads === (reported.get(event) ?? 0)) return;
      reported.set(event, loads);
      report();
    },
    [event, reported, report],
    // what is told before the game can listen would be lost
    [count, isReady, useSharedFacet(telemetryFacet)],
  );
}
