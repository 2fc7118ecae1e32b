/*
 * Checks moves between grid cells on elements that are really laid out, since a grid takes its
 * cells from where those elements lie. createPage builds a focus tree and returns helpers that
 * draw a box, put its node under a parent and ask gridNavigate for a step. A grid is not yet
 * filled at the moment its node is put, so a test adds its boxes, awaits whenBuilt and only then
 * asks for steps. The last test needs no page and fills a FocusGrid by hand.
 */
import { expect, onTestFinished, test, vi } from 'vitest';
import { createStaticFacet } from '#runtime/facets/values';
import type { Place } from '../../../host/testing/focusPage';
import { FocusNodeType, NavigationDirection } from '../enums';
import { FocusGrid, type GridCell } from './focusGrid';
import { gridNavigate } from './gridNavigation';
import { createFocusOperations } from './operations';
import { createFocusTree, type FocusNode, type GridOptions, ROOT_ID } from './tree';

const { UP, DOWN, LEFT, RIGHT } = NavigationDirection;

const no = createStaticFacet(false);

/** Grids and items with elements of their own, placed in the box around them and called by their ids. */
function createPage() {
  const tree = createFocusTree();
  const { api } = createFocusOperations(tree, ROOT_ID, { isLastInputFocus: no, disabledTransition: no });
  const elements = new Map<number, HTMLElement>([[ROOT_ID, document.body]]);
  onTestFinished(() => {
    // The body was not created here, so it has to stay for the tests that follow.
    for (const [id, element] of elements) if (id !== ROOT_ID) element.remove();
  });

  // Each box is positioned absolutely, so its place counts from the parent's box: an item at left
  // 80 in a grid at left 300 lies at 380 on the page. The overflow lets a grid hold more rows than
  // it shows.
  const draw = (parentId: number, [left, top, width, height]: Place) => {
    const element = document.createElement('div');
    element.style.cssText = `position: absolute; overflow: auto; left: ${left}px; top: ${top}px; width: ${width}px; height: ${height}px`;
    return (elements.get(parentId) as HTMLElement).appendChild(element);
  };
  const addGrid = (parentId: number, at: Place, options: GridOptions): number => {
    const id = api.generateId();
    const ref = draw(parentId, at);
    // Boxes added later look up their parent element by this id, so a grid has to be added before
    // its items.
    elements.set(id, ref);
    api.putNode(
      {
        type: FocusNodeType.LANDMARK,
        id,
        ref,
        disabled: false,
        hidden: false,
        focusControlDisabled: false,
        isGrid: true,
        ...options,
      },
      parentId,
    );
    return id;
  };
  const addItem = (parentId: number, at: Place, disabled = false): number => {
    const id = api.generateId();
    const node = { type: FocusNodeType.ITEM, id, ref: draw(parentId, at), disabled, hidden: false } as const;
    api.putNode(node, parentId);
    return id;
  };
  const gridOf = (id: number) => tree.grids.get(id)?.grid;
  // Polls until every named grid is populated; an id without a grid gives undefined and counts as
  // not built.
  const whenBuilt = (...ids: number[]) =>
    vi.waitFor(() => expect(ids.every((id) => gridOf(id)?.isPopulated)).toBe(true), { interval: 10 });
  const step = (from: number, direction: NavigationDirection, cell?: GridCell) =>
    gridNavigate(tree, from, cell, direction);
  return { tree, api, elements, addGrid, addItem, gridOf, whenBuilt, step };
}

test('moves go from cell to cell: over unusable items, and through wide ones in their own column', async () => {
  const { addGrid, addItem, whenBuilt, step } = createPage();
  const warn = vi.spyOn(console, 'warn');
  // away from the corner of the page: cells count from the grid's own
  const grid = addGrid(ROOT_ID, [300, 200, 120, 120], { gridColumns: 3, gridRows: 3 });
  // Three columns and three rows in 120 px make cells of 40 px, so the item 80 px wide covers both
  // [1, 0] and [1, 1].
  const a = addItem(grid, [0, 0, 40, 40]);
  addItem(grid, [40, 0, 40, 40], true);
  const c = addItem(grid, [80, 0, 40, 40]);
  const wide = addItem(grid, [0, 40, 80, 40]);
  const below = [0, 40, 80].map((left) => addItem(grid, [left, 80, 40, 40]));
  await whenBuilt(grid);
  expect(warn).not.toHaveBeenCalled();

  expect(step(a, RIGHT)).toEqual([c, [0, 2]]);
  expect(step(c, RIGHT)).toBeUndefined();
  expect(step(below[1] as number, UP)).toEqual([wide, [1, 1]]);
  // With the cell [1, 1] given, the move goes down column 1. Without it the start is the centre
  // cell of the wide item, here [1, 0], and the move ends in column 0.
  expect(step(wide, DOWN, [1, 1])).toEqual([below[1], [2, 1]]);
  expect(step(wide, DOWN)).toEqual([below[0], [2, 0]]);
});

test('a move off an inner grid enters the next one beside where it came from', async () => {
  const { api, addGrid, addItem, whenBuilt, step } = createPage();
  const outer = addGrid(ROOT_ID, [100, 50, 200, 300], { gridColumns: 2, gridRows: 3 });
  const left = addGrid(outer, [0, 0, 100, 200], { gridColumns: 1, gridRows: 4 });
  const lefts = [0, 50, 100, 150].map((top) => addItem(left, [0, top, 100, 50]));
  // the second begins one outer row lower
  const right = addGrid(outer, [100, 100, 100, 200], { gridColumns: 1, gridRows: 2 });
  const rights = [0, 100].map((top) => addItem(right, [0, top, 100, 100]));
  await whenBuilt(outer, left, right);

  // Outer cells are 100 px high and left rows 50 px. The middle of left row 2 lies 2.5 * 0.5 =
  // 1.25 outer rows down; the right grid begins at 1, so the move enters it at 0.25, which is row
  // 0.
  expect(step(lefts[2] as number, RIGHT)).toEqual([rights[0], [0, 0]]);
  expect(step(lefts[3] as number, RIGHT)).toEqual([rights[0], [0, 0]]);
  // On the way back, the middle of right row 0 lies 1.5 outer rows below the top of the left grid,
  // and 1.5 / 0.5 = 3 is its last row.
  expect(step(rights[0] as number, LEFT)?.[0]).toBe(lefts[3]);

  // where nothing can be entered, the grid itself chooses
  api.putNode({ ...(api.getElement(rights[0] as number) as FocusNode), disabled: true }, right);
  expect(step(lefts[3] as number, RIGHT)?.[0]).toBe(rights[1]);
});

test('a scrolled grid keeps the rows that have left the view apart', async () => {
  const { addGrid, addItem, elements, whenBuilt, step } = createPage();
  const grid = addGrid(ROOT_ID, [0, 0, 100, 100], { gridCellWidth: 50, gridCellHeight: 50 });
  // Ten rows of 50 px in a view of 100 px scroll by 400 px at most, which leaves rows 0 to 7 above
  // the view.
  const items = Array.from({ length: 10 }, (_, row) => addItem(grid, [0, row * 50, 50, 50]));
  elements.get(grid)?.scrollTo(0, 400);
  await whenBuilt(grid);
  // For the last row items[10] is undefined, which is also what a step off the grid gives.
  for (const [row, item] of items.entries()) expect(step(item, DOWN)?.[0]).toBe(items[row + 1]);
});

test('moves follow cards that wrap anew, move up or move down, at once', async () => {
  const { api, addGrid, addItem, elements, whenBuilt, step } = createPage();
  const grid = addGrid(ROOT_ID, [100, 100, 200, 200], { gridCellWidth: 50, gridCellHeight: 50 });
  const element = elements.get(grid) as HTMLElement;
  Object.assign(element.style, { display: 'flex', flexWrap: 'wrap', alignContent: 'start' });
  const cards = Array.from({ length: 8 }, () => addItem(grid, [0, 0, 50, 50]));
  // Static cards follow the flex flow instead of their absolute places, so the width of the grid
  // decides where they wrap.
  for (const card of element.children) (card as HTMLElement).style.position = 'static';
  await whenBuilt(grid);
  // Indexes count in the full list of cards, even after one has been removed; -1 would mean that
  // no card was found below.
  const below = (index: number) => cards.indexOf(step(cards[index] as number, DOWN)?.[0] as number);
  expect(below(1)).toBe(5);

  // A row holds three cards at 150 px and four at 200 px, so card 4 and then card 5 comes below
  // card 1. No wait stands between the change and the step, so the step itself has to notice the
  // new layout.
  element.style.width = '150px';
  expect(below(1)).toBe(4);
  element.style.width = '200px';
  expect(below(1)).toBe(5);
  // Without card 2 the rows are 0, 1, 3, 4 and 5, 6, 7, which puts 6 below 1.
  api.removeNode(cards[2] as number);
  element.children[2]?.remove();
  expect(below(1)).toBe(6);
  // The spacer has no node and fills a row of its own, so all cards move down by 50 px and keep
  // their neighbours.
  element.insertAdjacentHTML('afterbegin', '<div style="width: 200px; height: 50px"></div>');
  expect([below(1), below(3)]).toEqual([6, 7]);
});

test('cells take the size of the smallest item, also of one that comes later', async () => {
  const { tree, addGrid, addItem, whenBuilt } = createPage();
  const grid = addGrid(ROOT_ID, [0, 0, 300, 100], { gridCellSizeAuto: true });
  const cellWidth = () => tree.grids.get(grid)?.resolution.width;
  addItem(grid, [0, 0, 40, 50]);
  addItem(grid, [40, 0, 60, 50]);
  await whenBuilt(grid);
  expect(cellWidth()).toBe(40);
  // The grid was built with cells 40 px wide, so a narrower item has to make it work out its cells
  // again, which does not happen at once.
  addItem(grid, [100, 0, 30, 50]);
  await vi.waitFor(() => expect(cellWidth()).toBe(30));
});

test('items beyond the cells make the grid grow, and what a new row leaves free repeats the row above', () => {
  const grid = new FocusGrid(1, 2);
  // Cells and coordinates are stored apart, so both are written here, and both are checked after
  // the removal.
  const place = (id: number, ...cells: GridCell[]) => {
    grid.setItem(cells, id);
    grid.itemIndices.set(id, cells);
  };
  place(10, [0, 0]);
  place(11, [0, 1]);
  place(12, [1, 0]);
  place(13, [0, 2]);
  // [1, 1] was left free when row 1 came and repeats the 11 above it. [1, 2] came with the column
  // of item 13 and holds 11 like its left neighbour, not the 13 above.
  const rows = [0, 1].map((row) => [0, 1, 2].map((column) => grid.getItem([row, column])));
  expect(rows).toEqual([
    [10, 11, 13],
    [12, 11, 11],
  ]);
  grid.removeItem(12);
  expect([grid.getItem([1, 0]), grid.getCoords(12)]).toEqual([undefined, undefined]);
  // An id of the wrong type raises an error instead of passing as an item that is not there.
  expect(() => grid.removeItem('12' as never)).toThrow('Invalid arguments provided for removeItem');
});
