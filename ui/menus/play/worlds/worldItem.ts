import { type FacetOr, useFacetMap, useFacetWrap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { joinNarration } from '#runtime/services/narration/narrationReading';
import type { ScopedTranslate } from '#runtime/services/translation';
import { useIsMultiplayerWorldDisabled, useIsMultiplayerWorldOffline } from './multiplayerWorld';
import { WorldItemType } from './worldItemType';
import type { WorldTag } from './worldTags';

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
  /** For the world of the moment: while the player answers a question, another one may take its place. */
  onWorldClick: Facet<() => void>;
  /** Without it, the world can't be changed from here. */
  onEdit?: (id: string) => void;
  testId?: FacetOr<string | undefined>;
}

/** Of the button that plays the world, in each layout. */
export const worldAlias = (id: string): string => `world-card-${id}`;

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
