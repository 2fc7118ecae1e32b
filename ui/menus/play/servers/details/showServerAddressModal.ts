import { createMessageDialog } from '#kit/messages/createMessageDialog';

/** Asks before the address is shown, which others could read over the player's shoulder. */
export const ShowServerAddressModal = createMessageDialog<{ showServerAddress(): void }>(
  'PlayScreen.serverTab.ShowServerAddressModal',
  ({ showServerAddress }) => ({
    texts: ['.firstParagraph', '.secondParagraph'],
    buttons: [
      {
        label: '.primaryButton',
        variant: 'primary',
        alias: 'show-server-address-button',
        onClick: showServerAddress,
      },
      { label: '.secondaryButton' },
    ],
    closeOnOverlayClick: true,
  }),
);
