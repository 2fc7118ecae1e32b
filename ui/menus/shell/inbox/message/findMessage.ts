/*
 * Picks one message out of a list in which several deliveries may share an `id` and are told apart
 * by `instanceId`.
 */
import type { InboxMessage } from '#runtime/catalogue/messages';

/** One delivery of a message, or the one that came last. */
export function findMessage(
  messages: readonly InboxMessage[],
  messageId: string,
  instanceId?: string,
): InboxMessage | undefined {
  const deliveries = messages.filter(({ id }) => id === messageId);
  // A named delivery that isn't there gives undefined; the latest one doesn't take its place.
  if (instanceId !== undefined) return deliveries.find((message) => message.instanceId === instanceId);
  // On equal dates the one earlier in the list stays, and no delivery at all gives undefined.
  return deliveries.reduce<InboxMessage | undefined>(
    (latest, message) => (latest && latest.dateReceived >= message.dateReceived ? latest : message),
    undefined,
  );
}
