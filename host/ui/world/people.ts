/*
 * Builds the made-up people that the other modules show in lists, profiles and worlds. One factory
 * fills in a complete row from a few arguments, and the small helpers on top of it give each group
 * its own run of ids and its relation to the signed-in player. The groups are exported separately
 * for the lists and joined once more in one array, which serves lookup by id and search by name.
 */
import { FavoriteStatus, PlayerRelation, Presence } from '#runtime/catalogue/enums';
import type { PlayerRow } from '#runtime/catalogue/players';
import type { State } from './world';

const { Self, TwoWayFriend, Following, Follower, Stranger, Unknown } = PlayerRelation;
const GAME = 'Brickmoor';

/** A row of the game's lists with every member set. */
export type Person = { [K in keyof State<PlayerRow>]-?: NonNullable<PlayerRow[K]> };

/**
 * Fills every member, so callers name only what differs. The members in `others` are spread last
 * and win over defaults and derived values alike. Without a title, `presenceMessage` stays an
 * empty string instead of a bare "Playing ".
 */
function person(
  zuid: string,
  callsign: string,
  relation: PlayerRelation,
  presence: Presence,
  titleName = '',
  others: Partial<Person> = {},
): Person {
  // A two-way friend counts as following in both directions, while Following and Follower each set
  // just one of the two flags below.
  const isFriend = relation === TwoWayFriend;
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
    isFollowedByMe: isFriend || relation === Following,
    isFollowingMe: isFriend || relation === Follower,
    playingOnServerId: '',
    isInSameGame: false,
    ...others,
  };
}

/** The signed-in player. */
export const self = person('1000', 'MossyAnvil', Self, Presence.Online, GAME);

const { Online, Away, Offline } = Presence;
/**
 * The index becomes the id: 1 gives "1001", and the names split from the long string below run
 * from "1009" to "1020". Keep new indexes clear of these and of 40, which the newcomer has.
 */
const friend = (
  index: number,
  callsign: string,
  presence: Presence,
  titleName = '',
  others?: Partial<Person>,
) => person(String(1000 + index), callsign, TwoWayFriend, presence, titleName, others);

/** More than one page of them. */
export const friends = [
  friend(1, 'Quillfeather', Online, GAME, { playingOnServerId: 'f1' }),
  friend(2, 'TinLantern', Away, GAME),
  friend(3, 'OtterAndSons', Offline),
  friend(4, 'CloudHarbour', Online, GAME, { favoriteStatus: FavoriteStatus.FAVORITE }),
  friend(5, 'PickleBarrel', Online, GAME, { isInSameGame: true }),
  friend(6, 'SundayDriver', Online, 'Kart Picnic'),
  friend(7, 'LongJohnSilverfish', Online),
  friend(8, 'BellRinger', Away),
  ...'BeeKeeper DoctorGravel FernAndMoss GreyHeron HalfAPlan IronKettle JellyRoll KnitOne LastTrain MapleSyrup NightOwl OldPennies'
    .split(' ')
    .map((callsign, index) => friend(index + 9, callsign, Offline)),
];
/** Known only to the network of a console. */
export const platformFriend = person('', 'PadThumb', TwoWayFriend, Online, GAME, { platformId: 'console-7' });
/** Has never played this game. */
export const newcomer = friend(40, 'JustBrowsing', Online, 'Kart Picnic');

/**
 * Numbers the names upwards from `first` and lets presence alternate, starting with online: the
 * followers get 1050 to 1054, with 1050, 1052 and 1054 online.
 */
const others = (names: string, first: number, relation: PlayerRelation) =>
  names
    .split(' ')
    .map((callsign, index) =>
      person(String(first + index), callsign, relation, index % 2 === 0 ? Online : Offline),
    );

export const followers = others('Bogwhistle Rainwater SixOfClubs TeaTime UnderTheBed', 1050, Follower);
export const recentPlayers = others('CopperKettle NinePlanks WindfallApple', 1060, Stranger);
export const strangers = others('Yarrow Zinnia AcornCap BrassBell Candlewick Driftwood', 1070, Stranger);
export const followed = person('1080', 'FamousBuilder', Following, Online, GAME);
export const blocked = person('1081', 'Grumbleweed', Stranger, Offline, '', { isBlocked: true });

/** Stands for whoever is not known. */
export const nobody = person('', '', Unknown, Presence.Unknown);
/**
 * `platformFriend` and `nobody` are left out because both have an empty id, so a lookup by an
 * empty id finds no one here.
 */
export const everybody: readonly Person[] = [
  self,
  ...friends,
  newcomer,
  ...followers,
  ...recentPlayers,
  ...strangers,
  followed,
  blocked,
];
