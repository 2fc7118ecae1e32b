/*
 * Draws the search field, the filter and the sort order for the members, each bound to a field of
 * the shared persistent data. Handlers write straight to that data, and what is shown is derived
 * from it again, so the choices have one source. The filter also decides which sort orders are on
 * offer, and choosing one settles the sort order with it. The search is written when the field is
 * left, and held back while a press is going on.
 */
import { BaseTextField } from '#controls/textField/baseTextField';
import { PlaceholderIcon } from '#controls/textField/placeholder';
import type { DropdownOption } from '#kit/controls/dropdowns/dropdownOption';
import { ModalMenuDropdown } from '#kit/controls/dropdowns/modalMenuDropdown';
import { numberOptions } from '#kit/controls/dropdowns/numberOptions';
import { Grid } from '#kit/layout/grid';
import { Spacing } from '#primitives/spacing';
import {
  MemberFilter,
  MemberSort,
  velkorsStoriesPersistentDataFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap, useFacetMemo } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { useAfterPress } from './afterPress';
import { orderFor } from './memberView';

const SCOPE = 'VelkorsStories.members';
const MAXIMUM_SEARCH_LENGTH = 20;

const filterKeys = [
  [MemberFilter.All, '.allMembers'],
  [MemberFilter.Online, '.onlineMembers'],
  [MemberFilter.InVelkor, '.inVelkorMembers'],
] as const;

/**
 * Left out of the sort options while the filter is InVelkor; the names below are offered with any
 * filter.
 */
const timeKeys = [
  [MemberSort.MostRecent, '.recentlyPlayed'],
  [MemberSort.LeastRecent, '.leastRecentlyPlayed'],
] as const;
const nameKeys = [
  [MemberSort.AlphabeticalAscending, '.fromAtoZ'],
  [MemberSort.AlphabeticalDescending, '.fromZtoA'],
] as const;

/**
 * Pairs each value with its translated label and has numberOptions number the options. The alias
 * ends in the label, not the key, so it changes with the language: a label Online after
 * 'gamepad-alias-filter-' gives 'gamepad-alias-filter-Online'.
 */
const optionsOf = <V extends number>(
  t: ScopedTranslate,
  keys: readonly (readonly [V, string])[],
  aliasStem: string,
) =>
  numberOptions(
    keys.map(([value, key]): DropdownOption<V> => {
      const label = t(key);
      return { value, label, gamepadAlias: `${aliasStem}${label}` };
    }),
    (place) => t('.enumeration', place),
  );

interface MemberSearchFieldProps {
  /** Called before the members change. */
  onSearch(text: string): void;
}

function MemberSearchField({ onSearch }: MemberSearchFieldProps) {
  const { t } = useTranslation(SCOPE);
  const { t: tField } = useTranslation('TextField');
  const choices = useSharedFacet(velkorsStoriesPersistentDataFacet);
  const text = useFacetMap(({ currentMemberSearchText }) => currentMemberSearchText, [], [choices]);
  const search = useFacetCallback(
    (data) => (wanted: string) => {
      // Leaving the field without a change neither calls onSearch nor writes to the data.
      if (wanted === data.currentMemberSearchText) return;
      onSearch(wanted);
      data.currentMemberSearchText = wanted;
    },
    [onSearch],
    [choices],
  );
  // A press outside the field is seen as mousedown before the blur it causes. The search then
  // waits until the button is up and the click has acted, so it can't change the list under the
  // press. A blur without a press searches at once.
  const afterPress = useAfterPress();
  return (
    <BaseTextField
      value={text}
      maxLength={MAXIMUM_SEARCH_LENGTH}
      placeholder={t('.search')}
      placeholderIcon={PlaceholderIcon.MagnifyingGlass}
      narrationText={useFacetMap(
        (current) =>
          joinNarration([
            t('.search'),
            tField('.narrationComponentType'),
            t('.enumeration', ['1', '3']),
            current,
          ]),
        [t, tField],
        [text],
      )}
      // who leaves the field by pressing a member means the one shown there, not whom the search puts there
      onBlur={(wanted) => afterPress(() => search(wanted))}
      data-testid="member-search-field-id"
    />
  );
}

/** Finds, chooses and sorts the members of a Velkor; the game keeps the choices between visits. */
export function MemberControls(field: MemberSearchFieldProps) {
  const { t } = useTranslation(SCOPE);
  const choices = useSharedFacet(velkorsStoriesPersistentDataFacet);
  const filter = useFacetMap(({ currentMemberFilterOption }) => currentMemberFilterOption, [], [choices]);
  // The places in the narration are fixed as 1, 2 and 3 of 3, so another control means changing
  // all three. In a wide row the columns take 4 + 4 + 4 = 12; in a narrow one the search takes 8
  // and the dropdowns 4 + 4 beneath it, hence the extra spacing.
  return (
    <Grid.Row>
      <Grid.Column wideSize={4} narrowSize={8}>
        <MemberSearchField {...field} />
        {useBreakpoint() === 'narrow' && <Spacing size={1} />}
      </Grid.Column>
      <Grid.Column wideSize={4} narrowSize={4}>
        <ModalMenuDropdown
          matchButtonHeight
          title={t('.filter.title')}
          dropdownOptionRoleHint={t('.filter.title')}
          dropdownEnumeration={t('.enumeration', ['2', '3'])}
          buttonTestId="velkors-members-filter-dropdown-button"
          options={optionsOf(t, filterKeys, 'gamepad-alias-filter-')}
          value={filter}
          onItemSelect={useFacetCallback(
            (data) => (wanted: MemberFilter) => {
              data.currentMemberFilterOption = wanted;
              // A time order chosen earlier has no option under InVelkor, so the sort is settled
              // again with each new filter. orderFor gets the new filter and the sort in force.
              data.currentMemberSortOption = orderFor(wanted, data.currentMemberSortOption);
            },
            [],
            [choices],
          )}
        />
      </Grid.Column>
      <Grid.Column wideSize={4} narrowSize={4}>
        <ModalMenuDropdown
          matchButtonHeight
          title={t('.sort.title')}
          dropdownOptionRoleHint={t('.sort.title')}
          dropdownEnumeration={t('.enumeration', ['3', '3'])}
          buttonTestId="velkors-members-sort-dropdown-button"
          options={useFacetMemo(
            (current) =>
              optionsOf<MemberSort>(
                t,
                current === MemberFilter.InVelkor ? nameKeys : [...timeKeys, ...nameKeys],
                'gamepad-alias-sort-',
              ),
            [t],
            [filter],
          )}
          value={useFacetMap(({ currentMemberSortOption }) => currentMemberSortOption, [], [choices])}
          onItemSelect={useFacetCallback(
            (data) => (wanted: MemberSort) => {
              data.currentMemberSortOption = wanted;
            },
            [],
            [choices],
          )}
        />
      </Grid.Column>
    </Grid.Row>
  );
}
