/*
 * Offers a fixed list of server builds that can be searched, filtered, paged and chosen from. The
 * search text and the filter are kept between calls, and each change of them shows the first page
 * again. Loading and choosing go through a state of their own and end in Idle or in an error.
 */
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { CommitFilterOption, CommitPickerState, type VelkorCommit } from '#runtime/catalogue/velkorWorlds';
import { formatDate } from '../dates';
import { stateOf } from '../stateOf';
import type { World } from '../world';

const PAGE_LENGTH = 10;
const DAY_S = 24 * 60 * 60;

/**
 * Index 1 is on feature/gulls with protocol 701, index 2 on feature/harbour with 700. The
 * references differ for every index, which selectCommit relies on to find a build.
 */
const commit = (index: number): VelkorCommit => ({
  reference: ((index + 3) * 2_654_435_761).toString(16).slice(0, 10),
  branch: index % 3 === 0 ? 'main' : `feature/${['harbour', 'gulls'][index % 2]}`,
  protocol: String(700 + (index % 2)),
  releaseDateString: formatDate(Date.now() / 1000 - index * DAY_S),
});
const commits = Array.from({ length: 34 }, (_, index) => commit(index));
/**
 * The newest build counts as the client's own; its protocol is what the Protocol filter compares
 * with.
 */
const [ownCommit = commit(0)] = commits;

/** The server builds that a Velkor can be pinned to. */
export function serverBuilds(world: World) {
  const picker = stateOf(world, 'dev.velkorsCommitQueriesFacet');
  const endOfLoading = world.endings.declare('Loading the server builds', {
    FetchError: CommitPickerState.FetchError,
  });
  const endOfChoice = world.endings.declare('Choosing a server build', {
    SelectError: CommitPickerState.SelectError,
  });
  let wanted = '';
  // With this filter the first list holds the 17 builds of even index out of 34.
  let filter = CommitFilterOption.Protocol;

  // A condition lets everything through unless its own filter is set, so the filters never add up.
  // The search is case-sensitive and does not cover the protocol.
  const matching = () =>
    commits.filter(
      ({ reference, branch, protocol }) =>
        `${reference} ${branch}`.includes(wanted) &&
        (filter !== CommitFilterOption.Main || branch === 'main') &&
        (filter !== CommitFilterOption.Protocol || protocol === ownCommit.protocol),
    );
  // The total counts all matches, not the page: of 17 matches, show(10, 20) loads 7 and still
  // reports 17.
  const show = (start = 0, end = PAGE_LENGTH) =>
    picker.set({ loadedCommits: matching().slice(start, end), totalNumberCommits: matching().length });

  return {
    'dev.velkorsCommitQueriesFacet': {
      state: CommitPickerState.Idle,
      loadedCommits: matching().slice(0, PAGE_LENGTH),
      commitsPageLength: PAGE_LENGTH,
      totalNumberCommits: matching().length,
      selectedCommit: { reference: '', branch: '', protocol: '', releaseDateString: '' },
      clientCommit: ownCommit,
      matchingCommit: commits[2] ?? ownCommit,
    },
    'dev.velkorsCommitCommandsFacet': {
      loadVelkorsConfigInfo: () =>
        picker.work({ state: CommitPickerState.FetchingVelkorsConfig }, () => ({
          state: endOfLoading() ?? CommitPickerState.Idle,
        })),
      loadCommitsSlice: show,
      searchCommits(text) {
        wanted = text;
        show();
      },
      // The search text stays in force under the new filter.
      setFilterOption(option) {
        filter = option;
        show();
      },
      selectCommit: (reference) =>
        picker.work({ state: CommitPickerState.SelectingCommit }, () => {
          const state = endOfChoice() ?? CommitPickerState.Idle;
          const selectedCommit = commits.find((each) => each.reference === reference);
          // An error or an unknown reference adds no selectedCommit, so the earlier choice stays.
          return { state, ...(state === CommitPickerState.Idle && selectedCommit && { selectedCommit }) };
        }),
      clearSelectError: () => picker.set({ state: CommitPickerState.Idle }),
    },
  } satisfies Partial<FacetValues>;
}
