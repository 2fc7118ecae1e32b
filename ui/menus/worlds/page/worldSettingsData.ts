import { useContext } from 'react';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';
import {
  resourcePacksFacet,
  type WorldPackagesData,
  type WorldPacks,
  worldPackagesFacet,
} from '#runtime/catalogue/templatesAndPacks';
import { worldVelkorEditorQueriesFacet } from '#runtime/catalogue/velkorWorlds';
import { createNewWorldFacet, type WorldData, worldEditorFacet } from '#runtime/catalogue/worldCreation';
import { useFacetCallback, useFacetMap, useFacetRef } from '#runtime/facets/hooks';
import { type SharedFacetDefinition, useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useIsCreatingWorld, WorldSettingsModeContext } from './worldSettingsMode';

interface WorldRecord {
  readonly worldData?: WorldData;
  readonly velkorWorldData?: WorldData;
  readonly isEditorWorld?: boolean;
  readonly worldHasBeenModified?: boolean;
  readonly velkorWorldHasBeenModified?: boolean;
}

const worldRecords: Readonly<Record<WorldSettingsMode, SharedFacetDefinition<WorldRecord>>> = {
  [WorldSettingsMode.CREATE]: createNewWorldFacet,
  [WorldSettingsMode.EDIT]: worldEditorFacet,
  [WorldSettingsMode.EDIT_VELKOR]: worldVelkorEditorQueriesFacet,
};

const useWorldRecord = () => useSharedFacet(worldRecords[useContext(WorldSettingsModeContext)]);

function worldDataOf({ worldData, velkorWorldData }: WorldRecord): WorldData {
  const data = worldData ?? velkorWorldData;
  if (!data) throw new Error('The facet has no world data');
  return data;
}

/** The world of the page around. Dialogs stand outside the page: hand them what they need. */
export const useWorldSettingsData = (): Facet<WorldData> => useFacetMap(worldDataOf, [], [useWorldRecord()]);

/** Whether the player has changed settings of a stored world, also those of which the game has yet to tell. */
export function useHasUnsavedSettings(): Facet<boolean> {
  const record = useWorldRecord();
  const settings = useFacetMap((data) => JSON.stringify(worldDataOf(data)), [], [record]);
  const told = useFacetRef(settings);
  return useFacetMap(
    ({ worldHasBeenModified, velkorWorldHasBeenModified }, current) =>
      worldHasBeenModified || velkorWorldHasBeenModified || current !== told.current,
    [told],
    [record, settings],
  );
}

/** Whether the world is made for the game's world editor. */
export const useIsEditorWorld = (): Facet<boolean> =>
  useFacetMap(({ isEditorWorld = false }) => isEditorWorld, [], [useWorldRecord()]);

export const useIsHardcore = (): Facet<boolean> =>
  useFacetMap(({ general }) => general.isHardcore, [], [useWorldSettingsData()]);

/** The template of the world locks its settings. */
export const useIsLockedTemplate = (): Facet<boolean> =>
  useFacetMap(({ isLockedTemplate }) => isLockedTemplate, [], [useWorldSettingsData()]);

export const useIsUsingTemplate = (): Facet<boolean> =>
  useFacetMap(({ isUsingTemplate }) => isUsingTemplate, [], [useWorldSettingsData()]);

/** The packs of the world of the page around. */
export function useWorldPacks(): Facet<WorldPacks> {
  const packs = useSharedFacet<WorldPacks | WorldPackagesData>(
    useIsCreatingWorld() ? resourcePacksFacet : worldPackagesFacet,
  );
  return useFacetMap((data) => ('worldPacksData' in data ? data.worldPacksData : data), [], [packs]);
}

/** The groups of settings that the page changes. */
type Section = 'general' | 'advanced' | 'cheats' | 'multiplayer' | 'resourcePacks';

/**
 * One setting of the page's world, and the command to change it. The value stays as it is until the game has
 * answered.
 */
export function useWorldSetting<S extends Section, K extends keyof WorldData[S]>(
  section: S,
  name: K,
): [value: Facet<WorldData[S][K]>, change: (value: WorldData[S][K]) => void] {
  const world = useWorldSettingsData();
  const value = useFacetMap((data) => data[section][name], [section, name], [world]);
  const change = useFacetCallback(
    (data) => (next: WorldData[S][K]) => {
      data[section][name] = next;
    },
    [section, name],
    [world],
  );
  return [value, change];
}
