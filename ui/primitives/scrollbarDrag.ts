/*
 * Turns a press on a scroll bar into a scroll position, then follows the mouse on the window until
 * the button is released.
 */
import { type RefObject, useEffect, useRef } from 'react';
import { useLatestCallback } from '#runtime/facets/latestCallback';
import { onWindowEvents } from '#runtime/facets/windowEvent';

/** Lets the mouse pull a scroll bar's thumb, and call it to another place of the bar. */
export function useScrollbarDrag(scrollRef: RefObject<HTMLElement | null>, horizontal: boolean) {
  const thumbRef = useRef<HTMLElement>(null);
  const railRef = useRef<HTMLElement>(null);
  // Ends the running drag. It starts as an empty function, so that unmounting without any drag is
  // harmless.
  const stopDragging = useRef(() => {});
  useEffect(() => () => stopDragging.current(), []);

  const onMouseDown = useLatestCallback((event: MouseEvent) => {
    const [element, thumb, rail] = [scrollRef, thumbRef, railRef].map((ref) => ref.current);
    // Any button but the main one has a number above 0 and is ignored.
    if (event.button || !element || !thumb || !rail) return;
    // or the mouse would mark texts on its way
    event.preventDefault();
    const thumbBox = thumb.getBoundingClientRect();
    const railBox = rail.getBoundingClientRect();
    const pointerOf = (mouse: MouseEvent) => (horizontal ? mouse.clientX : mouse.clientY);
    const isOnThumb = thumb.contains(event.target as Node);
    const middle = horizontal ? thumbBox.x + thumbBox.width / 2 : thumbBox.y + thumbBox.height / 2;
    // On the thumb, the grabbed point stays under the pointer. Beside it, counting from the middle
    // makes the thumb jump: middle at 45, press at 150, moved by 105.
    const from = isOnThumb ? pointerOf(event) : middle;
    const way = horizontal ? railBox.width : railBox.height - thumbBox.height;
    const length = horizontal
      ? element.scrollWidth - element.clientWidth
      : element.scrollHeight - element.clientHeight;
    const property = horizontal ? 'scrollLeft' : 'scrollTop';
    // Each move is reckoned from this position and not from the last one, so rounding does not add
    // up.
    const start = element[property];
    const follow = (mouse: MouseEvent) => {
      // With a way of 200 and a length of 700, a pull of 100 px scrolls by 350. The browser clamps
      // what goes past either end.
      element[property] = start + ((pointerOf(mouse) - from) / way) * length;
    };
    const stop = onWindowEvents({ mousemove: follow, mouseup: () => stop() });
    stopDragging.current = stop;
    // Makes a press beside the thumb act at once; on the thumb the distance is 0 and nothing
    // moves.
    follow(event);
  });
  return { thumbRef, railRef, onMouseDown };
}
