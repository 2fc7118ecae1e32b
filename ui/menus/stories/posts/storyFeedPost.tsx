import { placeInList } from '#kit/shared/placeInList';
import { useRouteVelkorId } from '#menus/shared/routeVelkorId';
import { useSendOnce } from '#menus/shared/sendOnce';
import { Spacing } from '#primitives/spacing';
import { path } from '#router/routePatterns';
import { PostStatus } from '#runtime/catalogue/enums';
import {
  type StoryPost,
  velkorsStoriesActionsFacet,
  velkorsStoriesPersistentDataFacet,
  velkorsStoriesStoriesFacet,
} from '#runtime/catalogue/velkorStories';
import { Mount, With } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useRouterApi } from '#runtime/services/routing';
import { useTranslation } from '#runtime/services/translation';
import { EventPostContent } from '../events/eventPostContent';
import { StoryOutcomes } from '../postOptions/storyOutcomes';
import { markStoriesViewed } from '../storyPlayers';
import { entryLikeAlias } from './entryAliases';
import { useEntryLikes } from './entryLikes';
import { EntryPlace } from './entryPlace';
import { StoryEntryFrame } from './storyEntryFrame';
import { StoryPostContent } from './storyPostContent';
import { useStoryRequests } from './storyRequests';

const aliasAt = (index: number) => entryLikeAlias('story', index);

interface StoryFeedPostProps {
  velkorStory: Facet<StoryPost>;
  /** From 0. */
  index: number;
  numberOfStories: number;
  /** Shows what the player can do about a post. */
  openOptions(story: StoryPost): void;
  /** Gets the picture of a post that has one. */
  onContentClicked(content: { image: string }): void;
}

/** A post of the feed, with all that can be done about it. */
export function StoryFeedPost({
  velkorStory,
  index,
  numberOfStories,
  openOptions,
  onContentClicked,
}: StoryFeedPostProps) {
  const { t } = useTranslation('VelkorsStories.feedPost');
  const { push } = useRouterApi();
  const feed = useSharedFacet(velkorsStoriesStoriesFacet);
  useStoryRequests(velkorStory);
  const [sendOnce] = useSendOnce(velkorStory);
  const like = useFacetCallback(
    ({ id, toggleLikeStatus }, actions) =>
      () => {
        if (toggleLikeStatus === PostStatus.Idle) sendOnce(() => actions.toggleLike(id, ''));
      },
    [sendOnce],
    [velkorStory, useSharedFacet(velkorsStoriesActionsFacet)],
  );
  const openComments = useFacetCallback(
    ({ id }, persistentData, { stories }, velkorId) =>
      () => {
        persistentData.currentStoryId = id;
        markStoriesViewed(stories);
        push(path`/velkors-story-comments/${id}/${velkorId}`);
      },
    [push],
    [velkorStory, useSharedFacet(velkorsStoriesPersistentDataFacet), feed, useRouteVelkorId()],
  );
  const event = useFacetMap((story) => (story.isEvent ? story : undefined), [], [velkorStory]);
  const writtenStory = useFacetMap((story) => (story.isEvent ? undefined : story), [], [velkorStory]);
  const frame = {
    ...useEntryLikes(velkorStory),
    index,
    totalComments: useFacetMap(
      ({ totalComments: count }) => t(count === 1 ? '.totalComment' : '.totalComments', [`${count}`]),
      [t],
      [velkorStory],
    ),
    openCommentsCallback: openComments,
    toggleLikeCallback: like,
    openOptionsCallback: useFacetCallback((story) => () => openOptions(story), [openOptions], [velkorStory]),
  };
  return (
    <>
      <Mount when={useFacetMap((story) => !story.isEvent || story.isEventLoaded, [], [velkorStory])}>
        <NarrationGroup
          text={joinNarration([
            t('.storyPostGroup'),
            t('.postGroupRole'),
            t('.postGroupEnumeration', placeInList(index, numberOfStories)),
          ])}
        >
          <EntryPlace
            list={useFacetMap(({ stories }) => stories, [], [feed])}
            index={index}
            aliasAt={aliasAt}
          >
            <StoryEntryFrame
              {...frame}
              content={
                <>
                  <With data={event}>{(story) => <EventPostContent velkorStory={story} />}</With>
                  <With data={writtenStory}>
                    {(story) => <StoryPostContent velkorStory={story} onContentClicked={onContentClicked} />}
                  </With>
                </>
              }
            />
          </EntryPlace>
          <Spacing size={4} />
        </NarrationGroup>
      </Mount>
      <StoryOutcomes item={velkorStory} />
    </>
  );
}
