import type { WindowSize } from '../scale/windowSize';

/** Lengths in CSS pixels; a `maxWidth` of 0 leaves the whole window. */
export interface TooltipSpacing {
  margin: number;
  offset: number;
  maxWidth: number;
}

type Rect = Pick<DOMRectReadOnly, 'x' | 'y' | 'width' | 'height'>;

/** Centres the bubble above its target, or below where there is no room, and keeps it inside the window. */
export function placeTooltip(bubble: Rect, target: Rect, spacing: TooltipSpacing, window: WindowSize) {
  const { margin, offset, maxWidth } = spacing;
  const centred = target.x - bubble.width / 2 + target.width / 2;
  const above = target.y - bubble.height - offset;
  return {
    leftPX: Math.round(Math.min(window.width - bubble.width - margin, Math.max(margin, centred))),
    topPX: Math.round(above > margin ? above : target.y + target.height + offset),
    maxWidthPX: (maxWidth > 0 ? maxWidth : window.width) - 2 * margin,
  };
}
