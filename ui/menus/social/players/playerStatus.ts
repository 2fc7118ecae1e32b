/*
 * Chooses the status text and the avatar badge of a player's row. describePlayerStatus goes from
 * the strongest reason to the weakest: open friend requests, the permission level in a world,
 * absence, and only then what a present player does. With the newer drawer that last step is left
 * to describeActivity. usePlayerStatusText keeps the result in a facet that follows the row.
 */
import type { AvatarStatusBadge } from '#kit/icons/avatar';
import { isSet } from '#kit/shared/isSet';
import { FavoriteStatus, PermissionLevel, Presence } from '#runtime/catalogue/enums';
import { useFacetMap } from '#runtime/facets/hooks';
import type { Facet } from '#runtime/facets/values';
import { useFeatureFlag } from '#runtime/services/features/featureFlags';
import { type ScopedTranslate, useTranslation } from '#runtime/services/translation';
import type { PlayerRowItem } from './playerRow';

interface PlayerStatus {
  status: string;
  avatar: AvatarStatusBadge;
}

/** Part of the title of this game in each of its editions. */
const GAME_NAME = 'Brickmoor';

const permissionTexts: Readonly<Record<PermissionLevel, string>> = {
  [PermissionLevel.Visitor]: '.visitor',
  [PermissionLevel.Member]: '.member',
  [PermissionLevel.Operator]: '.operator',
  [PermissionLevel.Custom]: '.custom',
};

const isInWorld = ({ variant }: PlayerRowItem) =>
  variant === 'world-player' || variant === 'world-player-self-labelled';

/**
 * The platform becomes the last part of the key: '.online' with 'switch' gives '.online.switch'. A
 * key used here therefore needs a text for each platform besides its own.
 */
const onPlatform = (key: string, { platform }: PlayerRowItem) => (platform ? `${key}.${platform}` : key);

/** What somebody who is there does, as far as the newer drawer tells it. */
function describeActivity(row: PlayerRowItem, t: ScopedTranslate): PlayerStatus {
  const isAway = row.presence === Presence.Away;
  const isFavorite = row.favoriteStatus === FavoriteStatus.FAVORITE;
  const marked = (badge: 'online' | 'away' | 'party') => (isFavorite ? (`${badge}Favorite` as const) : badge);

  // Decided before any favorite mark: a friend of a friend gets the plain badge even as a
  // favorite.
  if (row.isFriendOfFriend)
    return { status: t(onPlatform('.friendOfFriendPlaying', row)), avatar: isAway ? 'away' : 'online' };
  if (isAway) return { status: t('.away'), avatar: marked('away') };
  // Wins over a party: a favorite who is in a party and in the same world gets 'onlineFavorite',
  // not 'partyFavorite'.
  if (row.isInSameGame) return { status: t('.playingInSameWorld'), avatar: marked('online') };
  if (row.platform) return { status: t(onPlatform('.online', row)), avatar: 'online' };
  const avatar = marked(row.presence === Presence.Party ? 'party' : 'online');
  // The player's own message goes before the title and is shown untranslated.
  if (row.presenceMessage) return { status: row.presenceMessage, avatar };
  const playsThisGame = row.titleName.includes(GAME_NAME);
  return { status: playsThisGame ? t('.playing', [row.titleName]) : t('.online'), avatar };
}

export function describePlayerStatus(
  row: PlayerRowItem,
  hasNewDrawer: boolean,
  t: ScopedTranslate,
): PlayerStatus {
  const { variant, permissionLevel, presence } = row;
  if (variant === 'sent-request') return { status: t('.pending'), avatar: 'offline' };
  if (variant === 'received-request') return { status: t('.receivedRequest'), avatar: 'offline' };
  // Has to stand before the presence checks: a player in the world with a level counts as online
  // even if the presence is Unknown.
  if (isInWorld(row) && isSet(permissionLevel)) {
    const text = permissionTexts[permissionLevel];
    return { status: text ? t(text) : '', avatar: 'online' };
  }
  if (presence === Presence.Offline) return { status: t('.offline'), avatar: 'offline' };
  if (presence === Presence.Unknown) return { status: '', avatar: 'offline' };
  if (hasNewDrawer) return describeActivity(row, t);
  if (presence === Presence.Party) return { status: '', avatar: 'offline' };
  // Away ends up here too, so the older drawer shows it as online.
  return {
    status: t(onPlatform(row.isFriendOfFriend ? '.friendOfFriendPlaying' : '.online', row)),
    avatar: 'online',
  };
}

export function usePlayerStatusText(
  row: Facet<PlayerRowItem>,
  translationPrefix: string,
): Facet<PlayerStatus> {
  const hasNewDrawer = useFeatureFlag('zodired.newFriendsDrawer');
  const { t } = useTranslation(translationPrefix);
  return useFacetMap((current) => describePlayerStatus(current, hasNewDrawer, t), [hasNewDrawer, t], [row]);
}
