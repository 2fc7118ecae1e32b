/*
 * Holds the number of the shown page and asks for its stories, both when the screen is visited and
 * when the page is turned. Turning a page goes through changePage, whether the player does it, a
 * deletion or a new post of their own, so the steps around it stay the same.
 */
import type { RefObject } from 'react';
import { useSetFocusWhenPossible } from '#focus/contexts';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesPersistentDataFacet,
  velkorsStoriesStoriesFacet,
} from '#runtime/catalogue/velkorStories';
import { useFacetCallback, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import { useVisitEffect } from '#runtime/services/visit';
import { entryLikeAlias } from '../posts/entryAliases';
import { markStoriesViewed } from '../storyPlayers';
import { useBeginAtNewStory } from './newStoryPlace';
import { useLoadStoryPage } from './storyPages';

/** The page of the feed that is shown, and the way to others. */
export function useFeedPages(scrollRef: RefObject<HTMLElement | null>) {
  const stories = useSharedFacet(velkorsStoriesStoriesFacet);
  const persistentData = useSharedFacet(velkorsStoriesPersistentDataFacet);
  const [currentPage, setCurrentPage] = useFacetState(1);
  const load = useLoadStoryPage();
  const setFocus = useSetFocusWhenPossible();
  const beginAtNewStory = useBeginAtNewStory();
  const loadCurrent = useFacetCallback((page) => () => load(page), [load], [currentPage]);
  // The facet gives true whatever the feed contains. The stories that a load brings in thus don't
  // set off the next load.
  useVisitEffect(
    // not only at first: whoever looks after the feed turns its pages on another screen
    () => void loadCurrent(),
    [loadCurrent],
    [useFacetMap(() => true, [], [stories, useSharedFacet(velkorsStoriesActionsFacet)])],
  );
  const changePage = useFacetCallback(
    (feed) => (page: number, origin?: FocusOrigin) => {
      // Comes before the load, while the feed still holds the stories of the page that is being
      // left.
      markStoriesViewed(feed.stories);
      setCurrentPage(page);
      load(page);
      if (scrollRef.current) scrollRef.current.scrollTop = 0;
      // Index 0 is the first story of the new page. The origin is passed on so that the caller can
      // say where the move came from.
      setFocus(entryLikeAlias('story', 0), origin);
    },
    [setCurrentPage, load, scrollRef, setFocus],
    [stories],
  );
  useVisitEffect(
    (_visit, hasNewPost, data) => {
      if (!hasNewPost) return;
      // The flag is lowered on the shared record before the page changes; left up, it would take
      // the player back to page 1 again on a later run.
      data.newPostAvailable = false;
      changePage(1, beginAtNewStory());
    },
    [changePage, beginAtNewStory],
    [useFacetMap(({ newPostAvailable }) => newPostAvailable, [], [persistentData]), persistentData],
  );
  return { currentPage, changePage };
}
