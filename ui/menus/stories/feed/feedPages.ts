import { type RefObject, useCallback, useContext, useRef } from 'react';
import { FocusRootContext, useSetFocus, useSetFocusWhenPossible } from '#focus/contexts';
import {
  velkorsStoriesActionsFacet,
  velkorsStoriesPersistentDataFacet,
  velkorsStoriesStoriesFacet,
} from '#runtime/catalogue/velkorStories';
import { nextFrame } from '#runtime/facets/frames';
import {
  useFacetCallback,
  useFacetEffect,
  useFacetMap,
  useFacetRef,
  useFacetState,
} from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import { useVisitEffect } from '#runtime/services/visit';
import { entryLikeAlias } from '../posts/entryAliases';
import { markStoriesViewed } from '../storyPlayers';
import { useLoadStoryPage } from './storyPages';

/**
 * Tells where the player begins who has posted a story. It comes first, but the game may list it only later: then they
 * begin at the first place, and are at their story as soon as it is there.
 */
function useBeginAtNewStory(): () => FocusOrigin | undefined {
  const focusRoot = useContext(FocusRootContext).current;
  const setFocus = useSetFocus();
  const stories = useSharedFacet(velkorsStoriesStoriesFacet);
  useFacetEffect(
    () => {
      const control = focusRoot.getElement(entryLikeAlias('story', 0));
      if (!control || !focusRoot.isFocused(control.id) || focusRoot.getChosenWithin(control.id))
        return undefined;
      return nextFrame(() => {
        focusRoot.showFocus();
        setFocus(control.id);
      });
    },
    [focusRoot, setFocus],
    [useFacetMap(({ stories: [first] }) => first?.id, [], [stories])],
  );
  const total = useFacetRef(
    useFacetMap(({ totalStories }) => totalStories ?? 0, [], [stories]),
    0,
  );
  const totalWhenLeft = useRef(0);
  useVisitEffect(
    () => () => {
      totalWhenLeft.current = total.current;
    },
    [total],
    [],
  );
  return useCallback(
    () => (total.current > totalWhenLeft.current ? undefined : FocusOrigin.Initial),
    [total],
  );
}

/** The page of the feed that is shown, and the way to others. */
export function useFeedPages(scrollRef: RefObject<HTMLElement | null>) {
  const stories = useSharedFacet(velkorsStoriesStoriesFacet);
  const persistentData = useSharedFacet(velkorsStoriesPersistentDataFacet);
  const [currentPage, setCurrentPage] = useFacetState(1);
  const load = useLoadStoryPage();
  const setFocus = useSetFocusWhenPossible();
  const beginAtNewStory = useBeginAtNewStory();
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
      changePage(1, beginAtNewStory());
    },
    [changePage, beginAtNewStory],
    [useFacetMap(({ newPostAvailable }) => newPostAvailable, [], [persistentData]), persistentData],
  );
  return { currentPage, changePage };
}
