/*
 * Draws one choice of the new player's path, for a mode or a difficulty, as a card with a picture
 * on top or as a list item for narrow windows. Both forms take the same properties and share the
 * texts, the narration and the unblurred scaling of the picture. Only the card works out a height
 * for its picture, from its measured width and a minimum that differs between modes and
 * difficulties.
 */
import { type ComponentProps, useContext, useRef } from 'react';
import { Card } from '#kit/cards/card';
import { ListItem } from '#kit/lists/listItem';
import { placeInList } from '#kit/shared/placeInList';
import { BackgroundImage } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { useFacetMap } from '#runtime/facets/hooks';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useElementRect } from '#runtime/services/scale/elementSize';
import { RemSizeContext } from '#runtime/services/scale/guiScale';
import { useTranslation } from '#runtime/services/translation';
import { NewPlayerPathIcon, type NewPlayerPathIconType } from './newPlayerPathIcon';
import './newPlayerPathChoices.css';

export interface NewPlayerPathChoice
  extends Pick<ComponentProps<typeof ListItem.Action>, 'inputLegend' | 'gamepadAlias' | 'onClick'> {
  /**
   * Given without a query, because `sharp` appends one that begins with a question mark.
   */
  image: string;
  title: string;
  iconType: NewPlayerPathIconType;
  /**
   * Stands below the title and is read last in the narration.
   */
  description: string;
  /** From 0. */
  groupIndex: number;
  /**
   * The number of choices offered together, read out with the place of this one.
   */
  groupSize: number;
}

/** Scaled without blur, also where a style sheet can't ask for it. */
const sharp = (image: string) => `${image}?filtering=point`;

/**
 * A picture 320 wide becomes 320 * 0.5625 = 180 high.
 */
const HEIGHT_OF_WIDTH = 0.5625;

/** As high as a wide picture, and never too low to be made out. */
function useCardImageHeight(minRem: number) {
  const ref = useRef<HTMLElement>(null);
  // The minimum is given in rem and multiplied by the rem size to compare with the measured width.
  // With a minimum of 14 and a rem of 10 the floor is 140: a width of 200 would give 112.5 and
  // gets 140, while 320 gets 180.
  const height = useFacetMap(
    ({ width }, remSize) => Math.max(width * HEIGHT_OF_WIDTH, minRem * remSize),
    [minRem],
    [useElementRect(ref), useContext(RemSizeContext)],
  );
  // The caller has to attach `ref` to the element that gets the height. Only the width is
  // measured, so setting the height does not feed back into it.
  return { ref, height };
}

/**
 * Read in the order of title, role, place and description; the index counts from 0, and
 * `placeInList` turns it into the spoken place.
 */
function useChoiceNarration({ title, description, groupIndex, groupSize }: NewPlayerPathChoice): string {
  const { t } = useTranslation('Common.narration');
  const position = t('.position', placeInList(groupIndex, groupSize));
  return joinNarration([title, t('.roles.button'), position, description]);
}

const ChoiceTexts = ({ title, iconType, description }: NewPlayerPathChoice) => (
  <>
    <fast-div className="new-player-choice-title">
      <Text type="body">{title}</Text>
      <Spacing size={1} />
      <NewPlayerPathIcon type={iconType} />
    </fast-div>
    <Text type="captionShort" variant="dimmer">
      {description}
    </Text>
  </>
);

/**
 * The minimum height is taken out first, so that `choice` holds just what the texts and the
 * narration expect.
 */
function ChoiceCard({ minImageHeight, ...choice }: NewPlayerPathChoice & { minImageHeight: number }) {
  const { inputLegend, gamepadAlias, onClick, image } = choice;
  const { ref, height } = useCardImageHeight(minImageHeight);
  // The card's own role is switched off, since the narration text already names the button and it
  // would be heard twice.
  return (
    <Card inputLegend={inputLegend} gamepadAlias={gamepadAlias} onClick={onClick} narrateCardRole={false}>
      <fast-div ref={ref} className="new-player-choice-picture" style={{ heightPX: height }}>
        <BackgroundImage src={sharp(image)} imageRendering="pixelated" height="100%" />
      </fast-div>
      <Card.Information narrationText={useChoiceNarration(choice)}>
        <ChoiceTexts {...choice} />
      </Card.Information>
    </Card>
  );
}

/**
 * The minimum is in rem, and higher than the 14 of the difficulty cards.
 */
export const NewPlayerPathModeCard = (choice: NewPlayerPathChoice) => (
  <ChoiceCard {...choice} minImageHeight={16.2} />
);

export const NewPlayerPathDifficultyCard = (choice: NewPlayerPathChoice) => (
  <ChoiceCard {...choice} minImageHeight={14} />
);

/** The same for narrow windows. */
export const NewPlayerPathDifficultyListItem = (choice: NewPlayerPathChoice) => (
  <ListItem tall disableDeferredMount>
    <ListItem.Action
      inputLegend={choice.inputLegend}
      gamepadAlias={choice.gamepadAlias}
      onClick={choice.onClick}
      narrationText={useChoiceNarration(choice)}
    >
      <ListItem.Cell>
        <BackgroundImage
          src={sharp(choice.image)}
          imageRendering="pixelated"
          className="new-player-choice-cell-picture"
        />
      </ListItem.Cell>
      <ListItem.Main>
        <ChoiceTexts {...choice} />
      </ListItem.Main>
    </ListItem.Action>
  </ListItem>
);
