/*
 * Lays out the controls above the player's templates: search, filter, sort and, where files can be
 * picked, import. The fields keep no state of their own; they show the values of the shared search
 * object and call its setters, and the list follows from there. The filter menu also reads the
 * full list, to put a count on its options. The layout depends on whether import is possible and
 * on the width of the screen.
 */
import type { ReactNode } from 'react';
import { Button } from '#controls/button/button';
import { BaseTextField } from '#controls/textField/baseTextField';
import { PlaceholderIcon } from '#controls/textField/placeholder';
import { ModalMenuDropdown } from '#kit/controls/dropdowns/modalMenuDropdown';
import { numberOptions } from '#kit/controls/dropdowns/numberOptions';
import { Icons } from '#kit/icons/icons';
import { Grid } from '#kit/layout/grid';
import { Spacing } from '#primitives/spacing';
import type { OwnedWorldTemplate } from '#runtime/catalogue/templatesAndPacks';
import { useFacetMap, useFacetUnwrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { TemplateScreenTab } from '../../create/templateScreenTab';
import { TemplateTabHeader } from '../templateTabHeader';
import type { OwnedTemplateSearch } from './ownedTemplateSearch';
import { filterTemplates, OwnedTemplateFilter, OwnedTemplateSort } from './ownedTemplates';
import { useCanImport } from './ownedTemplatesMessages';

interface FieldProps {
  found: OwnedTemplateSearch;
}

interface OwnedTemplatesToolbarProps extends FieldProps {
  /**
   * The list as it is before any search. Counts taken from the found templates would change with
   * the filter that is chosen.
   */
  templates: Facet<readonly OwnedWorldTemplate[]>;
  onImport(): void;
}

/** Where the player says what they look for. */
export function OwnedTemplatesToolbar({ templates, found, onImport }: OwnedTemplatesToolbarProps) {
  // Unwrapping can give NO_VALUE in place of a boolean while the facet has nothing yet. The
  // comparison with true counts that as no import, where a plain truth test might not.
  const canImport = useFacetUnwrap(useCanImport()) === true;
  const isNarrow = useBreakpoint() === 'narrow';
  // The three fields are made once and placed in one of two layouts below. Their values live in
  // the search object, so a change of layout doesn't lose what the player has typed or chosen.
  const search = <SearchField found={found} />;
  const filter = <FilterDropdown found={found} templates={templates} />;
  const sort = <SortDropdown found={found} />;
  // With import there are two rows of two. Without it, one row holds three fields of 4 columns
  // each, 12 in all, on a wide screen. On a narrow one of 8 columns the search takes all 8, a
  // spacer of 8 follows, and filter and sort share the next line with 4 each. The spacer has size
  // 0 when wide, so it doesn't part the fields there.
  return (
    <>
      {!isNarrow && (
        <>
          <Spacing size={2} />
          <TemplateTabHeader tab={TemplateScreenTab.OwnedByMe} />
        </>
      )}
      <Spacing size={2} />
      {canImport ? (
        <>
          <Pair first={search} second={<ImportButton onClick={onImport} />} />
          <Spacing size={2} />
          <Pair first={filter} second={sort} />
        </>
      ) : (
        <Grid.Row>
          <Grid.Column wideSize={4} narrowSize={8}>
            {search}
          </Grid.Column>
          <Grid.Column wideSize={0} narrowSize={8}>
            <Spacing size={2} />
          </Grid.Column>
          <Grid.Column wideSize={4} narrowSize={4}>
            {filter}
          </Grid.Column>
          <Grid.Column wideSize={4} narrowSize={4}>
            {sort}
          </Grid.Column>
        </Grid.Row>
      )}
      <Spacing size={2} />
    </>
  );
}

/**
 * Halves the row at either width, 6 of 12 columns or 4 of 8, so the two stay side by side on a
 * narrow screen as well.
 */
const Pair = ({ first, second }: { first: ReactNode; second: ReactNode }) => (
  <Grid.Row>
    <Grid.Column wideSize={6} narrowSize={4}>
      {first}
    </Grid.Column>
    <Grid.Column wideSize={6} narrowSize={4}>
      {second}
    </Grid.Column>
  </Grid.Row>
);

function ImportButton({ onClick }: { onClick(): void }) {
  const { t } = useTranslation('StartFromTemplateRoute.OwnedByMe');
  return (
    <Button Icon={Icons.Download} inputLegend={t('.importButton')} onClick={onClick}>
      {t('.importButton')}
    </Button>
  );
}

/**
 * The search handler runs on each change and again when the field loses focus, so it must bear a
 * call that brings no new term.
 */
function SearchField({ found: { term, search } }: FieldProps) {
  const { t } = useTranslation('StartFromTemplateRoute.OwnedByMe');
  return (
    <BaseTextField
      value={term}
      label={t('.searchBar')}
      placeholder={t('.searchBar')}
      placeholderIcon={PlaceholderIcon.MagnifyingGlass}
      narrationText={t('.searchBar')}
      onChange={search}
      onBlur={search}
      data-testid="owned-by-me-search-field-id"
    />
  );
}

/** In the order of the menu, each with the key of its name. */
const filters: readonly (readonly [OwnedTemplateFilter, key: string])[] = [
  [OwnedTemplateFilter.SHOW_ALL, '.showAll'],
  [OwnedTemplateFilter.DOWNLOADED, '.downloaded'],
  [OwnedTemplateFilter.IMPORTED, '.imported'],
  [OwnedTemplateFilter.MARKETPLACE, '.marketplace'],
];

/**
 * Puts on each option the number of templates it would leave, whatever the search term is. The
 * filter runs over the full list once for each option, so a new list costs four passes. If 2
 * templates pass, the translation gets the text '2', as its parameters are strings.
 */
function FilterDropdown({
  templates,
  found: { filter, setFilter },
}: Pick<OwnedTemplatesToolbarProps, 'templates' | 'found'>) {
  const { t } = useTranslation('StartFromTemplateRoute.OwnedByMe.Filters');
  return (
    <ModalMenuDropdown<OwnedTemplateFilter>
      title={t('.filterTitle')}
      dropdownOptionRoleHint={t('.filterTitle')}
      options={useFacetMap(
        (all) =>
          numberOptions(
            filters.map(([value, key]) => ({
              value,
              label: t(key, [`${filterTemplates(all, value).length}`]),
            })),
            (place) => t('.optionEnumeration', place),
          ),
        [t],
        [templates],
      )}
      value={filter}
      onItemSelect={setFilter}
      matchButtonHeight
      buttonTestId="filter-dropdown-button"
    />
  );
}

/**
 * The options rest on translations alone, so they are a plain array where the filter menu needs a
 * facet. Each has a narration text apart from its label, so what is read out can differ from what
 * is shown.
 */
function SortDropdown({ found: { sort, setSort } }: FieldProps) {
  const { t } = useTranslation('StartFromTemplateRoute.OwnedByMe.Filters');
  const options = [
    { value: OwnedTemplateSort.NAME_AZ, label: t('.nameAZ'), narrationText: t('.nameAZ.narration') },
    { value: OwnedTemplateSort.NAME_ZA, label: t('.nameZA'), narrationText: t('.nameZA.narration') },
  ];
  return (
    <ModalMenuDropdown<OwnedTemplateSort>
      title={t('.sortingTitle')}
      dropdownOptionRoleHint={t('.sortingTitle')}
      options={numberOptions(options, (place) => t('.optionEnumeration', place))}
      value={sort}
      onItemSelect={setSort}
      matchButtonHeight
      buttonTestId="sort-dropdown-button"
    />
  );
}
