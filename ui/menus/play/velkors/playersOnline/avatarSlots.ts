interface RowWidths {
  /** All in pixels. */
  row: number;
  avatar: number;
  tag: number;
}

/** How many avatars fit into a row, beside its tag and the number of those without room. */
export const countAvatarSlots = ({ row, avatar, tag }: RowWidths): number =>
  Math.max(0, Math.floor((row - (2 * Math.ceil(avatar) + tag)) / avatar));

interface Others {
  amountOfPlayersOnline: number;
  slots: number;
  /** How many avatars are shown, if not as many as fit. */
  visibleAvatarsOverride: number | undefined;
  hideOnCollapse: boolean;
}

/** Tells of the players who are not pictured. A row without room for a single picture tells of all of them. */
export function describeOthers({
  amountOfPlayersOnline: amount,
  slots,
  visibleAvatarsOverride,
  hideOnCollapse,
}: Others): string {
  const pictured = visibleAvatarsOverride ?? slots;
  const isCollapsed = slots === 0;
  if (amount === slots || amount === pictured || (isCollapsed && hideOnCollapse)) return '';
  if (pictured > 0 && amount > pictured) return `+${amount - pictured}`;
  return isCollapsed && amount > 0 ? `${amount}` : '';
}
