import { GameMode, TaskState } from '../../../ui/runtime/catalogue/enums';
import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import {
  ExternalServerError,
  JoinServerResult,
  JoinVelkorResult,
  type NetworkWorldDetails,
  NetworkWorldType,
  PingStatus,
  ThirdPartyServersStatus,
} from '../../../ui/runtime/catalogue/networkWorlds';
import { friends } from './people';
import { stateOf } from './stateOf';
import type { World } from './world';

const details = (
  id: string,
  type: NetworkWorldType,
  name: string,
  description: string,
): NetworkWorldDetails => ({
  id,
  type,
  name,
  description,
  imagePath: '',
  address: 'play.example.com',
  port: 19132,
  playerCount: 12,
  capacity: 40,
  pingStatus: PingStatus.Low,
  activities: [],
});

function findServerError(name: string, address: string, port: number): ExternalServerError | undefined {
  if (!name) return ExternalServerError.NameIsEmpty;
  if (!address) return ExternalServerError.AddressIsEmpty;
  if (!(port > 0 && port < 65_536)) return ExternalServerError.InvalidPortNumber;
  return undefined;
}

/** Worlds that others host, and the way into them. */
export function servers(world: World) {
  const joiner = stateOf(world, 'zodired.networkWorldJoiner');
  const shown = stateOf(world, 'zodired.networkWorldDetails');
  const added = () => world.read('zodired.externalServerWorldList').externalServerWorlds;
  const setAdded = stateOf(world, 'zodired.externalServerWorldList').set;
  const joined = JoinServerResult.OK;

  return {
    'zodired.externalServerWorldList': {
      externalServerWorlds: [{ id: 1, name: 'Saturday Builders', msgOfTheDay: 'Bring your own bricks' }],
      addExternalServerWorld(name, address, port) {
        const error = findServerError(name, address, port);
        if (error !== undefined) return error;
        const id = Math.max(0, ...added().map((each) => each.id)) + 1;
        setAdded({
          externalServerWorlds: [...added(), { id, name, msgOfTheDay: '' }],
          addedServerId: id,
        });
        return undefined;
      },
      editExternalServerWorld(id, name, address, port) {
        const error = findServerError(name, address, port);
        if (error === undefined)
          setAdded({
            externalServerWorlds: added().map((each) => (each.id === id ? { ...each, name } : each)),
          });
        return error;
      },
      removeExternalServerWorld: (id) =>
        void setAdded({ externalServerWorlds: added().filter((each) => each.id !== id) }),
    },
    'zodired.thirdPartyWorldList': {
      thirdPartyWorlds: [
        { id: 's1', name: 'The Bazaar', image: '', msgOfTheDay: 'Trade with everybody' },
        { id: 's2', name: 'Skyhook Races', image: '', msgOfTheDay: 'A new track each week' },
      ],
      fetchThirdPartyWorldsTaskState: TaskState.DONE,
      thirdPartyServersStatus: ThirdPartyServersStatus.ServersSupported,
    },
    'zodired.lanWorldList': { lanWorlds: [] },
    'zodired.friendworldlist': {
      friendWorlds: friends
        .filter(({ playingOnServerId }) => playingOnServerId)
        .map(({ playingOnServerId, callsign, zuid }) => ({
          id: String(playingOnServerId),
          name: 'Windmill Hill',
          ownerName: callsign,
          ownerId: zuid,
          playerCount: 2,
          capacity: 8,
          gameMode: GameMode.SURVIVAL,
          isHardcore: false,
          friendOfFriendWorld: false,
        })),
    },
    'zodired.networkWorldDetails': {
      hasLoadedDetails: false,
      networkDetails: details('', NetworkWorldType.ThirdParty, '', ''),
      loadNetworkWorldDetails: (id, type) =>
        shown.work({ hasLoadedDetails: false }, () => {
          const featured = world.read('zodired.thirdPartyWorldList').thirdPartyWorlds ?? [];
          const found = [...featured, ...added()].find((each) => String(each.id) === id);
          return {
            hasLoadedDetails: true,
            networkDetails: details(id, type, found?.name ?? '', found?.msgOfTheDay ?? ''),
          };
        }),
    },
    'zodired.networkWorldJoiner': {
      joinVelkorTaskState: TaskState.IDLE,
      joinVelkorWorld: () =>
        joiner.run('joinVelkorTaskState', () => ({ joinVelkorResult: JoinVelkorResult.Ok })),
      clearJoinVelkorTaskState: () => joiner.clear('joinVelkorTaskState', 'joinVelkorResult'),
      joinThirdPartyServerTaskState: TaskState.IDLE,
      joinThirdPartyServer: () =>
        joiner.run('joinThirdPartyServerTaskState', () => ({ joinThirdPartyServerResult: joined })),
      clearJoinThirdPartyServerTaskState: () =>
        joiner.clear('joinThirdPartyServerTaskState', 'joinThirdPartyServerResult'),
      joinExternalServerTaskState: TaskState.IDLE,
      joinExternalServer: () =>
        joiner.run('joinExternalServerTaskState', () => ({ joinExternalServerResult: joined })),
      clearJoinExternalServerTaskState: () =>
        joiner.clear('joinExternalServerTaskState', 'joinExternalServerResult'),
      joinFriendServerState: TaskState.IDLE,
      joinFriendServer: () => joiner.run('joinFriendServerState', () => ({ joinFriendServerResult: joined })),
      clearJoinFriendServerTaskState: () => joiner.clear('joinFriendServerState', 'joinFriendServerResult'),
      joinLANServerTaskState: TaskState.IDLE,
      joinLanServer: () => joiner.run('joinLANServerTaskState'),
      clearJoinLANServerTaskState: () => joiner.clear('joinLANServerTaskState'),
    },
  } satisfies Partial<FacetValues>;
}
