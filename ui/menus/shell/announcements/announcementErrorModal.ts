import { createMessageDialog, type DialogText } from '#kit/messages/createMessageDialog';
import { useRouterApi } from '#runtime/services/routing';

/** Stands in the place of an announcement that can't be shown. */
export const AnnouncementErrorModal = createMessageDialog<{ errorMessage: DialogText }>(
  'AnnouncementModalRoute',
  ({ errorMessage }) => ({
    title: '.errorTitle',
    texts: [errorMessage],
    alignLeft: true,
    buttons: [
      { label: '.continue', inputLegend: '.confirmInputLegend', alias: 'announcement-error-continue' },
    ],
    hideCloseButton: true,
    onClose: useRouterApi().goBack,
  }),
);
