/*
 * Supplies the lists of added, featured, nearby and friends' worlds, the details of one chosen
 * world, and the records from `joining`. The added servers live in a map, and the page sees a list
 * rebuilt from it, so a change to the map must be followed by `set`. Adding, editing and removing
 * return an error, or undefined when they succeed. The details are looked up after a delay in that
 * map or among the featured servers.
 */
import { TaskState } from '#runtime/catalogue/enums';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import {
  ExternalServerError,
  type NetworkWorldDetails,
  NetworkWorldType,
  ThirdPartyServersStatus,
} from '#runtime/catalogue/networkWorlds';
import { joining } from './servers/joining';
import { detailsOf, featuredServers, friendWorlds, lanWorlds } from './servers/samples';
import type { Report } from './services';
import { stateOf } from './stateOf';
import type { World } from './world';

/**
 * The first failing check wins: with no name and port 0 the answer is `NameIsEmpty`. Ports 1 to
 * 65535 pass; NaN fails because both comparisons are false. A name that starts with "!" brings up
 * the unknown error on purpose.
 */
function findError(name: string, address: string, port: number): ExternalServerError | undefined {
  if (!name) return ExternalServerError.NameIsEmpty;
  if (!address) return ExternalServerError.AddressIsEmpty;
  if (!(port > 0 && port < 65_536)) return ExternalServerError.InvalidPortNumber;
  // the game doesn't say why
  return name.startsWith('!') ? ExternalServerError.UnknownError : undefined;
}

/** Worlds that others host, and the way into them. */
export function servers(world: World, report: Pick<Report, 'did'> = { did() {} }) {
  const shown = stateOf(world, 'zodired.networkWorldDetails');
  const { set } = stateOf(world, 'zodired.externalServerWorldList');
  /** The servers that the player added, by their numbers as text. */
  const added = new Map<string, Partial<NetworkWorldDetails>>([
    ['1', { name: 'Saturday Builders', address: 'saturday.brickmoor.example', port: 19132 }],
  ]);
  const list = () =>
    [...added].map(([id, { name = '' }]) => ({ id: Number(id), name, msgOfTheDay: 'Bring your own bricks' }));

  return {
    'zodired.externalServerWorldList': {
      externalServerWorlds: list(),
      addedServerId: null,
      addExternalServerWorld(name, address, port) {
        const error = findError(name, address, port);
        if (error !== undefined) return error;
        // One above the highest number in use: 2 after the first server, 1 when the map is empty.
        // Gaps below the highest are not filled, but the highest number is given again once its
        // server is removed.
        const id = Math.max(0, ...[...added.keys()].map(Number)) + 1;
        added.set(String(id), { name, address, port });
        set({ externalServerWorlds: list(), addedServerId: id });
        return undefined;
      },
      editExternalServerWorld(id, name, address, port) {
        if (!added.has(String(id))) return ExternalServerError.IdNotFound;
        const error = findError(name, address, port);
        if (error !== undefined) return error;
        // Setting an existing key keeps its place in the map, so the server doesn't move in the
        // list.
        added.set(String(id), { name, address, port });
        set({ externalServerWorlds: list() });
        // The details are a copy, so they have to follow the edit if they show this very server.
        const { networkDetails } = world.read('zodired.networkWorldDetails');
        if (networkDetails.id === String(id))
          shown.set({ networkDetails: { ...networkDetails, name, address, port } });
        return undefined;
      },
      removeExternalServerWorld(id) {
        if (!added.delete(String(id))) return ExternalServerError.IdNotFound;
        set({ externalServerWorlds: list() });
        return undefined;
      },
    },
    'zodired.thirdPartyWorldList': {
      thirdPartyWorlds: featuredServers.map(({ id, name, imagePath = '', description = '' }) => ({
        id,
        name,
        image: imagePath,
        msgOfTheDay: description,
      })),
      fetchThirdPartyWorldsTaskState: TaskState.DONE,
      thirdPartyServersStatus: ThirdPartyServersStatus.ServersSupported,
    },
    'zodired.lanWorldList': { lanWorlds },
    'zodired.friendworldlist': { friendWorlds },
    'zodired.networkWorldDetails': {
      hasLoadedDetails: false,
      networkDetails: detailsOf({}),
      // A newer call replaces one still waiting, so the details of an earlier choice can't appear
      // over a later one. An id that isn't found gives the plain details with that id and type.
      loadNetworkWorldDetails: (id, type) =>
        shown.work({ hasLoadedDetails: false }, () => {
          const featured = featuredServers.find((server) => server.id === id);
          const found = type === NetworkWorldType.External ? added.get(id) : featured;
          return { hasLoadedDetails: true, networkDetails: detailsOf({ ...found, id, type }) };
        }),
    },
    ...joining(world, report),
  } satisfies Partial<FacetValues>;
}
