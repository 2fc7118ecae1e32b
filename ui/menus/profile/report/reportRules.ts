import type { PlayerReportData } from '#runtime/catalogue/players';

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

/** Tells each message from all others also when the chat goes on, and its place in the list changes. */
export const nameMessages = (messages: PlayerReportData['reportableChatMessages']): readonly string[] =>
  messages.map(({ author, message }, index) => {
    const isSame = (other: (typeof messages)[number]) => other.author === author && other.message === message;
    return JSON.stringify([author, message, messages.slice(0, index).filter(isSame).length]);
  });

/** The places of the chosen messages, in the order in which they were chosen. */
export function toggleMessage(chosen: readonly number[], index: number): readonly number[] {
  if (chosen.includes(index)) return chosen.filter((each) => each !== index);
  return chosen.length < MAX_CHAT_MESSAGES ? [...chosen, index] : chosen;
}
