/*
 * Shows one world as a row that can be pressed to play or choose it, with a second action for
 * editing it. The row waits for the id of the world, then gathers the narration, the tags and the
 * press handler from facets, so that a change of the world reaches the texts without new props.
 * Focus and hover feed one shared state, which travels down to the picture and drives the heart.
 * The press goes through useWorldPress, which may open a message in place of playing.
 */
import { TagList } from '#kit/controls/tags/tag';
import { Icons } from '#kit/icons/icons';
import { FlatListItem } from '#kit/lists/flatListItem';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { Map, Mount, WhenValue } from '#runtime/facets/components';
import { type FacetOr, useFacetCallback, useFacetMap, useFacetState } from '#runtime/facets/hooks';
import { createStaticFacet, type Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useBreakpoint } from '#runtime/services/scale/breakpoints';
import { useTranslation } from '#runtime/services/translation';
import { useColorTokens } from '#theme/tokens/tokenAccess';
import {
  useWorldNarration,
  useWorldStateTags,
  useWorldTestId,
  type WorldItemProps,
  worldAlias,
} from './worldItem';
import { CloudSyncIcon, WorldName, WorldPicture, WorldPlayers } from './worldItemParts';
import { useWorldPress } from './worldPress';
import './worldListItem.css';

/** What a row tells of a world beside its name. */
export interface WorldMetadata {
  /**
   * The two texts part ways: displayText is drawn by Metadata, narrationText is read out with the
   * action of the row. Whoever fills one has to fill the other, or eye and ear are told different
   * things.
   */
  readonly displayText: string;
  readonly narrationText: string;
}

/**
 * Made once for the module, so that a row without metadata gets the same facet on each render and
 * what is derived from it need not be set up again.
 */
const noMetadata: Facet<readonly WorldMetadata[]> = createStaticFacet([]);
/**
 * Takes the place of isMultiplayerWorld for rows that merely choose a world, so that the
 * multiplayer check in useWorldPress sees a world without others.
 */
const never = createStaticFacet(false as boolean);

export interface WorldListItemProps extends WorldItemProps {
  metadataList?: Facet<readonly WorldMetadata[]>;
  /** Keeps the player from playing the world. */
  disable?: FacetOr<boolean>;
  /** Said in the place of what the world is. */
  itemRole?: string;
  /** For lists that do something else with a world than playing it. */
  itemInputLegend?: string;
  /**
   * Does two things in Row: it takes the words for playing out of the narration, and it keeps the
   * press from being held up by the multiplayer check.
   */
  hidePlayButton?: boolean;
}

/** A world in a list. */
export const WorldListItem = (world: WorldListItemProps) => (
  <WhenValue data={world.id}>
    <Row {...world} />
  </WhenValue>
);

/**
 * metadataList and hidePlayButton are taken out here, so the rest that is spread into Picture,
 * WorldName and WorldPlayers does not carry them.
 */
function Row({ metadataList = noMetadata, hidePlayButton = false, ...world }: WorldListItemProps) {
  const { t } = useTranslation('WorldListItem');
  const { t: narrate } = useTranslation('WorldListItem.narration');
  const { onEdit, gameModeTags } = world;
  // Written by focus and by hover through the same setter, so it holds what the later of the two
  // reported.
  const [isLively, setIsLively] = useFacetState(false);
  const canEdit = onEdit !== undefined;
  const isNarrow = useBreakpoint() === 'narrow';
  // a world that is only chosen can be, whoever may join it
  const press = useWorldPress(hidePlayButton ? never : world.isMultiplayerWorld, world.onWorldClick);
  // A world that can be edited is read as play, then as button 1 of 2, then with its metadata. The
  // numbers have to fit the edit action below, which calls itself 2 of 2. With hidePlayButton the
  // first two entries are false, which leaves the metadata texts as the only strings.
  const action = useFacetMap(
    (metadata) =>
      joinNarration([
        !hidePlayButton && narrate('.play'),
        !hidePlayButton && (canEdit ? narrate('.buttonSiblings', ['1', '2']) : narrate('.button')),
        ...metadata.map(({ narrationText }) => narrationText),
      ]),
    [narrate, hidePlayButton, canEdit],
    [metadataList],
  );
  // How the world is played comes before the state it is in. The spread builds a new list and
  // leaves both source lists as they were.
  const tags = useFacetMap(
    (modeTags, stateTags) => [...modeTags, ...stateTags],
    [],
    [gameModeTags, useWorldStateTags(world, t, '.multiplayerDisabledLong')],
  );
  // The edit action stays in the tree and is merely hidden without onEdit, which is why its
  // handler still calls onEdit with ?. and why the id is read from the facet and not from a copy.
  return (
    <NarrationGroup text={useWorldNarration(world, narrate, '.listLengthContext', world.itemRole)}>
      <FlatListItem tall disableDeferredMount itemId={world.id}>
        <FlatListItem.Action
          testId={useWorldTestId(world, 'world-list-item')}
          gamepadAlias={useFacetMap(worldAlias, [], [world.id])}
          inputLegend={world.itemInputLegend ?? t('.play')}
          disabled={world.disable}
          narrationText={action}
          onClick={press}
          onFocusChanged={setIsLively}
          onHoverChanged={setIsLively}
        >
          <Picture {...world} isLively={isLively} />
          <FlatListItem.Main
            beside={
              <>
                <Mount when={useFacetMap(({ length }) => length > 0, [], [metadataList])}>
                  <FlatListItem.Cell align={isNarrow ? 'start' : 'end'}>
                    <Map array={metadataList}>{(entry) => <Metadata entry={entry} />}</Map>
                  </FlatListItem.Cell>
                </Mount>
                <FlatListItem.Cell>
                  <WorldPlayers {...world} />
                </FlatListItem.Cell>
              </>
            }
          >
            <WorldName {...world} />
            <Spacing size={1} />
            <TagList tags={tags} />
          </FlatListItem.Main>
        </FlatListItem.Action>
        <FlatListItem.AdditionalAction
          hidden={!canEdit}
          inputLegend={t('.edit')}
          narrationText={joinNarration([narrate('.edit'), narrate('.buttonSiblings', ['2', '2'])])}
          onClick={useFacetCallback((id) => () => onEdit?.(id), [onEdit], [world.id])}
        >
          <Icons.Edit />
          <Spacing size={2} />
          <Text type="captionShort">{t('.edit')}</Text>
        </FlatListItem.AdditionalAction>
      </FlatListItem>
    </NarrationGroup>
  );
}

/**
 * The badge hangs on the same flag that makes WorldPicture swap in the cloud picture, so the two
 * appear and vanish together. The flag is optional, and ?? false gives Mount a definite value when
 * it is missing.
 */
function Picture(world: WorldListItemProps & { isLively: Facet<boolean> }) {
  const { border } = useColorTokens('neutral');
  const badge = useColorTokens('neutral80');
  return (
    <fast-div className={joinClassNames('world-list-item-picture', border.base)}>
      <WorldPicture {...world} />
      <Mount when={world.requiresCloudSync ?? false}>
        <fast-div
          className={joinClassNames('world-list-item-cloud', badge.background.base, badge.border.base)}
        >
          <CloudSyncIcon />
        </fast-div>
      </Mount>
    </fast-div>
  );
}

/**
 * Gets the entry as a facet from Map and reads the text through a map of its own, so a changed
 * entry renews the text in place.
 */
const Metadata = ({ entry }: { entry: Facet<WorldMetadata> }) => (
  <Text type="captionShort" variant="dimmest" overflowEllipsis>
    {useFacetMap(({ displayText }) => displayText, [], [entry])}
  </Text>
);
