/*
 * Turns a press on a message's button into a click report and then, by the button's action, into
 * an external link or a move within the menus. The inbox hooks push the target, so going back
 * leads to the inbox again, while the announcement hook replaces its own history entry or goes
 * back. A button with any other action is reported and nothing more.
 */
import { MessageButtonAction } from '#runtime/catalogue/enums';
import {
  type InboxMessage,
  inboxFacet,
  type MessageButton,
  playermessagingserviceFacet,
} from '#runtime/catalogue/messages';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useRouterApi } from '#runtime/services/routing';

type Press = (messageId: string, instanceId: string, button: MessageButton) => void;

/** Does what a button in the inbox is for; the inbox stays behind. */
export function useInboxButtonAction(): (
  messageId: string,
  instanceId: string,
  button: MessageButton | null | undefined,
) => void {
  const { push } = useRouterApi();
  return useFacetCallback(
    (inbox) => (messageId, instanceId, button) => {
      // The type lets a missing button through, and it ends here with neither a report nor a move.
      if (!button) return;
      inbox.reportClick(messageId, instanceId, button.id);
      if (button.action === MessageButtonAction.EXTERNAL) button.openExternalLink();
      if (button.action === MessageButtonAction.INTERNAL) push(button.link);
    },
    [push],
    [useSharedFacet(inboxFacet)],
  );
}

export function useInboxMessageButtonAction(
  message: Facet<InboxMessage>,
): (button: MessageButton | null | undefined) => void {
  const press = useInboxButtonAction();
  return useFacetCallback(
    ({ id, instanceId }) =>
      (button) =>
        press(id, instanceId, button),
    [press],
    [message],
  );
}

/** Does what a button of an announcement is for, which the announcement makes way for. */
export function useAnnouncementButtonAction(): Press {
  const { goBack, replace } = useRouterApi();
  return useFacetCallback(
    (service) => (messageId, instanceId, button) => {
      service.reportClick(messageId, instanceId, button.id);
      if (button.action === MessageButtonAction.EXTERNAL) {
        button.openExternalLink();
        // Opening the link changes nothing in the history, so the announcement has to leave by
        // itself; the internal case needs no such step, as `replace` swaps the entry.
        goBack();
      }
      if (button.action === MessageButtonAction.INTERNAL) replace(button.link);
    },
    [goBack, replace],
    [useSharedFacet(playermessagingserviceFacet)],
  );
}
