import { createContext, useContext, useRef } from 'react';
import { telemetryFacet } from '../../../runtime/catalogue/runtimeServices';
import { useFacetEffect } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import { createStaticFacet, type Facet } from '../../../runtime/facets/values';

/** Counts how often the profile has been loaded. */
export const ProfileLoadsContext = createContext<Facet<number>>(createStaticFacet(0));

/** For telemetry: runs once after each load of the profile, as soon as there is something to tell. */
export function useOncePerLoad(isReady: Facet<boolean>, report: () => void): void {
  const lastReported = useRef(0);
  useFacetEffect(
    (loads, is) => {
      if (!is || loads === lastReported.current) return;
      lastReported.current = loads;
      report();
    },
    [report],
    // what is told before the game can listen would be lost
    [useContext(ProfileLoadsContext), isReady, useSharedFacet(telemetryFacet)],
  );
}
