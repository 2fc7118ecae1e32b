/*
 * Lists the worlds of this device as rows from which one is picked or, if a handler is given,
 * edited. The list passes each row its world facet, its index and the total length; the row turns
 * them into item props through useLocalWorldItem and adds a tag and the time of last play. Presses
 * travel back up as plain world ids. Rows are mounted through MountInTurn, where index 0 is marked
 * as the first.
 */
import { useContext } from 'react';
import { ItemBlocks } from '#kit/lists/itemBlocks';
import { Spacing } from '#primitives/spacing';
import type { LocalWorld } from '#runtime/catalogue/localWorlds';
import { MountInTurn } from '#runtime/facets/deferredMount';
import { useFacetMap } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { useTranslation } from '#runtime/services/translation';
import { useLocalWorldItem, type WorldPlace } from './localWorldItems';
import { CurrentTimeContext, describeAge } from './worldAge';
import { WorldListItem, type WorldListItemProps, type WorldMetadata } from './worldListItem';
import type { WorldTag } from './worldTags';

/**
 * Passed untouched from the list through each row to WorldListItem.
 */
type Wording = Pick<WorldListItemProps, 'itemRole' | 'itemInputLegend' | 'hidePlayButton'>;

/** When the world was played last, in words while that is recent. */
function useLastPlayed(world: Facet<LocalWorld>): Facet<readonly WorldMetadata[]> {
  const { t, f } = useTranslation('ThumbnailWorldList');
  const { t: narrate } = useTranslation('ThumbnailWorldList.narration');
  const now = useContext(CurrentTimeContext);
  // The clock is read when this map runs, so the words don't count on by themselves while the
  // world stays the same.
  return useFacetMap(
    ({ lastSaved }) => {
      // Written as a negation so that undefined and NaN are caught as well as 0; such a world gets
      // no metadata.
      if (!(lastSaved >= 1)) return [];
      const age = describeAge(now() - lastSaved);
      // Both times are in seconds. Saved 7200 seconds ago gives '.hoursAgo' with "2"; after more
      // than seven days describeAge returns undefined and the date is shown.
      const text = age ? t(...age) : f.formatDate(lastSaved);
      // The label has no narration of its own, because the narration of the second entry already
      // wraps the value in a phrase.
      return [
        { displayText: t('.lastPlayed'), narrationText: '' },
        { displayText: text, narrationText: narrate('.lastPlayed', [text]) },
      ];
    },
    [t, f, narrate, now],
    [world],
  );
}

interface ThumbnailWorldListItemProps extends WorldPlace, Wording {
  world: Facet<LocalWorld>;
  onWorldClick(worldId: string): void;
  onEdit?: ((worldId: string) => void) | undefined;
}

function ThumbnailWorldListItem({
  world,
  onWorldClick,
  onEdit,
  index,
  indexOffset,
  totalNrOfWorlds,
  ...wording
}: ThumbnailWorldListItemProps) {
  const { t } = useTranslation('WorldTag');
  // The callback ignores the world: each row here gets the same tag.
  const typeTags = useFacetMap(
    (): WorldTag[] => [{ label: t('.localWorld'), role: 'informativeTint' }],
    [t],
    [world],
  );
  const item = useLocalWorldItem({
    world,
    index,
    indexOffset,
    totalNrOfWorlds,
    onPlay: ({ id }) => onWorldClick(id),
    onEdit: onEdit && (({ id }) => onEdit(id)),
  });
  // The tags and the metadata come after the spreads, so they win over props of the same name.
  return (
    <WorldListItem {...item} {...wording} worldTypeTags={typeTags} metadataList={useLastPlayed(world)} />
  );
}

interface ThumbnailWorldListProps extends Wording {
  localWorlds: Facet<readonly LocalWorld[]>;
  onLocalWorldClick(worldId: string): void;
  onLocalWorldEdit?(worldId: string): void;
}

/**
 * Created once outside the component, so each render passes the same facet. Nothing stands before
 * this list, hence 0.
 */
const noOffset = createStaticFacet(0);

/** The worlds of this device, for a player who has to choose one. */
export function ThumbnailWorldList({
  localWorlds,
  onLocalWorldClick,
  onLocalWorldEdit,
  ...wording
}: ThumbnailWorldListProps) {
  const length = useFacetMap((worlds) => worlds.length, [], [localWorlds]);
  return (
    <ItemBlocks array={localWorlds}>
      {(world, index) => (
        <MountInTurn isFirst={index === 0}>
          {index > 0 && <Spacing size={1} />}
          <ThumbnailWorldListItem
            {...wording}
            world={world}
            index={index}
            indexOffset={noOffset}
            totalNrOfWorlds={length}
            onWorldClick={onLocalWorldClick}
            onEdit={onLocalWorldEdit}
          />
        </MountInTurn>
      )}
    </ItemBlocks>
  );
}
