/*
 * Builds the messages around a report: two warnings that may come before the form, and the
 * confirmation after sending. The warnings share one shape and differ in their texts; whoever
 * shows them decides through the callbacks what happens next.
 */
import { createMessageDialog, type DialogText } from '#kit/messages/createMessageDialog';

interface WarningInputs {
  callsign: string;
  onConfirm(): void;
  /** The player would rather not report anybody. */
  onClose(): void;
}

/**
 * Confirming keeps the dialog open, so its owner has to take it away in onConfirm; Cancel has no
 * handler of its own and ends in onClose.
 */
const createWarning = (textsFor: (callsign: string) => readonly DialogText[]) =>
  createMessageDialog<WarningInputs>('ReportPlayerRoute', ({ callsign, onConfirm, onClose }) => ({
    title: ['.warningTitle', callsign],
    texts: textsFor(callsign),
    buttons: [
      {
        label: '.warningReportAnyway',
        inputLegend: '.next',
        variant: 'primary',
        delayedClick: true,
        onClick: onConfirm,
        keepsOpen: true,
      },
      { label: '.cancel', inputLegend: '.next', delayedClick: true },
    ],
    onClose,
  }));

export const ReportFriendWarningDialog = createWarning((callsign) => [['.friendWarningText', callsign]]);

export const ReportLimitWarningDialog = createWarning(() => [
  '.reportLimitWarningText1',
  '.reportLimitWarningText2',
]);

/**
 * Its one button has no handler, so the caller goes on from onClose.
 */
export const ReportConfirmationDialog = createMessageDialog<{ onClose(): void }>(
  'ReportPlayerRoute',
  ({ onClose }) => ({
    title: '.reportConfirmation.title',
    texts: ['.reportConfirmation'],
    buttons: [{ label: '.next', inputLegend: '.next', variant: 'primary', delayedClick: true }],
    onClose,
  }),
  { isResult: true },
);
