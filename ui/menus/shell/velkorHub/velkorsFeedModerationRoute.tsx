/*
 * Shows the written stories of a Velkor in pages, each with its moderation actions. The query of
 * the path decides about the page: turning one only rewrites the path, and the effect in usePages
 * then sets the current page, has its stories loaded and returns to the top. The loaded stories
 * come back through the stories facet, from which the list, the dialogs and the title are fed.
 * Deleting goes through the dialogs to the deletion state, which can turn pages too.
 */
import { type RefObject, useRef } from 'react';
import { InputLegend } from '#controls/inputLegend/inputLegend';
import { useSetFocus } from '#focus/contexts';
import { Pagination } from '#kit/controls/pagination/pagination';
import { Grid } from '#kit/layout/grid';
import { MiddleColumn } from '#kit/layout/middleColumn';
import { FullImageModal } from '#menus/shared/dialogs/fullImageModal';
import { ZodiredScreenLayout } from '#menus/shared/frame/zodiredScreenLayout';
import { useDeletePostState } from '#menus/stories/feed/deletePostState';
import { DeletionErrors } from '#menus/stories/feed/deletionErrors';
import { useLoadStoryPage, useStoryPageCount } from '#menus/stories/feed/storyPages';
import { MissingVelkorModal } from '#menus/stories/missingVelkorModal';
import { StoryPostOptions, useStoryOptionDialogs } from '#menus/stories/postOptions/storyPostOptions';
import { useVelkorName } from '#menus/stories/preparation';
import { storiesScreen } from '#menus/stories/storiesScreen';
import { ScrollView } from '#primitives/scrollView';
import { Spacing } from '#primitives/spacing';
import { decodePathValue, path } from '#router/routePatterns';
import { FetchStatus } from '#runtime/catalogue/enums';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesStoriesFacet,
  velkorsStoriesVelkorDataFacet,
} from '#runtime/catalogue/velkorStories';
import { Map, Mount } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { shallowArrayEqualityCheck } from '#runtime/facets/equality';
import {
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetMemo,
  useFacetState,
} from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { NO_VALUE } from '#runtime/facets/values';
import {
  type RouteParams,
  useIsOnScreen,
  useRouteParams,
  useRouterApi,
  useSearchParams,
} from '#runtime/services/routing';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { PaintMarker } from '#runtime/services/telemetry/paintTelemetry';
import { useTranslation } from '#runtime/services/translation';
import { useOncePerVisit } from '#runtime/services/visit';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import { ModerationFeedItem, moderationItemAlias } from './moderationFeedItem';

/**
 * Undoes the encoding of the path, so 7%2F1 becomes 7/1. Who builds a path from the result has to
 * encode it again, as turnTo does with the path tag.
 */
const velkorIdIn = ({ id = '' }: RouteParams): string => decodePathValue(id);

/** Paths are written by hand, too. */
const isPage = (page: number, pageCount: number): boolean =>
  Number.isInteger(page) && page >= 1 && page <= pageCount;

/** The page that the path asks for; the game loads its stories. */
function usePages(scrollRef: RefObject<HTMLElement | null>) {
  // Pages replace each other in the history, so going back leaves the feed instead of walking
  // through the pages seen before.
  const { replace } = useRouterApi();
  const setFocus = useSetFocus();
  // Changes only to pages that exist, and so remains on the last good one when the path asks for
  // something else.
  const [currentPage, setCurrentPage] = useFacetState(1);
  const totalPages = useStoryPageCount();
  const load = useLoadStoryPage();
  const startAtTop = useLatestCallback(() => {
    // The scroll view is mounted deferred, so there may be nothing to scroll yet.
    if (scrollRef.current) scrollRef.current.scrollTop = 0;
    // Focus has to move along with the scrolling, or it would stay on a story further down.
    setFocus(moderationItemAlias(0));
  });
  // Takes the page from currentPage and not from its caller, so whoever wants another page must
  // set that first.
  const showPage = useFacetCallback(
    (page) => () => {
      load(page);
      startAtTop();
    },
    [load, startAtTop],
    [currentPage],
  );
  // not on the way back, where the player finds the story that they had left
  const request = useFacetMap(
    (query, pageCount, _actions, isOnScreen) =>
      isOnScreen ? ([Number(query.get('page')) || 0, pageCount] as const) : NO_VALUE,
    [],
    [useSearchParams(), totalPages, useSharedFacet(velkorsStoriesActionsFacet), useIsOnScreen()],
    shallowArrayEqualityCheck,
  );
  // Runs when the page asked for or the number of pages changes. The number matters as much: page
  // 3 is no page while the count is still 0, and becomes one once the count is known. The shallow
  // comparison of the request keeps an equal pair from loading the stories again.
  useFacetEffect(
    ([page, pageCount]) => {
      // Without a page in the query the request holds 0, and “last” gives 0 too. Neither is a
      // page, so currentPage keeps its value, which is 1 on a fresh visit, and that page is
      // loaded.
      if (isPage(page, pageCount)) setCurrentPage(page);
      // Has to follow setCurrentPage, since it loads whatever currentPage holds.
      showPage();
    },
    [setCurrentPage, showPage],
    [request],
  );
  const turnTo = useFacetCallback(
    (params, pageCount) => (page: number) => {
      // Choosing the page that is already shown leaves the request as it was, so the effect above
      // doesn't run and the way to the top has to be taken here.
      startAtTop();
      // A page outside the range leaves the path alone: with 3 pages, 0 and 4 are passed over.
      if (isPage(page, pageCount))
        replace(`${path`/moderate-velkors-feed/${velkorIdIn(params)}`}/?page=${page}`);
    },
    [startAtTop, replace],
    [useRouteParams(), totalPages],
  );
  return { currentPage, totalPages, turnTo };
}

/** The entry has the game open the Velkor, not load its stories. */
function useMissingStories() {
  useOncePerVisit(
    (_visit, { storiesFirstPageReady, storiesStatus }, { isVelkorWorldValid }, actions) => {
      // Asks only for a valid Velkor whose first page is neither there nor on its way; a fetch in
      // progress is not started a second time.
      if (isVelkorWorldValid && !storiesFirstPageReady && storiesStatus !== FetchStatus.InProgress)
        actions.fetchStories();
      // Depends on the Velkor alone, so it is true also when there was nothing to fetch.
      return isVelkorWorldValid;
    },
    [],
    [
      useSharedFacet(velkorsStoriesStoriesFacet),
      useSharedFacet(velkorsStoriesVelkorDataFacet),
      useSharedFacet(velkorsStoriesActionsFacet),
    ],
  );
}

/** All that members have posted on a Velkor, for those who look after it. */
function Moderation() {
  const { t } = useTranslation('VelkorsFeedModeration');
  const scrollRef = useRef<HTMLElement>(null);
  useMissingStories();
  const { currentPage, totalPages, turnTo } = usePages(scrollRef);
  // Gets turnTo as well, because deleting can empty the page that is shown.
  const deletion = useDeletePostState(currentPage, turnTo);
  // A plain value and not a facet, read while rendering to choose the smaller space between
  // stories.
  const isNarrow = useBreakpoint() === 'narrow';
  const stories = useSharedFacet(velkorsStoriesStoriesFacet);
  // Events are left out before anything is numbered, so index and alias count written stories
  // only. If two of ten loaded entries are events, the page shows eight, with the indexes 0 to 7.
  const written = useFacetMemo((data) => data.stories.filter(({ isEvent }) => !isEvent), [], [stories]);
  const dialogs = useStoryOptionDialogs(written);
  // Holds both which picture is shown and whether one is: a pressed story sets it, and closing the
  // modal clears it.
  const [image, setImage] = useFacetState('');
  // The title waits for the name instead of showing a header with a gap; a count that is not known
  // yet is written as 0.
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ZodiredScreenLayout
        title={useFacetMap(
          (name, { totalStories }) => name && t('.header', [name, `${totalStories ?? 0}`]),
          [t],
          [useVelkorName(), stories],
        )}
        gamepadAlias="velkors-stories-moderate-feed"
        screenAnalyticsId="VelkorsStoriesModerateFeed"
      >
        <Mount when={useFacetMap((src) => src !== '', [], [image])}>
          <FullImageModal.Component
            src={image}
            onClose={() => setImage('')}
            narrationText=""
            closeNarration=""
            closeInputLegend=""
          />
        </Mount>
        <MissingVelkorModal />
        <StoryPostOptions dialogs={dialogs} onDelete={({ id }) => deletion.delete(id)} />
        <DeletionErrors {...deletion} />
        <Grid>
          <MiddleColumn fullHeight>
            <DeferredMount>
              <ScrollView
                innerRef={scrollRef}
                loading={useFacetMap(({ storiesFirstPageReady }) => !storiesFirstPageReady, [], [stories])}
                scrollIntoViewAlign="center"
                delegateFocusFromMemory
                delegateFocusByAlias={moderationItemAlias(0)}
                renderTracker={(isCompleted) => (
                  <PaintMarker type="meaningful" renderingCompleted={isCompleted} />
                )}
              >
                <Spacing size={1} />
                <Map array={written}>
                  {(story, index) => (
                    <>
                      <Spacing size={1} />
                      <ModerationFeedItem
                        moderationItem={story}
                        list={written}
                        index={index}
                        onContentClicked={setImage}
                        dialogs={dialogs}
                      />
                      <Spacing size={isNarrow ? 1 : 3} />
                    </>
                  )}
                </Map>
                <Spacing size={2} />
                <Pagination
                  triggerShortcuts
                  totalPages={totalPages}
                  currentPage={currentPage}
                  onChange={turnTo}
                />
                <Spacing size={1} />
                <InputLegend.Space />
              </ScrollView>
            </DeferredMount>
          </MiddleColumn>
        </Grid>
      </ZodiredScreenLayout>
    </SemanticTokenCollectionProvider>
  );
}

/**
 * The wrapper gets the id through the same function that turnTo uses, so both agree on which
 * Velkor the path means.
 */
export const VelkorsFeedModerationRoute = storiesScreen(Moderation, {
  entryTab: () => 'moderation',
  idIn: velkorIdIn,
});
