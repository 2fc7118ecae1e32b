import type { FacetOr } from '../facets/hooks';
import { useMapped } from '../facets/mapped';
import { mapKnownFacets } from '../facets/mapping';

/** One class attribute from the names that are there. */
export const joinClassNames = (...names: readonly (string | false | null | undefined)[]): string =>
  names.filter(Boolean).join(' ');

export type ClassName = FacetOr<string | undefined>;

/** The names that are there as one class; plain while all of them are. */
export const useJoinedClassNames = (...names: ClassName[]): FacetOr<string> =>
  useMapped(joinClassNames, [], names, mapKnownFacets);
