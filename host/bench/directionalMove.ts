/*
 * Compares one directional move through the focus tree with a plain search over the same grid of
 * boxes. `time` builds a fresh page, lets one of the two factories turn its boxes into a `Move`,
 * and times each move after a pause. `compareDirectionalMoves` alternates between the factories
 * and takes the median of each side's samples.
 */
import { createFocusOperations } from '#focus/engine/operations';
import { createFocusTree, ROOT_ID } from '#focus/engine/tree';
import { FocusNodeType } from '#focus/enums';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { createStaticFacet } from '#runtime/facets/values';
import { FocusOrigin } from '#runtime/services/devices/focusOrigin';
import { type Comparison, median } from './compare';

const COLUMNS = 40;
const ROWS = 25;
const MOVES = 30;
/**
 * Each round keeps 25 of its 30 moves, so each side's median rests on 100 samples.
 */
const ROUNDS = 4;

/** A page of 1,000 boxes. */
function createBoxes(): { page: HTMLElement; boxes: HTMLElement[] } {
  const page = document.body.appendChild(document.createElement('div'));
  page.style.position = 'relative';
  const boxes = Array.from({ length: COLUMNS * ROWS }, (_, index) => {
    const box = page.appendChild(document.createElement('div'));
    // Index 41 is column 1 of row 1, hence left 30 and top 25. A box is 4 pixels smaller than its
    // cell both ways, so neighbours never touch.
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
    // The highlight is set from the focus callbacks, so its cost falls within the timed press, as
    // it does in `moveByHand`.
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
      // Positive in the direction pressed: from a centre at 10.5 to one at 35.5 it is 25 going
      // down and -25 going up.
      const ahead = (rect.top + rect.height / 2 - y) * (isDown ? 1 : -1);
      const distance = ahead * ahead + aside * aside;
      // Leaves out the focused box, its row and all that lies behind. At the edge nothing remains
      // and the focus stays put. Of two equally near boxes the earlier one wins.
      if (ahead <= 0 || distance >= bestDistance) continue;
      best = box;
      bestDistance = distance;
    }
    // Clearing comes first, so that a box which stays focused ends up highlighted.
    focused.className = '';
    best.className = 'focused';
    focused = best;
  };
}

/**
 * The timer starts inside a frame callback, so the waiting goes on for at least 5 milliseconds
 * after it and the timed move never runs within that callback.
 */
const pause = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve, 5)));

async function time(createMove: (boxes: readonly HTMLElement[]) => Move): Promise<number[]> {
  const { page, boxes } = createBoxes();
  const move = createMove(boxes);
  const times: number[] = [];
  for (let index = 0; index < MOVES; index += 1) {
    await pause();
    // Changes an attribute of the boxes' parent before each move, so that no move starts from a
    // page untouched since the last one.
    page.title = `something else on the page has changed ${index} times`;
    await pause();
    const start = performance.now();
    // Moves 0 to 14 go down and 15 to 29 go up. By hand that leads from row 0 to row 15 and back,
    // well within the 25 rows.
    move(index < MOVES / 2);
    times.push(performance.now() - start);
  }
  page.remove();
  // the first moves only warm the code up
  return times.slice(5);
}

/**
 * One directional move among 1,000 focusable boxes, the highlight included, with the pauses that a player makes
 * between presses.
 */
export async function compareDirectionalMoves(): Promise<Comparison> {
  const times: { ours: number[]; hand: number[] } = { ours: [], hand: [] };
  for (let round = 0; round < ROUNDS; round += 1) {
    times.ours.push(...(await time(moveByFocusTree)));
    times.hand.push(...(await time(moveByHand)));
  }
  return { ours: median(times.ours), hand: median(times.hand) };
}
