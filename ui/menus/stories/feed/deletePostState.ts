import { PostStatus } from '#runtime/catalogue/enums';
import {
  type StoryPost,
  type VelkorsStoriesStoriesData,
  velkorsStoriesActionsFacet,
  velkorsStoriesStoriesFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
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
  /** The page that the post is on. */
  page: number;
  error: PostStatus;
}

export const noDeletion: Deletion = { state: IDLE, id: '', page: 0, error: PostStatus.Idle };

const hasFailed = ({ deleteStatus }: StoryPost) => hasPostFailed(deleteStatus) || isRateLimited(deleteStatus);

/**
 * How far a deletion has come, by what the feed shows now; the same record while nothing has changed. A failure stays
 * with its post: if the player has turned the page meanwhile, they are told when they see the post again.
 */
export function followDeletion(
  deletion: Deletion,
  { stories, totalStories }: Pick<VelkorsStoriesStoriesData, 'stories' | 'totalStories'>,
  currentPage: number,
): Deletion {
  const { state, id, page, error } = deletion;
  const failed = stories.find(hasFailed);
  if (failed) {
    const isTold = state === ERROR && failed.id === id && failed.deleteStatus === error;
    return isTold ? deletion : { state: ERROR, id: failed.id, page: currentPage, error: failed.deleteStatus };
  }
  const isPageTurned = currentPage !== page;
  switch (state) {
    case ERROR:
      return noDeletion;
    case SWAPING_PAGE:
      return isPageTurned && stories.length > 0 ? noDeletion : deletion;
    case DELETING_POST:
      if (isPageTurned) return noDeletion;
      if (stories.some((post) => post.id === id)) return deletion;
      return totalStories && stories.length === 0 && page > 1
        ? { ...deletion, state: SWAPING_PAGE }
        : noDeletion;
    default:
      return deletion;
  }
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
      ({ state }, page, service) =>
        (id: string) => {
          if (state !== IDLE) return;
          setDeletion({ ...noDeletion, state: DELETING_POST, id, page });
          service.delete(id, '');
        },
      [setDeletion],
      [deletion, currentPage, actions],
    ),
    /** The player has been told of a failure. */
    reset: useFacetCallback(
      ({ id }, service) =>
        () =>
          service.clearDeleteStatus(id),
      [],
      [deletion, actions],
    ),
  };
}
