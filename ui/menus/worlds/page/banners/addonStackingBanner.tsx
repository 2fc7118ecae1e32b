/*
 * Warns when more than two behaviour packs are active, so two show nothing and three show the
 * banner; editor worlds are left out. The count is read from the world's packs facet, so the
 * banner comes and goes as packs are switched. Its link records that the modal was shown and then
 * opens it.
 */
import { useContext } from 'react';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import { Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useModalShownTelemetry } from '#runtime/services/telemetry/telemetry';
import { useTranslation } from '#runtime/services/translation';
import { AddonStackingWarningModal } from '../../dialogs/addonStackingWarningModal';
import { useIsEditorWorld, useWorldPacks } from '../worldSettingsData';
import { WorldSettingsModeContext } from '../worldSettingsMode';
import { WorldBanner } from './worldBanner';

/** Three add-ons or more may not get on with each other. */
export const AddonStackingBanner = () => (
  <Mount
    when={useFacetMap(
      (isEditorWorld, { activeBehaviorPacks }) => !isEditorWorld && activeBehaviorPacks.length > 2,
      [],
      [useIsEditorWorld(), useWorldPacks()],
    )}
  >
    <ShownBanner />
  </Mount>
);

function ShownBanner() {
  const { t } = useTranslation('Notifications');
  // Only the EDIT mode is told to telemetry as 'EditWorld'; any other value of the context gives
  // 'CreateNewWorld'.
  const isStored = useContext(WorldSettingsModeContext) === WorldSettingsMode.EDIT;
  const recordModal = useModalShownTelemetry();
  const showWarning = AddonStackingWarningModal.useShowModal();
  return (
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
          // Accepting changes nothing about the packs: the modal takes an onAccept, and there is
          // nothing to do here once the player has read the warning.
          showWarning({ onAccept() {} });
        },
      }}
    />
  );
}
