import { createMessageDialog } from '#kit/messages/createMessageDialog';

interface ShareLinkInputs {
  playNow(): void;
  openStories(): void;
}

/** Asks whoever has followed a shared link where to go on the Velkor; whoever shows it takes it away. */
export const VelkorStoryShareLinkModal = createMessageDialog<ShareLinkInputs>(
  'VelkorsStories',
  ({ playNow, openStories }) => ({
    title: '.ShareLink.title',
    texts: ['.ShareLink.message'],
    buttons: [
      {
        label: '.ShareLink.playNow',
        inputLegend: '.select',
        variant: 'primary',
        alias: 'Play-Velkors-Button',
        keepsOpen: true,
        onClick: playNow,
      },
      { label: '.ShareLink.openStories', inputLegend: '.select', keepsOpen: true, onClick: openStories },
    ],
    hideCloseButton: true,
  }),
);
