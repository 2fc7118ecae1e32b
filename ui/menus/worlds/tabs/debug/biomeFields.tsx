/*
 * Provides three fields for the developers' biome options: a filter by dimension, a spawn biome
 * from that dimension, and one biome for the whole world. They share the debug settings, so a
 * choice in one field changes what another offers or whether it is enabled. The first two are
 * disabled together by useIsSpawnFixed, while the third depends on the override switch alone.
 */
import { ModalMenuDropdownField } from '#kit/controls/dropdowns/modalMenuDropdownField';
import { type Biome, SpawnDimension } from '#runtime/catalogue/worldCreation';
import { useFacetMap } from '#runtime/facets/hooks';
import { DeferredToggles } from '../../fields/deferredToggles';
import { useDebugSetting } from './debugSetting';

const toOption = ({ id, label }: Biome) => ({ value: id, label });

/**
 * True when the default spawn biome is on or a biome override is active, since either makes a
 * chosen spawn biome pointless. With false and true the list of reasons includes true, so the
 * fields are disabled; with false twice they stay open.
 */
function useIsSpawnFixed() {
  const [isDefault] = useDebugSetting('defaultSpawnBiome');
  const [isOverridden] = useDebugSetting('isBiomeOverrideActive');
  return useFacetMap((...reasons) => reasons.includes(true), [], [isDefault, isOverridden]);
}

/**
 * Writes the dimension and nothing else: the stored spawn biome keeps its id even when it belongs
 * to the other dimension.
 */
export function SpawnDimensionField() {
  const [dimension, change] = useDebugSetting('spawnDimensionId');
  return (
    <DeferredToggles
      title="Spawn dimension filter"
      options={[
        { value: SpawnDimension.OVERWORLD, label: 'Overworld' },
        { value: SpawnDimension.NETHER, label: 'Nether' },
      ]}
      wrapToggleText
      value={dimension}
      disabled={useIsSpawnFixed()}
      onChange={change}
    />
  );
}

export function SpawnBiomeField() {
  const [biomes] = useDebugSetting('allBiomes');
  const [dimension] = useDebugSetting('spawnDimensionId');
  const [biomeId, change] = useDebugSetting('spawnBiomeId');
  // Keeps the biomes of the current dimension in their given order. That order matters, because
  // the first one is shown when the stored biome isn't among them.
  const options = useFacetMap(
    (all, current) => all.filter((biome) => biome.dimension === current).map(toOption),
    [],
    [biomes, dimension],
  );
  // The value falls back for display without being written. With biome 1 stored and a dimension
  // whose first biome is 3, the field shows 3 while the setting remains 1 until the player picks.
  // Without options the value is undefined, and the field is disabled because the length is 0.
  return (
    <ModalMenuDropdownField
      title="Spawn biome"
      focusOnSelectedItem
      options={options}
      value={useFacetMap(
        (offered, id) => (offered.find(({ value }) => value === id) ?? offered[0])?.value,
        [],
        [options, biomeId],
      )}
      disabled={useFacetMap(
        (isFixed, { length }) => isFixed || length === 0,
        [],
        [useIsSpawnFixed(), options],
      )}
      onItemSelect={change}
    />
  );
}

/**
 * Offers the biomes of all dimensions, unlike the spawn biome, since this one is used in the
 * entire world. It is enabled while the override is active, which is just when the spawn fields
 * are disabled.
 */
export function BiomeOverrideField() {
  const [biomes] = useDebugSetting('allBiomes');
  const [biomeId, change] = useDebugSetting('biomeOverrideId');
  const [isActive] = useDebugSetting('isBiomeOverrideActive');
  return (
    <ModalMenuDropdownField
      title="Biome override"
      description="Select biome to be used in the entire world"
      focusOnSelectedItem
      options={useFacetMap((all) => all.map(toOption), [], [biomes])}
      value={biomeId}
      disabled={useFacetMap((isOn) => !isOn, [], [isActive])}
      onItemSelect={change}
    />
  );
}
