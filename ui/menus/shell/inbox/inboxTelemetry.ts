/*
 * Turns an inbox message into the fields that a button report carries, and gives components a
 * function that sends such a report for the screen `Inbox`.
 */
import type { InboxMessage } from '#runtime/catalogue/messages';
import { useButtonPressedTelemetry } from '#runtime/services/telemetry/telemetry';

/**
 * `read` goes out as the text `true` or `false`, not as a boolean.
 */
export const inboxTelemetryDetails = ({ id, inboxCategory, read }: InboxMessage) => ({
  messageId: id,
  messageType: inboxCategory,
  messageRead: `${read}`,
});

/** Reports what the player did with a message. */
export function useMessageActionTelemetry(): (action: string, message: InboxMessage) => void {
  const recordButton = useButtonPressedTelemetry();
  return (action, message) =>
    recordButton({
      button: `MessageAction_${action}`,
      screen: 'Inbox',
      details: inboxTelemetryDetails(message),
    });
}
