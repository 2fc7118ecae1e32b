/*
 * Lists the rows of the options menu for a player, with one set for oneself and another for
 * everybody else. Each builder writes its rows in display order and puts false where a condition
 * fails, and playerOptions filters these out at the end. The functions only compute from the
 * profile and the circumstances and carry out nothing themselves.
 */
import { isZellPlatform } from '#kit/permissions/platforms';
import { Platform } from '#runtime/catalogue/deviceEnums';
import { FavoriteStatus, PlayerRelation } from '#runtime/catalogue/enums';
import type { PlayerProfile } from '#runtime/catalogue/players';

export type PlayerData = PlayerProfile['data'];

/**
 * The members are numbered from 0, so RemoveFriend is falsy. Compare a value with undefined, not
 * for truth, to find out whether there is one.
 */
export enum PlayerOption {
  RemoveFriend,
  Block,
  Mute,
  Report,
  ViewZellProfile,
  ViewZellProfileInBrowser,
  ShareMyProfile,
  SignOut,
  PrivacyAndSafety,
  AddToFavorites,
  RemoveFromFavorites,
  ManageAccountZellApp,
}

export interface PlayerOptionRow {
  readonly value: PlayerOption;
  /**
   * The leading dot is part of the type, so a key without it does not compile.
   */
  readonly key: `.${string}`;
  readonly testId: string;
  /** For options that can be on. */
  readonly isSelected?: boolean;
  /** Leads out of the game. */
  readonly isExternal?: boolean;
}

interface Circumstances {
  platform: Platform;
  hasBrowser: boolean;
  canAddFriends: boolean;
  isInGame: boolean;
  hasFavorites: boolean;
  hidesReport: boolean;
}

/**
 * Only false marks a row left out. The conditions must be real booleans, because an undefined or
 * an empty string would pass the final filter.
 */
type Rows = readonly (PlayerOptionRow | false)[];

/**
 * Sharing is offered in every case. On DXA with a browser the list is share, manage account,
 * privacy. On a platform that is neither DXA nor a Zell one, with a browser and outside a game, it
 * is share, sign out, manage profile, privacy.
 */
const ownOptions = ({ platform, hasBrowser, isInGame }: Circumstances): Rows => [
  { value: PlayerOption.ShareMyProfile, key: '.shareMyProfile', testId: 'share-my-profile' },
  platform !== Platform.DXA &&
    !isZellPlatform(platform) &&
    !isInGame && { value: PlayerOption.SignOut, key: '.signOut', testId: 'sign-out' },
  platform === Platform.DXA && {
    value: PlayerOption.ManageAccountZellApp,
    key: '.manageAccount',
    testId: 'manage-account',
    isExternal: true,
  },
  platform !== Platform.DXA &&
    hasBrowser && {
      value: PlayerOption.ViewZellProfileInBrowser,
      key: '.manageZellProfile',
      testId: 'manage-zell-profile',
      isExternal: true,
    },
  hasBrowser && {
    value: PlayerOption.PrivacyAndSafety,
    key: '.privacyAndSafety',
    testId: 'privacy-and-safety',
    isExternal: true,
  },
];

/**
 * Any status other than FAVORITE offers to add, so exactly one of the two rows comes back.
 */
function favoriteOption({ favoriteStatus }: PlayerData): PlayerOptionRow {
  return favoriteStatus === FavoriteStatus.FAVORITE
    ? {
        value: PlayerOption.RemoveFromFavorites,
        key: '.removeFromFavorites',
        testId: 'remove-from-favorites',
      }
    : { value: PlayerOption.AddToFavorites, key: '.addToFavorites', testId: 'add-to-favorites' };
}

function othersOptions(player: PlayerData, circumstances: Circumstances): Rows {
  const { relation, isBlocked, isMuted } = player;
  const { platform, hasBrowser, canAddFriends, hasFavorites, hidesReport } = circumstances;
  // Covers friends on both sides and players merely followed. Without the permission to add
  // friends, the rows for removing and for favorites both go as well.
  const isAdded =
    canAddFriends && (relation === PlayerRelation.TwoWayFriend || relation === PlayerRelation.Following);
  // Shared by the two ways to open the profile, which differ in value and in leaving the game. The
  // const assertion keeps the key a literal, which the dotted key type of a row needs.
  const viewProfile = { key: '.viewZellProfile', testId: 'view-zell-profile' } as const;
  // Block and mute are there for every other player and show their state through isSelected
  // instead of changing their text. A Zell platform opens the profile without a browser. Elsewhere
  // the row needs one, and without it there is no profile row.
  return [
    isAdded && hasFavorites && favoriteOption(player),
    isAdded && { value: PlayerOption.RemoveFriend, key: '.removeFriend', testId: 'remove-friend' },
    { value: PlayerOption.Block, key: '.block', testId: 'block-player', isSelected: isBlocked },
    { value: PlayerOption.Mute, key: '.mute', testId: 'mute-player', isSelected: isMuted },
    !hidesReport && { value: PlayerOption.Report, key: '.report', testId: 'report-player' },
    isZellPlatform(platform)
      ? { ...viewProfile, value: PlayerOption.ViewZellProfile }
      : hasBrowser && { ...viewProfile, value: PlayerOption.ViewZellProfileInBrowser, isExternal: true },
  ];
}

/** What the player can do about somebody, or about themselves. */
export const playerOptions = (player: PlayerData, circumstances: Circumstances): PlayerOptionRow[] =>
  (player.relation === PlayerRelation.Self
    ? ownOptions(circumstances)
    : othersOptions(player, circumstances)
  ).filter((row) => row !== false);
