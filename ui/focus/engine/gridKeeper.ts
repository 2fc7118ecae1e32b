import { nextFrame } from '#runtime/facets/frames';
import { debounce, type Paced } from '#runtime/facets/pacing';
import { closestGrid } from './ancestors';
import { isEmpty } from './boxes';
import { FocusGrid, type GridCell, type GridState, type Rectangle } from './focusGrid';
import { elementOf, isGridLandmark, isNavigable } from './nodeKinds';
import type { FocusNode, FocusTree, LandmarkNode } from './tree';

const BUILD_DELAY_MS = 100;

/** The page coordinates of the corner of what an element holds, wherever that is scrolled to. */
function contentCorner(element: Element): { left: number; top: number } {
  const { left, top } = element.getBoundingClientRect();
  return { left: left - element.scrollLeft, top: top - element.scrollTop };
}

/** A rectangle of the page as it lies in the content of a landmark. */
function placeIn(landmark: Element, { left, top, width, height }: Rectangle): Rectangle {
  const corner = contentCorner(landmark);
  const x = left - corner.left;
  const y = top - corner.top;
  return { x, y, left: x, top: y, width, height, right: x + width, bottom: y + height };
}

const emptyState = (nodeId: number): GridState => ({
  nodeId,
  grid: new FocusGrid(),
  itemElementsDimensions: new Map(),
  dynasty: new Set(),
  gridElementDomRef: null,
  resolution: { width: 0, height: 0, offsetHorizontal: 0, offsetVertical: 0 },
});

/** The members that are drawn, measured now. */
function measureMembers(
  tree: FocusTree,
  landmark: Element,
  dynasty: ReadonlySet<number>,
): Map<number, Rectangle> {
  const rectangles = new Map<number, Rectangle>();
  for (const id of dynasty) {
    const box = elementOf(tree.elements.get(id))?.getBoundingClientRect();
    if (box && !isEmpty(box)) rectangles.set(id, placeIn(landmark, box));
  }
  return rectangles;
}

function smallest(rectangles: Iterable<Rectangle>): { width: number; height: number; x: number; y: number } {
  const least = { width: Infinity, height: Infinity, x: Infinity, y: Infinity };
  for (const { width, height, x, y } of rectangles) {
    least.width = Math.min(least.width, width);
    least.height = Math.min(least.height, height);
    least.x = Math.min(least.x, x);
    least.y = Math.min(least.y, y);
  }
  return least;
}

const divide = (length: number, cell: number) => (cell === 0 ? 0 : Math.floor(length / cell));

/** Divides the landmark's area into cells and leaves them empty. */
function layOut(state: GridState, landmark: LandmarkNode, element: Element): void {
  const area = element.getBoundingClientRect();
  const corner = contentCorner(element);
  const { gridColumns, gridRows, gridOffsetHorizontal, gridOffsetVertical } = landmark;
  let width = landmark.gridCellWidth ?? (gridColumns ? Math.ceil(area.width) / gridColumns : 0);
  let height = landmark.gridCellHeight ?? (gridRows ? Math.ceil(area.height) / gridRows : 0);
  let offsetHorizontal = (gridOffsetHorizontal ?? corner.left) - corner.left;
  let offsetVertical = (gridOffsetVertical ?? corner.top) - corner.top;

  if (landmark.gridCellSizeAuto && state.itemElementsDimensions.size > 0) {
    const least = smallest(state.itemElementsDimensions.values());
    if (width === 0 || least.width < width) width = least.width;
    if (height === 0 || least.height < height) height = least.height;
    if (!gridOffsetHorizontal || !gridOffsetVertical) {
      offsetHorizontal = least.x;
      offsetVertical = least.y;
    }
  }

  state.resolution = { width, height, offsetHorizontal, offsetVertical };
  state.gridElementDimensions = { width: area.width, height: area.height };
  state.gridElementDomRef = element;
  state.grid = new FocusGrid(divide(area.height, height), divide(area.width, width));
}

/** The cells that a rectangle reaches at least half a cell, or half of itself, into. */
function cellsOf(item: Rectangle, resolution: GridState['resolution']): GridCell[] {
  const span = (start: number, length: number, size: number): [first: number, last: number] => {
    const cell = Math.floor(size);
    const half = Math.min(length, cell) / 2;
    return [
      Math.max(Math.floor((start + half) / cell), 0),
      Math.max(Math.floor((start + Math.floor(length) - half) / cell), 0),
    ];
  };
  const { width, height, offsetHorizontal, offsetVertical } = resolution;
  const [firstRow, lastRow] = span(Math.floor(item.top - offsetVertical), item.height, height);
  const [firstColumn, lastColumn] = span(Math.floor(item.left - offsetHorizontal), item.width, width);
  const cells: GridCell[] = [];
  for (let row = firstRow; row <= lastRow; row += 1)
    for (let column = firstColumn; column <= lastColumn; column += 1) cells.push([row, column]);
  return cells;
}

const isMeasured = ({ resolution: { width, height } }: GridState) => width > 0 && height > 0;

/** Measures a grid landmark and its items anew and fills its cells, all in one step. */
function build(tree: FocusTree, landmarkId: number): void {
  const landmark = tree.elements.get(landmarkId);
  const members = tree.grids.get(landmarkId)?.dynasty;
  if (!isGridLandmark(landmark) || !landmark.ref || !members) return;
  // of a hidden tab: built when the player moves in it again
  if (isEmpty(landmark.ref.getBoundingClientRect())) return;

  const state = emptyState(landmarkId);
  state.itemElementsDimensions = measureMembers(tree, landmark.ref, members);
  layOut(state, landmark, landmark.ref);
  if (!isMeasured(state)) console.warn('Tried to add items to grid with zero resolution');
  for (const id of members) if (tree.elements.has(id)) state.dynasty.add(id);
  for (const [id, rectangle] of state.itemElementsDimensions) {
    if (!isMeasured(state)) break;
    const cells = cellsOf(rectangle, state.resolution);
    try {
      state.grid.setItem(cells, id);
    } catch {
      // The earlier grid still tells more than half of a new one.
      return;
    }
    state.grid.itemIndices.set(id, cells);
  }
  tree.grids.set(landmarkId, state);
}

const isSameBox = (a: Rectangle, b: Rectangle) =>
  (['top', 'left', 'width', 'height'] as const).every((key) => Math.floor(a[key]) === Math.floor(b[key]));

/** Whether a landmark and one of its items lie as they did when the cells were filled. */
function isInPlace(state: GridState, landmark: Element, id: number, item: Element): boolean {
  const { width, height } = landmark.getBoundingClientRect();
  const { gridElementDimensions: area, resolution } = state;
  const before = state.itemElementsDimensions.get(id);
  const now = placeIn(landmark, item.getBoundingClientRect());
  return (
    width === area?.width &&
    height === area.height &&
    // an item may stand out while it has the focus
    (!before ||
      (Math.abs(now.left - before.left) < resolution.width / 2 &&
        Math.abs(now.top - before.top) < resolution.height / 2))
  );
}

/** The cells around an item as they are drawn now: a player may be faster than the timers that fill them. */
export function currentGrid(tree: FocusTree, landmark: LandmarkNode, itemId: number): GridState | undefined {
  const state = tree.grids.get(landmark.id);
  const item = elementOf(tree.elements.get(itemId));
  if (!state || !landmark.ref) return undefined;
  if (state.isStale || (item && !isInPlace(state, landmark.ref, itemId, item))) build(tree, landmark.id);
  return tree.grids.get(landmark.id);
}

export interface GridKeeper {
  /** Enters a node that has just registered into the grids that it makes or lies in. */
  enter(node: FocusNode): void;
  /** Enters an item into the grid around it, or moves it there. */
  place(id: number, rectangle?: Rectangle): void;
  /** Takes a node out of the grid around it, and drops its own grid. */
  remove(id: number): void;
}

/** Keeps the grids of a tree up to date. */
export function createGridKeeper(tree: FocusTree): GridKeeper {
  const waiting = new Map<number, Paced<[]>>();
  const requestBuild = (landmarkId: number) => {
    const state = tree.grids.get(landmarkId);
    if (state) state.isStale = true;
    let request = waiting.get(landmarkId);
    if (!request) {
      request = debounce(() => {
        waiting.delete(landmarkId);
        if (tree.grids.get(landmarkId)?.isStale) build(tree, landmarkId);
      }, BUILD_DELAY_MS);
      waiting.set(landmarkId, request);
    }
    request();
  };

  const fill = (landmarkId: number) => {
    const landmark = tree.elements.get(landmarkId);
    if (!isGridLandmark(landmark)) return;
    const state = tree.grids.get(landmarkId);
    if (!landmark.ref) tree.grids.delete(landmarkId);
    else if (!state) console.warn('Grid has no dynasty');
    else if (!state.grid.isPopulated) requestBuild(landmarkId);
  };

  const place = (id: number, rectangle?: Rectangle) => {
    const element = elementOf(tree.elements.get(id));
    const landmark = closestGrid(tree, id);
    if (!element || !landmark) return;

    let state = tree.grids.get(landmark.id);
    if (!state) {
      state = emptyState(landmark.id);
      tree.grids.set(landmark.id, state);
    }
    state.dynasty.add(id);
    if (!landmark.ref) return;
    const now = placeIn(landmark.ref, rectangle ?? element.getBoundingClientRect());
    const before = state.itemElementsDimensions.get(id);
    state.itemElementsDimensions.set(id, now);
    if (!isMeasured(state)) layOut(state, landmark, landmark.ref);

    const { width, height } = state.resolution;
    const isTooSmall =
      landmark.gridCellSizeAuto === true &&
      (now.width < width || now.height < height || width === 0 || height === 0);
    const isInPlace = state.grid.itemIndices.has(id) && before !== undefined && isSameBox(before, now);
    if (isTooSmall || !isInPlace) requestBuild(landmark.id);
  };

  const entered = new Set<number>();
  const placeEntered = () => {
    const ids = [...entered];
    entered.clear();
    // a grid registers before its items, and is filled with them
    for (const id of ids) place(id);
    for (const id of ids) fill(id);
  };

  return {
    enter(node) {
      if (!isGridLandmark(node) && !(isNavigable(node) && closestGrid(tree, node.id))) return;
      // measuring takes long, so not while nodes register, and all at once
      if (entered.size === 0) nextFrame(placeEntered);
      entered.add(node.id);
    },
    place,
    remove(id) {
      const around = closestGrid(tree, id);
      const state = around?.ref ? tree.grids.get(around.id) : undefined;
      if (state) {
        state.grid.removeItem(id);
        state.dynasty.delete(id);
        state.itemElementsDimensions.delete(id);
        // the others may move up
        requestBuild(state.nodeId);
      }
      tree.grids.delete(id);
      waiting.get(id)?.cancel();
      waiting.delete(id);
    },
  };
}
