/*
 * Holds the term, filter, sort and limit for the player's own templates and derives two lists from
 * them: all matches, and the first part of these that is shown. Typing sets the term and has the
 * number of hits read out. Leaving the screen puts the filter, sort and limit back to their
 * defaults.
 */
import { useIsScreenActive } from '#kit/controls/tabs/tabPanel';
import type { OwnedWorldTemplate } from '#runtime/catalogue/templatesAndPacks';
import { useFacetCallback, useFacetEffect, useFacetMemo, useFacetState } from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useNarrateText } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { findTemplates, OwnedTemplateFilter, OwnedTemplateSort } from './ownedTemplates';

type Templates = Facet<readonly OwnedWorldTemplate[]>;

/**
 * Both the length at the start and the step by which it grows. The footer compares with it too, to
 * see whether the list has gone beyond the first page.
 */
export const PAGE_LENGTH = 9;

/**
 * The empty term is checked before the count, so emptying the field is announced as cleared even
 * if the filter leaves nothing.
 */
function countText(t: ScopedTranslate, term: string, count: number): string {
  if (term === '') return t('.searchResult.hint.cleared');
  if (count === 0) return t('.searchResult.hint.noResult');
  return count === 1 ? t('.searchResult.hint.oneResult') : t('.searchResult.hint.multiResult', [`${count}`]);
}

/** What the player looks for among their templates, and what of it is shown. */
export function useOwnedTemplateSearch(templates: Templates) {
  const { t } = useTranslation('StartFromTemplateRoute.OwnedByMe');
  const { narrateText, preventNarrateText } = useNarrateText({ interruptible: false });
  const [term, setTerm] = useFacetState('');
  const [filter, setFilter] = useFacetState(OwnedTemplateFilter.SHOW_ALL);
  const [sort, setSort] = useFacetState(OwnedTemplateSort.NAME_AZ);
  const [limit, setLimit] = useFacetState(PAGE_LENGTH);
  useFacetEffect(
    (isShown) => {
      if (isShown) return;
      setFilter(OwnedTemplateFilter.SHOW_ALL);
      setSort(OwnedTemplateSort.NAME_AZ);
      setLimit(PAGE_LENGTH);
    },
    [setFilter, setSort, setLimit],
    [useIsScreenActive()],
  );
  // The facets have to stand in the order of the parameters of findTemplates.
  const matches = useFacetMemo(findTemplates, [], [templates, filter, sort, term]);
  const search = useFacetCallback(
    (all, currentFilter, currentSort) => (next: string) => {
      // The count is then worked out from next itself, so that what is read out doesn't depend on
      // matches having caught up with the new term.
      setTerm(next);
      const { length } = findTemplates(all, currentFilter, currentSort, next);
      // who types fast hears only what comes of it all
      preventNarrateText();
      narrateText(
        joinNarration([t('.searchResult.name'), t('.searchResult.role'), countText(t, next, length)]),
      );
    },
    [setTerm, preventNarrateText, narrateText, t],
    [templates, filter, sort],
  );
  return {
    term,
    search,
    filter,
    setFilter,
    sort,
    setSort,
    matches,
    shown: useFacetMemo((all, count) => all.slice(0, count), [], [matches, limit]),
    // The limit goes 9, 18, 27 and may pass the number of matches, as slice stops at the end: of
    // 20 matches, the second press shows all. Without a value yet, it starts with one page.
    showMore: () => setLimit((count) => (count === NO_VALUE ? PAGE_LENGTH : count + PAGE_LENGTH)),
  };
}

export type OwnedTemplateSearch = ReturnType<typeof useOwnedTemplateSearch>;
