import {
  type StoryPost,
  velkorsStoriesSettingsFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useStoryAuthor } from './storyAuthor';
import { useStoryFeedElementCount } from './storyFeedElementCount';
import { StoryPostBody } from './storyPostBody';

interface StoryPostContentProps {
  velkorStory: Facet<StoryPost>;
  /** Gets the picture, if there is one. */
  onContentClicked?(content: { image: string }): void;
}

/** What a member has posted to the feed. */
export const StoryPostContent = ({ velkorStory, onContentClicked }: StoryPostContentProps) => (
  <StoryPostBody
    author={useStoryAuthor(velkorStory)}
    body={useFacetMap(({ body }) => body, [], [velkorStory])}
    image={useFacetMap(({ image }) => image ?? '', [], [velkorStory])}
    timePosted={useFacetMap(({ timePosted }) => timePosted, [], [velkorStory])}
    timePostedNarration={useFacetMap(({ timePostedNarration }) => timePostedNarration, [], [velkorStory])}
    shouldShowUnreadPostBadge={useFacetMap(
      ({ hasViewed, authorZuid }, { userZuid }, { velkorNotificationsStatus }) =>
        !hasViewed && authorZuid !== userZuid && velkorNotificationsStatus,
      [],
      [
        velkorStory,
        useSharedFacet(velkorsStoriesVelkorDataFacet),
        useSharedFacet(velkorsStoriesSettingsFacet),
      ],
    )}
    storyFeedElementCount={useStoryFeedElementCount(velkorStory)}
    onContentClicked={onContentClicked}
  />
);
