import { createContext, useContext } from 'react';
import { WorldSettingsMode } from '#menus/shared/worldSettingsMode';

/** Given by the screen that the page stands in, for the whole life of the page. */
export const WorldSettingsModeContext = createContext(WorldSettingsMode.CREATE);

export const useIsCreatingWorld = () => useContext(WorldSettingsModeContext) === WorldSettingsMode.CREATE;

const prefixes: Readonly<Record<WorldSettingsMode, (worldId: string) => string>> = {
  [WorldSettingsMode.CREATE]: () => 'create-new-world',
  [WorldSettingsMode.EDIT]: (worldId) => `edit-world/${worldId}`,
  [WorldSettingsMode.EDIT_VELKOR]: (worldId) => `edit-velkor-world/${worldId}`,
};

/** What all paths of the page begin with, after the slash; the id as it stands in the path. */
export const worldSettingsRoutePrefix = (mode: WorldSettingsMode, worldId: string): string =>
  prefixes[mode](worldId);
