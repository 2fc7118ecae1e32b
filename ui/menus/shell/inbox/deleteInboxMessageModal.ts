/*
 * Asks before a message is deleted from the inbox. Confirming sends the deletion through the inbox
 * facet and then records the action; the cancel button has no handler of its own.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { type InboxMessage, inboxFacet } from '#runtime/catalogue/messages';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useMessageActionTelemetry } from './inboxTelemetry';

export const DeleteInboxMessageModal = createMessageDialog<{ item: InboxMessage }>(
  'InboxRoute.deleteConfirmation',
  ({ item }) => {
    const recordAction = useMessageActionTelemetry();
    // Several deliveries of a message can share an id, so the instanceId goes along to name the
    // one meant.
    const remove = useFacetCallback(
      (inbox) => () => inbox.deleteNotification(item.id, item.instanceId),
      [item],
      [useSharedFacet(inboxFacet)],
    );
    return {
      title: '.header',
      texts: ['.dialogText'],
      buttons: [
        {
          label: '.deleteConfirm',
          variant: 'destructive',
          alias: 'delete-inbox-message-confirm',
          onClick() {
            remove();
            recordAction('Delete', item);
          },
        },
        { label: '.cancel' },
      ],
    };
  },
);
