import {
  velkorsWorldEditorWorldDetailsQueriesFacet,
  worldVelkorEditorQueriesFacet,
} from '../../../../runtime/catalogue/velkorWorlds';
import { DeferredMount } from '../../../../runtime/facets/deferredMount';
import { useFacetMap } from '../../../../runtime/facets/hooks';
import { useSharedFacet } from '../../../../runtime/facets/sharedFacets';
import { useWorldSettingsData } from '../../../worlds/page/worldSettingsData';
import { WorldSettingsTabContainer } from '../../../worlds/page/worldSettingsTabContainer';
import { FlatWorldField } from '../../../worlds/tabs/advanced/flatWorld/flatWorldField';
import { GameRuleFields } from '../../../worlds/tabs/advanced/gameRuleFields';
import { SimulationDistanceField } from '../../../worlds/tabs/advanced/simulationDistanceField';
import { StartingItemFields } from '../../../worlds/tabs/advanced/startingItemFields';
import { WorldSeedField } from '../../../worlds/tabs/advanced/worldSeedField';
import { useVelkorGameRules } from './gameRules';

const isFixed = () => {};

/** How the Velkor's world was made, and the rules that hold in it. */
export function EditVelkorWorldAdvancedTab() {
  const { rules, change } = useVelkorGameRules();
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
