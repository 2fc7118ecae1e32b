import { PostStatus } from '#runtime/catalogue/enums';
import {
  type StoryPost,
  type VelkorsStoriesStoriesData,
  velkorsStoriesActionsFacet,
  velkorsStoriesStoriesFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useReply } from '#runtime/services/reply';
import { useVisitEffect } from '#runtime/services/visit';
import { hasPostFailed, isRateLimited } from '../statuses';
import { countPages } from './storyPages';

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
  /** The page that has lost a post, or is about to. */
  page: number;
  /** The post that is still there, and why. */
  id: string;
  error: PostStatus;
  /** All posts that the player wanted to delete here, but for those that they know to be still there. */
  asked: readonly string[];
}

export const noDeletion: Deletion = { state: IDLE, page: 0, id: '', error: PostStatus.Idle, asked: [] };

const hasFailed = ({ deleteStatus }: StoryPost) => hasPostFailed(deleteStatus) || isRateLimited(deleteStatus);

type Feed = Pick<
  VelkorsStoriesStoriesData,
  'stories' | 'totalStories' | 'pageLength' | 'storiesFirstPageReady'
>;

const lastPage = ({ totalStories, pageLength }: Feed) =>
  Math.max(countPages(totalStories ?? 0, pageLength), 1);

/**
 * How far the deletions have come, by what the feed shows now; the same record while nothing has changed. A failure
 * stays with its post: if the player has turned the page meanwhile, they are told when they see the post again. A page
 * can also go because somebody else deletes its posts.
 */
export function followDeletion(deletion: Deletion, feed: Feed, currentPage: number): Deletion {
  const { state, page, asked } = deletion;
  const { stories, totalStories, storiesFirstPageReady } = feed;
  // until the player has taken note
  if (state === ERROR) return deletion;
  const remaining = stories.filter(({ id }) => asked.includes(id));
  const failed = remaining.find(hasFailed);
  if (failed) return { state: ERROR, page: currentPage, id: failed.id, error: failed.deleteStatus, asked };

  const isPageTurned = currentPage !== page;
  const swapping = { ...deletion, state: SWAPING_PAGE, page: currentPage };
  const ended = { ...noDeletion, asked };
  if (state === DELETING_POST) {
    if (isPageTurned) return ended;
    if (remaining.length > 0) return deletion;
    return totalStories && stories.length === 0 && page > 1 ? swapping : ended;
  }
  if (state === SWAPING_PAGE && !isPageTurned) return deletion;
  if (storiesFirstPageReady && currentPage > lastPage(feed)) return swapping;
  return state === SWAPING_PAGE && (stories.length > 0 || !totalStories) ? ended : deletion;
}

/** Deletes posts, each at once, and leaves a page that has none any more. */
export function useDeletePostState(currentPage: Facet<number>, changePage: (page: number) => void) {
  const [deletion, setDeletion] = useFacetState(noDeletion);
  const stories = useSharedFacet(velkorsStoriesStoriesFacet);
  const actions = useSharedFacet(velkorsStoriesActionsFacet);
  const [reply, awaitReply] = useReply(stories);
  useVisitEffect(
    (_visit, current, feed, page, answer) => {
      // a record from before the command may tell of an earlier failure
      if (current.state === DELETING_POST && !answer) return;
      const next = followDeletion(current, feed, page);
      if (next === current) return;
      setDeletion(next);
      if (next.state === SWAPING_PAGE) changePage(Math.min(page - 1, lastPage(feed)));
    },
    [setDeletion, changePage],
    [deletion, stories, currentPage, reply],
  );
  return {
    state: useFacetMap(({ state }) => state, [], [deletion]),
    failedId: useFacetMap(({ id }) => id, [], [deletion]),
    error: useFacetMap(({ error }) => error, [], [deletion]),
    delete: useFacetCallback(
      ({ asked }, page, service) =>
        (id: string) => {
          awaitReply();
          setDeletion({ ...noDeletion, state: DELETING_POST, page, asked: [...asked, id] });
          service.delete(id, '');
        },
      [awaitReply, setDeletion],
      [deletion, currentPage, actions],
    ),
    /** The player has been told of a failure. Other deletions may still be under way. */
    reset: useFacetCallback(
      ({ id, page, asked }, service) =>
        () => {
          setDeletion({
            ...noDeletion,
            state: DELETING_POST,
            page,
            asked: asked.filter((each) => each !== id),
          });
          service.clearDeleteStatus(id);
        },
      [setDeletion],
      [deletion, actions],
    ),
  };
}
