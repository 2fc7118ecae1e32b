/*
 * Times an up or down press on a page full of boxes, once through the focus tree and once through
 * a plain loop over the same layout. `time` builds a page, gives its boxes to a factory and gets
 * back a function that makes one move, so the setup stays out of the measured time. The two runs
 * come one after the other, each on a page of its own that is removed at the end.
 */
import { createStaticFacet } from '../../runtime/facets/values';
import { FocusNodeType, FocusOrigin, GamepadButton } from '../enums';
import { createFocusTree } from './delegation';
import { createFocusOperations } from './operations';
import { ROOT_ID } from './tree';

const COLUMNS = 40;
const ROWS = 25;
const MOVES = 60;

/** A page of 1,000 boxes. */
function createBoxes(): { page: HTMLElement; boxes: HTMLElement[] } {
  const page = document.body.appendChild(document.createElement('div'));
  page.style.position = 'relative';
  const boxes = Array.from({ length: COLUMNS * ROWS }, (_, index) => {
    const box = page.appendChild(document.createElement('div'));
    // Cells are 30 by 25 pixels with a box of 26 by 21 in each, which leaves gaps of 4. Index 41
    // is column 1 of row 1, so it lands at left 30, top 25.
    const [left, top] = [(index % COLUMNS) * 30, Math.floor(index / COLUMNS) * 25];
    box.style.cssText = `position: absolute; left: ${left}px; top: ${top}px; width: 26px; height: 21px`;
    return box;
  });
  return { page, boxes };
}

type Move = (isDown: boolean) => void;

function moveByFocusTree(boxes: readonly HTMLElement[]): Move {
  const no = createStaticFacet(false);
  const settings = { isLastInputFocus: no, disabledTransition: no };
  const { api } = createFocusOperations(createFocusTree(), ROOT_ID, settings);
  for (const box of boxes) {
    // Focus and blur write the same class name as `moveByHand` does, so both contenders pay for
    // the highlight.
    const show = (className: string) => () => {
      box.className = className;
    };
    const state = { disabled: false, hidden: false, onFocus: show('focused'), onBlur: show('') };
    api.putNode({ type: FocusNodeType.ITEM, id: api.generateId(), ref: box, ...state }, ROOT_ID);
  }
  return (isDown) => api.press(isDown ? GamepadButton.DOWN : GamepadButton.UP, FocusOrigin.FocusInput);
}

/** Goes to the nearest centre above or below, measuring every box anew. */
function moveByHand(boxes: readonly HTMLElement[]): Move {
  let focused = boxes[0] as HTMLElement;
  return (isDown) => {
    const from = focused.getBoundingClientRect();
    const x = from.left + from.width / 2;
    const y = from.top + from.height / 2;
    let best = focused;
    let bestDistance = Infinity;
    for (const box of boxes) {
      const rect = box.getBoundingClientRect();
      const aside = rect.left + rect.width / 2 - x;
      // The sign turns an upward move into a positive number too, so one test below drops what
      // lies behind, the same row and the focused box itself.
      const ahead = (rect.top + rect.height / 2 - y) * (isDown ? 1 : -1);
      const distance = ahead * ahead + aside * aside;
      if (ahead <= 0 || distance >= bestDistance) continue;
      best = box;
      bestDistance = distance;
    }
    // Cleared before the new one is set: at the edge `best` is still `focused`, and the other
    // order would wipe out its highlight.
    focused.className = '';
    best.className = 'focused';
    focused = best;
  };
}

/**
 * The timer starts only inside a frame callback, so the browser gets a chance to draw the last
 * highlight before the next move is timed.
 */
const pause = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve, 5)));

async function time(createMove: (boxes: readonly HTMLElement[]) => Move): Promise<number> {
  const { page, boxes } = createBoxes();
  const move = createMove(boxes);
  let sum = 0;
  // The remainder of a negative number stays negative, so the five warm-up moves go down as well.
  // Then come 20 down, 20 up and 20 down. By hand that leads from row 0 to row 5, on to the last
  // row, 24, back up to row 4 and down to row 24 again.
  for (let index = -5; index < MOVES; index += 1) {
    await pause();
    const start = performance.now();
    move(index % 40 < 20);
    // the first moves only warm the code up
    if (index >= 0) sum += performance.now() - start;
  }
  page.remove();
  return sum / MOVES;
}

/**
 * Milliseconds for one directional move among 1,000 focusable boxes, the highlight included, with the pauses that
 * a player makes between presses.
 */
export async function benchDirectionalMove(): Promise<{ ours: number; hand: number }> {
  // The first `await` ends before the second run is started, so the two never share the document
  // or compete for time.
  return { ours: await time(moveByFocusTree), hand: await time(moveByHand) };
}
