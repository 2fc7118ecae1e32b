/*
 * Finds where a directional move leads from a focused node inside a grid. The search walks the
 * cells of the closest grid first; off its edge it turns the cell into one of the outer grid,
 * calls itself with the inner grid's landmark as the focused node, and picks an item to enter in
 * what it reached. Cells are [row, column] throughout. The result is only a target; moving the
 * focus is left to the caller.
 */
import { NavigationDirection } from '../enums';
import { closestGrid } from './ancestors';
import { enterLandmark } from './delegation';
import { type GridCell, type GridState, isSameCell } from './focusGrid';
import { currentGrid } from './gridKeeper';
import { isEnabled, isGridLandmark } from './nodeKinds';
import { isWithinReach } from './reach';
import type { FocusTree } from './tree';

const STEPS: Record<NavigationDirection, GridCell> = {
  [NavigationDirection.UP]: [-1, 0],
  [NavigationDirection.DOWN]: [1, 0],
  [NavigationDirection.LEFT]: [0, -1],
  [NavigationDirection.RIGHT]: [0, 1],
};

/**
 * The cell is missing when enterLandmark chose the item, since it names only an id.
 */
type GridTarget = readonly [id: number, cell?: GridCell];

/** The next usable item in a direction within one grid; empty cells and unusable items are stepped over. */
function gridStep(
  tree: FocusTree,
  { grid }: GridState,
  focusedId: number,
  start: GridCell,
  direction: NavigationDirection,
): GridTarget | undefined {
  const [rowStep, columnStep] = STEPS[direction];
  let row = start[0] + rowStep;
  let column = start[1] + columnStep;
  while (row >= 0 && row < grid.rows && column >= 0 && column < grid.columns) {
    const id = grid.getItem([row, column]);
    // An item may cover several cells, so its own id is passed over; otherwise a move right from
    // [1, 0] in an item that also covers [1, 1] would end on itself.
    const node = id === undefined || id === focusedId ? undefined : tree.elements.get(id);
    if (node && (isGridLandmark(node) ? isEnabled(node) : isWithinReach(tree, node.id)))
      return [node.id, [row, column]];
    row += rowStep;
    column += columnStep;
  }
  return undefined;
}

/** How many cells of the outer grid one row and one column of an inner grid take. */
function ratiosIn(outer: GridState, inner: GridState): GridCell {
  const span = outer.grid.getItemGridRect(inner.nodeId);
  // An inner grid of 4 rows that spans 2 outer rows gives 0.5. The fallback turns the NaN of 0 / 0
  // into 0.
  return [span.rows / inner.grid.rows || 0, span.columns / inner.grid.columns || 0];
}

/** The cell by which a move from one inner grid enters another: the one beside where it came from. */
function entryCell(
  outer: GridState,
  from: GridState,
  to: GridState,
  cell: GridCell | undefined,
  direction: NavigationDirection,
): GridCell {
  const entry: [number, number] = [
    direction === NavigationDirection.UP ? to.grid.rows - 1 : 0,
    direction === NavigationDirection.LEFT ? to.grid.columns - 1 : 0,
  ];
  // With no cell to start from, the entry stays at the near edge: the last row for UP, the last
  // column for LEFT, otherwise 0.
  if (!cell) return entry;
  // The position to carry over lies across the move: the row for LEFT and RIGHT, the column for UP
  // and DOWN.
  const axis = STEPS[direction][0] === 0 ? 0 : 1;
  const corner = axis === 0 ? 'topLeftRow' : 'topLeftColumn';
  const shift =
    outer.grid.getItemGridRect(to.nodeId)[corner] - outer.grid.getItemGridRect(from.nodeId)[corner];
  const fromRatio = ratiosIn(outer, from)[axis];
  // Measures the middle of the old cell in outer cells from the new grid's corner, then converts
  // it to the new grid's own cells. From row 3 at ratio 0.5 into a grid that begins one outer row
  // lower at ratio 1, (3.5 * 0.5 - 1) / 1 = 0.75 gives row 0.
  entry[axis] = Math.floor(((cell[axis] + 0.5) * fromRatio - shift) / ratiosIn(outer, to)[axis]);
  return entry;
}

/** Moves from cell to cell, off the edge of an inner grid on through the outer one; nothing outside of grids. */
export function gridNavigate(
  tree: FocusTree,
  focusedId: number,
  givenCell: GridCell | undefined,
  direction: NavigationDirection,
): GridTarget | undefined {
  const landmark = closestGrid(tree, focusedId);
  const state = landmark && currentGrid(tree, landmark, focusedId);
  if (!state) return undefined;
  // A given cell counts only while the focused item still covers it; after a change of layout it
  // may belong to another item, and the centre of the item is used instead.
  const isOwn = state.grid.getCoords(focusedId)?.some((cell) => isSameCell(cell, givenCell));
  const cell = isOwn ? givenCell : state.grid.getItemCenterCoords(focusedId);

  const step = cell && gridStep(tree, state, focusedId, cell, direction);
  if (step) return step;

  const outerLandmark = closestGrid(tree, landmark.id);
  const outer = outerLandmark && currentGrid(tree, outerLandmark, landmark.id);
  if (!outer) return undefined;
  const [rowRatio, columnRatio] = ratiosIn(outer, state);
  const { topLeftRow, topLeftColumn } = outer.grid.getItemGridRect(landmark.id);
  const [row, column] = cell ?? [0, 0];
  // Row 3 at ratio 0.5 in a landmark whose top is outer row 1 becomes outer row 1 + 1 = 2.
  const outerCell: GridCell = [
    Math.floor(row * rowRatio) + topLeftRow,
    Math.floor(column * columnRatio) + topLeftColumn,
  ];
  // The landmark now takes the part of the focused item, so a move that also leaves the outer grid
  // climbs on in the same way.
  const target = gridNavigate(tree, landmark.id, outerCell, direction);
  const node = target && tree.elements.get(target[0]);
  if (!node) return target;

  const inner = isGridLandmark(node) ? tree.grids.get(node.id) : undefined;
  if (inner) {
    const entry = entryCell(outer, state, inner, cell, direction);
    const item = tree.elements.get(inner.grid.getItem(entry) ?? -1);
    if (item && isWithinReach(tree, item.id)) return [item.id, entry];
  }
  const entered = enterLandmark(tree, node);
  // If nothing inside can be entered, the node that the outer move found is itself the target.
  return entered === undefined ? target : [entered];
}
