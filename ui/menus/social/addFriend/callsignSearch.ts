/*
 * Runs the callsign search behind the text field. Typing stores the text at once and starts a
 * wait; when it runs out, the text goes to the search service, whose answer comes back through a
 * shared facet. Wait and answer together give one state, which feeds both what the screen shows
 * and what is narrated.
 */
import { useEffect, useRef } from 'react';
import { type CallsignSearchData, callsignSearchFacet, SearchCallResult } from '#runtime/catalogue/players';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';

export type SearchState = 'loading' | 'API-error' | 'no-results' | 'results';

const SEARCH_DELAY_MS = 500;
const SEARCH_LENGTH = 3;

type Answer = Pick<CallsignSearchData, 'isLoading' | 'zellAPICallResult' | 'searchResults'>;

/**
 * The order sets the precedence: during the wait the answer still belongs to an earlier text and
 * must not be judged, and an empty result list says something only after a successful call.
 */
export function searchStateOf(
  { isLoading, zellAPICallResult, searchResults }: Answer,
  isWaiting: boolean,
): SearchState {
  if (isLoading || isWaiting) return 'loading';
  if (zellAPICallResult !== SearchCallResult.Success) return 'API-error';
  return searchResults.length > 0 ? 'results' : 'no-results';
}

export interface CallsignSearch {
  query: Facet<string>;
  setQuery: (query: string) => void;
  state: Facet<SearchState>;
  /** Whether the screen shows what was found, in place of its suggestions. */
  isInSearchMode: Facet<boolean>;
}

/** Searches for what the player types, once they pause. */
export function useCallsignSearch(): CallsignSearch {
  const answer = useSharedFacet(callsignSearchFacet);
  const [query, storeQuery] = useFacetState('');
  const [isWaiting, setIsWaiting] = useFacetState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  // Unmounting drops a search that is still waiting.
  useEffect(() => () => clearTimeout(timer.current), []);
  const search = useFacetCallback((service) => (text: string) => service.search(text), [], [answer]);
  const setQuery = (text: string) => {
    // first, or the last answer would count for the new text
    setIsWaiting(true);
    storeQuery(text);
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      // Sent before the wait is lifted; the other way round, the old answer would count while the
      // new text had not been sent.
      search(text);
      setIsWaiting(false);
    }, SEARCH_DELAY_MS);
  };
  const state = useFacetMap(searchStateOf, [], [answer, isWaiting]);
  // The length decides on display, not on sending: two letters are searched too, but keep the
  // results view only while loading or when searchResultsOverride is set.
  const isSearch = useFacetMap(
    (text, { searchResultsOverride }) => text.length >= SEARCH_LENGTH || searchResultsOverride,
    [],
    [query, answer],
  );
  useNarrateOutcome(state, isSearch);
  return {
    query,
    setQuery,
    state,
    isInSearchMode: useFacetMap((is, current) => is || current === 'loading', [], [isSearch, state]),
  };
}

/** Says once that a search has found nothing or has failed, until the next one ends otherwise. */
function useNarrateOutcome(state: Facet<SearchState>, isSearch: Facet<boolean>): void {
  const { t } = useTranslation('AddFriendRoute');
  const { narrateText } = useNarrateText();
  const told = useRef<SearchState>(undefined);
  useFacetEffect(
    (outcome, isOn) => {
      if (!isOn || outcome === 'loading' || outcome === told.current) return;
      // 'results' is remembered too, though nothing is said for it: failure, loading, failure is
      // told once, but failure, results, failure twice.
      told.current = outcome;
      if (outcome === 'API-error')
        narrateText(joinNarration([t('.searchCantLoad'), t('.error'), t('.unknownError')]));
      if (outcome === 'no-results')
        narrateText(joinNarration([t('.noCallsignFound'), t('.emptyState'), t('.refineSearch')]));
    },
    [narrateText, t],
    [state, isSearch],
  );
}
