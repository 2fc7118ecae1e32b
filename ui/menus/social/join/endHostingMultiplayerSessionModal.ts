import { createMessageDialog } from '#kit/messages/createMessageDialog';

interface EndHostingInputs {
  onContinue(): void;
}

/** Asks before the player leaves a world where others play, too. */
export const EndHostingMultiplayerSessionModal = createMessageDialog<EndHostingInputs>(
  'EndHostingMultiplayerSessionModal',
  ({ onContinue }) => ({
    texts: ['.text'],
    buttons: [
      { label: '.continue', variant: 'primary', delayedClick: true, onClick: onContinue },
      { label: '.cancel' },
    ],
  }),
);
