import { createMessageDialog } from '#kit/messages/createMessageDialog';

interface LeaveWorldThenJoinInputs {
  joinWorld(): void;
}

/** Asks before the player leaves the world for that of a friend. */
export const LeaveWorldThenJoinModal = createMessageDialog<LeaveWorldThenJoinInputs>(
  'LeaveWorldThenJoinModal',
  ({ joinWorld }) => ({
    texts: ['.message_p1', '.message_p2'],
    buttons: [
      {
        label: '.confirmation',
        variant: 'primary',
        alias: 'backButton',
        delayedClick: true,
        onClick: joinWorld,
      },
      { label: '.cancel', delayedClick: true },
    ],
  }),
);
