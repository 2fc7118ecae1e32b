import { createMessageDialog } from '#kit/messages/createMessageDialog';

/** Asks before the screenshot that the player looks at is deleted. */
export const ScreenshotDeleteModal = createMessageDialog<{ onConfirm(): void }>(
  'ScreenshotDeleteModal',
  ({ onConfirm }) => ({
    texts: ['.text'],
    sideBySide: true,
    buttons: [
      { label: '.cancel', variant: 'secondary' },
      {
        label: '.delete',
        variant: 'destructive',
        testId: 'screenshotDeleteModalDeleteButton',
        onClick: onConfirm,
      },
    ],
  }),
);
