/** How dark a cell of the timeline is. */
export enum DarkenLevel {
  Today = 0,
  Normal = 1,
  /** Every other lane, and days that the timeline doesn't tell of. */
  Darker = 2,
}
