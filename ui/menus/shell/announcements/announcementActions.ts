/*
 * Bundles what happens when a player closes an announcement, follows its main button or dismisses
 * it. Each way reports the dismissal to the messaging service exactly once; they differ in whether
 * a button's action is pressed and who leaves the route.
 */
import { MessageButtonAction } from '#runtime/catalogue/enums';
import { type Message, type MessageButton, playermessagingserviceFacet } from '#runtime/catalogue/messages';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useRouterApi } from '#runtime/services/routing';
import { useAnnouncementButtonAction } from '../messages/messageActions';
import { findMessageButton } from '../messages/messageParts';
import { DISMISS } from './announcementRules';

/** The ways in which a player answers an announcement. */
export function useAnnouncementActions(message: Message) {
  const { id, instanceId } = message;
  const { goBack } = useRouterApi();
  const press = useAnnouncementButtonAction();
  const reportDismiss = useFacetCallback(
    (service) => () => service.reportDismiss(id, instanceId),
    [id, instanceId],
    [useSharedFacet(playermessagingserviceFacet)],
  );
  // Leaves by itself and follows no button.
  const close = () => {
    reportDismiss();
    goBack();
  };
  return {
    close,
    // Doesn't go back here; where the player ends up is left to the pressed action.
    callToAction(button: MessageButton) {
      press(id, instanceId, button);
      reportDismiss();
    },
    /** Follows the dismiss button's own action, too, which may already lead away. */
    dismiss() {
      const button = findMessageButton(message, DISMISS);
      if (button) press(id, instanceId, button);
      // Another `goBack` after an action that leads away would undo that step or go one too far.
      // With NONE, or without a button, nothing has left yet, so `close` reports and goes back.
      if (button && button.action !== MessageButtonAction.NONE) reportDismiss();
      else close();
    },
  };
}
