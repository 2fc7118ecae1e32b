/*
 * Defines the messages that the server forms raise: a refusal by the game, the question before a
 * deletion and the one before unsaved input is dropped. Each turns its inputs into texts and
 * buttons under its own translation scope. The dialogs decide nothing themselves; the deleting,
 * saving and leaving are done by the callbacks that the forms pass in.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { ExternalServerError } from '#runtime/catalogue/networkWorlds';

/**
 * Need not cover every error: one without an entry falls back to '.genericError'.
 */
const errorTexts: { readonly [E in ExternalServerError]?: `.${string}` } = {
  [ExternalServerError.NameIsEmpty]: '.nameError',
  [ExternalServerError.AddressIsEmpty]: '.addressError',
  [ExternalServerError.InvalidIpAddress]: '.ipAddressError',
  [ExternalServerError.InvalidPortNumber]: '.portError',
};

/** Tells why the game refuses what the player has entered. */
export const AddServerErrorModal = createMessageDialog<{ externalServerWorldError: ExternalServerError }>(
  'PlayScreen.serverTab.addServerError',
  ({ externalServerWorldError }) => ({
    texts: [errorTexts[externalServerWorldError] ?? '.genericError'],
    buttons: [{ label: '.closeButton', alias: 'pop-up-modal-AddServerErrorModal' }],
  }),
);

/**
 * The button for going back has no handler, so choosing it runs nothing of the caller's.
 */
export const ConfirmServerDeletionModal = createMessageDialog<{ onDeleteServer(): void }>(
  'PlayScreen.serverTab.confirmDeletion',
  ({ onDeleteServer }) => ({
    texts: ['.message'],
    buttons: [
      { label: '.goBackButton', alias: 'go-back-server-modal' },
      {
        label: '.deleteButton',
        inputLegend: '.deleteButtonInputLegend',
        variant: 'destructive',
        onClick: onDeleteServer,
      },
    ],
  }),
);

interface UnsavedChangesInputs {
  onSaveChanges(): void;
  onDiscardChanges(): void;
}

/**
 * Both variants share buttons and handlers and differ only in the scope of their texts. That lets
 * the form for adding word the primary button as staying and pass it an empty `onSaveChanges`.
 */
const unsavedChangesModal = (localization: 'unsavedChanges' | 'unsavedAddChanges') =>
  createMessageDialog<UnsavedChangesInputs>(
    `PlayScreen.serverTab.${localization}`,
    ({ onSaveChanges, onDiscardChanges }) => ({
      texts: ['.message'],
      buttons: [
        {
          label: '.discardChangesButton',
          inputLegend: '.discardChangesButtonInputLegend',
          alias: 'save-button-unsaved-changes-server-modal',
          onClick: onDiscardChanges,
        },
        {
          label: '.saveChangesButton',
          inputLegend: '.saveChangesButtonInputLegend',
          variant: 'primary',
          onClick: onSaveChanges,
        },
      ],
    }),
  );

/** Asks before the changes to a server are lost. */
export const UnsavedServerChangesModal = unsavedChangesModal('unsavedChanges');
/** The same for a server that is not added yet. */
export const UnaddedServerModal = unsavedChangesModal('unsavedAddChanges');
