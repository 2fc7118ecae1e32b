/*
 * Hands the names of the active flags down through a React context. The driver copies the list out
 * of the shared facet and passes on a new array only when the entries differ, so components that
 * call useFeatureFlag are not drawn again when equal flags are sent.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';
import { featureFlagsFacet } from '../../catalogue/runtimeServices';
import { shallowArrayEqualityCheck } from '../../facets/equality';
import { useFacetMap, useFacetUnwrap } from '../../facets/hooks';
import { useSharedFacet } from '../../facets/sharedFacets';
import { NO_VALUE } from '../../facets/values';
import type { FeatureFlag } from './featureFlagNames';

const NO_FLAGS: readonly string[] = [];

/**
 * Without a provider above, readers get the empty list, and so see a flag as off.
 */
export const FeatureFlagsContext = createContext(NO_FLAGS);

export function FeatureFlagsProvider({ flags, children }: PropsWithChildren<{ flags: readonly string[] }>) {
  return <FeatureFlagsContext value={flags}>{children}</FeatureFlagsContext>;
}

export function FeatureFlagsDriver({ children }: PropsWithChildren) {
  const data = useSharedFacet(featureFlagsFacet);
  // copied, for the game may change its own list and send that again
  const flags = useFacetUnwrap(
    useFacetMap((current) => [...current.flags], [], [data]),
    shallowArrayEqualityCheck,
  );
  return (
    <FeatureFlagsProvider flags={flags === NO_VALUE ? NO_FLAGS : flags}>{children}</FeatureFlagsProvider>
  );
}

export const useFeatureFlag = (name: FeatureFlag): boolean => useContext(FeatureFlagsContext).includes(name);
