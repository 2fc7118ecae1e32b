/*
 * Joins the item storage and the furnace to the page. The page reads slots through engine queries
 * and moves items through commands. Both first call `findScreen`, which compares the history with
 * the screen last opened and loads its contents into the storage when they differ. After a command
 * that ran, the furnace is lit and `update` refreshes the list on the ground and the queries.
 */
import { type ChestType, ContainerId, UIProfile } from '#ingame/containers/containerIds';
import type { CommandTable } from '#runtime/bridge/hostCommands';
import { controlGroup } from '../controls';
import type { GameEngine } from '../gameEngine';
import { createCarriedItems, createChests } from './containers/blocks';
import { Furnace } from './containers/furnace';
import { ContainerStorage, type Contents } from './containers/storage';
import type { World } from './world';

const CHEST_PATH = '/gameplay/block-actors/chest';

interface Screen {
  path: string;
  name: string;
  contents: Contents;
  type?: ChestType;
}

/** Chests and a furnace with items to move about. What falls down is listed beside the page. */
export function containers(world: World, engine: GameEngine): { commands: CommandTable; controls: Node[] } {
  const storage = new ContainerStorage(createCarriedItems());
  const ground = document.createElement('p');
  const update = () => {
    const fallen = storage.ground.map(({ item, amount }) => `${amount} × ${item?.name}`);
    ground.textContent = fallen.length > 0 ? `On the ground: ${fallen.join(', ')}` : '';
    engine.answerSoon(() => engine.updateQueries());
  };
  // The furnace calls `update` on each tick, and it goes on working after its screen is closed.
  const furnace = new Furnace(update);
  // The map holds the furnace's own slot objects, so a move by the player and a tick change the
  // same amounts.
  const furnaceScreen: Screen = {
    path: '/gameplay/furnace',
    name: 'Furnace',
    contents: new Map([
      [ContainerId.FURNACE_INGREDIENT_CONTAINER, [furnace.ingredient]],
      [ContainerId.FURNACE_FUEL_CONTAINER, [furnace.fuel]],
      [ContainerId.FURNACE_RESULT_CONTAINER, [furnace.result]],
    ]),
  };
  // Made once, so a chest that is opened again still holds what the player left in it.
  const chests = createChests();
  let chest = chests.Chest;
  // Last container screen that was loaded into the storage; it stays set after closing, until
  // `open` clears it.
  let screen: Screen | undefined;
  let uiProfile = UIProfile.Classic;

  const history = () => world.read('core.router').history;
  /** What the page shows: its path may have come from anywhere. */
  const findScreen = () => {
    const path = history().list.at(-1)?.pathname;
    // On a path that belongs to no container the former screen is returned unchanged, which is why
    // `isOpen` still has to compare paths.
    if (path === screen?.path || (path !== CHEST_PATH && path !== furnaceScreen.path)) return screen;
    screen = path === CHEST_PATH ? { path, ...chest } : furnaceScreen;
    // Opening also closes what was open before, so a held stack is put away first.
    storage.open(screen.contents);
    return screen;
  };
  const isOpen = () => history().list.at(-1)?.pathname === findScreen()?.path;
  const close = () => {
    // Before the history steps back, the held stack returns to the carried slots, or to the ground
    // if they are full.
    storage.close();
    history().goBack();
  };
  const open = (path: string) => {
    if (!world.read('zodired.gameplay.playerRespawn').isAlive) return;
    // Without this the new path would lie on top of the old one in the history.
    if (isOpen()) close();
    // All chests share one path. If Barrel is chosen while a chest is open, only this reset makes
    // `findScreen` load the barrel's contents.
    screen = undefined;
    history().push(path);
    update();
  };

  engine.setQuery('zodiredGameplayContainerItemQuery', (container: ContainerId, index: number) => {
    // Queries may come before anything else has loaded the contents for the current path.
    findScreen();
    // An unknown container or an index out of range gives an empty slot. The amount is checked
    // too, since a slot emptied by a move keeps its `item`.
    const { item, amount = 0 } = storage.slotsOf(container)[index] ?? {};
    return item && amount > 0
      ? { image: item.image, name: item.name, amount }
      : { image: '', name: '', amount: 0 };
  });
  engine.setQuery('zodiredGameplayContainerSizeQuery', (container: ContainerId) => {
    findScreen();
    return { size: storage.slotsOf(container).length };
  });
  engine.setQuery('zodiredGameplayContainerNameQuery', () => ({ name: findScreen()?.name }));
  engine.setQuery('zodiredGameplayContainerChestTypeQuery', () => ({ chestType: findScreen()?.type }));
  engine.setQuery('zodiredGameplayUIProfile', () => ({ uiProfile }));
  engine.setQuery('zodired.gameplay.furnace', () => furnace.progress);

  /** A late call finds the screen closed, and nothing that it could move. */
  const command = (run: (...args: number[]) => void) => ({
    id: 1,
    callable: (...args: number[]) => {
      // `isOpen` also loads the contents for the current path, so `run` finds the right slots.
      if (!isOpen()) return;
      run(...args);
      // Any move may have added fuel or an ingredient. If the furnace already runs, this changes
      // nothing, and without work it stops at its next tick.
      furnace.light();
      update();
    },
  });
  // the moves with the hand name it first: the player has only one
  const withHand = (run: (container: ContainerId, index: number) => void) =>
    command((_container, _index, container = -1, index = -1) => run(container, index));
  const onSlot = (run: (container: ContainerId, index: number) => void) =>
    command((container = -1, index = -1) => run(container, index));

  const show = (profile: UIProfile) => () => {
    uiProfile = profile;
    update();
  };
  return {
    commands: {
      zodiredGameplayContainerCommands: {
        takeAllItems: withHand((container, index) => storage.take(container, index, 1)),
        takeHalfItems: withHand((container, index) => storage.take(container, index, 0.5)),
        placeAllItems: withHand((container, index) => storage.placeAll(container, index)),
        placeOneItem: withHand((container, index) => storage.placeOne(container, index)),
        autoPlaceItems: onSlot((container, index) => storage.send(container, index)),
        coalesceOrAutoPlaceItems: onSlot((container, index) => storage.gatherOrSend(container, index)),
        dropAllItems: command(() => storage.drop()),
        dropOneItem: command(() => storage.drop(1)),
        closeContainer: command(close),
      },
    },
    controls: [
      controlGroup('Chests and furnace', [
        {
          label: 'Kind',
          options: Object.fromEntries(
            Object.entries(chests).map(([name, kind]) => [
              name,
              () => {
                // Takes effect the next time the chest is opened; an open one stays as it is.
                chest = kind;
              },
            ]),
          ),
        },
        {
          label: 'Panels',
          options: { 'in a column': show(UIProfile.Classic), 'side by side': show(UIProfile.Pocket) },
        },
        { label: 'Open the chest', click: () => open(CHEST_PATH) },
        { label: 'Open the furnace', click: () => open(furnaceScreen.path) },
      ]),
      ground,
    ],
  };
}
