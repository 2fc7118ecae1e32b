/*
 * Shares the list of active flag names through a React context. The driver reads the list from a
 * shared facet and the provider passes it on as it is; useFeatureFlag then looks for the exact
 * name, capitals included. While the facet has no value, the answer is false.
 */
import { createContext, type PropsWithChildren, useContext } from 'react';
import { featureFlagsFacet } from '../catalogue/runtimeServices';
import { useFacetUnwrap } from '../facets/hooks';
import { useSharedFacet } from '../facets/sharedFacets';
import { NO_VALUE } from '../facets/values';
import type { FeatureFlag } from './featureFlagNames';

const NO_FLAGS: readonly string[] = [];

export const FeatureFlagsContext = createContext(NO_FLAGS);

export function FeatureFlagsProvider({ flags, children }: PropsWithChildren<{ flags: readonly string[] }>) {
  return <FeatureFlagsContext value={flags}>{children}</FeatureFlagsContext>;
}

export function FeatureFlagsDriver({ children }: PropsWithChildren) {
  const data = useFacetUnwrap(useSharedFacet(featureFlagsFacet));
  return (
    <FeatureFlagsProvider flags={data === NO_VALUE ? NO_FLAGS : data.flags}>{children}</FeatureFlagsProvider>
  );
}

export const useFeatureFlag = (name: FeatureFlag): boolean => useContext(FeatureFlagsContext).includes(name);
