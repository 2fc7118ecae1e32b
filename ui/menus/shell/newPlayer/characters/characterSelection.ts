/*
 * Ties one character to the shared choices: `setSelected` stores its id there and `isSelected`
 * compares the stored id with it, so no thumbnail or doll keeps a selection of its own that could
 * drift apart.
 */
import { newPlayerChoicesFacet, type SelectableCharacter } from '#runtime/catalogue/progress';
import { useFacetCallback, useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';

export function useCharacterSelection(character: Facet<SelectableCharacter>) {
  const choices = useSharedFacet(newPlayerChoicesFacet);
  return {
    setSelected: useFacetCallback(
      (data, { id }) =>
        () =>
          data.setSelectedCharacter(id),
      [],
      [choices, character],
    ),
    isSelected: useFacetMap(
      ({ selectedCharacterId }, { id }) => selectedCharacterId === id,
      [],
      [choices, character],
    ),
  };
}
