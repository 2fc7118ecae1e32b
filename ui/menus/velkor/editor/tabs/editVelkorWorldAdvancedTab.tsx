/*
 * Lays out the advanced settings of a Velkor's world, some of them only to be looked at. The
 * editor's useVelkorsWorldBackend flag picks the source of the details here, and
 * useVelkorGameRules follows the same flag for the rules, so both halves of the tab switch
 * together. Rule changes go back through the change function of that hook.
 */
import { useWorldSettingsData } from '#menus/worlds/page/worldSettingsData';
import { WorldSettingsTabContainer } from '#menus/worlds/page/worldSettingsTabContainer';
import { FlatWorldField } from '#menus/worlds/tabs/advanced/flatWorld/flatWorldField';
import { GameRuleFields } from '#menus/worlds/tabs/advanced/gameRuleFields';
import { SimulationDistanceField } from '#menus/worlds/tabs/advanced/simulationDistanceField';
import { StartingItemFields } from '#menus/worlds/tabs/advanced/startingItemFields';
import { WorldSeedField } from '#menus/worlds/tabs/advanced/worldSeedField';
import {
  velkorsWorldEditorWorldDetailsQueriesFacet,
  worldVelkorEditorQueriesFacet,
} from '#runtime/catalogue/velkorWorlds';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import { useVelkorGameRules } from './gameRules';

/**
 * Stands in for both change handlers of the flat world field, which is also disabled: whether a
 * world is flat is shown here but not changed.
 */
const isFixed = () => {};

/** How the Velkor's world was made, and the rules that hold in it. */
export function EditVelkorWorldAdvancedTab() {
  const { rules, change } = useVelkorGameRules();
  // Both sources must offer useFlatWorld, flatWorldPreset and what StartingItemFields reads,
  // because the fields below do not know which one they got.
  const details = useFacetMap(
    ({ useVelkorsWorldBackend }, { advanced }, backend) => (useVelkorsWorldBackend ? backend : advanced),
    [],
    [
      useSharedFacet(worldVelkorEditorQueriesFacet),
      useWorldSettingsData(),
      useSharedFacet(velkorsWorldEditorWorldDetailsQueriesFacet),
    ],
  );
  return (
    <WorldSettingsTabContainer label=".advancedTabLabel">
      <DeferredMount>
        <WorldSeedField />
      </DeferredMount>
      <DeferredMount>
        <FlatWorldField
          value={useFacetMap(({ useFlatWorld }) => useFlatWorld, [], [details])}
          preset={useFacetMap(({ flatWorldPreset }) => flatWorldPreset, [], [details])}
          disabled
          onValueChanged={isFixed}
          onPresetChanged={isFixed}
        />
      </DeferredMount>
      <GameRuleFields rules={rules} onChange={change} />
      <SimulationDistanceField />
      <StartingItemFields items={details} />
    </WorldSettingsTabContainer>
  );
}
