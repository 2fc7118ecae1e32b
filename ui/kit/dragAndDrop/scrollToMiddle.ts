function findScroller(element: Element): Element | null {
  let around = element.parentElement;
  while (
    around &&
    (around.scrollHeight <= around.clientHeight || getComputedStyle(around).overflowY === 'visible')
  )
    around = around.parentElement;
  return around;
}

/** Scrolls what is around the element until it lies in the middle, where a focused one would. */
export function scrollToMiddle(element: Element): void {
  const scroller = findScroller(element);
  if (!scroller) return;
  const inner = element.getBoundingClientRect();
  const outer = scroller.getBoundingClientRect();
  scroller.scrollTop += inner.top - outer.top + (inner.height - outer.height) / 2;
}
