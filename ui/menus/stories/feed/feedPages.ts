import { type RefObject, useContext } from 'react';
import { FocusRootContext, useSetFocusWhenPossible } from '#focus/contexts';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesPersistentDataFacet,
  velkorsStoriesStoriesFacet,
} from '#runtime/catalogue/velkorStories';
import { nextFrame } from '#runtime/facets/frames';
import { useFacetCallback, useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import { useVisitEffect } from '#runtime/services/visit';
import { entryLikeAlias } from '../posts/entryAliases';
import { markStoriesViewed } from '../storyPlayers';
import { useLoadStoryPage } from './storyPages';

/** Keeps the first story in view where the page has put the focus, also if it is a new one of another height. */
function useShowFirstStory() {
  const focusRoot = useContext(FocusRootContext).current;
  const stories = useSharedFacet(velkorsStoriesStoriesFacet);
  useFacetEffect(
    () => {
      const control = focusRoot.getElement(entryLikeAlias('story', 0));
      if (!control || !focusRoot.isFocused(control.id)) return undefined;
      return focusRoot.getChosenWithin(control.id) ? undefined : nextFrame(focusRoot.showFocus);
    },
    [focusRoot],
    [useFacetMap(({ stories: [first] }) => first?.id, [], [stories])],
  );
}

/** The page of the feed that is shown, and the way to others. */
export function useFeedPages(scrollRef: RefObject<HTMLElement | null>) {
  const stories = useSharedFacet(velkorsStoriesStoriesFacet);
  const persistentData = useSharedFacet(velkorsStoriesPersistentDataFacet);
  const [currentPage, setCurrentPage] = useFacetState(1);
  const load = useLoadStoryPage();
  const setFocus = useSetFocusWhenPossible();
  const loadCurrent = useFacetCallback((page) => () => load(page), [load], [currentPage]);
  useVisitEffect(
    // not only at first: whoever looks after the feed turns its pages on another screen
    () => void loadCurrent(),
    [loadCurrent],
    [useFacetMap(() => true, [], [stories, useSharedFacet(velkorsStoriesActionsFacet)])],
  );
  const changePage = useFacetCallback(
    (feed) => (page: number, origin?: FocusOrigin) => {
      markStoriesViewed(feed.stories);
      setCurrentPage(page);
      load(page);
      if (scrollRef.current) scrollRef.current.scrollTop = 0;
      setFocus(entryLikeAlias('story', 0), origin);
    },
    [setCurrentPage, load, scrollRef, setFocus],
    [stories],
  );
  useVisitEffect(
    (_visit, hasNewPost, data) => {
      if (!hasNewPost) return;
      data.newPostAvailable = false;
      // the game may list the new story, which comes first, only later
      changePage(1, FocusOrigin.Initial);
    },
    [changePage],
    [useFacetMap(({ newPostAvailable }) => newPostAvailable, [], [persistentData]), persistentData],
  );
  useShowFirstStory();
  return { currentPage, changePage };
}
