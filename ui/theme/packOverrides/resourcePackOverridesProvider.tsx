import { type ReactNode, useMemo } from 'react';
import { resourcePackOverridesFacet } from '../../runtime/catalogue/deviceActions';
import { useFacetUnwrap } from '../../runtime/facets/hooks';
import { useSharedFacet } from '../../runtime/facets/sharedFacets';
import { NO_VALUE } from '../../runtime/facets/values';
import { SemanticTokenCollectionProvider } from '../tokens/tokenRegistry';
import { buildPackOverrideCollection } from './packOverrideCollection';

interface ResourcePackOverridesProviderProps {
  children?: ReactNode;
  /** Takes texture paths as addresses, for a host without resource packs. */
  disablePackProtocol?: boolean;
}

/** Dresses its children as the resource packs say, and holds them back until that is known. */
export function ResourcePackOverridesProvider({
  children,
  disablePackProtocol = false,
}: ResourcePackOverridesProviderProps) {
  const overrides = useFacetUnwrap(useSharedFacet(resourcePackOverridesFacet));
  const lastUpdated = overrides === NO_VALUE ? 0 : overrides.lastUpdated;
  const collection = useMemo(
    () =>
      overrides === NO_VALUE || lastUpdated === 0
        ? undefined
        : buildPackOverrideCollection(overrides, disablePackProtocol),
    [overrides, lastUpdated, disablePackProtocol],
  );
  if (lastUpdated === 0) return null;
  return (
    <SemanticTokenCollectionProvider collection={collection}>{children}</SemanticTokenCollectionProvider>
  );
}
