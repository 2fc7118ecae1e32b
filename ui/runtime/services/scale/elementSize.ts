import type { RefObject } from 'react';
import { nextFrame } from '../../facets/frames';
import { useFacetEffect, useFacetState } from '../../facets/hooks';
import { useLatestCallback } from '../../facets/latestCallback';
import { createStaticFacet, type Facet, NO_VALUE } from '../../facets/values';

type OnRect = (rect: DOMRectReadOnly) => void;

const listeners = new Map<Element, Set<OnRect>>();
let observer: ResizeObserver | undefined;
let changed = new Map<Element, DOMRectReadOnly>();

const isHidden = ({ x, y, width, height }: DOMRectReadOnly) => !x && !y && !width && !height;

function deliverChanged(): void {
  const rects = changed;
  changed = new Map();
  for (const [element, rect] of rects)
    if (!isHidden(rect)) for (const onRect of listeners.get(element) ?? []) onRect(rect);
}

function collect(entries: readonly ResizeObserverEntry[]): void {
  // several reports within one frame become one delivery, with the newest size of each element
  if (changed.size === 0) nextFrame(deliverChanged);
  for (const { target, contentRect } of entries) changed.set(target, contentRect);
}

/**
 * Tells the element's bounding rectangle in the next frame, then its content rectangle after each change of
 * its size, except while it is hidden. One observer serves the whole page.
 */
export function observeElementRect(element: Element, onRect: OnRect): () => void {
  const cancelFirst = nextFrame(() => onRect(element.getBoundingClientRect()));
  observer ??= new ResizeObserver(collect);
  const ofElement = listeners.get(element) ?? new Set();
  listeners.set(element, ofElement.add(onRect));
  observer.observe(element);

  return () => {
    cancelFirst();
    ofElement.delete(onRect);
    if (ofElement.size > 0 || listeners.get(element) !== ofElement) return;
    listeners.delete(element);
    observer?.unobserve(element);
    if (listeners.size > 0) return;
    observer?.disconnect();
    observer = undefined;
  };
}

const never = createStaticFacet(false);

/** `observeElementRect` with the latest `onRect`, for the component's life except while `paused` is true. */
export function useObserveElementRect(
  ref: RefObject<Element | null>,
  onRect: OnRect,
  paused: Facet<boolean> = never,
): void {
  const latest = useLatestCallback(onRect);
  useFacetEffect(
    (isPaused) => {
      if (!isPaused && ref.current) return observeElementRect(ref.current, latest);
    },
    [ref, latest],
    [paused],
  );
}

/** Without value until the element was measured. */
export function useElementRect(ref: RefObject<Element | null>): Facet<DOMRectReadOnly> {
  const [rect, setRect] = useFacetState<DOMRectReadOnly>(NO_VALUE);
  useObserveElementRect(ref, setRect);
  return rect;
}
