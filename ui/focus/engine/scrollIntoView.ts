import { FocusNodeType, ScrollAxis } from '../enums';
import type { FocusNode, LandmarkNode } from './tree';

const DURATION_MS = 300;
/** Shorter ways are not worth a scroll. */
const LEAST_DISTANCE_PX = 5;

/** For each landmark what stops the animation that scrolls it. */
const running = new Map<number, () => void>();

function stopAll(): void {
  for (const stop of running.values()) stop();
  running.clear();
}

const easeOut = (progress: number) => (progress - 1) ** 3 + 1;

interface Scroll {
  container: Element;
  isHorizontal: boolean;
  distance: number;
  duration: number;
  onDone: () => void;
}

function animate({ container, isHorizontal, distance, duration, onDone }: Scroll): () => void {
  const property = isHorizontal ? 'scrollLeft' : 'scrollTop';
  const start = container[property];
  const startTime = performance.now();
  let frame = 0;
  const step = () => {
    const elapsed = performance.now() - startTime;
    const isDone = elapsed >= duration;
    container[property] = Math.round(start + easeOut(isDone ? 1 : elapsed / duration) * distance);
    if (isDone) onDone();
    else frame = requestAnimationFrame(step);
  };
  frame = requestAnimationFrame(step);
  return () => cancelAnimationFrame(frame);
}

/** How far a container has to scroll until the target lies at its middle, or, as one that is too long, at its start. */
function distanceTo(target: Element, container: Element, isHorizontal: boolean, isCentred: boolean): number {
  const inner = target.getBoundingClientRect();
  const outer = container.getBoundingClientRect();
  const gap = isHorizontal ? inner.left - outer.left : inner.top - outer.top;
  const rest = isHorizontal ? inner.width - outer.width : inner.height - outer.height;
  return gap + (isCentred ? Math.min(rest, 0) / 2 : 0);
}

/** Whether the player has scrolled a focused element out of sight, to read elsewhere. */
export const isScrolledAway = (focused: Element, landmarks: readonly LandmarkNode[]): boolean =>
  landmarks.some(({ id, ref }) => {
    if (!ref || running.has(id)) return false;
    const inner = focused.getBoundingClientRect();
    const outer = ref.getBoundingClientRect();
    return (
      inner.bottom <= outer.top ||
      inner.top >= outer.bottom ||
      inner.right <= outer.left ||
      inner.left >= outer.right
    );
  });

/**
 * Scrolls each of the landmarks around a focused node toward it, all in the same frames. The returned function
 * stops every running scroll of the page.
 */
export function scrollIntoView(
  focused: FocusNode,
  landmarks: readonly LandmarkNode[],
  isInstant: boolean,
): () => void {
  const item = focused.type === FocusNodeType.ITEM ? focused : undefined;
  const target = focused.type === FocusNodeType.FOCUS_GROUP ? null : focused.ref;
  for (const landmark of landmarks) {
    const { ref: container, scrollAxis } = landmark;
    if (scrollAxis === undefined || !container || !target || item?.disableScrollIntoView) continue;
    running.get(landmark.id)?.();
    running.delete(landmark.id);
    const isHorizontal = scrollAxis === ScrollAxis.HORIZONTAL;
    const align = item?.scrollAlign || (landmark.scrollIntoViewAlign ?? 'center');
    const offset = (landmark.scrollIntoViewOffset ?? 0) + (item?.scrollOffset ?? 0);
    const speed = item?.scrollSpeedFactor ?? landmark.scrollIntoViewSpeedFactor ?? 1;
    const distance = distanceTo(target, container, isHorizontal, align === 'center') + offset;
    if (Math.abs(distance) < LEAST_DISTANCE_PX) continue;
    const stop = animate({
      container,
      isHorizontal,
      distance,
      duration: isInstant ? 0 : DURATION_MS / speed,
      onDone: () => running.delete(landmark.id),
    });
    running.set(landmark.id, stop);
  }
  return stopAll;
}
