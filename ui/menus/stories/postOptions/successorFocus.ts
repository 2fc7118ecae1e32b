import { useCallback, useEffect, useRef } from 'react';
import { useSetFocus } from '../../../focus/contexts';
import type { StoryComment, StoryPost } from '../../../runtime/catalogue/velkorStories';
import { nextFrame } from '../../../runtime/facets/frames';
import { useFacetEffect, useFacetMap } from '../../../runtime/facets/hooks';
import { useLatestCallback } from '../../../runtime/facets/latestCallback';
import type { Facet } from '../../../runtime/facets/values';
import { hasPostFailed, isRateLimited } from '../statuses';

/**
 * Brings the player to what takes the place of a deleted post or comment, or to the one before it. It may be higher
 * or lower, so that the button which has the focus is out of view, and does something else than the player thinks.
 * The returned function tells that a deletion has been asked for.
 */
export function useSuccessorFocus(
  item: Facet<StoryPost | StoryComment>,
  index: number,
  aliasAt: (index: number) => string,
): () => void {
  const setFocus = useSetFocus();
  // the successor is not drawn yet
  const focusSoon = useLatestCallback((distance: number) =>
    nextFrame(() => void setFocus(aliasAt(index + distance))),
  );
  const isAwaited = useRef(false);
  const id = useFacetMap((current) => current.id, [], [item]);
  const hasFailed = useFacetMap(
    ({ deleteStatus }) => hasPostFailed(deleteStatus) || isRateLimited(deleteStatus),
    [],
    [item],
  );
  useFacetEffect(
    (failed) => {
      if (failed) isAwaited.current = false;
    },
    [],
    [hasFailed],
  );
  useFacetEffect(
    () => {
      if (!isAwaited.current) return undefined;
      isAwaited.current = false;
      return focusSoon(0);
    },
    [focusSoon],
    [id],
  );
  useEffect(
    () => () => {
      // the last one has no successor
      if (isAwaited.current) focusSoon(-1);
    },
    [focusSoon],
  );
  return useCallback(() => {
    isAwaited.current = true;
  }, []);
}
