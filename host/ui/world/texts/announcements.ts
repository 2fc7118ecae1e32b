/**
 * Holds the English texts of announcements, by scope and key. The numbered places take parameters
 * by position, so "%1$s of %2$s" with 2 and 5 reads "2 of 5".
 */
export const announcementTexts = {
  AnnouncementModalRoute: {
    errorTitle: 'No news to show',
    errorNoMessage: 'This news is gone.',
    errorUnsupportedTemplate: 'Your version of Brickmoor is too old to show this news.',
    errorInvalidTemplate: 'Something is missing in this news.',
    continue: 'Continue',
    unlock: 'Get it now',
    confirmInputLegend: 'Choose',
    'narration.enumeration': '%1$s of %2$s',
  },
  WideAnnouncementModal: { back: 'Back' },
  'WideAnnouncementModal.narration': { modal: 'Dialog', close: 'Close', button: 'Button' },
  TidemarkContent: { 'narration.enumeration': '%1$s of %2$s' },
  'Patchnote.narration': { textBlockRole: 'Text' },
};
