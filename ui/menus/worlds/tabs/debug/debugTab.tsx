/*
 * Builds the developers' tab from switches, a version field and the biome fields, all bound to the
 * shared debug settings by name. Some options govern others: the version field needs its switch,
 * and the biome override closes the fields for the spawn biome while it opens its own. The rows
 * read these options as facets, so they follow a switch without passing values between one
 * another. The file section is added for a stored world on a fitting platform.
 */
import { useContext } from 'react';
import { TextField } from '#controls/textField/textField';
import { Switch, type SwitchProps } from '#kit/controls/switches/switch';
import { SectionHeader } from '#kit/layout/sectionHeader';
import { isDovraPlatform } from '#kit/permissions/platforms';
import { Mount } from '#runtime/facets/components';
import { DeferredMount } from '#runtime/facets/deferredMount';
import { useFacetMap } from '#runtime/facets/hooks';
import { PlatformContext } from '#runtime/services/devices/deviceContexts';
import { useIsCreatingWorld } from '../../page/worldSettingsMode';
import { WorldSettingsTabContainer } from '../../page/worldSettingsTabContainer';
import { BiomeOverrideField, SpawnBiomeField, SpawnDimensionField } from './biomeFields';
import { DebugFileManagementSection } from './debugFileManagementSection';
import { useDebugSetting } from './debugSetting';

interface DebugSwitchProps extends Pick<SwitchProps, 'description' | 'disabled'> {
  /**
   * Limited to the options that are on or off, because the value goes straight into a Switch.
   */
  name: 'flatNether' | 'enableGameVersionOverride' | 'defaultSpawnBiome' | 'isBiomeOverrideActive';
  title: string;
}

/**
 * The name is taken out to find the option; title, description and disabled are passed on to the
 * switch as they are.
 */
function DebugSwitch({ name, ...row }: DebugSwitchProps) {
  const [isOn, change] = useDebugSetting(name);
  return (
    <DeferredMount>
      <Switch {...row} value={isOn} onChange={change} />
    </DeferredMount>
  );
}

/**
 * The text is written as it is typed, with no check of its form. Turning the override off disables
 * the field but doesn't erase the version, so it is there again when the override is turned on.
 */
function GameVersionField() {
  const [version, change] = useDebugSetting('gameVersionOverride');
  const [isOverridden] = useDebugSetting('enableGameVersionOverride');
  return (
    <TextField
      label="Game version override"
      placeholder="0.0.0"
      maxLength={30}
      value={version}
      disabled={useFacetMap((isOn) => !isOn, [], [isOverridden])}
      onChange={change}
    />
  );
}

/** What developers can try out in a world. It is never translated. */
export function DebugTab() {
  // A plain boolean, so it can decide with && in the markup, whereas the platform check below is a
  // facet and needs Mount.
  const isCreating = useIsCreatingWorld();
  // Disables the default spawn switch while a biome override is active. The switch for the
  // override itself has no such condition, so there is always a way back.
  const [isBiomeOverridden] = useDebugSetting('isBiomeOverrideActive');
  const hasFiles = useFacetMap(isDovraPlatform, [], [useContext(PlatformContext)]);
  // The order follows the dependencies, with each governing switch above what it opens. For the
  // file section both conditions must hold: the page isn't creating a world, and isDovraPlatform
  // accepts the platform.
  return (
    <WorldSettingsTabContainer label=".debugTabLabel">
      <DebugSwitch name="flatNether" title="Flat nether" />
      <DebugSwitch name="enableGameVersionOverride" title="Enable game version override" />
      <DeferredMount>
        <GameVersionField />
      </DeferredMount>
      <DeferredMount>
        <SectionHeader title="World biome settings" />
      </DeferredMount>
      <DebugSwitch
        name="defaultSpawnBiome"
        title="Default spawn biome"
        description="Using the default spawn biome will mean a random overworld spawn is selected"
        disabled={isBiomeOverridden}
      />
      <SpawnDimensionField />
      <DeferredMount>
        <SpawnBiomeField />
      </DeferredMount>
      <DebugSwitch
        name="isBiomeOverrideActive"
        title="Biome override"
        description="Set the world to a selected biome. This will override the Spawn biome!"
      />
      <DeferredMount>
        <BiomeOverrideField />
      </DeferredMount>
      {!isCreating && (
        <Mount when={hasFiles}>
          <DebugFileManagementSection />
        </Mount>
      )}
    </WorldSettingsTabContainer>
  );
}
