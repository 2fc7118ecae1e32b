import { CommitPickerState, type VelkorsCommitQueriesData } from '#runtime/catalogue/velkorWorlds';

/** What a row, or the list of them, has to show. */
export enum CommitListState {
  Loading = 0,
  NoResult = 1,
  ValidResult = 2,
}

export const commitListState = (
  isSearching: boolean,
  { state, loadedCommits }: Pick<VelkorsCommitQueriesData, 'state' | 'loadedCommits'>,
): CommitListState => {
  if (isSearching || state === CommitPickerState.FetchingVelkorsConfig) return CommitListState.Loading;
  return loadedCommits.length > 0 ? CommitListState.ValidResult : CommitListState.NoResult;
};
