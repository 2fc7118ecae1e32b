/** The areas that the screen treats in a way of their own; the game names all of them. */
export const ReportArea = { None: -1, Chat: 0, Profile: 4, Screenshot: 6 } as const;
export const NO_REASON = -1;
export const MAX_CHAT_MESSAGES = 4;

/** Some areas speak for themselves. */
export const needsReason = (area: number): boolean =>
  area !== ReportArea.Profile && area !== ReportArea.Screenshot;

interface ReportInput {
  area: number;
  reason: number;
  isAttested: boolean;
}

export const canReport = ({ area, reason, isAttested }: ReportInput): boolean =>
  isAttested && area !== ReportArea.None && (reason !== NO_REASON || !needsReason(area));

/** The places of the chosen messages, in the order in which they were chosen. */
export function toggleMessage(chosen: readonly number[], index: number): readonly number[] {
  if (chosen.includes(index)) return chosen.filter((each) => each !== index);
  return chosen.length < MAX_CHAT_MESSAGES ? [...chosen, index] : chosen;
}
