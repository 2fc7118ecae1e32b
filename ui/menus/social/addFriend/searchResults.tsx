/*
 * Turns the state of a callsign search into what the player sees: a spinner, the players found, or
 * an error. The state and the query are handed in, while the players come from the shared search
 * facet, which also does the searching when the player tries again.
 */
import type { RefObject } from 'react';
import { Spacing } from '#primitives/spacing';
import { AddFriendSource, callsignSearchFacet, ProfileEntryPoint } from '#runtime/catalogue/players';
import { UnwrapFacet } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { AddFriendAccordion, AddFriendAccordionType } from './addFriendAccordion';
import { AddFriendError, AddFriendErrorType } from './addFriendError';
import type { CallsignSearch } from './callsignSearch';
import { PlayersSpinner } from './playersSpinner';

interface AddFriendSearchResultsProps extends Pick<CallsignSearch, 'query' | 'state'> {
  scrollViewRef: RefObject<HTMLElement | null>;
}

/** Whom the game has found. */
export function AddFriendSearchResults({ query, state, scrollViewRef }: AddFriendSearchResultsProps) {
  const service = useSharedFacet(callsignSearchFacet);
  const players = useFacetMap(({ searchResults }) => searchResults, [], [service]);
  // Built on the query facet, so that trying again searches for the text as the query now has it.
  const tryAgain = useFacetCallback((data, text) => () => data.search(text), [], [service, query]);
  return (
    <UnwrapFacet data={state}>
      {(current) => {
        if (current === 'loading') return <PlayersSpinner />;
        // This is the sole accordion here, hence place 0 of 1. It starts open and can't be
        // collapsed, as nothing else would be left to see.
        if (current === 'results')
          return (
            <AddFriendAccordion
              type={AddFriendAccordionType.callsignSearch}
              place={0}
              count={1}
              expandedDefaultState
              collapsible={false}
              players={players}
              scrollViewRef={scrollViewRef}
              addFriendLocation={AddFriendSource.ADDFRIENDS_SEARCH}
              profileEntryPoint={ProfileEntryPoint.AddFriends_Search}
            />
          );
        // Whatever is neither loading nor results ends here. Only API-error offers another try;
        // any other state gets the plain search error without a button.
        return (
          <>
            <Spacing size={2} />
            {current === 'API-error' ? (
              <AddFriendError errorType={AddFriendErrorType.LoadError} onTryAgain={tryAgain} />
            ) : (
              <AddFriendError errorType={AddFriendErrorType.SearchError} />
            )}
          </>
        );
      }}
    </UnwrapFacet>
  );
}
