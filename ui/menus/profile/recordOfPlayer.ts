import { useFacetMap } from '#runtime/facets/hooks';
import { type SharedFacetDefinition, useSharedFacet } from '#runtime/facets/sharedFacets';
import { createFacet, type Facet, type WritableFacet } from '#runtime/facets/values';

const owners = new WeakMap<SharedFacetDefinition<unknown>, WritableFacet<string>>();

/** Whose a record is that the game has for one player at a time; empty as long as this page has asked for nobody's. */
export function ownerOf(definition: SharedFacetDefinition<unknown>): WritableFacet<string> {
  const owner = owners.get(definition) ?? createFacet({ initialValue: '', equalityCheck: null });
  owners.set(definition, owner);
  return owner;
}

/**
 * To be called right after the command that asks for a player's record. By then the record shows that it is loading; or
 * it is there already, and the game may have nothing more to send.
 */
export const setOwner = (definition: SharedFacetDefinition<unknown>, zuid: string): void =>
  ownerOf(definition).set(zuid);

/** The record as long as it is this player's. */
export const useRecordOfPlayer = <T>(
  definition: SharedFacetDefinition<T>,
  zuid: Facet<string>,
): Facet<T | undefined> =>
  useFacetMap(
    (record, owner, id) => (owner === '' || owner === id ? record : undefined),
    [],
    [useSharedFacet(definition), ownerOf(definition), zuid],
  );
