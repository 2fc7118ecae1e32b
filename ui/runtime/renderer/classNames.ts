import type { FacetOr } from '../facets/hooks';
import { useMappedSettings } from '../facets/mappedSettings';

/** One class attribute from the names that are there. */
export const joinClassNames = (...names: readonly (string | false | null | undefined)[]): string =>
  names.filter(Boolean).join(' ');

export type ClassName = FacetOr<string | undefined>;

const joinAll = (names: Record<string, string | undefined>) => joinClassNames(...Object.values(names));

/** The names that are there as one class; plain while all of them are. */
export const useJoinedClassNames = (...names: ClassName[]): FacetOr<string> =>
  useMappedSettings(Object.fromEntries(names.entries()), joinAll);
