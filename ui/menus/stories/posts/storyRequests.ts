import { FetchStatus, PostStatus } from '#runtime/catalogue/enums';
import {
  type StoryPost,
  type VelkorsStoriesActionsData,
  velkorsStoriesActionsFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useVisitEffect } from '#runtime/services/visit';
import { isPosting } from '../statuses';

type Request = (actions: VelkorsStoriesActionsData, id: string) => void;

/** Has the game do something about a post whenever the post needs it. */
function useRequest(story: Facet<StoryPost>, isNeeded: (story: StoryPost) => boolean, request: Request) {
  useVisitEffect(
    (_visit, id, actions) => {
      if (id) request(actions, id);
    },
    [request],
    [
      useFacetMap((current) => (isNeeded(current) ? current.id : ''), [isNeeded], [story]),
      useSharedFacet(velkorsStoriesActionsFacet),
    ],
  );
}

// also after a failure, or the player could not try again
const isLikeDone = ({ toggleLikeStatus }: StoryPost) =>
  toggleLikeStatus !== PostStatus.Idle && !isPosting(toggleLikeStatus);
const clearLike: Request = (actions, id) => actions.clearToggleLikeStatus(id);

const lacksImage = ({ imageStatus }: StoryPost) => imageStatus === FetchStatus.Idle;
const fetchImage: Request = (actions, id) => actions.fetchStoryImage(id);

/** Has the game load the picture of a post. */
export const useStoryImageRequest = (story: Facet<StoryPost>): void =>
  useRequest(story, lacksImage, fetchImage);

const isNew = ({ setViewedStatus }: StoryPost) => setViewedStatus === PostStatus.Idle;
const setViewed: Request = (actions, id) => actions.setViewed(id, '');

/** What a post of the feed asks of the game by itself, also while it isn't drawn yet. */
export function useStoryRequests(story: Facet<StoryPost>): void {
  useRequest(story, isLikeDone, clearLike);
  useStoryImageRequest(story);
  useRequest(story, isNew, setViewed);
}
