/*
 * Renders the search field and composes what is narrated for it. The text and the search state
 * come from the search object passed in, whereas the number of hits is read straight from the
 * shared search facet; typing goes back through search.setQuery.
 */
import { FieldLabel } from '#controls/formField/fieldTexts';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { BaseTextField } from '#controls/textField/baseTextField';
import { PlaceholderIcon } from '#controls/textField/placeholder';
import { LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { callsignSearchFacet } from '#runtime/catalogue/players';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import type { CallsignSearch } from './callsignSearch';

/**
 * AddFriendRoute uses this alias too, for the screen's focus delegation and for the gamepad
 * shortcut, so the field must keep it.
 */
export const searchByCallsignAlias = 'searchByCallsign';

/** Where the player types the name of somebody. */
export function AddFriendSearchByCallsign({ search }: { search: CallsignSearch }) {
  const { t } = useTranslation('AddFriendSearchByCallsign');
  const { t: narrate } = useTranslation('AddFriendSearchByCallsign.narration');
  const narrationText = useFacetMap(
    (query, state, { searchResults }) => {
      // what was said before holds until the game has found something
      if (state === 'loading') return NO_VALUE;
      const count = searchResults.length;
      // Keyed by the states that remain once loading is ruled out. One hit uses the singular text,
      // two or more the plural with the number. A failed search adds nothing here;
      // useCallsignSearch announces it.
      const outcome = {
        'API-error': [],
        'no-results': [narrate('.noResults'), narrate('.emptyState'), narrate('.refineSearch')],
        results: [count === 1 ? narrate('.singularResult') : narrate('.pluralResults', [`${count}`])],
      }[state];
      // The outcome comes last, after the field's name, the typed text and the hint.
      return joinNarration([
        narrate('.searchBar'),
        query,
        narrate('.searchCallsignHint'),
        // before the first search there is nothing to tell
        ...(query ? outcome : []),
      ]);
    },
    [narrate],
    [search.query, search.state, useSharedFacet(callsignSearchFacet)],
  );
  return (
    <SurfacePanel border>
      <FieldLabel disabled>{t('.searchCallsignDescription')}</FieldLabel>
      <Spacing size={2} />
      <BaseTextField
        label={t('.searchCallsign')}
        placeholder={t('.searchCallsign')}
        placeholderIcon={PlaceholderIcon.MagnifyingGlass}
        gamepadAlias={searchByCallsignAlias}
        value={search.query}
        onChange={search.setQuery}
        narrationText={narrationText}
      />
      <LightingEffect effect="bevel" />
    </SurfacePanel>
  );
}
