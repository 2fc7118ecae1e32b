import { useQuery } from '#runtime/bridge/queries';
import type { Facet } from '#runtime/facets/values';
import { type ChestType, ContainerId, type UIProfile } from './containerIds';

/** What lies in a slot. The game leaves out what is empty. */
export interface ContainerItemData {
  readonly image?: string;
  readonly name?: string;
  readonly amount?: number;
}

export const containerItemQuery = 'zodiredGameplayContainerItemQuery';

export const useContainerItemQuery = (container: ContainerId, slot: number): Facet<ContainerItemData> =>
  useQuery(containerItemQuery, container, slot);

/** The slot of the items that the player has picked up: they follow the mouse. */
export const cursorSlot = [ContainerId.CURSOR_CONTAINER, 0] as const;

export const useHeldItem = (): Facet<ContainerItemData> => useContainerItemQuery(...cursorSlot);

export const useChestType = (): Facet<{ readonly chestType?: ChestType }> =>
  useQuery('zodiredGameplayContainerChestTypeQuery');

export const useUIProfile = (): Facet<{ readonly uiProfile?: UIProfile }> =>
  useQuery('zodiredGameplayUIProfile');
