/*
 * Defines the dialogs around permissions and the hook that puts one of them before a change.
 * `useAskBefore` takes a question from `permissionLevels` and the change as a callback: it runs
 * the change at once if there is no question, or hands it to the dialog, whose buttons decide
 * about it. The kick question and the two error messages are opened by their own callers.
 */
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { playerPermissionsFacet } from '#runtime/catalogue/players';
import { useFacetCallback } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Question } from './permissionLevels';

/**
 * Both buttons make the change; they differ in whether cheats are turned on with it.
 */
const EnableCheatsModal = createMessageDialog<{ enableCheats(): void; onChange(): void }>(
  'PlayerPermissionsRoute.EnableCheatsModal',
  ({ enableCheats, onChange }) => ({
    texts: ['.description'],
    alignLeft: true,
    buttons: [
      {
        label: '.enableCheatsButton',
        inputLegend: '.inputLegend',
        variant: 'primary',
        onClick() {
          // Cheats come first, so the game hears of them before the change that raised the
          // question.
          enableCheats();
          onChange();
        },
      },
      { label: '.cheatsDisabledButton', inputLegend: '.inputLegend', onClick: onChange },
    ],
  }),
);

/**
 * The back button carries no action, so going back drops the change.
 */
const RemoveOperatorLevelModal = createMessageDialog<{ onChange(): void }>(
  'PlayerPermissionsRoute.RemoveOperatorLevelModal',
  ({ onChange }) => ({
    texts: ['.description'],
    alignLeft: true,
    buttons: [
      {
        label: '.removeOperatorLevelButton',
        inputLegend: '.inputLegend',
        variant: 'primary',
        onClick: onChange,
      },
      { label: '.backButton', inputLegend: '.inputLegend' },
    ],
  }),
);

/** Makes a change at once, or after the player has answered what stands before it. */
export function useAskBefore(): (question: Question, change: () => void) => void {
  // Both hooks run on every render, as React needs the same hooks in the same order. Which dialog
  // opens is decided in the returned function.
  const askToRemoveOperator = RemoveOperatorLevelModal.useShowModal();
  const askForCheats = EnableCheatsModal.useShowModal();
  const enableCheats = useFacetCallback(
    (permissions) => () => permissions.enableCheats(),
    [],
    [useSharedFacet(playerPermissionsFacet)],
  );
  return (question, onChange) => {
    if (question === 'removeOperator') askToRemoveOperator({ onChange });
    else if (question === 'enableCheats') askForCheats({ enableCheats, onChange });
    else onChange();
  };
}

export const KickPlayerModal = createMessageDialog<{ playerName: string; onKickPlayer(): void }>(
  'PlayerPermissionsRoute.KickPlayerModal',
  ({ playerName, onKickPlayer }) => ({
    texts: [['.description', playerName]],
    alignLeft: true,
    buttons: [
      {
        label: ['.kickButton', playerName],
        inputLegend: '.inputLegend',
        variant: 'destructive',
        onClick: onKickPlayer,
      },
      { label: '.backButton', inputLegend: '.inputLegend' },
    ],
  }),
);

/**
 * The follow-up hangs on `onClose` and not on the button, as it does for the player who left.
 */
export const OperatorRevokedErrorModal = createMessageDialog<{ onCloseModal(): void }>(
  'PlayerPermissionsRoute.OperatorRevokedErrorModal',
  ({ onCloseModal }) => ({
    texts: ['.description'],
    alignLeft: true,
    buttons: [{ label: '.closeButton', inputLegend: '.inputLegend' }],
    onClose: onCloseModal,
  }),
);

/**
 * The name is handed in by the caller, as a player who has left may no longer be in the list.
 */
export const PlayerLeftErrorModal = createMessageDialog<{ playerName: string; onCloseModal(): void }>(
  'PlayerPermissionsRoute.PlayerLeftErrorModal',
  ({ playerName, onCloseModal }) => ({
    texts: [['.description', playerName]],
    alignLeft: true,
    buttons: [{ label: '.closeButton', inputLegend: '.inputLegend' }],
    onClose: onCloseModal,
  }),
);
