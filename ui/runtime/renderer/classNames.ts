import { type FacetOr, useFacetMap, useFacetWrap } from '../facets/hooks';
import { useMappedSettings } from '../facets/mappedSettings';
import { type Facet, NO_VALUE } from '../facets/values';

/** One class attribute from the names that are there. */
export const joinClassNames = (...names: readonly (string | false | null | undefined)[]): string =>
  names.filter(Boolean).join(' ');

export type ClassName = FacetOr<string | undefined>;

const joinAll = (names: Record<string, string | undefined>) => joinClassNames(...Object.values(names));

/** The names that are there as one class; plain while all of them are. */
export const useClassNames = (...names: ClassName[]): FacetOr<string> =>
  useMappedSettings(Object.fromEntries(names.entries()), joinAll);

/** Two class names as one facet; without value while both are absent. */
export const useJoinedClassNames = (first: ClassName, second: ClassName): Facet<string> =>
  useFacetMap(
    (one, other) => (one === undefined && other === undefined ? NO_VALUE : joinClassNames(one, other)),
    [],
    [useFacetWrap(first), useFacetWrap(second)],
  );
