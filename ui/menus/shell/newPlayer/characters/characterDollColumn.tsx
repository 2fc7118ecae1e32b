/*
 * Shows the picture of the chosen character under a name. Each selectable character has its own
 * doll element, and all but the selected one are hidden by `display`, so a new choice flips styles
 * and leaves the image sources alone. Name and dolls read the same shared choices that the
 * thumbnails of the grid write to.
 */
import { Tag } from '#kit/controls/tags/tag';
import { useCurrentPlayerProfile } from '#menus/social/friends/profileRecords';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import type { PlayerProfile } from '#runtime/catalogue/players';
import { newPlayerChoicesFacet, type SelectableCharacter } from '#runtime/catalogue/progress';
import { Map } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { useDisplayUnless } from '#runtime/renderer/display';
import { useCharacterSelection } from './characterSelection';
import { defaultCharacterIds } from './defaultCharacters';
import './characterDollColumn.css';

/**
 * With `||` an empty name is skipped like a missing one, and the closing `undefined` lets a caller
 * go on with `??` to its own fallback.
 */
export const playerDisplayName = (profile: PlayerProfile | undefined): string | undefined =>
  profile?.data?.zntName || profile?.data?.platformName || undefined;

function CharacterDoll({ character }: { character: Facet<SelectableCharacter> }) {
  // `useDisplayUnless` takes the condition for hiding, hence the negation below. The test id
  // follows the same flag, so a search by its prefix finds the shown doll alone.
  const { isSelected } = useCharacterSelection(character);
  return (
    <fast-div
      className="character-doll"
      style={{ display: useDisplayUnless(useFacetMap((isShown) => !isShown, [], [isSelected])) }}
      data-testid={useFacetMap(
        (isShown, { id }) => (isShown ? `character-doll-${id}` : undefined),
        [],
        [isSelected, character],
      )}
    >
      <Image
        src={useFacetMap(({ id }) => defaultCharacterIds[id]?.doll, [], [character])}
        imageRendering="pixelated"
        className="character-doll-picture"
      />
    </fast-div>
  );
}

/** The chosen character, under the player's name. */
export function CharacterDollColumn() {
  const choices = useSharedFacet(newPlayerChoicesFacet);
  // The profile's name wins; without one, the name of the selected character is taken, such as
  // "Bram", and an id that matches no character leaves the tag empty.
  const name = useFacetMap(
    (profile, { selectableCharacters, selectedCharacterId }) =>
      playerDisplayName(profile) ??
      selectableCharacters.find(({ id }) => id === selectedCharacterId)?.name ??
      '',
    [],
    [useCurrentPlayerProfile(), choices],
  );
  return (
    <fast-div className="character-doll-column">
      <Tag role="neutralAlpha60" align="center">
        {name}
      </Tag>
      <Spacing size={2} />
      <fast-div className="character-dolls">
        <Map array={useFacetMap(({ selectableCharacters }) => selectableCharacters, [], [choices])}>
          {(character) => <CharacterDoll character={character} />}
        </Map>
      </fast-div>
    </fast-div>
  );
}
