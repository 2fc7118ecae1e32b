import type { RefObject } from 'react';
import { nextFrame } from '#runtime/facets/frames';
import { useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';

/** In pixels, along the axis that scrolls. */
export interface ScrollLengths {
  readonly scroll: number;
  readonly visible: number;
  readonly window: number;
}

export interface Overflow {
  readonly isShown: boolean;
  /** The lengths with the scroll bar in place. */
  readonly settled?: ScrollLengths;
}

const doesOverflow = ({ scroll, visible }: ScrollLengths) => scroll > Math.ceil(visible);

/**
 * Whether a scroll bar is due. Once shown it stays until a size changes: it may itself have made the content
 * fit, and would otherwise come and go for ever.
 */
export function followOverflow(last: Overflow, now: ScrollLengths): Overflow {
  if (!last.isShown) return { isShown: doesOverflow(now) };
  const { settled = now } = last;
  const isSettled =
    settled.scroll === now.scroll && settled.visible === now.visible && settled.window === now.window;
  return { isShown: isSettled || doesOverflow(now), settled };
}

const CHECK_INTERVAL_MS = 1000;

export const measureScroll = (element: Element, horizontal: boolean): ScrollLengths =>
  horizontal
    ? { scroll: element.scrollWidth, visible: element.clientWidth, window: window.innerWidth }
    : { scroll: element.scrollHeight, visible: element.clientHeight, window: window.innerHeight };

const no = createStaticFacet(false);

/** True while the element's content is longer than the element; with `isPlain` a bar's own room doesn't count. */
export function useHasScrollbar(
  scrollRef: RefObject<Element | null>,
  horizontal = false,
  isPlain = false,
  isLoading: Facet<boolean> = no,
): Facet<boolean> {
  const [hasScrollbar, setHasScrollbar] = useFacetState(false);
  useFacetEffect(
    // anew when the content has loaded: it may be a shorter one
    () => {
      let overflow: Overflow = { isShown: false };
      let cancelFrame = () => {};
      const check = () => {
        const element = scrollRef.current;
        if (!element?.scrollHeight) return;
        const lengths = measureScroll(element, horizontal);
        const wasShown = overflow.isShown;
        overflow = isPlain ? { isShown: doesOverflow(lengths) } : followOverflow(overflow, lengths);
        setHasScrollbar(overflow.isShown);
        if (overflow.isShown && !wasShown && !isPlain) cancelFrame = nextFrame(check);
      };
      // before the page is painted, but not while it is still being put together
      cancelFrame = nextFrame(check);
      const timer = setInterval(check, CHECK_INTERVAL_MS);
      return () => {
        clearInterval(timer);
        cancelFrame();
      };
    },
    [scrollRef, horizontal, isPlain, setHasScrollbar],
    [isLoading],
  );
  return hasScrollbar;
}
