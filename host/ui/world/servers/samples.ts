/*
 * Holds the sample worlds and servers, and fills up incomplete records with defaults.
 * `networkWorld` does this for the worlds of friends and those nearby, `detailsOf` for the details
 * of a server. In both, the given members are spread last and win over the defaults.
 */
import { GameMode } from '#runtime/catalogue/enums';
import {
  type NetworkWorld,
  type NetworkWorldDetails,
  NetworkWorldType,
  PingStatus,
} from '#runtime/catalogue/networkWorlds';
import { friends } from '../people';
import { pictureOf } from '../pictures';

const networkWorld = (id: string, name: string, others: Partial<NetworkWorld> = {}): NetworkWorld => ({
  id,
  name,
  ownerName: null,
  ownerId: '',
  playerCount: 2,
  capacity: 8,
  gameMode: GameMode.SURVIVAL,
  isHardcore: false,
  friendOfFriendWorld: false,
  ...others,
});
/**
 * May be undefined if there are no friends, hence the optional access below.
 */
const [host] = friends;

export const friendWorlds = [
  networkWorld('f1', 'Windmill Hill', { ownerName: host?.callsign, ownerId: host?.zuid }),
  networkWorld('f2', 'The Other Shore', {
    ownerName: 'WindfallApple',
    ownerId: '1062',
    friendOfFriendWorld: true,
    gameMode: GameMode.CREATIVE,
  }),
];
/**
 * The second world has 8 players against the default capacity of 8, which makes it full.
 */
export const lanWorlds = [
  networkWorld('l1', 'Kitchen Table', { ownerName: 'Granny', ownerId: 'lan-1' }),
  networkWorld('l2', 'Full House', { playerCount: 8, ownerId: 'lan-2' }),
];

const plainDetails: NetworkWorldDetails = {
  id: '',
  type: NetworkWorldType.ThirdParty,
  name: '',
  description: '',
  imagePath: '',
  address: 'play.brickmoor.example',
  port: 19132,
  playerCount: 12,
  capacity: 40,
  pingStatus: PingStatus.Low,
  newsTitle: null,
  newsDescription: null,
  activities: [],
};

/**
 * The activities take up to 8, 16 and 24 players, and pictures 2, 3 and 4.
 */
const bazaar: Partial<NetworkWorldDetails> = {
  newsTitle: 'Market day',
  newsDescription: 'On Sunday everything costs half.',
  activities: ['Trading', 'Boat race', 'Night watch'].map((title, index) => ({
    title,
    subtitle: `Up to ${(index + 1) * 8} players`,
    description: `${title} starts every hour.`,
    imagePath: pictureOf(index + 2),
  })),
};

/** Servers that the game recommends: with news and activities, full, far away. */
export const featuredServers: readonly (Partial<NetworkWorldDetails> & { id: string; name: string })[] = [
  { id: 's1', name: 'The Bazaar', description: 'Trade with everybody', imagePath: pictureOf(6), ...bazaar },
  {
    id: 's2',
    name: 'Skyhook Races',
    description: 'A new track each week',
    imagePath: pictureOf(3),
    playerCount: 40,
  },
  {
    id: 's3',
    name: 'Far Side',
    description: 'Half the world away',
    imagePath: pictureOf(5),
    pingStatus: PingStatus.High,
  },
];

/**
 * Spreading undefined adds nothing, so a missing server gives the plain details. The result is a
 * new object, but its `activities` array is the shared one unless `found` brings its own. A server
 * without a capacity gets 40, so Skyhook Races with its 40 players is full.
 */
export const detailsOf = (found: Partial<NetworkWorldDetails> | undefined): NetworkWorldDetails => ({
  ...plainDetails,
  ...found,
});
