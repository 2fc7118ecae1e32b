/*
 * Draws one world as a card for a grid: a picture with strips of tags over it, then a button that
 * plays the world and, when onEdit is given, a way to edit it. The changing values arrive as
 * facets and are passed on to the parts without being unwrapped here. The picture and the play
 * button share one press handler and one flag for being hovered or focused. Whether the input is a
 * gamepad decides both the form of the edit action and what is narrated for play.
 */
import type { ReactNode } from 'react';
import { FocusGroup } from '#focus/focusGroup';
import { TagList } from '#kit/controls/tags/tag';
import { Icons } from '#kit/icons/icons';
import { InteractivePrimitive } from '#primitives/interactivePrimitive';
import { Shortcut } from '#primitives/shortcut';
import { Spacing } from '#primitives/spacing';
import { Text } from '#primitives/text';
import { GamepadButton } from '#runtime/catalogue/deviceEnums';
import { Mount } from '#runtime/facets/components';
import {
  type FacetOr,
  useFacetCallback,
  useFacetMap,
  useFacetState,
  useFacetWrap,
} from '#runtime/facets/hooks';
import { useMapped } from '#runtime/facets/mapped';
import type { Facet } from '#runtime/facets/values';
import { joinClassNames } from '#runtime/renderer/classNames';
import { useIsFocusInputGamepad } from '#runtime/services/devices/deviceContexts';
import { NarrationGroup } from '#runtime/services/narration/narration';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import { useTranslation } from '#runtime/services/translation';
import { useSoundTokens } from '#theme/tokens/tokenAccess';
import { WorldCardFrame } from './worldCardFrame';
import {
  useWorldNarration,
  useWorldStateTags,
  useWorldTestId,
  type WorldItemProps,
  worldAlias,
} from './worldItem';
import { CloudSyncIcon, WorldName, WorldPicture, WorldPlayers } from './worldItemParts';
import { useWorldPress } from './worldPress';
import './worldCard.css';

export interface WorldCardProps extends WorldItemProps {
  /**
   * Text that is ready to show, not a time; if it is missing or empty, the line and its spacing
   * are left out.
   */
  lastSaved?: FacetOr<string>;
  /** Stands first, twice as wide as the others. */
  isHero?: boolean;
  className?: string;
}

/** A world in a grid. On gamepads the edit button is a shortcut. */
export function WorldCard(world: WorldCardProps) {
  const { t } = useTranslation('WorldCard');
  const { t: narrate } = useTranslation('WorldCard.narration');
  const { id, onEdit } = world;
  // Written by hover on the picture and by hover or focus on the play button, read by the picture
  // alone.
  const [isLively, setIsLively] = useFacetState(false);
  const isGamepad = useIsFocusInputGamepad();
  const press = useWorldPress(world.isMultiplayerWorld, world.onWorldClick);
  // Takes the id from the facet, so an edit concerns the world that the card shows at that moment,
  // even if the card has been given another one.
  const edit = useFacetCallback((current) => () => onEdit?.(current), [onEdit], [id]);
  // Play is announced as button 1 of 2 only while the edit button is really beside it, which takes
  // an edit handler and an input other than a gamepad. The numbers have to agree with those in
  // EditButton.
  const playNarration = useFacetMap(
    (byGamepad) =>
      joinNarration(
        onEdit && !byGamepad
          ? [narrate('.play'), narrate('.buttonSiblings', ['1', '2'])]
          : [t('.play'), t('.button')],
      ),
    [t, narrate, onEdit],
    [isGamepad],
  );
  // The picture can be pressed like the play button but takes no focus and isn't narrated, so
  // keyboard, gamepad and narration meet a single control for playing. The two mounts on isGamepad
  // have opposite conditions: editing is either a button or the X shortcut, not both at once.
  return (
    <FocusGroup>
      <NarrationGroup text={useWorldNarration(world, narrate, '.gridAmountContext')}>
        <WorldCardFrame itemId={id} className={world.className}>
          <InteractivePrimitive
            nonFocusable
            narrationText={false}
            onClick={press}
            onHoverChanged={setIsLively}
            soundEffectPressed={useSoundTokens('neutral').press}
            className="world-card-picture"
          >
            <WorldPicture {...world} isLively={isLively} isWide={world.isHero} />
            <Strips {...world} />
          </InteractivePrimitive>
          <WorldCardFrame.ActionWrapper>
            <WorldCardFrame.Action
              testId={useWorldTestId(world, 'world-card')}
              inputLegend={t('.play')}
              gamepadAlias={useFacetMap(worldAlias, [], [id])}
              narrationText={playNarration}
              onClick={press}
              onFocusChanged={setIsLively}
              onHoverChanged={setIsLively}
            >
              <WorldCardFrame.Information spacingSize={1}>
                <WorldName {...world} />
                <LastSaved>{world.lastSaved ?? ''}</LastSaved>
                <WorldPlayers {...world} />
              </WorldCardFrame.Information>
            </WorldCardFrame.Action>
            {onEdit && (
              <Mount when={isGamepad} condition={false}>
                <EditButton id={id} onClick={edit} />
              </Mount>
            )}
          </WorldCardFrame.ActionWrapper>
        </WorldCardFrame>
        {onEdit && (
          <Mount when={isGamepad}>
            <Shortcut options={{ button: GamepadButton.X, inputLegend: t('.edit') }} onClick={edit} />
          </Mount>
        )}
      </NarrationGroup>
    </FocusGroup>
  );
}

/**
 * Mounted only while the input isn't a gamepad, and announced as button 2 of 2 to match the
 * narration of play.
 */
function EditButton({ id, onClick }: { id: Facet<string>; onClick: () => void }) {
  const { t } = useTranslation('WorldCard');
  const { t: narrate } = useTranslation('WorldCard.narration');
  // The alias has a prefix of its own to stay apart from that of the play button: id "a" gives
  // "world-button-a" here and "world-card-a" there.
  return (
    <WorldCardFrame.AdditionalAction
      inputLegend={t('.edit')}
      gamepadAlias={useFacetMap((current) => `world-button-${current}`, [], [id])}
      narrationText={joinNarration([narrate('.edit'), narrate('.buttonSiblings', ['2', '2'])])}
      onClick={onClick}
    >
      <Icons.Edit />
    </WorldCardFrame.AdditionalAction>
  );
}

interface StripProps {
  children: ReactNode;
  /**
   * Becomes the end of a class name, so playersOnline-style renaming isn't enough: worldCard.css
   * has to know "world-card-strip-top" and "world-card-strip-bottom".
   */
  place: 'top' | 'bottom';
  isHardcore: FacetOr<boolean>;
}

/** Lies over an edge of the picture, inside the thorns of a hardcore world. */
const Strip = ({ children, place, isHardcore }: StripProps) => (
  <fast-div
    className={useMapped(
      (isOn) =>
        joinClassNames(`world-card-strip world-card-strip-${place}`, isOn && 'world-card-strip-hardcore'),
      [place],
      [isHardcore],
    )}
  >
    {children}
  </fast-div>
);

function Strips(world: WorldCardProps) {
  const { t } = useTranslation('WorldCard');
  // Both may be missing from the props, and the strips and mounts below need a definite value.
  const { isHardcore = false, requiresCloudSync = false } = world;
  // The top strip tells where the world is or why multiplayer isn't available. The bottom one
  // shows the cloud icon in place of the game mode tags while the world still has to be fetched.
  return (
    <>
      <Strip place="top" isHardcore={isHardcore}>
        <TagList tags={useWorldStateTags(world, t, '.multiplayerDisabled')} />
      </Strip>
      <Strip place="bottom" isHardcore={isHardcore}>
        <Mount when={requiresCloudSync}>
          <CloudSyncIcon />
        </Mount>
        <Mount when={requiresCloudSync} condition={false}>
          <TagList tags={world.gameModeTags} />
        </Mount>
      </Strip>
    </>
  );
}

/**
 * An empty string maps to false, which removes the spacing along with the text. The wrap lets the
 * test work for a plain string as well as for a facet.
 */
const LastSaved = ({ children }: { children: FacetOr<string> }) => (
  <Mount when={useFacetMap(Boolean, [], [useFacetWrap(children)])}>
    <Spacing size={1} />
    <Text type="captionShort" variant="dimmest" overflowEllipsis>
      {children}
    </Text>
  </Mount>
);
