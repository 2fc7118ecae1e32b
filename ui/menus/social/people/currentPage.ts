import { type RefObject, useRef } from 'react';
import { useSetFocus } from '#focus/contexts';
import { useKeptCurrent } from '#runtime/facets/currentValue';
import { nextFrame } from '#runtime/facets/frames';
import { useFacetEffect, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { useIsOnScreen } from '#runtime/services/routing';

/** The list gets shorter before its rows go. */
const SHORTENED_LIST_DELAY_MS = 30;

interface PagesOptions {
  drawerOpen: Facet<boolean>;
  loading: Facet<boolean>;
  totalPages: Facet<number>;
  scrollRef: RefObject<HTMLElement | null>;
  focusFirstRow(): void;
}

/** The page that is shown: the first one again each time that the drawer opens. */
export function useCurrentPage({ drawerOpen, loading, totalPages, scrollRef, focusFirstRow }: PagesOptions) {
  const setFocus = useSetFocus();
  const [page, setPage] = useFacetState(1);
  const isShown = useFacetMap(
    (isOpen, isOnScreen) => isOpen && isOnScreen,
    [],
    [drawerOpen, useIsOnScreen()],
  );
  useKeptCurrent(isShown);
  const scrollToTop = useLatestCallback(() => {
    if (scrollRef.current) scrollRef.current.scrollTop = 0;
  });
  const startAtTop = useLatestCallback(() => {
    scrollToTop();
    // friends also come and go while the player looks at something else
    if (isShown.get() === true) focusFirstRow();
  });

  useFacetEffect(
    (total) => {
      const current = page.get();
      if (total === 0 || current === NO_VALUE || current <= total) return undefined;
      setPage(total);
      const timer = setTimeout(startAtTop, SHORTENED_LIST_DELAY_MS);
      return () => clearTimeout(timer);
    },
    [page, setPage, startAtTop],
    [totalPages],
  );
  // the game may also load the list again while the player is in it
  const hasBegun = useRef(false);
  useFacetEffect(
    (isOpen, isLoading) => {
      if (!isOpen) hasBegun.current = false;
      if (isLoading || hasBegun.current) return undefined;
      if (!isOpen) scrollToTop();
      if (isShown.get() !== true) return undefined;
      setPage(1);
      // the opening drawer first gives the focus back to what had it last
      return nextFrame(() => {
        hasBegun.current = true;
        setFocus('own-profile');
      });
    },
    [setPage, setFocus, scrollToTop, isShown],
    [drawerOpen, loading],
  );

  const turnTo = (next: number) => {
    if (next === page.get()) return;
    setPage(next);
    nextFrame(startAtTop);
  };
  return { page, turnTo };
}
