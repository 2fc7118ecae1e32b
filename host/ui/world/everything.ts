import type { CommandTable } from '../../../ui/runtime/bridge/hostCommands';
import type { FacetValues } from '../../../ui/runtime/catalogue/facetNames';
import type { GameEngine } from '../gameEngine';
import type { OwnScreens } from '../ownScreens';
import { gameplay } from './gameplay';
import { type Report, services } from './services';
import type { World } from './world';

export interface Game {
  values: FacetValues;
  commands: CommandTable;
  /** What the host offers beside each page. */
  controls: { menus: Node[]; gameplay: Node[] };
  screens: OwnScreens;
}

/** The whole stand-in game, put together from the parts that the screens need. */
export function everything(world: World, _engine: GameEngine, report: Report): Game {
  const inWorld = gameplay(world);
  return {
    // every name of the catalogue must be here: the compiler looks
    values: { ...services(world, report), ...inWorld.values } as FacetValues,
    commands: {},
    controls: { menus: [], gameplay: inWorld.controls },
    screens: inWorld.screens,
  };
}
