/*
 * Shows a page of posts in a scroll view, with a banner, a message for an empty feed, the option
 * dialogs and the page control. The posts come from the shared stories, while the current page,
 * the deletion and the scroll element belong to the caller. Presses travel up through callbacks: a
 * post opens the shared dialogs, these hand the chosen story's id to the deletion, and the
 * pagination asks the caller for a page.
 */
import type { RefObject } from 'react';
import { Pagination } from '#kit/controls/pagination/pagination';
import { Banner } from '#kit/messages/banner/banner';
import { EmptyStateMessage } from '#kit/messages/emptyStateMessage';
import { useIsPrimaryUser } from '#menus/shared/velkorRights';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { velkorsStoriesStoriesFacet } from '#runtime/catalogue/velkorStories';
import { Map, Mount } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { StoryPostOptions, useStoryOptionDialogs } from '../postOptions/storyPostOptions';
import { entryLikeAlias } from '../posts/entryAliases';
import { StoryFeedPost } from '../posts/storyFeedPost';
import { useStoryPageCount } from './storyPages';

interface StoryFeedProps {
  scrollRef: RefObject<HTMLElement | null>;
  currentPage: Facet<number>;
  onPageChange(page: number): void;
  /** A page without posts may only be on its way out. */
  isDeleting: Facet<boolean>;
  deleteStory(id: string): void;
  /** Gets the picture of a post that has one. */
  onContentClicked(content: { image: string }): void;
}

/** One page of what the members of a Velkor have posted. */
export function StoryFeed({
  scrollRef,
  currentPage,
  onPageChange,
  isDeleting,
  deleteStory,
  onContentClicked,
}: StoryFeedProps) {
  const { t } = useTranslation('VelkorsStories.feed');
  const feed = useSharedFacet(velkorsStoriesStoriesFacet);
  const stories = useFacetMap((data) => data.stories, [], [feed]);
  // One set of dialogs serves the whole page: the posts share its openMenu, and StoryPostOptions
  // draws it once after the list.
  const dialogs = useStoryOptionDialogs(stories);
  // Needs a ready first page, no stories and no deletion. When the last post of a page is deleted,
  // length is 0 but isDeleting is still true, so the message stays away; it comes if the list is
  // still empty once isDeleting turns false.
  const isEmpty = useFacetMap(
    ({ storiesFirstPageReady }, { length }, deletes) => storiesFirstPageReady && length === 0 && !deletes,
    [],
    [feed, stories, isDeleting],
  );
  // Focus is sent to the alias of the first story, the same one that useBeginAtNewStory looks up,
  // so the two have to change together.
  return (
    <ScrollView
      innerRef={scrollRef}
      gamepadAlias="story-feed-posts-wrapper"
      loading={useFacetMap(({ storiesFirstPageReady }) => !storiesFirstPageReady, [], [feed])}
      delegateFocusByAlias={entryLikeAlias('story', 0)}
      delegateFocusFromMemory
      scrollIntoViewAlign="center"
      renderTracker={(isCompleted) => <PaintMarker type="meaningful" renderingCompleted={isCompleted} />}
    >
      <Mount when={useIsPrimaryUser()} condition={false}>
        <Banner role="informative">
          <Banner.Text>{t('.guestAccountNotificationBanner')}</Banner.Text>
        </Banner>
        <Spacing size={4} />
      </Mount>
      <Mount when={isEmpty}>
        <EmptyStateMessage title={t('.emptyStoryFeedTitle')} text={t('.emptyStoryFeedText')} />
      </Mount>
      <Map array={stories}>
        {(story, index, length) => (
          <DeferredMount>
            <StoryFeedPost
              velkorStory={story}
              index={index}
              numberOfStories={length}
              openOptions={dialogs.openMenu}
              onContentClicked={onContentClicked}
            />
          </DeferredMount>
        )}
      </Map>
      <StoryPostOptions dialogs={dialogs} onDelete={({ id }) => deleteStory(id)} />
      <Pagination totalPages={useStoryPageCount()} currentPage={currentPage} onChange={onPageChange} />
    </ScrollView>
  );
}
