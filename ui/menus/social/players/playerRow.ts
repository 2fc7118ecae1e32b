import { FavoriteStatus, type PermissionLevel, Presence } from '#runtime/catalogue/enums';
import type { AddFriendSource } from '#runtime/catalogue/players';

/** What a row is about: it decides what the player can do there. */
export type PlayerListItemVariant =
  | 'player'
  | 'sent-request'
  | 'received-request'
  | 'add-friend'
  | 'party-invite'
  | 'custom-children'
  | 'world-player'
  | 'world-player-self-labelled'
  | 'options'
  | 'self'
  | 'self-labelled'
  | 'added-mutual'
  | 'added-not-mutual'
  | 'party-sent-invite'
  | 'party-joined';

/** Friends of the console's own network are marked with it. */
export type PlayerPlatform = 'playstation' | 'switch';

interface RowDetails {
  /** In worlds. */
  readonly permissionLevel?: PermissionLevel | null;
  /** Sent along with a friend request; without it there is none. */
  readonly location?: AddFriendSource;
  readonly platform?: PlayerPlatform;
}

export interface PlayerRowItem extends RowDetails {
  readonly variant: PlayerListItemVariant;
  readonly zuid: string;
  readonly platformId?: string;
  readonly callsign: string;
  readonly gamerIcon: string;
  readonly presence: Presence;
  readonly presenceMessage: string;
  readonly favoriteStatus: FavoriteStatus;
  readonly titleName: string;
  readonly playingOnServerId?: string | null;
  readonly isInSameGame: boolean;
  readonly isFriendOfFriend: boolean;
}

type Loose<T> = { readonly [K in keyof T]?: T[K] | null };

/** The game's records of friends, members and players in a world: each lacks something that the others have. */
type Player = Pick<PlayerRowItem, 'callsign'> &
  Loose<Omit<PlayerRowItem, keyof RowDetails | 'variant' | 'callsign'>>;

export const toPlayerRow = (
  player: Player,
  variant: PlayerListItemVariant,
  details?: RowDetails,
): PlayerRowItem => ({
  variant,
  zuid: player.zuid ?? '',
  platformId: player.platformId ?? '',
  callsign: player.callsign,
  gamerIcon: player.gamerIcon ?? '',
  presence: player.presence ?? Presence.Unknown,
  presenceMessage: player.presenceMessage ?? '',
  favoriteStatus: player.favoriteStatus ?? FavoriteStatus.UNKNOWN,
  titleName: player.titleName ?? '',
  playingOnServerId: player.playingOnServerId,
  isInSameGame: player.isInSameGame ?? false,
  isFriendOfFriend: player.isFriendOfFriend ?? false,
  ...details,
});

export const playerIdOf = ({ zuid, platformId = '' }: PlayerRowItem): string => zuid || platformId;
