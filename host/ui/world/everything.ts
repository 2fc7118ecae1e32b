/*
 * Joins the records of all the parts into one set of facet values and one table of commands, with
 * the controls and screens that the host offers beside them. Spreads run in order, so a name given
 * by two parts takes its value from the later one. Building the values also changes the `world`
 * passed in, since parts declare their operations in its `endings`; the result therefore belongs
 * to that world and engine. The test hands `values` to `world.start` before it reads a record.
 */
import type { CommandTable } from '#runtime/bridge/hostCommands';
import type { FacetValues } from '#runtime/catalogue/facetValues';
import { controlGroup } from '../controls';
import type { GameEngine } from '../gameEngine';
import type { OwnScreens } from '../ownScreens';
import { containers } from './containers';
import { gameplay } from './gameplay';
import { gameSettings } from './gameSettings';
import { localWorlds } from './localWorlds';
import { messages } from './messages';
import { options } from './options';
import { packs } from './packs';
import { party } from './party';
import { players } from './players';
import { playersInWorldControls } from './players/inWorld';
import { longOperation, progress } from './progress';
import { resourcePackControl } from './resourcePack';
import { servers } from './servers';
import { type Report, services } from './services';
import { templates } from './templates';
import { velkorStories } from './velkorStories';
import { velkors } from './velkors';
import { velkorWorlds } from './velkorWorlds';
import type { World } from './world';
import { worldSettings } from './worldSettings';
import { worldSettingsControls } from './worldSettings/controls';

export interface Game {
  values: FacetValues;
  commands: CommandTable;
  /** What the host offers beside each page. */
  controls: { menus: Node[]; gameplay: Node[] };
  screens: OwnScreens;
}

/** The whole stand-in game, put together from the parts that the screens need. */
export function everything(
  world: World,
  engine: GameEngine,
  report: Report,
  showSnackbar: (text: string) => void,
): Game {
  // Called once and kept, since its values, controls and screens go to three different members of
  // the result.
  const inWorld = gameplay(world);
  const inContainers = containers(world, engine);
  // Members are evaluated from top to bottom: when `controls` is built, the parts under `values`
  // have already declared endings such as those of 'Copying a world' in `world.endings`. Moving
  // `controls` up would let its functions run before that.
  return {
    // every name of the catalogue must be here: the compiler looks
    values: {
      ...services(world, report),
      ...options(report),
      ...localWorlds(world, report),
      ...worldSettings(world, report),
      ...packs(world, report),
      ...templates(world),
      ...servers(world, report),
      ...players(world, report),
      ...party(world),
      ...progress(world),
      ...messages(world, showSnackbar, report),
      ...velkors(world),
      ...velkorWorlds(world, report),
      ...velkorStories(world),
      ...inWorld.values,
      // the menus know no open world behind them, but have screens that name it
      'zodired.inGame': { isInGame: false, isInMultiplayerSession: false, isHosting: false },
      'zodired.levelInfo': { worldName: 'Harbour Town', isInitialized: true },
      // screens ask for the query of this name
      'zodired.gameplay.furnace': {},
      'test.vector': {},
    },
    commands: { ...inContainers.commands, ...gameSettings(engine, report) },
    controls: {
      menus: [
        controlGroup('Settings of a world', worldSettingsControls(world), false),
        controlGroup('Players of a world', playersInWorldControls(world), false),
        controlGroup('Operations', [longOperation(world)]),
      ],
      gameplay: [
        ...inWorld.controls,
        ...inContainers.controls,
        controlGroup('Looks', [resourcePackControl(world)]),
      ],
    },
    screens: inWorld.screens,
  };
}
