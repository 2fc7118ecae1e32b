import type { FacetOr } from '#runtime/facets/hooks';
import { useMappedSettings } from '#runtime/facets/mappedSettings';
import { joinNarration } from '#runtime/services/narration/narrationReading';

type NarrationPart = FacetOr<string | false | null | undefined>;

const joinAll = (parts: Record<string, string | false | null | undefined>) =>
  joinNarration(Object.values(parts));

/** The parts that have a text, with a pause between them; plain while all of them are. */
export const useJoinedNarration = (...parts: readonly NarrationPart[]): FacetOr<string> =>
  useMappedSettings(Object.fromEntries(parts.entries()), joinAll);
