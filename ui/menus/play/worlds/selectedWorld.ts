import { createContext } from 'react';
import { createStaticFacet, type Facet } from '#runtime/facets/values';

/** The world that the player has pressed last, or null. */
export interface SelectedWorld {
  getSelectedWorldId(): Facet<string | null>;
  setSelectedWorldId(id: string | null): void;
}

const none = createStaticFacet<string | null>('');

/** Given by the tab with all worlds: what the game then tells of a start or a join is about this world. */
export const SelectedWorldContext = createContext<SelectedWorld>({
  getSelectedWorldId: () => none,
  setSelectedWorldId() {},
});
