/*
 * Draws one Velkor as a row with a picture, its name and slot name, a tag for the player's role
 * and the time since it was last saved. Name, role and time are mapped from the entry once and
 * used both for the visible texts and for the narration, so that the two can't drift apart. The
 * picture is the same default for each Velkor, and a click anywhere on the action goes to the
 * caller.
 */
import defaultPicture from '#assets/velkors-default-picture.png';
import { Tag } from '#kit/controls/tags/tag';
import { ListItem } from '#kit/lists/listItem';
import { placeInList } from '#kit/shared/placeInList';
import { Image } from '#primitives/image';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import type { VelkorListEntry } from '#runtime/catalogue/velkors';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { velkorTokenCollection } from '#theme/collections/velkors';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import { SemanticTokenCollectionProvider } from '#theme/tokens/tokenRegistry';
import './velkorListItem.css';

interface VelkorListItemProps {
  velkor: Facet<VelkorListEntry>;
  onItemClick(): void;
  /** From 0. */
  index: number;
  /** Of the whole list. */
  count: Facet<number>;
}

/** A Velkor that the player can choose. */
export function VelkorListItem({ velkor, onItemClick, index, count }: VelkorListItemProps) {
  const { t, f } = useTranslation('VelkorListItem');
  const { border } = useColorTokens('neutral');
  const name = useFacetMap(({ world }) => world.velkorName, [], [velkor]);
  const role = useFacetMap(({ isOwner }) => t(isOwner ? '.yourVelkor' : '.joinedVelkor'), [t], [velkor]);
  // A missing or zero lastSaved gives a dash, which is also what the narration gets as the age.
  const lastPlayed = useFacetMap(
    ({ world }) => (world.lastSaved ? f.getHowLongAgoAsString(world.lastSaved) : '-'),
    [f],
    [velkor],
  );
  // The parameters follow the order of the facets at the end: name, role, count, last played. The
  // index is a plain number and so stands among the dependencies, while the count is a facet, so
  // the place read out is renewed when the list grows or shrinks. The first row has index 0 and is
  // read out as "1 of" the count.
  const narrationText = useFacetMap(
    (title, kind, length, age) =>
      joinNarration([
        title,
        t('.role'),
        kind,
        t('.enumeration', placeInList(index, length)),
        t('.lastPlayedNarration', [age]),
      ]),
    [t, index],
    [name, role, count, lastPlayed],
  );
  // The row is identified by the world's id and not by its index, so its identity stays with the
  // Velkor if the order changes.
  return (
    <ListItem tall itemId={useFacetMap(({ world }) => world.id, [], [velkor])}>
      <ListItem.Action inputLegend={t('.select')} narrationText={narrationText} onClick={onItemClick}>
        <fast-div className={joinClassNames('velkor-list-item-picture', border.base)}>
          <Image src={defaultPicture} aspectRatio={Image.AspectRatio['16:9']} />
        </fast-div>
        <ListItem.Main
          beside={
            <ListItem.Cell>
              <Text type="captionShort" variant="dimmer">
                {t('.lastPlayed')}
              </Text>
              <Text type="captionShort" variant="dimmer">
                {lastPlayed}
              </Text>
            </ListItem.Cell>
          }
        >
          <Text type="body" overflowEllipsis>
            {name}
          </Text>
          <Text type="body" variant="dimmer" overflowEllipsis>
            {useFacetMap(({ world }) => world.slotName, [], [velkor])}
          </Text>
          <Spacing size={1} />
          <SemanticTokenCollectionProvider collection={velkorTokenCollection}>
            <Tag role="primaryTint">{role}</Tag>
          </SemanticTokenCollectionProvider>
        </ListItem.Main>
      </ListItem.Action>
    </ListItem>
  );
}
