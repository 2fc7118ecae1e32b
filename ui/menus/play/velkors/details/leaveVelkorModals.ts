/*
 * Defines the question before a Velkor is left and the message for when leaving has failed. Of
 * their buttons, just the destructive one has a handler; the others give the caller no answer.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';

interface LeaveVelkorInputs {
  velkorName: string;
  onLeaveVelkor(): void;
}

/**
 * A text in array form is a key followed by its values: here the name goes into the description.
 */
export const VelkorsLeaveVelkorModal = createMessageDialog<LeaveVelkorInputs>(
  'PlayScreen.velkorsTab.velkorsLeaveVelkorModal',
  ({ velkorName, onLeaveVelkor }) => ({
    texts: [['.description', velkorName]],
    buttons: [
      { label: '.cancelAction', alias: 'velkorsLeaveVelkorModalCancel' },
      {
        label: '.leaveVelkorAction',
        variant: 'destructive',
        testId: 'confirm-leave-velkor-button',
        onClick: onLeaveVelkor,
      },
    ],
    sideBySide: true,
  }),
);

export const VelkorsLeaveVelkorErrorModal = createMessageDialog(
  'PlayScreen.velkorsTab.velkorsLeaveVelkorErrorModal',
  () => ({
    texts: ['.description'],
    buttons: [{ label: '.closeAction', alias: 'velkorsLeaveVelkorErrorModalClose' }],
  }),
  { isResult: true },
);
