export interface Box {
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** Focus on a control without a size could not be seen, and no move would lead away from it. */
export const isEmpty = ({ left, top, right, bottom }: Box): boolean => left === right || top === bottom;

export const isDrawn = (element: Element): boolean => !isEmpty(element.getBoundingClientRect());

/** Measuring is most of the work of a move; what was measured holds until something on the page changes. */
const boxes = new Map<Element, Box>();
/** For so long after a move the next one is likely to come. */
const AHEAD_MS = 2000;
let lastMoveAt = -AHEAD_MS;

const WATCHED = { subtree: true, childList: true, attributes: true, characterData: true };
/** Where the page's host can't tell of changes, nothing is kept. */
const changes = 'MutationObserver' in window ? new MutationObserver(onChange) : undefined;

export function forgetBoxes(): void {
  boxes.clear();
  // Watching makes every change of the page dearer.
  changes?.disconnect();
}

function onChange(): void {
  const elements = [...boxes.keys()];
  forgetBoxes();
  if (performance.now() - lastMoveAt < AHEAD_MS) measureAhead(elements);
}

for (const event of ['scroll', 'resize', 'load', 'transitionend', 'animationend'])
  window.addEventListener(event, onChange, true);

/** Something on a page changes at nearly every moment, if only by the move itself: the pauses are for measuring. */
function measureAhead(elements: readonly Element[]): void {
  requestAnimationFrame(() =>
    setTimeout(() => {
      if (boxes.size === 0) for (const element of elements) if (element.isConnected) boxOf(element);
    }),
  );
}

function measure(element: Element): Box {
  const { left, top, right, bottom } = element.getBoundingClientRect();
  return { left, top, right, bottom };
}

export function boxOf(element: Element): Box {
  const known = boxes.get(element);
  if (known) return known;
  const box = measure(element);
  if (changes) {
    if (boxes.size === 0) changes.observe(document, WATCHED);
    boxes.set(element, box);
  }
  return box;
}

/** Forgets all boxes if this one has moved, as by an animation or a scroll that no event has told of yet. */
export function verifyBox(element: Element): boolean {
  const known = boxes.get(element);
  if (!known) return true;
  const { left, top, right, bottom } = element.getBoundingClientRect();
  const isSame = left === known.left && top === known.top && right === known.right && bottom === known.bottom;
  if (!isSame) forgetBoxes();
  return isSame;
}

/** To be called before each move; tells whether any boxes are known from before. */
export function beginMove(): boolean {
  lastMoveAt = performance.now();
  if (changes?.takeRecords().length) forgetBoxes();
  return boxes.size > 0;
}
