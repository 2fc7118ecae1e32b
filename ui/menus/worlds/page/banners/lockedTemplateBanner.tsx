/*
 * Shows a banner for as long as the world's template is locked, with a link that opens a modal
 * asking whether to unlock it.
 */
import { Mount } from '#runtime/facets/components';
import { useTranslation } from '#runtime/services/translation';
import { UnlockTemplateSettingsModal } from '../../dialogs/unlockTemplateSettingsModal';
import { MAIN_BUTTON_ALIAS } from '../sideMenu/worldSettingsSideMenu';
import { useWorldActions } from '../worldActions';
import { useIsLockedTemplate } from '../worldSettingsData';
import { WorldBanner } from './worldBanner';

/** The maker of the template has locked its settings, and the player may unlock them. */
export function LockedTemplateBanner() {
  const { t } = useTranslation('Notifications');
  const { onUnlockTemplateSettings } = useWorldActions();
  const askToUnlock = UnlockTemplateSettingsModal.useShowModal();
  return (
    <Mount when={useIsLockedTemplate()}>
      <WorldBanner
        role="informative"
        text={t('.unlockSettingsMessage')}
        link={{
          text: t('.unlockSettingsLink'),
          testId: 'unlock-template-settings-link',
          // The press itself unlocks nothing. The action is handed to the modal, which can run it
          // once the player agrees, along with the alias of the side menu's main button.
          onClick: () => askToUnlock({ onUnlockTemplateSettings, mainButtonAlias: MAIN_BUTTON_ALIAS }),
        }}
      />
    </Mount>
  );
}
