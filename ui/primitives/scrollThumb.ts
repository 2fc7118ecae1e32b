import { type RefObject, useContext, useRef } from 'react';
import { everyFrame } from '#runtime/facets/frames';
import { useFacetEffect, useFacetState } from '#runtime/facets/hooks';
import { useDebounce, useThrottle } from '#runtime/facets/pacing';
import type { Facet } from '#runtime/facets/values';
import { writeStyle } from '#runtime/renderer/browserBridge';
import { useIsFocusInputGamepad } from '#runtime/services/devices/deviceContexts';
import { RemSizeContext } from '#runtime/services/scale/guiScale';
import { windowSize } from '#runtime/services/scale/windowSize';
import { TranslationContext } from '#runtime/services/translation';
import { measureScroll, type ScrollLengths } from './scrollOverflow';

const ACTIVITY_MS = 500;
const RESERVE_DELAY_MS = 250;
/** The room that the legends take at the bottom of the screen, and how far above it a bar is in their way. */
const RESERVE_REM = 4;
const RESERVE_DISTANCE_REM = 8;

interface BarLengths extends Pick<ScrollLengths, 'scroll' | 'visible'> {
  /** From the start of the content to what is visible of it. */
  position: number;
  /** Left free at the end of the bar. */
  reserve: number;
  /** From the start of the scrolling element to the bar's rail. */
  offset: number;
}

/** How long a bar's thumb is, the way that it has, and which part of it lies behind it. */
export function placeThumb({ scroll, visible, position, reserve, offset }: BarLengths, horizontal: boolean) {
  const track = visible - reserve;
  const proportional = (track / scroll) * track - 2 * Math.max(offset, 0);
  const longest = horizontal ? 0.4 * track - 2 * offset : proportional;
  const length = Math.max(track > 52 ? 40 : 16, Math.min(longest, proportional));
  return {
    length,
    way: track - length - 2 * offset,
    fraction: scroll === visible ? 0 : Math.min(1, position / (scroll - visible)),
  };
}

interface Bar {
  thumb: HTMLElement;
  rail: HTMLElement;
}

function writeThumb({ thumb, rail }: Bar, lengths: BarLengths, horizontal: boolean): void {
  const { length, way, fraction } = placeThumb(lengths, horizontal);
  if (horizontal) {
    thumb.style.left = `${fraction * 100}%`;
    writeStyle(thumb.style, 'widthPX', length);
    // its middle follows the content, from one end of the rail to the other
    thumb.style.marginLeft = `${-length / 2}px`;
    writeStyle(rail.style, 'leftPX', length / 2);
    writeStyle(rail.style, 'rightPX', length / 2);
  } else {
    writeStyle(thumb.style, 'topPX', Math.max(0, fraction * way));
    writeStyle(thumb.style, 'heightPX', length);
    writeStyle(rail.style, 'bottomPX', lengths.reserve);
  }
}

interface ScrollbarThumbOptions {
  scrollRef: RefObject<HTMLElement | null>;
  thumbRef: RefObject<HTMLElement | null>;
  railRef: RefObject<HTMLElement | null>;
  isActive: Facet<boolean>;
  /** The part of the bar that must not stand among the legends at the bottom of the screen. */
  visibilityRef?: RefObject<HTMLElement | null>;
  horizontal: boolean;
  /** What the safe zone takes from the bottom of the screen. */
  padding: number;
  /** Called now and then while the content moves. */
  onScroll?: () => void;
}

/** Moves a scroll bar's thumb along with the content; the result tells whether the content is moving. */
export function useScrollbarThumb({
  scrollRef,
  thumbRef,
  railRef,
  isActive,
  visibilityRef,
  horizontal,
  padding,
  onScroll,
}: ScrollbarThumbOptions): Facet<boolean> {
  const { isRtl } = useContext(TranslationContext);
  const [isScrolling, setIsScrolling] = useFacetState(false);
  const settle = useDebounce(() => setIsScrolling(false), ACTIVITY_MS);
  const tellScroll = useThrottle(() => onScroll?.(), ACTIVITY_MS);

  const reserve = useRef(0);
  const updateReserve = useDebounce(
    (isGamepad: boolean, windowHeight: number, remSize: number, safePadding: number) => {
      const bar = horizontal ? null : visibilityRef?.current;
      const room = RESERVE_REM * remSize + safePadding;
      const distance = bar
        ? windowHeight - bar.getBoundingClientRect().bottom - RESERVE_DISTANCE_REM * remSize
        : 0;
      reserve.current = bar && isGamepad && distance < room ? room : 0;
    },
    RESERVE_DELAY_MS,
  );
  useFacetEffect(
    (isGamepad, { height }, remSize) => updateReserve(isGamepad, height, remSize, padding),
    [updateReserve, padding],
    [useIsFocusInputGamepad(), windowSize, useContext(RemSizeContext)],
  );

  useFacetEffect(
    (isOn) => {
      if (!isOn) return undefined;
      let lastPosition: number | undefined;
      let shown: (ScrollLengths & BarLengths) | undefined;
      const follow = () => {
        const [element, thumb, rail] = [scrollRef, thumbRef, railRef].map((ref) => ref.current);
        if (!element || !thumb || !rail) return stop();
        const lengths = measureScroll(element, horizontal);
        // from the left edge: in a mirrored page the browser counts from the right one, downwards
        const start = horizontal && isRtl ? lengths.scroll - lengths.visible : 0;
        const position = start + (horizontal ? element.scrollLeft : element.scrollTop);
        if (lastPosition !== undefined && position !== lastPosition) {
          setIsScrolling(true);
          settle();
          tellScroll();
        }
        lastPosition = position;

        const isShown =
          shown?.position === position &&
          shown.scroll === lengths.scroll &&
          shown.visible === lengths.visible &&
          shown.window === lengths.window &&
          shown.reserve === reserve.current;
        if (isShown || !element.clientWidth || !element.clientHeight) return undefined;
        const offset = horizontal
          ? 0
          : rail.getBoundingClientRect().top - element.getBoundingClientRect().top;
        shown = { ...lengths, position, offset, reserve: reserve.current };
        writeThumb({ thumb, rail }, shown, horizontal);
        return undefined;
      };
      const stop = everyFrame(follow);
      return () => {
        stop();
        settle.cancel();
        tellScroll.cancel();
        setIsScrolling(false);
      };
    },
    [scrollRef, thumbRef, railRef, horizontal, isRtl, setIsScrolling, settle, tellScroll],
    [isActive],
  );
  return isScrolling;
}
