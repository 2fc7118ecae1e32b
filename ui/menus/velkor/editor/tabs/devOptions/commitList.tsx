/*
 * Shows the searchable, filtered list of server builds, with a spinner while a search or fetch
 * runs and an empty state when nothing is found. `CommitList` calls `useCommitSearch` once and
 * hands the result down as props, so the search row, the list and the pagination share one text,
 * filter and page. What the player types or picks goes through that hook to the game, and the
 * builds come back through `velkorsCommitQueriesFacet`.
 */
import noMembersArt from '#assets/no-members.png';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { BaseTextField } from '#controls/textField/baseTextField';
import { PlaceholderIcon } from '#controls/textField/placeholder';
import { ModalMenuDropdown } from '#kit/controls/dropdowns/modalMenuDropdown';
import { numberOptions } from '#kit/controls/dropdowns/numberOptions';
import { Link } from '#kit/controls/link/link';
import { Pagination } from '#kit/controls/pagination/pagination';
import { SectionTitleTag } from '#kit/lists/sectionTitleTag';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { useOpenHelp } from '#kit/shared/openHelp';
import { useEmptyStateImageClass } from '#menus/shared/emptyStateImage';
import { LoadingSpinner } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { HelpLink } from '#runtime/catalogue/enums';
import { testBuildsPage } from '#runtime/catalogue/helpPages';
import { velkorCommitPageCount } from '#runtime/catalogue/selectors';
import { CommitFilterOption, velkorsCommitQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { Map, UnwrapFacet } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { CommitListState, commitListState } from './commitListState';
import { useCommitSearch } from './commitSearch';
import { useCanOpenHelp } from './helpAddress';
import { VelkorCommitItem } from './velkorCommitItem';
import './commitList.css';

const { Protocol, All, Main } = CommitFilterOption;
/**
 * These are the last parts of translation keys, used for both the dropdown's options and the
 * list's header: Main gives `.filterDropdown.main` and `.availableCommitsHeader.main`. A new
 * filter option needs a name here, both texts, and a place in the array in `SearchRow`.
 */
const filterNames = { [Protocol]: 'protocol', [All]: 'all', [Main]: 'main' } as const;

/**
 * Taken from the hook's return value, so a change there reaches the props below without a second
 * declaration.
 */
type Search = ReturnType<typeof useCommitSearch>;

/** The server builds that the player can choose from, a page at a time. */
export function CommitList() {
  const { t } = useTranslation('EditWorld.devOptions');
  const search = useCommitSearch();
  // The hook's flag counts as loading too, so the old results give way to the spinner from the
  // first keystroke, before the game has been asked for anything.
  const state = useFacetMap(
    commitListState,
    [],
    [search.isSearching, useSharedFacet(velkorsCommitQueriesFacet)],
  );
  return (
    <SurfacePanel
      narrationText={useFacetMap(
        (current, text) => {
          // The panel has no narration of its own while the spinner or the empty state is shown;
          // the latter narrates its own texts.
          if (current !== CommitListState.ValidResult) return '';
          return t(text === '' ? '.narration.availableCommitsHeader' : '.narration.searchResults');
        },
        [t],
        [state, search.text],
      )}
    >
      <SearchRow {...search} />
      <Spacing size={2} />
      <UnwrapFacet data={state}>
        {(current) => {
          // Only this part is swapped when the state changes. The search row stays mounted outside
          // it, so the text field isn't rebuilt while the player is typing.
          if (current === CommitListState.Loading) return <LoadingSpinner />;
          return current === CommitListState.ValidResult ? <Commits {...search} /> : <NoCommits />;
        }}
      </UnwrapFacet>
    </SurfacePanel>
  );
}

/**
 * The two controls are narrated as 1 of 2 and 2 of 2 with fixed numbers, so adding a third means
 * changing both. Once the field holds text, that text is read out in place of the search box's
 * name.
 */
function SearchRow({ text, changeText, filter, changeFilter }: Search) {
  const { t } = useTranslation('EditWorld.devOptions');
  return (
    <fast-div className="commit-search">
      <fast-div className="commit-search-field">
        <BaseTextField
          value={text}
          onChange={changeText}
          gamepadAlias="searchVelkorsCommit"
          placeholderIcon={PlaceholderIcon.MagnifyingGlass}
          placeholder={t('.search')}
          data-testid="search-field-id"
          narrationText={useFacetMap(
            (wanted) =>
              joinNarration([
                wanted || t('.narration.searchBox'),
                t('.narration.textInput'),
                t('.narration.enumeration', ['1', '2']),
              ]),
            [t],
            [text],
          )}
        />
      </fast-div>
      <Spacing size={2} />
      <fast-div className="commit-search-field">
        <ModalMenuDropdown
          title={t('.filterDropdown.title')}
          dropdownEnumeration={t('.narration.enumeration', ['2', '2'])}
          buttonTestId="filter-dropdown-button"
          options={numberOptions(
            [Protocol, All, Main].map((value) => ({
              value,
              label: t(`.filterDropdown.${filterNames[value]}`),
            })),
            (place) => t('.filterDropdown.optionEnumeration', place),
          )}
          value={filter}
          onItemSelect={changeFilter}
        />
      </fast-div>
    </fast-div>
  );
}

/**
 * Mounted only for a valid result, so there is at least one build when it appears. Rows are
 * numbered within the loaded builds, not across pages: with three loaded, they count from 1 of 3
 * to 3 of 3. The page shown is the hook's, while the number of pages comes from the shared
 * `velkorCommitPageCount`.
 */
function Commits({ filter, page, goToPage }: Search) {
  const { t } = useTranslation('EditWorld.devOptions');
  const header = useFacetMap((option) => t(`.availableCommitsHeader.${filterNames[option]}`), [t], [filter]);
  const commits = useFacetMap(
    ({ loadedCommits }) => loadedCommits,
    [],
    [useSharedFacet(velkorsCommitQueriesFacet)],
  );
  return (
    <NarrationGroup text={header}>
      <SectionTitleTag role="primary" label={header} />
      <Map array={commits}>
        {(commit, index, length) => (
          <VelkorCommitItem
            commitData={commit}
            enumerationIndex={index + 1}
            enumerationMax={length}
            testid="available-commit-item"
          />
        )}
      </Map>
      <Spacing size={3} />
      <Pagination totalPages={useSharedFacet(velkorCommitPageCount)} currentPage={page} onChange={goToPage} />
      <Spacing size={2} />
    </NarrationGroup>
  );
}

/**
 * Stands in for the list when nothing is loading and no builds are loaded. The page's address is
 * shown either way, as a link or as plain text.
 */
function NoCommits() {
  const { t } = useTranslation('EditWorld.devOptions');
  const openHelp = useOpenHelp(HelpLink.VelkorsCommitWikiLink);
  return (
    <EmptyStateMessage
      title={t('.EmptyStateTitle')}
      imgSrc={noMembersArt}
      imgClass={useEmptyStateImageClass()}
    >
      <Text type="captionShort" align="center" shouldNarrate>
        {t('.EmptyStateMessage')}
      </Text>
      <Text type="captionShort" align="center" shouldNarrate>
        {useCanOpenHelp() ? <Link onClick={openHelp}>{testBuildsPage}</Link> : testBuildsPage}
      </Text>
    </EmptyStateMessage>
  );
}
