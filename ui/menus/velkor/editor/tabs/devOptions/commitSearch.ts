/*
 * Holds the text, filter and page of the build search and passes them on to the game. Both a new
 * filter and a new text go back to page 1 through `goToPage`, which also asks for that page's
 * builds.
 */
import { useEffect, useRef } from 'react';
import {
  CommitFilterOption,
  velkorsCommitCommandsFacet,
  velkorsCommitQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

/** How long the player has to stop typing for a search to begin. */
const TYPING_PAUSE_MS = 500;

/** Which server builds the player looks for, and at which page of them. */
export function useCommitSearch() {
  const commands = useSharedFacet(velkorsCommitCommandsFacet);
  const [page, setPage] = useFacetState(1);
  const [filter, setFilter] = useFacetState<CommitFilterOption>(CommitFilterOption.Protocol);
  const [text, setText] = useFacetState('');
  const [isSearching, setIsSearching] = useFacetState(false);
  const timer = useRef(0);
  // Without this, a search still waiting when the player leaves would run after the component is
  // gone.
  useEffect(() => () => clearTimeout(timer.current), []);

  const goToPage = useFacetCallback(
    (builds, { commitsPageLength }) =>
      (next: number) => {
        setPage(next);
        // With 20 builds a page, page 3 asks for the slice from 40 to 60.
        builds.loadCommitsSlice((next - 1) * commitsPageLength, next * commitsPageLength);
      },
    [setPage],
    [commands, useSharedFacet(velkorsCommitQueriesFacet)],
  );
  const changeFilter = useFacetCallback(
    (builds) => (option: CommitFilterOption) => {
      setFilter(option);
      builds.setFilterOption(option);
      goToPage(1);
    },
    [setFilter, goToPage],
    [commands],
  );
  const search = useFacetCallback(
    (builds) => (wanted: string) => {
      builds.searchCommits(wanted);
      goToPage(1);
      // Lowered only after the search and its first page have been asked for; from here on the
      // game's own state decides what is shown.
      setIsSearching(false);
    },
    [goToPage, setIsSearching],
    [commands],
  );
  return {
    page,
    goToPage,
    filter,
    changeFilter,
    text,
    changeText(wanted: string) {
      setIsSearching(true);
      setText(wanted);
      // Each keystroke drops the search that was waiting, so only the last text is sent.
      clearTimeout(timer.current);
      timer.current = window.setTimeout(() => search(wanted), TYPING_PAUSE_MS);
    },
    isSearching,
  };
}
