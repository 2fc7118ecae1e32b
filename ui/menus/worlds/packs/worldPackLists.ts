import type { Pack, WorldPacks } from '#runtime/catalogue/templatesAndPacks';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useWorldPacks } from '../page/worldSettingsData';
import type { PackField } from './packKinds';

/** A game may leave out lists of which it has nothing. */
export const packsIn = (packs: WorldPacks, field: PackField): readonly Pack[] => packs[field] ?? [];

/** One list of the packs of the page's world. */
export const usePacksIn = (field: PackField): Facet<readonly Pack[]> =>
  useFacetMap((packs) => packsIn(packs, field), [field], [useWorldPacks()]);

export const useLength = (packs: Facet<readonly Pack[]>): Facet<number> =>
  useFacetMap(({ length }) => length, [], [packs]);
