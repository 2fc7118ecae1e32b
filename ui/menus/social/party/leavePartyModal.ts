/*
 * Asks before a party is left, with wording that depends on the reason passed in. Each reason has
 * its own message, but the title and the confirming button know just two forms: one for switching,
 * one for leaving.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';

export enum LeavePartyReason {
  LEAVE = 0,
  SWITCH = 1,
  /** The party has moved on to a world that the player doesn't want to go to. */
  DECLINED_MOVE = 2,
}

const texts = {
  [LeavePartyReason.LEAVE]: '.leavePartyModalMessage',
  [LeavePartyReason.SWITCH]: '.switchPartyModalMessage',
  [LeavePartyReason.DECLINED_MOVE]: '.declinedMoveModalMessage',
} as const;

interface LeavePartyInputs {
  reason: LeavePartyReason;
  onConfirm?: () => void;
  /** Follows the answer, whichever it is. */
  onClose?: () => void;
}

export const LeavePartyModal = createMessageDialog<LeavePartyInputs>(
  'LeavePartyModal',
  ({ reason, onConfirm, onClose }) => {
    // DECLINED_MOVE counts as leaving here: it gets its own message, yet the title
    // '.leavePartyModalTitle' and the destructive button.
    const isSwitch = reason === LeavePartyReason.SWITCH;
    return {
      title: isSwitch ? '.switchPartyModalTitle' : '.leavePartyModalTitle',
      texts: [texts[reason]],
      buttons: [
        { label: '.cancel' },
        isSwitch
          ? { label: '.switchParty', variant: 'primary', onClick: onConfirm }
          : { label: '.leaveParty', variant: 'destructive', onClick: onConfirm },
      ],
      sideBySide: true,
      hideCloseButton: true,
      onClose,
    };
  },
);
