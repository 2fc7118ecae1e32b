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
 * Tells where the player begins who has posted a story. It comes first, but perhaps only with the first page, or when the
 * game lists it: then they begin at the first place, and are at their story, in view, as soon as it is there.
 */
export function useBeginAtNewStory(): () => FocusOrigin | undefined {
  const focusRoot = useContext(FocusRootContext).current;
  const setFocus = useSetFocus();
  const stories = useSharedFacet(velkorsStoriesStoriesFacet);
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
  const isAwaited = useRef(false);
  useFacetEffect(
    () =>
      nextFrame(() => {
        const control = focusRoot.getElement(entryLikeAlias('story', 0));
        if (!isAwaited.current || !control || !focusRoot.isFocused(control.id)) return;
        focusRoot.showFocus();
        // or it is only the first page that has come
        if (total.current <= totalWhenLeft.current) return;
        isAwaited.current = false;
        setFocus(control.id);
      }),
    [focusRoot, setFocus, total],
    [useFacetMap(({ stories: [first] }) => first?.id, [], [stories])],
  );
  return useCallback(() => {
    isAwaited.current = true;
    return total.current > totalWhenLeft.current ? undefined : FocusOrigin.Initial;
  }, [total]);
}
