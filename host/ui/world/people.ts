import { FavoriteStatus, PlayerRelation, Presence } from '../../../ui/runtime/catalogue/enums';
import type { PlayerRow } from '../../../ui/runtime/catalogue/players';

function person(
  zuid: string,
  callsign: string,
  relation: PlayerRelation,
  presence: Presence,
  titleName = '',
) {
  const isFriend = relation === PlayerRelation.TwoWayFriend;
  return {
    zuid,
    platformId: '',
    callsign,
    gamerIcon: '',
    relation,
    presence,
    presenceMessage: titleName && `Playing ${titleName}`,
    favoriteStatus: FavoriteStatus.NOT_FAVORITE,
    titleName,
    isOnline: presence === Presence.Online,
    isBlocked: false,
    isMuted: false,
    isFollowedByMe: isFriend || relation === PlayerRelation.Following,
    isFollowingMe: isFriend || relation === PlayerRelation.Follower,
    playingOnServerId: '',
    isInSameGame: false,
  } satisfies PlayerRow;
}

const { Self, TwoWayFriend, Follower, Stranger, Unknown } = PlayerRelation;

/** The signed-in player. */
export const self = person('1000', 'MossyAnvil', Self, Presence.Online, 'Brickmoor');

export const friends = [
  { ...person('1001', 'Quillfeather', TwoWayFriend, Presence.Online, 'Brickmoor'), playingOnServerId: 'f1' },
  person('1002', 'TinLantern', TwoWayFriend, Presence.Away, 'Brickmoor'),
  person('1003', 'OtterAndSons', TwoWayFriend, Presence.Offline),
];
export const followers = [person('1004', 'Bogwhistle', Follower, Presence.Online)];
export const strangers = [
  person('1005', 'CopperKettle', Stranger, Presence.Online),
  person('1006', 'NinePlanks', Stranger, Presence.Offline),
];
/** Stands for whoever is not known. */
export const nobody = person('', '', Unknown, Presence.Unknown);
export const everybody = [self, ...friends, ...followers, ...strangers];
