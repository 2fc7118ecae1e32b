/*
 * Lays out the tab by two conditions: whether the world is being created, and whether it is an
 * editor project. The advanced part of the world settings is mapped once and handed to the rules
 * and the starting items; the other fields get no props from here. A changed rule comes back as an
 * object of changes and is merged into that same advanced object.
 */
import { SectionHeader } from '#kit/layout/sectionHeader';
import { Mount } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useTranslation } from '#runtime/services/translation';
import { HardcoreMessageTab } from '../../page/banners/worldSettingsNotifications';
import { useIsEditorWorld, useWorldSettingsData } from '../../page/worldSettingsData';
import { useIsCreatingWorld } from '../../page/worldSettingsMode';
import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';
import { FlatWorldSetting } from './flatWorld/flatWorldSetting';
import { type GameRuleChange, GameRuleFields } from './gameRuleFields';
import { GeneratorField } from './generatorField';
import { SimulationDistanceField } from './simulationDistanceField';
import { StartingItemFields } from './startingItemFields';
import { WorldSeedField } from './worldSeedField';

/** From what the world grows, and the rules that hold in it. */
export function AdvancedTab() {
  const { t } = useTranslation('CreateNewWorld.advanced');
  // This is a plain boolean and can stand in JSX conditions, whereas isEditorWorld is a facet and
  // has to go through Mount.
  const isCreating = useIsCreatingWorld();
  const isEditorWorld = useIsEditorWorld();
  const world = useWorldSettingsData();
  const advanced = useFacetMap((data) => data.advanced, [], [world]);
  // Only the keys in the change are written, so { showCoordinates: true } leaves the other rules
  // as they were. The object is changed in place.
  const changeRule = useFacetCallback(
    (settings) => (change: GameRuleChange) => void Object.assign(settings, change),
    [],
    [advanced],
  );
  // The starting items come before the rules while creating and at the very end otherwise; the two
  // conditions exclude each other, so they appear once. The generator needs both an editor project
  // and creation, since it sits inside both conditions.
  return (
    <WorldSettingsTabContainer
      label=".advancedTabLabel"
      hardcoreModeMessageTab={isCreating ? HardcoreMessageTab.ADVANCED_TAB : undefined}
    >
      <Mount when={isEditorWorld}>
        <DeferredMount>
          <SectionHeader title={t('.projectHeader')} description={t('.projectDescription')} />
        </DeferredMount>
        {isCreating && (
          <DeferredMount>
            <GeneratorField />
          </DeferredMount>
        )}
      </Mount>
      <DeferredMount>
        <WorldSeedField />
      </DeferredMount>
      <Mount when={isEditorWorld} condition={false}>
        <DeferredMount>
          <FlatWorldSetting />
        </DeferredMount>
      </Mount>
      {isCreating && <StartingItemFields items={advanced} />}
      <Mount when={isEditorWorld}>
        <DeferredMount>
          <SectionHeader title={t('.exportSettingsHeader')} description={t('.exportSettingsDescription')} />
        </DeferredMount>
      </Mount>
      <GameRuleFields rules={advanced} onChange={changeRule} />
      <SimulationDistanceField />
      {!isCreating && <StartingItemFields items={advanced} />}
    </WorldSettingsTabContainer>
  );
}
