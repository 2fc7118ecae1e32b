import { useHideModal } from '#controls/modal/modalManager';
import { useSetFocus } from '#focus/contexts';
import { createMessageDialog } from '#kit/messages/createMessageDialog';
import { Shortcut } from '#primitives/shortcut';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { nextFrame } from '#runtime/facets/frames';

interface UnlockTemplateSettingsInputs {
  onUnlockTemplateSettings(): void;
  /** Has the focus afterwards, for what opened the dialog may be gone. */
  mainButtonAlias?: string;
}

/** Asks before the player changes what the maker of a template has set. */
export const UnlockTemplateSettingsModal = createMessageDialog<UnlockTemplateSettingsInputs>(
  'CreateNewWorld',
  ({ onUnlockTemplateSettings, mainButtonAlias }, t) => {
    const hideModal = useHideModal();
    const setFocus = useSetFocus();
    const inputLegend = t('.unlockSettingsModal.keepSettings');
    return {
      title: '.unlockSettingsModal.title',
      texts: ['.unlockSettingsModal.message'],
      aboveButtons: (
        <Shortcut options={{ button: GamepadButton.B, inputLegend }} onClick={() => hideModal()} />
      ),
      buttons: [
        {
          label: '.unlockSettingsModal.keepSettings',
          variant: 'primary',
          alias: 'pop-up-modal-keepSettings',
        },
        {
          label: '.unlockSettingsModal.unlock',
          alias: 'pop-up-modal-unlockSettings',
          onClick() {
            onUnlockTemplateSettings();
            // until then the dialog holds the focus
            if (mainButtonAlias) nextFrame(() => setFocus(mainButtonAlias));
          },
        },
      ],
    };
  },
);
