/*
 * Fills the file panel with the buttons to duplicate, delete and, on a fitting platform, export a
 * stored world. The commands come from useWorldActions, and this section decides what stands
 * before them: deletion goes through a dialog, duplication does so in one case, and export runs at
 * once. The details line comes from the shared world editor, while the state of the achievements
 * comes from the world data.
 */
import { useContext } from 'react';
import { Button } from '#controls/button/button';
import { ButtonPanel } from '#kit/controls/buttonPanel/buttonPanel';
import { isDovraPlatform } from '#kit/permissions/platforms';
import { Spacing } from '#primitives/spacing';
import { worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { Mount } from '#runtime/facets/components';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useTranslation } from '#runtime/services/translation';
import { AchievementsDisabledModal } from '../../dialogs/achievementsModals';
import { DeleteWorldModal } from '../../dialogs/deleteWorldModal';
import { ButtonRow } from '../../fields/buttonRow';
import { useAchievementsDisabledMessages } from '../../page/achievementsDisabledMessages';
import { useWorldActions } from '../../page/worldActions';
import { useWorldSettingsData } from '../../page/worldSettingsData';
import { FileManagementPanel } from './fileManagementPanel';

/** What can be done with the files of a stored world. */
export function FileManagementSection() {
  const { t } = useTranslation('CreateNewWorld.general');
  const { onDuplicateWorld, onDeleteWorld, onExportWorld } = useWorldActions();
  // A dash stands in for a missing value, and also for the whole summary when there is none, so
  // the line then has two dashes. Using || rather than ?? replaces a size of 0 as well.
  const details = useFacetMap(
    ({ worldSummary }) => t('.fileDetails', [worldSummary?.fileSize || '-', worldSummary?.lastSaved || '-']),
    [t],
    [useSharedFacet(worldEditorFacet)],
  );
  const reasons = useAchievementsDisabledMessages();
  const warnOfAchievements = AchievementsDisabledModal.useShowModal();
  const askToDelete = DeleteWorldModal.useShowModal();
  // Whether to warn is decided at the click, from the world data of that moment. The reasons and
  // the commands are dependencies, so the dialog gets the current ones.
  const duplicate = useFacetCallback(
    ({ achievementsDisabled, achievementsPermanentlyDisabled }) =>
      () => {
        // The warning is for achievements that are disabled but not yet permanently. Disabled true
        // and permanent false opens the dialog, which gets the duplication as its onConfirm. If
        // both are true, or achievements are still enabled, the world is duplicated straight away.
        if (achievementsDisabled && !achievementsPermanentlyDisabled)
          warnOfAchievements({ reasons, isEditWorld: true, onConfirm: onDuplicateWorld });
        else onDuplicateWorld();
      },
    [warnOfAchievements, reasons, onDuplicateWorld],
    [useWorldSettingsData()],
  );
  // Uses one text both as the legend of the input and as the content of the button, so that the
  // two can't drift apart.
  const label = (key: string) => ({ inputLegend: t(key), children: t(key) });
  // The delete button never calls onDeleteWorld itself but hands it to the dialog. The export row,
  // with the spacing above it, sits inside Mount, so no gap is left on platforms that
  // isDovraPlatform rejects.
  return (
    <FileManagementPanel details={details}>
      <ButtonRow>
        <Button linebreak horizontal {...label('.fileManagementDuplicateWorldLabel')} onClick={duplicate} />
        <ButtonPanel.ButtonSpacing />
        <Button
          linebreak
          horizontal
          variant="destructive"
          {...label('.fileManagementDeleteWorldLabel')}
          onClick={() => askToDelete({ deleteWorld: onDeleteWorld })}
        />
      </ButtonRow>
      <Mount when={useFacetMap(isDovraPlatform, [], [useContext(PlatformContext)])}>
        <Spacing size={1} />
        <ButtonRow>
          <Button
            linebreak
            horizontal
            data-testid="general-export-world-button"
            {...label('.fileManagementExportWorldLabel')}
            onClick={onExportWorld}
          />
        </ButtonRow>
      </Mount>
    </FileManagementPanel>
  );
}
