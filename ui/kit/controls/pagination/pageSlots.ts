interface PageSlots {
  totalPages: number;
  currentPage: number;
  /** How many buttons there may be. */
  maxIndices: number;
}

/** Stands for the pages that have no button of their own. */
export const skippedPages = '...';

/** What the button at a place of the pager shows, counted from 0. */
export function slotLabel(slot: number, { totalPages, currentPage, maxIndices }: PageSlots): string {
  if (slot === 0 || totalPages <= maxIndices) return `${slot + 1}`;
  if (slot === maxIndices - 1) return `${totalPages}`;

  // the window around the current page, between the two skipping buttons
  const half = Math.floor((maxIndices - 4) / 2);
  const before = maxIndices % 2 === 0 ? half - 1 : half;
  const isLeftSkipped = currentPage > before + 3;
  const isRightSkipped = currentPage < totalPages - half - 2;
  if ((slot === 1 && isLeftSkipped) || (slot === maxIndices - 2 && isRightSkipped)) return skippedPages;
  if (!isLeftSkipped) return `${slot + 1}`;
  return `${isRightSkipped ? currentPage + slot - before - 2 : totalPages - maxIndices + slot + 1}`;
}

/** The page that the button at a place leads to. */
export function slotTarget(slot: number, slots: PageSlots): number {
  const label = slotLabel(slot, slots);
  if (label !== skippedPages) return Number(label);
  const step = slots.maxIndices - 2;
  return slot === 1
    ? Math.max(slots.currentPage - step, 1)
    : Math.min(slots.currentPage + step, slots.totalPages);
}
