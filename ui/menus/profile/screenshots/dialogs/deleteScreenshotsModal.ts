/*
 * Describes the confirmation for deleting a selection, leaving the deletion itself to the callback
 * of the caller. Up to three texts appear in order: the showcased warning, the featured warning,
 * then the question.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';

interface DeleteScreenshotsInputs {
  /** Others can see some of them. */
  hasShowcased: boolean;
  hasFeatured: boolean;
  /**
   * Chooses between the singular and the plural wording of the question, which is the one text
   * that is always there.
   */
  plural: boolean;
  deleteScreenshots(): void;
}

/** Asks before several screenshots are deleted. */
export const DeleteScreenshotsModal = createMessageDialog<DeleteScreenshotsInputs>(
  'ScreenshotGalleryRoute.deleteScreenshotsModal',
  ({ hasShowcased, hasFeatured, plural, deleteScreenshots }) => ({
    texts: [
      hasShowcased && '.showcasedMessage',
      hasFeatured && '.featuredMessage',
      plural ? '.messagePlural' : '.message',
    ],
    buttons: [
      { label: '.cancelButton', variant: 'secondary' },
      {
        label: '.deleteButton',
        variant: 'destructive',
        alias: 'delete-screenshots-confirm',
        onClick: deleteScreenshots,
      },
    ],
    closeOnOverlayClick: true,
  }),
);
