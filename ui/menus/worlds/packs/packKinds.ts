import { type Pack, PackType, type WorldPacks } from '#runtime/catalogue/templatesAndPacks';

/** The packs that the world uses, those that it could use, and among these those of a subscription. */
export type PackListName = 'active' | 'available' | 'velkors';

/** The lists of a world's packs. */
export type PackField = {
  [K in keyof WorldPacks]-?: WorldPacks[K] extends readonly Pack[] ? K : never;
}[keyof WorldPacks];

interface PackListPlace {
  field: PackField;
  /** Of what stands there while the list is empty. */
  emptyAlias: string;
}

/** What the two tabs of packs differ in. */
export interface PackKind {
  type: PackType.Resource | PackType.Behavior;
  /** The route's parameter `tab`. */
  tab: string;
  /** Key of the tab's name. */
  label: string;
  /** Of the tab's texts. */
  scope: string;
  /** Stands in the focus aliases of the two tabs inside it. */
  tabsNamespace: string;
  lists: Readonly<Record<'active' | 'available', PackListPlace> & Partial<Record<'velkors', PackListPlace>>>;
}

export const resourcePacks: PackKind = {
  type: PackType.Resource,
  tab: 'resource-packs',
  label: '.resourcePacksTabLabel',
  scope: 'CreateNewWorld.resourcePacks',
  tabsNamespace: 'cnw-rp',
  lists: {
    active: { field: 'activeTexturePacks', emptyAlias: 'empty-local-active-rp' },
    available: { field: 'availableTexturePacks', emptyAlias: 'empty-available-rp' },
    velkors: { field: 'velkorsTexturePacks', emptyAlias: 'empty-velkors-plus-rp' },
  },
};

export const behaviorPacks: PackKind = {
  type: PackType.Behavior,
  tab: 'behavior-packs',
  label: '.behaviorPacksTabLabel',
  scope: 'CreateNewWorld.behaviorPacks',
  tabsNamespace: 'cnw-bp',
  lists: {
    active: { field: 'activeBehaviorPacks', emptyAlias: 'empty-active-bp' },
    available: { field: 'availableBehaviorPacks', emptyAlias: 'empty-available-bp' },
  },
};
