/*
 * Translates the paths in templates into the game's queries and commands. Both lookups go through
 * the same matcher, which compares a path with the patterns in order and returns the first binding
 * that fits, along with the parameters cut from the path. For a query, the caller asks the game by
 * `name` with the result of `getParameters`, then takes the value out of the record with `read`. A
 * path that fits nothing is logged, and doesn't throw.
 */
import { compileRoutePattern } from '#router/routePatterns';
import type { QueryParameter } from '#runtime/bridge/queries';
import type { FurnaceProgressData } from '#runtime/catalogue/inGame';
import type { RouteParams } from '#runtime/services/routing';
import { getContainerCommand } from '../containerCommands';
import { containerIdByName } from '../containerIds';
import { containerItemQuery } from '../containerQueries';

interface QueryBinding {
  readonly pattern: string;
  readonly name: string;
  /**
   * Left out where the query takes no parameters; callers then pass an empty list.
   */
  readonly getParameters?: (params: RouteParams) => readonly QueryParameter[];
  /** Finds the value in the query's record. */
  readonly read: (record: never) => unknown;
}

/** The game is asked for unknown containers too, by a number that none has. */
const idOf = ({ name = '' }: RouteParams) => containerIdByName.get(name) ?? -1;

const queries: readonly QueryBinding[] = [
  {
    pattern: '$.brickmoor.container.items.$name[$index]',
    name: containerItemQuery,
    // The order is container number, then index: "hotbarContainer[3]" becomes [28, 3].
    getParameters: (params) => [idOf(params), Number.parseInt(params.index ?? '', 10)],
    read: (item) => item,
  },
  {
    pattern: '$.brickmoor.container.items.$name.length',
    name: 'zodiredGameplayContainerSizeQuery',
    getParameters: (params) => [idOf(params)],
    // A record without a size counts as an empty container, so a list draws no slots.
    read: ({ size = 0 }: { size?: number }) => size,
  },
  {
    pattern: '$.brickmoor.container.name',
    name: 'zodiredGameplayContainerNameQuery',
    read: ({ name = '' }: { name?: string }) => name,
  },
  {
    pattern: '$.brickmoor.container.furnace.litProgress',
    name: 'zodired.gameplay.furnace',
    // Both furnace patterns ask the same query and differ in the field they read.
    read: ({ litProgress }: FurnaceProgressData) => litProgress,
  },
  {
    pattern: '$.brickmoor.container.furnace.burnProgress',
    name: 'zodired.gameplay.furnace',
    read: ({ burnProgress }: FurnaceProgressData) => burnProgress,
  },
];

interface CommandBinding {
  readonly pattern: string;
  /**
   * A function, so that the command is fetched at each lookup and not once when the module loads.
   */
  readonly getCommand: () => () => unknown;
}

const commands: readonly CommandBinding[] = [
  { pattern: '$.brickmoor.container.closeCommand', getCommand: () => getContainerCommand('closeContainer') },
  {
    pattern: '$.brickmoor.container.items.$name[$index].defaultAction',
    getCommand: () => () =>
      console.log(
        'Command exists only to provide the JSONPath parameters, as the implementation is handled within the component.',
      ),
  },
];

/** Paths are matched like routes: "$.items.$name[$index]" as "/items/:name[:index]". */
const toRoute = (path: string) => path.slice(1).replace(/\./g, '/').replace(/\$/g, ':');

function findBinding<B extends { readonly pattern: string }>(bindings: readonly B[], path: string) {
  // The path goes through the same conversion as the pattern, or the dots of one would never meet
  // the slashes of the other.
  const route = toRoute(path);
  for (const binding of bindings) {
    const match = compileRoutePattern(toRoute(binding.pattern))(route);
    if (match) return { ...binding, params: match.params };
  }
  return undefined;
}

export function findQuery(path: string) {
  const query = findBinding(queries, path);
  if (!query) console.log('query not found', path);
  return query;
}

/**
 * Gives a function in either case, so a button with an unknown path can still be pressed; it logs
 * once here and again on each call.
 */
export function findCommand(path: string): () => unknown {
  const command = findBinding(commands, path);
  if (command) return command.getCommand();
  console.log('command not found', path);
  return () => console.log('attempted to call command not found', path);
}
