import { useCallback, useContext, useRef } from 'react';
import { FocusRootContext, useSetFocus } from '#focus/contexts';
import { velkorsStoriesStoriesFacet } from '#runtime/catalogue/velkorStories';
import { nextFrame } from '#runtime/facets/frames';
import { useFacetEffect, useFacetMap, useFacetRef } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import { useVisitEffect } from '#runtime/services/visit';
import { entryLikeAlias } from '../posts/entryAliases';

/**
 * Tells where the player begins who has posted a story. It comes first, but perhaps only later, with the first page or when
 * the game lists it: then they begin at the first place, and are at their story as soon as it is there.
 */
export function useBeginAtNewStory(shownPage: { readonly current: number }): () => FocusOrigin | undefined {
  const focusRoot = useContext(FocusRootContext).current;
  const setFocus = useSetFocus();
  const stories = useSharedFacet(velkorsStoriesStoriesFacet);
  const total = useFacetRef(
    useFacetMap(({ totalStories }) => totalStories ?? 0, [], [stories]),
    0,
  );
  const totalWhenLeft = useRef(0);
  useFacetEffect(
    () => {
      const control = focusRoot.getElement(entryLikeAlias('story', 0));
      if (!control || !focusRoot.isFocused(control.id) || focusRoot.getChosenWithin(control.id))
        return undefined;
      return nextFrame(() => {
        focusRoot.showFocus();
        // or it is only the first page that has come
        if (total.current > totalWhenLeft.current) setFocus(control.id);
      });
    },
    [focusRoot, setFocus, total],
    [useFacetMap(({ stories: [first] }) => first?.id, [], [stories])],
  );
  useVisitEffect(
    () => () => {
      totalWhenLeft.current = total.current;
    },
    [total],
    [],
  );
  return useCallback(
    () =>
      shownPage.current === 1 && total.current > totalWhenLeft.current ? undefined : FocusOrigin.Initial,
    [shownPage, total],
  );
}
