/*
 * Turns the editor's pair of current work and status into yes-or-no tests. A caller picks the
 * status through one of the exported builders, then the work, and gets a predicate that holds only
 * when both fields match.
 */
import {
  type VelkorWorldEditorState,
  VelkorWorldEditorStateStatus,
  type WorldVelkorEditorQueriesData,
  worldVelkorEditorCommandsFacet,
} from '#runtime/catalogue/velkorWorlds';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';

type EditorState = Pick<
  WorldVelkorEditorQueriesData,
  'velkorWorldEditorState' | 'velkorWorldEditorStateStatus'
>;

const isIn =
  (status: VelkorWorldEditorStateStatus) =>
  (state: VelkorWorldEditorState) =>
  ({ velkorWorldEditorState, velkorWorldEditorStateStatus }: EditorState): boolean =>
    velkorWorldEditorState === state && velkorWorldEditorStateStatus === status;

/** The game is at this work, has done it, or has failed at it. */
export const isAt = isIn(VelkorWorldEditorStateStatus.InProgress);
/**
 * For example, `isDoneWith(Resetting)` holds at Resetting with Done, but not at Resetting with
 * InProgress, nor at Replacing with Done.
 */
export const isDoneWith = isIn(VelkorWorldEditorStateStatus.Done);
export const hasFailedAt = isIn(VelkorWorldEditorStateStatus.GenericError);

/** Forgets how the last work has ended. */
export const useClearEditorState = (): (() => void) =>
  useFacetCallback(
    (commands) => () => commands.clearVelkorWorldEditorState(),
    [],
    [useSharedFacet(worldVelkorEditorCommandsFacet)],
  );
