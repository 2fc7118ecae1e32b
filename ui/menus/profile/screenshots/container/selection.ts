/** For a selection without a limit. */
export const UNLIMITED = -1;

/** The selected ids after a press on a screenshot; at the limit, no further one joins them. */
export function toggleSelected(ids: readonly string[], id: string, maxSelection: number): readonly string[] {
  if (ids.includes(id)) return ids.filter((other) => other !== id);
  return maxSelection === UNLIMITED || ids.length < maxSelection ? [...ids, id] : ids;
}
