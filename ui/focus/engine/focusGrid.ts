/** Zero-based [row, column]. */
export type GridCell = readonly [row: number, column: number];

/** The block of cells that an item covers. */
interface GridSpan {
  topLeftRow: number;
  topLeftColumn: number;
  rows: number;
  columns: number;
}

const isCell = (value: unknown): value is GridCell =>
  Array.isArray(value) && typeof value[0] === 'number' && typeof value[1] === 'number';

export const isSameCell = (a: GridCell, b: GridCell | undefined): boolean => a[0] === b?.[0] && a[1] === b[1];

const inReadingOrder = (a: GridCell, b: GridCell) => a[0] - b[0] || a[1] - b[1];

/** Which item lies in which cell; an item may cover several. */
export class FocusGrid {
  readonly itemIndices = new Map<number, readonly GridCell[]>();
  /** Row by row; cells beyond its end are empty. */
  private readonly cells: (number | undefined)[] = [];

  constructor(
    public rows = 0,
    public columns = 0,
  ) {}

  get length(): number {
    return this.cells.length;
  }

  get isPopulated(): boolean {
    return (this.rows > 0 || this.columns > 0) && this.cells.length > 0 && this.itemIndices.size > 0;
  }

  getItem(cell: GridCell): number | undefined {
    if (!isCell(cell) || cell[1] < 0 || cell[1] >= this.columns) return undefined;
    return this.cells[this.indexOf(cell)];
  }

  getCoords(id: number): readonly GridCell[] | undefined {
    return this.itemIndices.get(id);
  }

  getItemGridRect(id: number): GridSpan {
    const cells = this.sortedCells(id);
    const first = cells[0];
    const last = cells.at(-1);
    if (!first || !last) return { topLeftRow: 0, topLeftColumn: 0, rows: 0, columns: 0 };
    return {
      topLeftRow: first[0],
      topLeftColumn: first[1],
      rows: last[0] - first[0] + 1,
      columns: last[1] - first[1] + 1,
    };
  }

  /** The middle cell in reading order; of an even number, the one before the middle. */
  getItemCenterCoords(id: number): GridCell | undefined {
    const cells = this.sortedCells(id);
    return cells[Math.floor((cells.length - 1) / 2)];
  }

  /** The caller records the cells in `itemIndices` afterwards. */
  setItem(cells: readonly GridCell[], id: number): void {
    this.removeItem(id);
    const coversEarlier = this.coversItemAmong(cells);
    for (const cell of cells) {
      const occupant = this.getItem(cell);
      if (occupant !== undefined) this.takeCellFrom(occupant, cell);
      this.growColumns(cell[1] + 1);
      this.growRows(cell[0] + 1);
      const index = this.indexOf(cell);
      if (coversEarlier) {
        if (index > this.cells.length) throw new Error('Index out of bounds');
        this.cells.splice(index, 0, id);
      } else this.write(index, id);
    }
  }

  removeItem(idOrCell: number | GridCell): void {
    if (typeof idOrCell === 'number') {
      for (const cell of this.itemIndices.get(idOrCell) ?? []) this.empty(cell);
      this.itemIndices.delete(idOrCell);
    } else if (isCell(idOrCell)) {
      const id = this.getItem(idOrCell);
      this.empty(idOrCell);
      if (id !== undefined) this.itemIndices.delete(id);
    } else throw new Error('Invalid arguments provided for removeItem');
  }

  private indexOf([row, column]: GridCell): number {
    return row * this.columns + column;
  }

  private sortedCells(id: number): GridCell[] {
    return [...(this.itemIndices.get(id) ?? [])].sort(inReadingOrder);
  }

  private coversItemAmong(cells: readonly GridCell[]): boolean {
    return cells.some((cell) => {
      const id = this.getItem(cell);
      const covered = (id !== undefined && this.itemIndices.get(id)) || [];
      return covered.length > 0 && covered.every((own) => cells.some((other) => isSameCell(own, other)));
    });
  }

  private takeCellFrom(id: number, cell: GridCell): void {
    const cells = this.itemIndices.get(id);
    if (cells)
      this.itemIndices.set(
        id,
        cells.filter((own) => !isSameCell(own, cell)),
      );
  }

  private empty(cell: GridCell): void {
    const index = this.indexOf(cell);
    if (index < this.cells.length) this.cells[index] = undefined;
  }

  private write(index: number, id: number): void {
    while (this.cells.length < index) this.cells.push(undefined);
    this.cells[index] = id;
  }

  /** New columns repeat the last cell of each complete row. */
  private growColumns(columns: number): void {
    const missing = columns - this.columns;
    if (missing <= 0) return;
    if (this.columns > 0) {
      const completeRows = Math.floor(this.cells.length / this.columns);
      for (let row = completeRows; row > 0; row -= 1) {
        const end = row * this.columns;
        this.cells.splice(end, 0, ...Array(missing).fill(this.cells[end - 1]));
      }
    }
    this.columns = columns;
  }

  /** New rows repeat the row above them. */
  private growRows(rows: number): void {
    if (rows <= this.rows) return;
    // An unfinished last row is filled up first, or the copies would begin in the middle of it.
    while (this.cells.length < this.rows * this.columns) this.cells.push(undefined);
    if (this.rows > 0)
      for (let row = this.rows; row < rows; row += 1)
        this.cells.push(...this.cells.slice(this.cells.length - this.columns));
    this.rows = rows;
  }
}

export interface Rectangle {
  readonly height: number;
  readonly width: number;
  readonly x: number;
  readonly y: number;
  readonly left: number;
  readonly top: number;
  readonly right: number;
  readonly bottom: number;
}

/** What is known of one grid landmark: its cells, and the measurements they were filled from. */
export interface GridState {
  nodeId: number;
  grid: FocusGrid;
  /** The last measurement of each item, from the corner of the landmark's content. */
  itemElementsDimensions: Map<number, Rectangle>;
  /** The items and landmarks whose closest grid this is. */
  dynasty: Set<number>;
  gridElementDomRef: Element | null;
  resolution: {
    /** Size of a cell; 0 until measured. */
    width: number;
    height: number;
    /** Where in the landmark's content the first cell begins. */
    offsetHorizontal: number;
    offsetVertical: number;
  };
  gridElementDimensions?: Pick<Rectangle, 'width' | 'height'>;
  /** Items have come, gone or moved since it was built. */
  isStale?: boolean;
}
