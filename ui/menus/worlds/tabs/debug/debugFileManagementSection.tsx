/*
 * Shows a panel with two buttons, one to clear the player data and one to export the world as a
 * template. Both hand their click directly to the commands of useWorldActions and keep no state
 * here.
 */
import { Button } from '#controls/button/button';
import { SurfacePanel } from '#controls/surfacePanel/surfacePanel';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { useTranslation } from '#runtime/services/translation';
import { useWorldActions } from '../../page/worldActions';

/** What only developers do with the files of a world. */
export function DebugFileManagementSection() {
  // The button labels are borrowed from the texts of the export flow, while the header and the
  // input legends are fixed English.
  const { t } = useTranslation('EditWorld.exportWorldFlow');
  const { onClearPlayerData, onExportTemplate } = useWorldActions();
  return (
    <SurfacePanel>
      <Text type="sectionHeader">File management</Text>
      <Spacing size={4} />
      <Button variant="secondary" inputLegend="Clear player data" onClick={onClearPlayerData}>
        {t('.clearPlayerDataTitle')}
      </Button>
      <Spacing size={4} />
      <Button
        variant="secondary"
        inputLegend="Export"
        data-testid="debug-export-template-button"
        onClick={onExportTemplate}
      >
        {t('.exportLabel')}
      </Button>
    </SurfacePanel>
  );
}
