import type { ReactNode } from 'react';
import { resourcePackOverridesFacet } from '#runtime/catalogue/deviceActions';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { SemanticTokenCollectionProvider } from '../tokens/tokenRegistry';
import { buildPackOverrideCollection } from './packOverrideCollection';

interface ResourcePackOverridesProviderProps {
  children?: ReactNode;
  /** Takes texture paths as addresses, for a host without resource packs. */
  disablePackProtocol?: boolean;
}

/** Dresses its children as the resource packs say, and holds them back while a pack's styles are on their way. */
export function ResourcePackOverridesProvider({
  children,
  disablePackProtocol = false,
}: ResourcePackOverridesProviderProps) {
  const overrides = useFacetUnwrap(
    useFacetMap(
      (data) =>
        data.lastUpdated === 0 && data.definitions?.length
          ? null
          : { collection: buildPackOverrideCollection(data, disablePackProtocol) },
      [disablePackProtocol],
      [useSharedFacet(resourcePackOverridesFacet)],
    ),
  );
  if (overrides === NO_VALUE || !overrides) return null;
  return (
    <SemanticTokenCollectionProvider collection={overrides.collection}>
      {children}
    </SemanticTokenCollectionProvider>
  );
}
