/*
 * Lays the selectable characters out as two rows of thumbnails, each a button that selects its
 * character. The rows are slices of one list from the shared choices, and every thumbnail gets its
 * place in the whole list, so that narration counts across both rows. Pictures come from the
 * default table by id, while the selected look, the mark, the legend and the narration all follow
 * `isSelected` from `useCharacterSelection`.
 */
import { placeInList } from '#kit/shared/placeInList';
import { Image } from '#primitives/image';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { FocusOutline, focusOutlineClassName, LightingEffect } from '#primitives/layoutPrimitives';
import { Spacing } from '#primitives/spacing';
import { newPlayerChoicesFacet, type SelectableCharacter } from '#runtime/catalogue/progress';
import { Map, Mount } from '#runtime/facets/components';
import { useFacetMap } from '#runtime/facets/hooks';
import { useSharedFacet } from '#runtime/facets/sharedFacets';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinWithPauses } from '#runtime/services/narration/narrationReading';
import { useIsNarrowWindow, useIsShortWindow } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens, useTokenModifiers } from '#theme/tokens/tokenAccess';
import { useCharacterSelection } from './characterSelection';
import { defaultCharacterCount, defaultCharacterIds } from './defaultCharacters';
import './characterGrid.css';

interface CharacterThumbnailProps {
  character: Facet<SelectableCharacter>;
  /**
   * Set for the very first thumbnail of the grid only, so that the screen can point its focus
   * there by name.
   */
  gamepadAlias?: string;
  /** From 0. */
  groupIndex: number;
  /**
   * Counts the characters of both rows together, not those of one row.
   */
  groupSize: number;
}

function CharacterThumbnail({ character, gamepadAlias, groupIndex, groupSize }: CharacterThumbnailProps) {
  const { t } = useTranslation('NewPlayerPathRoute.CharacterSelector');
  const { t: tToggle } = useTranslation('Toggle');
  const { border, background, shadow, icon } = useColorTokens('neutral');
  const { selected } = useTokenModifiers();
  const { setSelected, isSelected } = useCharacterSelection(character);
  // Classes that depend on the theme alone are joined here; the facet map below adds those that
  // change with the window's height and the selection.
  const ownClassName = joinClassNames('character-thumbnail', border.base, background.interactive);
  // Once selected, the thumbnail has no input legend, as another press would choose the same
  // character again. The narration still gives the name, then the place and whether it is
  // selected.
  return (
    <InteractivePrimitive
      className={useFacetMap(
        (isShort, isOn) =>
          joinClassNames(
            ownClassName,
            isShort && 'character-thumbnail-narrow',
            isOn && joinClassNames('character-thumbnail-selected', selected),
          ),
        [ownClassName, selected],
        [useIsShortWindow(), isSelected],
      )}
      classNameFocused={focusOutlineClassName}
      gamepadAlias={gamepadAlias}
      onClick={setSelected}
      inputLegend={useFacetMap(({ name }, isOn) => (isOn ? undefined : name), [], [character, isSelected])}
      data-testid={useFacetMap(({ id }) => `character-thumbnail-${id}`, [], [character])}
      narrationText={useFacetMap(
        ({ name }, isOn) =>
          joinWithPauses([
            name,
            tToggle('.narrationOptionType'),
            tToggle('.count', placeInList(groupIndex, groupSize)),
            tToggle(isOn ? '.narrationSelected' : '.narrationUnselected'),
            t('.character'),
          ]),
        [t, tToggle, groupIndex, groupSize],
        [character, isSelected],
      )}
    >
      <FocusOutline role="neutral" />
      <LightingEffect role="neutral" />
      <fast-div className="character-thumbnail-frame">
        <Image
          src={useFacetMap(({ id }) => defaultCharacterIds[id]?.thumbnail, [], [character])}
          imageRendering="pixelated"
          className="character-thumbnail-picture"
        />
      </fast-div>
      <fast-div className={joinClassNames('character-thumbnail-edge', shadow.base)} />
      <Mount when={isSelected}>
        <fast-div className={joinClassNames('character-thumbnail-mark', icon.base)} />
      </Mount>
    </InteractivePrimitive>
  );
}

/**
 * Indexes 0 to 4 stand in the first row and the rest in the second, so nine characters make rows
 * of five and four.
 */
const FIRST_ROW = 5;

/** All characters that the player can choose from. */
export function CharacterGrid({ gamepadAlias }: { gamepadAlias: string }) {
  const characters = useFacetMap(
    ({ selectableCharacters }) => selectableCharacters,
    [],
    [useSharedFacet(newPlayerChoicesFacet)],
  );
  const isNarrow = useIsNarrowWindow();
  // `from` is the place of the row's first member in the whole list. The third thumbnail of the
  // second row thus has the index 5 + 2 = 7 and is read out as 8 of 9. The sum is 0 just once,
  // which keeps the gamepad alias unique.
  const row = (from: number, members: Facet<readonly SelectableCharacter[]>) => (
    <fast-div className="character-row">
      <Map array={members}>
        {(character, index) => (
          <CharacterThumbnail
            character={character}
            gamepadAlias={from + index === 0 ? gamepadAlias : undefined}
            groupIndex={from + index}
            groupSize={defaultCharacterCount}
          />
        )}
      </Map>
    </fast-div>
  );
  // The slices are made by hooks within the arguments, so both calls of `row` have to run in each
  // render and in this order; neither can be put behind a condition.
  return (
    <>
      {row(
        0,
        useFacetMap((all) => all.slice(0, FIRST_ROW), [], [characters]),
      )}
      <Spacing size={isNarrow ? 1 : 4} />
      {row(
        FIRST_ROW,
        useFacetMap((all) => all.slice(FIRST_ROW), [], [characters]),
      )}
    </>
  );
}
