/*
 * Lays out the feed tab: a side column and the page of stories, and besides them the errors of a
 * deletion and a picture in full size. Page, deletion and picture state are held by the tab and go
 * down as props; the feed calls back to change them. The page hook has to run first, since the
 * deletion is given its current page and the means to change it. ServiceContent is told when the
 * stories have failed to load, and gets the retry.
 */
import { type PropsWithChildren, type ReactNode, useRef } from 'react';
import { Grid } from '#kit/layout/grid';
import { ShowWhile } from '#kit/messages/showWhile';
import { FullImageModal } from '#menus/shared/dialogs/fullImageModal';
import { Spacing } from '#primitives/spacing';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesStoriesFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { DeferredMount, DeferredMountProvider } from '#runtime/facets/deferredMount';
import { useFacetCallback, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { ServiceContent } from '../serviceMessages';
import { hasFetchFailed } from '../statuses';
import { DeletePostState, useDeletePostState } from './deletePostState';
import { DeletionErrors } from './deletionErrors';
import { useFeedPages } from './feedPages';
import { FeedSideColumn } from './feedSideColumn';
import { StoryFeed } from './storyFeed';

/** In twelfths of the row, and in eighths of a narrow one. */
const columnSizes = {
  desktop: { gap: 1, side: 4, feed: 6, message: 10 },
  tablet: { gap: 0, side: 4, feed: 8, message: 12 },
  narrow: { gap: 0, side: 3, feed: 5, message: 8 },
} as const;

interface ColumnProps {
  part: keyof (typeof columnSizes)['desktop'];
  children?: ReactNode;
}

/**
 * The breakpoint has already chosen the size, so the grid gets the same one for wide and narrow.
 * The 70 here has to match narrowBreakpointWidth of the grid, or eighths would be laid out as
 * twelfths. A desktop row takes 1 + 4 + 6 = 11 of 12, a tablet row 4 + 8 = 12, a narrow one 3 + 5
 * = 8 of 8.
 */
function Column({ part, children }: ColumnProps) {
  const size = columnSizes[useBreakpoint(70, 100)][part];
  return (
    <Grid.Column wideSize={size} narrowSize={size}>
      {children}
    </Grid.Column>
  );
}

/**
 * Stays outside the tab's function so that it is the same component on each render; one made anew
 * there would remount the message.
 */
const MessageRow = ({ children }: PropsWithChildren) => (
  <Grid.Row>
    <Column part="gap" />
    <Column part="message">{children}</Column>
  </Grid.Row>
);

interface FullPictureProps {
  /** Empty for none. */
  src: Facet<string>;
  /**
   * Has to empty src, as the picture stays open for as long as there is one.
   */
  onClose(): void;
}

function FullPicture({ src, onClose }: FullPictureProps) {
  const { t } = useTranslation('VelkorsStories.feed');
  const narration = useFacetMap(
    ({ name }) => joinNarration([t('.fullImage', [name]), t('.fullImageRole')]),
    [t],
    [useSharedFacet(velkorsStoriesVelkorDataFacet)],
  );
  return (
    <ShowWhile is={useFacetMap(Boolean, [], [src])}>
      <FullImageModal.Component
        src={src}
        onClose={onClose}
        narrationText={narration}
        closeNarration={t('.fullImageClose')}
        closeInputLegend={t('.fullImageClose')}
      />
    </ShowWhile>
  );
}

/** What has happened on a Velkor and what its members have written, page by page. */
export function VelkorsStoriesFeedTab() {
  const { t } = useTranslation('VelkorsStories');
  const scrollRef = useRef<HTMLElement>(null);
  const { currentPage, changePage } = useFeedPages(scrollRef);
  const deletion = useDeletePostState(currentPage, changePage);
  // The empty string means closed: a press on a post's picture sets its source, and onClose sets
  // it back.
  const [picture, setPicture] = useFacetState('');
  const retry = useFacetCallback(
    (actions) => () => {
      // The old failure is cleared before the fetch, so that clearing can't wipe a status which
      // the new fetch sets.
      actions.clearStoryFeedStatus();
      actions.fetchStories();
    },
    [],
    [useSharedFacet(velkorsStoriesActionsFacet)],
  );
  const hasFailed = useFacetMap(
    ({ storiesStatus }) => hasFetchFailed(storiesStatus),
    [],
    [useSharedFacet(velkorsStoriesStoriesFacet)],
  );
  return (
    <DeferredMountProvider>
      <Grid noGutters narrowBreakpointWidth={70}>
        <Spacing size={4} />
        <ServiceContent hasFailed={hasFailed} Row={MessageRow} pageName={t('.storyFeed')} onClick={retry}>
          <Grid.Row fullHeight>
            <Column part="gap" />
            <Column part="side">
              <FeedSideColumn />
            </Column>
            <Column part="feed">
              <DeferredMount>
                <StoryFeed
                  scrollRef={scrollRef}
                  currentPage={currentPage}
                  onPageChange={changePage}
                  isDeleting={useFacetMap((state) => state !== DeletePostState.IDLE, [], [deletion.state])}
                  deleteStory={deletion.delete}
                  onContentClicked={({ image }) => setPicture(image)}
                />
              </DeferredMount>
            </Column>
          </Grid.Row>
        </ServiceContent>
      </Grid>
      <DeletionErrors {...deletion} />
      <FullPicture src={picture} onClose={() => setPicture('')} />
    </DeferredMountProvider>
  );
}
