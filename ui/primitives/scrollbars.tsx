/*
 * Draws the bar of a scroll view, one to pull for the mouse and a thin fading one for other input.
 * Scrollbar picks between them and adds the padding of the safe zone. Both bars ask whether the
 * content overflows, combine that with loading and stopping into one active facet, and leave the
 * placing of the thumb to useScrollbarThumb. They reach the content through the shared scrollRef,
 * so the scrolling element itself holds the position.
 */
import { type RefObject, useEffect, useRef } from 'react';
import {
  type FacetOr,
  useFacetMap,
  useFacetState,
  useFacetUnwrap,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { type Facet, NO_VALUE } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsPointerInputMouse } from '#runtime/services/devices/deviceContexts';
import { useSafeZone } from '#runtime/services/scale/safeZone';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import type { RoleName } from '#theme/tokens/vocabulary';
import { LightingEffect } from './layoutPrimitives';
import { useScrollbarDrag } from './scrollbarDrag';
import { useHasScrollbar } from './scrollOverflow';
import { useScrollbarThumb } from './scrollThumb';
import './scrollbars.css';

interface BarProps {
  scrollRef: RefObject<HTMLElement | null>;
  horizontal?: boolean;
  /** Leave the thumb where it is. */
  stopCheckingForScroll?: FacetOr<boolean>;
  /** The content grows while it is scrolled. */
  checkForDynamicScrollArea?: boolean;
  /** Called at most twice a second while the content moves. */
  onScroll?: () => void;
}

/**
 * What both bars need beyond the caller's properties; Scrollbar finds the padding itself and
 * passes it on.
 */
interface SafeBarProps extends BarProps {
  padding: number;
  /** While the content loads, the bar only takes its room. */
  isLoading: Facet<boolean>;
}

/**
 * The thumb is followed only if the content overflows, nobody has stopped the check and nothing is
 * loading. Any one of the three is enough to let it rest.
 */
const useIsActive = (hasOverflow: Facet<boolean>, isStopped: FacetOr<boolean>, isLoading: Facet<boolean>) =>
  useFacetMap(
    (overflows, stopped, loads) => overflows && !stopped && !loads,
    [],
    [hasOverflow, useFacetWrap(isStopped), isLoading],
  );

interface MouseScrollbarLook {
  /** Over the content, not beside it. */
  floating?: boolean;
  stopTrackingScrollDimensions?: boolean;
  darkTheme?: boolean;
  minimalTheme?: boolean;
  scrollbarBackgroundRole?: RoleName;
  scrollbarClassName?: string;
}

/** Added to each turn of the wheel down a content that grows while it is scrolled. */
const WHEEL_NUDGE_PX = 2;

function useWheelNudge(scrollRef: RefObject<HTMLElement | null>, isOn: boolean): void {
  useEffect(() => {
    const element = scrollRef.current;
    // The listener is set up when the effect runs, so without an element at that time, or with the
    // nudge off, nothing is added.
    if (!element || !isOn) return undefined;
    const nudge = ({ deltaY }: WheelEvent) => {
      // A positive deltaY is a turn down; turning up gets no extra pixels.
      if (deltaY > 0) element.scrollTop += WHEEL_NUDGE_PX;
    };
    // The handler never prevents the default, and passive tells the browser so, which lets it
    // scroll without waiting for the handler.
    element.addEventListener('wheel', nudge, { passive: true });
    return () => element.removeEventListener('wheel', nudge);
  }, [scrollRef, isOn]);
}

/** A bar to pull and to click. */
export function MouseScrollbar({
  scrollRef,
  horizontal = false,
  stopCheckingForScroll = false,
  isLoading,
  floating = false,
  stopTrackingScrollDimensions = false,
  darkTheme = false,
  minimalTheme = false,
  scrollbarBackgroundRole = 'neutral60',
  scrollbarClassName,
  ...bar
}: SafeBarProps & MouseScrollbarLook) {
  const { background } = useColorTokens(scrollbarBackgroundRole);
  // Either flag alone is enough to have the overflow judged as for a floating bar.
  const isPlain = floating || stopTrackingScrollDimensions;
  const hasOverflow = useHasScrollbar(scrollRef, horizontal, isPlain, isLoading);
  const { thumbRef, railRef, onMouseDown } = useScrollbarDrag(scrollRef, horizontal);
  const isActive = useIsActive(hasOverflow, stopCheckingForScroll, isLoading);
  useScrollbarThumb({ ...bar, scrollRef, thumbRef, railRef, isActive, horizontal });
  // The nudge changes scrollTop, so a horizontal bar goes without it, and a missing flag counts as
  // off.
  useWheelNudge(scrollRef, bar.checkForDynamicScrollArea === true && !horizontal);
  // Hidden and waiting differ: content that fits hides the bar and frees its room, while loading
  // only makes it invisible. So 900 px of content in a view of 300 px keeps its width during
  // loading, and the layout does not jump when the bar returns.
  const className = useFacetMap(
    (isShown, loads) =>
      joinClassNames(
        'mouse-scrollbar',
        horizontal ? 'mouse-scrollbar-horizontal' : 'mouse-scrollbar-vertical',
        floating && 'mouse-scrollbar-floating',
        darkTheme && 'mouse-scrollbar-dark',
        minimalTheme && 'mouse-scrollbar-minimal',
        scrollbarClassName,
        !isShown && 'mouse-scrollbar-hidden',
        loads && 'mouse-scrollbar-waiting',
      ),
    [horizontal, floating, darkTheme, minimalTheme, scrollbarClassName],
    [hasOverflow, isLoading],
  );
  return (
    <fast-div className={className} onMouseDown={onMouseDown}>
      <fast-div className={joinClassNames('mouse-scrollbar-track', background.base)} />
      <fast-div ref={railRef} className="mouse-scrollbar-rail">
        <fast-div ref={thumbRef} className="mouse-scrollbar-thumb">
          <LightingEffect role="secondary" />
          <fast-div className="mouse-scrollbar-band" />
        </fast-div>
      </fast-div>
    </fast-div>
  );
}

/** True while a finger is on the element, or anywhere without one. */
export function useIsTouching(elementRef: RefObject<HTMLElement | null>): Facet<boolean> {
  const [isTouching, setIsTouching] = useFacetState(false);
  useEffect(() => {
    // Chosen once when the effect runs and kept for the cleanup, so the listeners are removed from
    // the same target even if the ref has changed since.
    const target = elementRef.current ?? window;
    const begin = () => setIsTouching(true);
    const end = () => setIsTouching(false);
    // The system can take a touch away, for instance for a gesture of its own, and then sends
    // touchcancel in place of touchend. Without it the state would stay true and the thumb would
    // not fade.
    const listeners = { touchstart: begin, touchend: end, touchcancel: end };
    for (const [name, listener] of Object.entries(listeners)) target.addEventListener(name, listener);
    return () => {
      for (const [name, listener] of Object.entries(listeners)) target.removeEventListener(name, listener);
    };
  }, [elementRef, setIsTouching]);
  return isTouching;
}

interface TouchScrollbarProps extends SafeBarProps {
  /** Shown also while nothing moves. */
  alwaysVisible: Facet<boolean>;
}

/** A thin sign of how far the content is scrolled, which fades when it rests. */
export function TouchScrollbar({
  scrollRef,
  horizontal = false,
  stopCheckingForScroll = false,
  isLoading,
  alwaysVisible,
  ...bar
}: TouchScrollbarProps) {
  const barRef = useRef<HTMLElement>(null);
  const railRef = useRef<HTMLElement>(null);
  const thumbRef = useRef<HTMLElement>(null);
  // Passes false where the mouse's bar passes its flags, so floating and untracked sizes make no
  // difference to this one.
  const hasOverflow = useHasScrollbar(scrollRef, horizontal, false, isLoading);
  const isActive = useIsActive(hasOverflow, stopCheckingForScroll, isLoading);
  // The hook also reports whether the content is moving, which the mouse's bar has no use for but
  // the fading here depends on.
  const isScrolling = useScrollbarThumb({
    ...bar,
    scrollRef,
    thumbRef,
    railRef,
    isActive,
    visibilityRef: barRef,
    horizontal,
  });
  // Overflow is a must, and one of the three others has to join it. The last is true while a text
  // without controls holds the focus, so the player sees that there is more to scroll.
  const className = useFacetMap(
    (overflows, scrolling, touching, always) =>
      joinClassNames(
        'touch-scrollbar-thumb',
        overflows && (scrolling || touching || always) && 'touch-scrollbar-thumb-visible',
      ),
    [],
    [hasOverflow, isScrolling, useIsTouching(scrollRef), alwaysVisible],
  );
  return (
    <fast-div
      ref={barRef}
      className={`touch-scrollbar touch-scrollbar-${horizontal ? 'horizontal' : 'vertical'}`}
    >
      <fast-div ref={railRef} className="touch-scrollbar-rail">
        <fast-div ref={thumbRef} className={className} />
      </fast-div>
    </fast-div>
  );
}

/**
 * Has no padding, because Scrollbar reads it from the safe zone.
 */
export interface ScrollbarProps extends BarProps, MouseScrollbarLook {
  isLoading: Facet<boolean>;
  alwaysVisible: Facet<boolean>;
}

/** The bar that suits the pointer. */
export function Scrollbar({ alwaysVisible, ...props }: ScrollbarProps) {
  // Unwrapped into a plain value because it chooses between two components. When the pointer
  // changes, one bar is unmounted and the other starts with fresh state; the scroll position
  // survives, as it belongs to the scrolling element.
  const isMouse = useFacetUnwrap(useIsPointerInputMouse());
  // Read before the early return below, since React needs the same hooks in the same order on each
  // render.
  const padding = useSafeZone().bottom;
  // As long as the kind of pointer is unknown no bar is drawn, which avoids showing one kind and
  // swapping it a moment later.
  if (isMouse === NO_VALUE) return null;
  return isMouse ? (
    <MouseScrollbar {...props} padding={padding} />
  ) : (
    <TouchScrollbar {...props} padding={padding} alwaysVisible={alwaysVisible} />
  );
}
