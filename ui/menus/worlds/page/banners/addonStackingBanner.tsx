import { useContext } from 'react';
import { Mount } from '../../../../runtime/facets/components';
import { useModalShownTelemetry } from '../../../../runtime/services/telemetry/telemetry';
import { useTranslation } from '../../../../runtime/services/translation';
import { WorldSettingsMode } from '../../../shared/worldSettingsMode';
import { AddonStackingWarningModal } from '../../dialogs/addonStackingWarningModal';
import { useIsEditorWorld } from '../worldSettingsData';
import { WorldSettingsModeContext } from '../worldSettingsMode';
import { WorldBanner } from './worldBanner';

/** Several add-ons may not get on with each other. */
export const AddonStackingBanner = () => (
  <Mount when={useIsEditorWorld()} condition={false}>
    <ShownBanner />
  </Mount>
);

function ShownBanner() {
  const { t } = useTranslation('Notifications');
  const isStored = useContext(WorldSettingsModeContext) === WorldSettingsMode.EDIT;
  const recordModal = useModalShownTelemetry();
  const warning = AddonStackingWarningModal.useModal();
  return (
    <>
      <WorldBanner
        role="noticeTint"
        text={t('.addonStacking')}
        link={{
          text: t('.addonStackingLink'),
          testId: 'addon-stacking-warning-link',
          onClick() {
            recordModal({
              modal: 'AddonStackingWarningModal',
              screen: isStored ? 'EditWorld' : 'CreateNewWorld',
            });
            warning.show();
          },
        }}
      />
      <Mount when={warning.isVisible}>
        <AddonStackingWarningModal.Component onAccept={warning.hide} onCancel={warning.hide} />
      </Mount>
    </>
  );
}
