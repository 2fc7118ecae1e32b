/** Stands in the last row for the cells that have no item. */
export const gridFiller: unique symbol = Symbol('filler');

/** Cuts the items into rows that all have the same number of cells. */
export const cutIntoRows = <T>(items: readonly T[], columns: number): (T | typeof gridFiller)[][] =>
  Array.from({ length: Math.ceil(items.length / columns) }, (_, row) =>
    Array.from({ length: columns }, (_, column) => {
      const index = row * columns + column;
      return index < items.length ? (items[index] as T) : gridFiller;
    }),
  );
