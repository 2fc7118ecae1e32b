/*
 * Draws one row of the list in which the player picks a Velkor or a subscription. One of two plain
 * functions turns the record into four translated strings, and the component maps the `velkor`
 * facet through the function that fits the row. The two lines of text, the tag and the narration
 * are then read from that one derived description, so that what is seen and what is read aloud
 * change together. The click goes straight to the owner, which decides what a choice means.
 */
import { Tag } from '#kit/controls/tags/tag';
import { ListItem } from '#kit/lists/listItem';
import { placeInList } from '#kit/shared/placeInList';
import { Text } from '#primitives/text';
import { GameMode } from '#runtime/catalogue/enums';
import type { VelkorWorld } from '#runtime/catalogue/velkors';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';

/**
 * Not every mode has to be here: one without an entry is named '.adventure' by `describeVelkor`.
 */
const gameModes: { readonly [M in GameMode]?: '.creative' | '.survival' } = {
  [GameMode.CREATIVE]: '.creative',
  [GameMode.SURVIVAL]: '.survival',
};

/**
 * `tag` stands alone in the coloured tag, while `kind` puts the same words into a phrase that is
 * only narrated.
 */
interface Description {
  firstLine: string;
  secondLine: string;
  tag: string;
  kind: string;
}

/**
 * The index counts from zero, so the first row, with index 0, is called subscription 1. For
 * `maxPlayers` 10, the '.players' text is filled with '10' and then goes into `kind` as well.
 */
const describeSubscription = (t: ScopedTranslate, velkor: VelkorWorld, index: number): Description => {
  const tag = t('.players', [`${velkor.maxPlayers}`]);
  return {
    firstLine: t('.velkorSubscription', [`${index + 1}`]),
    secondLine: t('.pairedWith', [velkor.velkorName]),
    tag,
    kind: t('.typeOfSubscription', [tag]),
  };
};

/**
 * Needs no index, as the slot's own name tells the row apart.
 */
const describeVelkor = (t: ScopedTranslate, velkor: VelkorWorld): Description => {
  const tag = t(gameModes[velkor.gameMode] ?? '.adventure');
  return {
    firstLine: velkor.slotName,
    secondLine: velkor.velkorName,
    tag,
    kind: t('.typeOfWorld', [tag]),
  };
};

interface ChooseVelkorListItemProps {
  velkor: Facet<VelkorWorld>;
  index: number;
  /**
   * Goes to `placeInList` as the count; `PreviewVelkorsTab` passes the length of its list.
   */
  maxIndex: Facet<number>;
  /** It has no world yet, and stands for the subscription that pays for it. */
  asSubscription: boolean;
  onItemClick(): void;
}

export function ChooseVelkorListItem({
  velkor,
  index,
  maxIndex,
  asSubscription,
  onItemClick,
}: ChooseVelkorListItemProps) {
  const { t } = useTranslation('ChooseVelkorRoute');
  // `asSubscription` and `index` are plain values, not facets, so they belong to the dependencies;
  // left out, a changed row would keep its old words.
  const description = useFacetMap(
    (world) => (asSubscription ? describeSubscription(t, world, index) : describeVelkor(t, world)),
    [t, asSubscription, index],
    [velkor],
  );
  return (
    <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
      <ListItem tall itemId={useFacetMap(({ id }) => id, [], [velkor])}>
        <ListItem.Action
          inputLegend={t('.select')}
          narrationText={useFacetMap(
            ({ firstLine, secondLine, kind }, count) =>
              joinNarration([
                firstLine,
                t('.velkorChoiceNumber', placeInList(index, count)),
                secondLine,
                kind,
              ]),
            [t, index],
            [description, maxIndex],
          )}
          onClick={onItemClick}
        >
          <ListItem.Main
            beside={
              <ListItem.Cell>
                <Tag role={asSubscription ? 'primaryTint' : 'neutral100'} align="center">
                  {useFacetMap(({ tag }) => tag, [], [description])}
                </Tag>
              </ListItem.Cell>
            }
          >
            <Text type="body" overflowEllipsis>
              {useFacetMap(({ firstLine }) => firstLine, [], [description])}
            </Text>
            <Text type="captionShort" variant="dimmer" overflowEllipsis>
              {useFacetMap(({ secondLine }) => secondLine, [], [description])}
            </Text>
          </ListItem.Main>
        </ListItem.Action>
      </ListItem>
    </SemanticTokenCollectionProvider>
  );
}
