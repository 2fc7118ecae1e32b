import { useMemo } from 'react';
import { useFacetState } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';

export interface ExpandedPackState {
  /** The pack whose description is open. */
  expandedId: Facet<string | false>;
  toggleExpanded(packId: string): void;
  closeExpanded(): void;
}

/** Lets one row of a list at a time show its description. */
export function useExpandedPackState(): ExpandedPackState {
  const [expandedId, setExpandedId] = useFacetState<string | false>(false);
  return useMemo(
    () => ({
      expandedId,
      toggleExpanded: (packId) => setExpandedId((current) => current !== packId && packId),
      closeExpanded: () => setExpandedId(false),
    }),
    [expandedId, setExpandedId],
  );
}
