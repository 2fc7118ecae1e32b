import type { WorldPacks } from '#runtime/catalogue/templatesAndPacks';

const activePacksOf: Readonly<Record<string, 'activeTexturePacks' | 'activeBehaviorPacks'>> = {
  'resource-packs': 'activeTexturePacks',
  'behavior-packs': 'activeBehaviorPacks',
};

/** The path of a tab; those of packs open with the active ones, unless there are none. */
export function worldTabPath(prefix: string, tab: string, packs: WorldPacks): string {
  const list = activePacksOf[tab];
  const subTab = list && (packs[list].length === 0 ? '/available' : '/active');
  return `/${prefix}/${tab}${subTab ?? ''}`;
}
