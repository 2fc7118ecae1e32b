import { createContext, useContext } from 'react';
import type { PackType } from '#runtime/catalogue/templatesAndPacks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';

/** What the tabs can ask for beyond a changed setting. It differs with what the page is open for. */
export interface WorldActions {
  onActivatePack(packId: string, type: PackType, name: Facet<string>, size: Facet<string>): void;
  onDeactivatePack(packId: string, type: PackType): void;
  /** Moves an active pack; `packId` is that of the row that it was dropped on. */
  onChangePackPriority(packId: string, type: PackType, draggedIndex: number, targetIndex: number): void;
  onClickPackSettings(packId: string): void;
  onUnlockTemplateSettings(): void;
  onSeedValueChange(seed: string): void;
  /** A seed template has brought its picture along. */
  onWorldPreviewPathChange(path: string): void;
  isSeedChangeLocked: Facet<boolean>;
  onMakeWorldInfinite(): void;
  onDuplicateWorld(): void;
  onDeleteWorld(): void;
  onExportWorld(): void;
  onExportTemplate(): void;
  onClearPlayerData(): void;
}

const doNothing = () => {};

export const noWorldActions: WorldActions = {
  onActivatePack: doNothing,
  onDeactivatePack: doNothing,
  onChangePackPriority: doNothing,
  onClickPackSettings: doNothing,
  onUnlockTemplateSettings: doNothing,
  onSeedValueChange: doNothing,
  onWorldPreviewPathChange: doNothing,
  isSeedChangeLocked: createStaticFacet(false as boolean),
  onMakeWorldInfinite: doNothing,
  onDuplicateWorld: doNothing,
  onDeleteWorld: doNothing,
  onExportWorld: doNothing,
  onExportTemplate: doNothing,
  onClearPlayerData: doNothing,
};

/** Given by the screen that the page stands in. */
export const WorldActionsContext = createContext(noWorldActions);

export const useWorldActions = (): WorldActions => useContext(WorldActionsContext);
