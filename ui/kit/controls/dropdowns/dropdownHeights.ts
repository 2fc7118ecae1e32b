/** All in pixels. */
interface FieldMeasures {
  /** Of the element that holds the field. */
  holderHeight: number;
  /** From the top of the field to the dropdown. */
  dropdownTop: number;
  rowHeight: number;
  rowCount: number;
  /** The most that the open list takes. */
  listMaxHeight: number;
}

const MARGIN_PX = 12;

/** How high a field must be for its open list to lie inside, up to the height at which the list scrolls. */
export const fieldHeightForList = ({
  holderHeight,
  dropdownTop,
  rowHeight,
  rowCount,
  listMaxHeight,
}: FieldMeasures): number =>
  Math.min(
    Math.max(holderHeight, dropdownTop + rowCount * rowHeight + MARGIN_PX),
    listMaxHeight + dropdownTop + MARGIN_PX,
  );
