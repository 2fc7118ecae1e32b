/*
 * Supplies the pieces from which the display of a world is put together: its picture with the
 * hardcore marks, its name and subtitle, its player count and the cloud icon. The pieces that take
 * props pick the few they need from those of a world item, so a caller can spread a whole world
 * into them. Missing optional props get a default first and are then wrapped into facets or handed
 * on, and the pieces keep no state of their own.
 */
import cloudSyncPicture from '#assets/cloud-sync-default.png';
import cloudSyncIcon from '#assets/icon-cloud-sync.png';
import defaultPicture from '#assets/world-preview-default.png';
import { HardcoreHeart } from '#menus/worlds/page/sideMenu/hardcoreHeart';
import { HardcoreWorldBorder } from '#menus/worlds/page/sideMenu/hardcoreWorldBorder';
import { BackgroundImage, Image } from '#primitives/image';
import { Text, type TextProps } from '#primitives/text';
import { Mount } from '#runtime/facets/components';
import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { PlayersOnlineCount } from './playersOnline';
import type { WorldItemProps } from './worldItem';
import './worldItemParts.css';

export const CloudSyncIcon = () => <Image src={cloudSyncIcon} width="2rem" imageRendering="pixelated" />;

interface WorldPictureProps
  extends Pick<WorldItemProps, 'imageSrc' | 'requiresCloudSync' | 'isHardcore' | 'playerHasDied'> {
  /** Lets the heart of a hardcore world beat. */
  isLively: Facet<boolean>;
  /** As high as the picture beside it, which is half as wide. */
  isWide?: boolean | undefined;
}

/** The picture of a world, with the marks of a hardcore one. */
export function WorldPicture({
  imageSrc = '',
  requiresCloudSync = false,
  isHardcore = false,
  playerHasDied = false,
  isLively,
  isWide = false,
}: WorldPictureProps) {
  // The cloud comes first: with requiresCloudSync true the cloud picture is shown even when the
  // world has a picture of its own. Otherwise || and not ?? picks the source, so an empty string
  // ends at the default picture as well.
  const src = useFacetMap(
    (picture, isInCloud) => (isInCloud ? cloudSyncPicture : picture || defaultPicture),
    [],
    [useFacetWrap(imageSrc), useFacetWrap(requiresCloudSync)],
  );
  // The marks come and go with isHardcore alone. A death changes how border and heart look, so
  // playerHasDied has no effect on a world that is not hardcore.
  return (
    <>
      <BackgroundImage
        src={src}
        imageRendering="pixelated"
        className={isWide ? 'world-picture-wide' : 'world-picture'}
      />
      <Mount when={isHardcore}>
        <HardcoreWorldBorder useGreyBorder={playerHasDied} />
        <HardcoreHeart
          animate={isLively}
          dead={playerHasDied}
          startFrame={8}
          className="world-picture-heart"
        />
      </Mount>
    </>
  );
}

/** A line that takes no room while it is empty. */
export const OptionalLine = ({ children, ...text }: TextProps & { children: FacetOr<string> }) => (
  <Mount when={useFacetMap(Boolean, [], [useFacetWrap(children)])}>
    <Text {...text} overflowEllipsis>
      {children}
    </Text>
  </Mount>
);

/**
 * The subtitle goes through OptionalLine and leaves no gap when there is none, while the line of
 * the title stays even if it is empty.
 */
export const WorldName = ({ title, subtitle = '' }: Pick<WorldItemProps, 'title' | 'subtitle'>) => (
  <>
    <Text type="body" overflowEllipsis>
      {title}
    </Text>
    <OptionalLine type="captionShort" variant="dimmer">
      {subtitle}
    </OptionalLine>
  </>
);

/** How many are in the world of somebody else. */
export const WorldPlayers = ({
  amountOfPlayersOnline = 0,
  capacity = 0,
}: Pick<WorldItemProps, 'amountOfPlayersOnline' | 'capacity'>) => (
  <PlayersOnlineCount
    amountOfPlayersOnline={useFacetWrap(amountOfPlayersOnline)}
    capacity={useFacetWrap(capacity)}
  />
);
