import cloudSyncPicture from '../../../assets/cloud-sync-default.png';
import cloudSyncIcon from '../../../assets/icon-cloud-sync.png';
import defaultPicture from '../../../assets/world-preview-default.png';
import { useIsBanned } from '../../../kit/messages/banned/bannedTexts';
import { BackgroundImage, Image } from '../../../primitives/image';
import { Text, type TextProps } from '../../../primitives/text';
import { Mount } from '../../../runtime/facets/components';
import { type FacetOr, useFacetCallback, useFacetMap, useFacetWrap } from '../../../runtime/facets/hooks';
import type { Facet } from '../../../runtime/facets/values';
import { joinNarration } from '../../../runtime/services/narration/narrationReading';
import type { ScopedTranslate } from '../../../runtime/services/translation';
import { HardcoreHeart } from '../../worlds/page/sideMenu/hardcoreHeart';
import { HardcoreWorldBorder } from '../../worlds/page/sideMenu/hardcoreWorldBorder';
import { useIsMultiplayerWorldDisabled, useIsMultiplayerWorldOffline } from './multiplayerWorld';
import { MultiplayerDisabledDueToBanModal, MultiplayerDisabledModal } from './playOfflineModals';
import { WorldItemType } from './worldItemType';
import type { WorldTag } from './worldTags';
import './worldItem.css';

/** What a world shows as a card and as a row of a list. */
export interface WorldItemProps {
  id: Facet<string>;
  title: Facet<string>;
  subtitle?: FacetOr<string>;
  /** Empty for a world without a picture. */
  imageSrc?: FacetOr<string>;
  worldType: FacetOr<WorldItemType>;
  /** Where the world is. */
  worldTypeTags: Facet<readonly WorldTag[]>;
  /** How it is played. */
  gameModeTags: Facet<readonly WorldTag[]>;
  isMultiplayerWorld: Facet<boolean>;
  isHardcore?: FacetOr<boolean>;
  playerHasDied?: FacetOr<boolean>;
  /** The world has to be fetched from the cloud first. */
  requiresCloudSync?: FacetOr<boolean>;
  amountOfPlayersOnline?: FacetOr<number>;
  capacity?: FacetOr<number>;
  /** The place in the whole list, from 1. */
  narrationIndex: Facet<number>;
  containerListLength: Facet<number>;
  onWorldClick(): void;
  /** Without it, the world can't be changed from here. */
  onEdit?: (id: string) => void;
  testId?: FacetOr<string | undefined>;
}

const roleKeys: Readonly<Record<WorldItemType, string>> = {
  [WorldItemType.Local]: '.componentRoleLocal',
  [WorldItemType.LAN]: '.componentRoleLan',
  [WorldItemType.Friend]: '.componentRoleFriend',
};

/** What is said of the world itself, before what can be done with it. */
export function useWorldNarration(
  world: Pick<
    WorldItemProps,
    'title' | 'worldType' | 'narrationIndex' | 'containerListLength' | 'gameModeTags'
  >,
  narrate: ScopedTranslate,
  positionKey: string,
  itemRole?: string,
): Facet<string> {
  return useFacetMap(
    (title, type, position, length, tags) =>
      joinNarration([
        title,
        itemRole ?? narrate(roleKeys[type]),
        length > 0 && narrate(positionKey, [`${position}`, `${length}`]),
        tags.map(({ label }) => label).join(', '),
      ]),
    [narrate, positionKey, itemRole],
    [
      world.title,
      useFacetWrap(world.worldType),
      world.narrationIndex,
      world.containerListLength,
      world.gameModeTags,
    ],
  );
}

/** Names the control that plays the world for automated players. */
export const useWorldTestId = (
  { testId, narrationIndex, isMultiplayerWorld }: WorldItemProps,
  name: string,
): Facet<string> =>
  useFacetMap(
    (given, position, isMultiplayer) =>
      given ?? `${isMultiplayer ? 'multiplayer-' : ''}${name}-primary-action-${position - 1}`,
    [name],
    [useFacetWrap(testId), narrationIndex, isMultiplayerWorld],
  );

/** Plays the world, or says what keeps the player from the others in it and offers to play without them. */
export function useWorldPress(isMultiplayerWorld: Facet<boolean>, onWorldClick: () => void): () => void {
  const showBan = MultiplayerDisabledDueToBanModal.useShowModal();
  const showDisabled = MultiplayerDisabledModal.useShowModal();
  return useFacetCallback(
    (isDisabled, isBanned) => () => {
      if (isDisabled) (isBanned ? showBan : showDisabled)({ onPlayOffline: onWorldClick });
      else onWorldClick();
    },
    [onWorldClick, showBan, showDisabled],
    [useIsMultiplayerWorldDisabled(isMultiplayerWorld), useIsBanned()],
  );
}

/** Where the world is, or else why others can't be met in it. */
export function useWorldStateTags(
  { isMultiplayerWorld, worldTypeTags }: Pick<WorldItemProps, 'isMultiplayerWorld' | 'worldTypeTags'>,
  t: ScopedTranslate,
  disabledKey: string,
): Facet<readonly WorldTag[]> {
  return useFacetMap(
    (isDisabled, isOffline, typeTags) => {
      if (!isDisabled && !isOffline) return typeTags;
      return [{ label: t(isDisabled ? disabledKey : '.multiplayerWorldOffline'), role: 'destructiveTint' }];
    },
    [t, disabledKey],
    [
      useIsMultiplayerWorldDisabled(isMultiplayerWorld),
      useIsMultiplayerWorldOffline(isMultiplayerWorld),
      worldTypeTags,
    ],
  );
}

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
  const src = useFacetMap(
    (picture, isInCloud) => (isInCloud ? cloudSyncPicture : picture || defaultPicture),
    [],
    [useFacetWrap(imageSrc), useFacetWrap(requiresCloudSync)],
  );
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
