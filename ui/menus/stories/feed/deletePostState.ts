import { PostStatus } from '../../../runtime/catalogue/enums';
import {
  type VelkorsStoriesStoriesData,
  velkorsStoriesActionsFacet,
  velkorsStoriesStoriesFacet,
} from '../../../runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../runtime/facets/sharedFacets';
import type { Facet } from '../../../runtime/facets/values';
import { hasPostFailed, isRateLimited } from '../statuses';

export enum DeletePostState {
  IDLE = 0,
  DELETING_POST = 1,
  /** The page has lost its last post, and the one before it is on its way. */
  SWAPING_PAGE = 2,
  ERROR = 3,
}
const { IDLE, DELETING_POST, SWAPING_PAGE, ERROR } = DeletePostState;

export interface Deletion {
  state: DeletePostState;
  /** Of the post. */
  id: string;
  /** The page that has lost its last post. */
  emptiedPage: number;
  error: PostStatus;
}

export const noDeletion: Deletion = { state: IDLE, id: '', emptiedPage: 0, error: PostStatus.Idle };

/** How far a deletion has come, by what the feed shows now; the same record while nothing has changed. */
export function followDeletion(
  deletion: Deletion,
  { stories, totalStories }: Pick<VelkorsStoriesStoriesData, 'stories' | 'totalStories'>,
  currentPage: number,
): Deletion {
  if (deletion.state === SWAPING_PAGE)
    return currentPage !== deletion.emptiedPage && stories.length > 0 ? noDeletion : deletion;
  if (deletion.state !== DELETING_POST) return deletion;

  const post = stories.find(({ id }) => id === deletion.id);
  if (post) {
    const { deleteStatus } = post;
    const hasEnded = hasPostFailed(deleteStatus) || isRateLimited(deleteStatus);
    return hasEnded ? { ...deletion, state: ERROR, error: deleteStatus } : deletion;
  }
  const isPageEmptied = Boolean(totalStories) && stories.length === 0 && currentPage > 1;
  return isPageEmptied ? { ...deletion, state: SWAPING_PAGE, emptiedPage: currentPage } : noDeletion;
}

/** Deletes one post at a time, and leaves a page that has none any more. */
export function useDeletePostState(currentPage: Facet<number>, changePage: (page: number) => void) {
  const [deletion, setDeletion] = useFacetState(noDeletion);
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  useFacetEffect(
    (current, feed, page) => {
      const next = followDeletion(current, feed, page);
      if (next === current) return;
      setDeletion(next);
      if (next.state === SWAPING_PAGE) changePage(page - 1);
    },
    [setDeletion, changePage],
    [deletion, useSharedFacet(velkorsStoriesStoriesFacet), currentPage],
  );
  return {
    state: useFacetMap(({ state }) => state, [], [deletion]),
    error: useFacetMap(({ error }) => error, [], [deletion]),
    delete: useFacetCallback(
      ({ state }, service) =>
        (id: string) => {
          if (state !== IDLE) return;
          setDeletion({ ...noDeletion, state: DELETING_POST, id });
          service.delete(id, '');
        },
      [setDeletion],
      [deletion, actions],
    ),
    reset: useFacetCallback(
      ({ state, id }, service) =>
        () => {
          if (state === ERROR) service.clearDeleteStatus(id);
          setDeletion(noDeletion);
        },
      [setDeletion],
      [deletion, actions],
    ),
  };
}
