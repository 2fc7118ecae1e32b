import { GameMode, TaskState } from '../../../ui/runtime/catalogue/enums';
import type { FacetValues } from '../../../ui/runtime/catalogue/facetValues';
import {
  DaylightCycle,
  Difficulty,
  ExperimentCategory,
  GeneratorType,
  MultiplayerWarning,
  PlayerAccess,
  PlayerPermissionLevel,
  SpawnDimension,
  type WorldData,
} from '../../../ui/runtime/catalogue/worldCreation';
import { newLocalWorld } from './localWorlds/samples';
import type { Report } from './services';
import { stateOf } from './stateOf';
import type { World } from './world';

const NO_WORLD = 'uninitialized';

export const newWorldData = (worldName: string): WorldData => ({
  general: {
    worldName,
    gameMode: GameMode.SURVIVAL,
    difficulty: Difficulty.NORMAL,
    isHardcore: false,
    playerHasDied: false,
  },
  advanced: {
    worldSeed: '',
    generatorType: GeneratorType.Overworld,
    useFlatWorld: false,
    flatWorldPreset: 'ClassicFlat',
    showCoordinates: false,
    showDaysPlayed: false,
    recipesUnlock: true,
    firesSpreads: true,
    tntExplodes: true,
    respawnBlocksExplode: true,
    mobLoot: true,
    naturalRegeneration: true,
    tileDrops: true,
    bonusChest: false,
    startWithMap: false,
    immediateRespawn: false,
    respawnRadius: 5,
    simulationDistance: 4,
    sleepSkipNight: true,
    sleepSkipNightPercent: 100,
  },
  cheats: {
    cheatsEnabled: false,
    commandBlocks: true,
    entitiesDropLoot: true,
    keepInventory: false,
    mobGriefing: true,
    mobSpawning: true,
    weather: true,
    lyceumEdition: false,
    daylightCycle: DaylightCycle.NORMAL,
    tickSpeed: 1,
  },
  multiplayer: {
    multiplayerGame: true,
    multiplayerSupported: true,
    generalWarningState: MultiplayerWarning.NONE,
    playerAccess: PlayerAccess.FRIENDS,
    platformPlayerAccess: PlayerAccess.FRIENDS,
    platformPlayerAccessSupported: false,
    platformPlayerAccessEnabled: false,
    platformPlayerInviteAccessSupported: false,
    playerPermissions: PlayerPermissionLevel.MEMBER,
    visibleToLanPlayers: true,
    friendlyFire: true,
    locatorBarEnabled: true,
  },
  resourcePacks: { sharedPacksEnabled: false },
  betaFeatures: [
    {
      id: 'floating_gardens',
      title: 'Floating gardens',
      description: 'Islands that drift with the wind',
      category: ExperimentCategory.GAMEPLAY,
      isEnabled: false,
      isTogglePermanentlyDisabled: false,
    },
  ],
  achievementsDisabled: false,
  achievementsPermanentlyDisabled: false,
  isUsingTemplate: false,
  isLockedTemplate: false,
});

/** From the top down: each block with the height of its layer. */
const flatWorlds: Readonly<Record<string, Readonly<Record<string, number>>>> = {
  ClassicFlat: { grass_block: 1, dirt: 3, bedrock: 1 },
  TunnelersDream: { grass_block: 1, dirt: 4, stone: 200, bedrock: 1 },
  WaterWorld: { water: 60, sand: 4, stone: 6, bedrock: 1 },
  Overworld: { grass_block: 1, dirt: 3, stone: 60, bedrock: 1 },
  SnowyKingdom: { snow: 1, grass_block: 1, dirt: 3, stone: 60, bedrock: 1 },
  BottomlessPit: { grass_block: 1, dirt: 3, stone: 2 },
  Desert: { sand: 8, sandstone: 50, bedrock: 1 },
  RedstoneReady: { sandstone: 50, bedrock: 1 },
  TheVoid: { air: 1 },
};
const blockNames = {
  air: 'Air',
  bedrock: 'Bedrock',
  dirt: 'Dirt',
  grass_block: 'Grass',
  sand: 'Sand',
  sandstone: 'Sandstone',
  snow: 'Snow',
  stone: 'Stone',
  water: 'Water',
};

/** The world that is being made, the stored one that is being changed, and what their settings offer. */
export function worldSettings(world: World, report: Report) {
  const creation = stateOf(world, 'zodired.createNewWorld');
  const editor = stateOf(world, 'zodired.worldEditor');
  const unchanged = JSON.stringify(newWorldData('My World'));
  /** The settings of each world as they were saved last. */
  const saved = new Map<string, string>();

  const enter = () => {
    const { general } = world.read('zodired.createNewWorld').worldData;
    world.change('zodired.localWorldList', ({ localWorlds }) => {
      localWorlds.unshift({
        ...newLocalWorld(`w${Date.now()}`, general.worldName, general.gameMode),
        isHardcore: general.isHardcore,
      });
    });
    report.did('enters the new world');
    return { isCreatingWorld: false, worldData: newWorldData('My World') };
  };
  const create = () => creation.work({ isCreatingWorld: true }, enter);

  const open = (id: string) => {
    const stored = world.read('zodired.localWorldList').localWorlds.find((each) => each.id === id);
    const settings = newWorldData(stored?.name ?? 'My World');
    Object.assign(settings.general, stored && { gameMode: stored.gameMode, isHardcore: stored.isHardcore });
    const text = saved.get(id) ?? JSON.stringify(settings);
    saved.set(id, text);
    return { currentWorldId: id, worldIsInitialized: true, worldData: JSON.parse(text) as WorldData };
  };
  const save = () => {
    const { currentWorldId, worldData } = world.read('zodired.worldEditor');
    const { worldName: name, gameMode, isHardcore } = worldData.general;
    saved.set(currentWorldId, JSON.stringify(worldData));
    world.change('zodired.localWorldList', ({ localWorlds }) => {
      const stored = localWorlds.find(({ id }) => id === currentWorldId);
      if (stored) Object.assign(stored, { name, gameMode, isHardcore });
      else localWorlds.unshift(newLocalWorld(currentWorldId, name, gameMode));
    });
    return {};
  };

  return {
    'zodired.createNewWorld': {
      worldData: newWorldData('My World'),
      inWorldCreation: false,
      isEditorWorld: false,
      isCreatingWorld: false,
      isRandomSeedAllowed: true,
      consumeResetFlag: false,
      worldPreviewImagePath: '',
      applyTemplateTaskState: TaskState.IDLE,
      createWorld: create,
      createOnVelkors: () => report.did('asks for a Velkor'),
      selectVelkorToCreateOn: create,
      createWorldOnPreviewVelkor: create,
      applyTemplate: () =>
        creation.run('applyTemplateTaskState', () => ({
          worldData: { ...newWorldData('My World'), isUsingTemplate: true, isLockedTemplate: true },
        })),
      unlockTemplateSettings: () =>
        world.change('zodired.createNewWorld', ({ worldData }) => {
          worldData.isLockedTemplate = false;
        }),
      checkIfUserHasChangedSettings: () =>
        JSON.stringify(world.read('zodired.createNewWorld').worldData) !== unchanged,
      clearErrors: () => creation.set({ createWorldError: null, createOnVelkorsError: null }),
    },
    'zodired.worldEditor': {
      currentWorldId: NO_WORLD,
      worldData: newWorldData(''),
      worldSummary: { worldIconPath: '', fileSize: '12.4 MB', lastSaved: 'Yesterday' },
      worldIsInitialized: false,
      get worldHasBeenModified() {
        return this.worldIsInitialized && JSON.stringify(this.worldData) !== saved.get(this.currentWorldId);
      },
      isEditorWorld: false,
      loadWorldTaskState: TaskState.IDLE,
      saveLocalWorldTaskState: TaskState.IDLE,
      loadWorld: (id) => editor.run('loadWorldTaskState', () => open(id)),
      closeWorld: () =>
        editor.set({
          currentWorldId: NO_WORLD,
          worldIsInitialized: false,
          loadWorldTaskState: TaskState.IDLE,
        }),
      reloadWorld: (id) => editor.set(open(id)),
      saveLocalWorld: () => editor.run('saveLocalWorldTaskState', save),
      clearSaveLocalWorldTaskState: () => editor.clear('saveLocalWorldTaskState', 'saveLocalWorldError'),
      addWorld: () => editor.set(open(`w${Date.now()}`)),
    },
    'zodired.debugSettings': {
      allBiomes: [
        { id: 1, label: 'Plains', dimension: SpawnDimension.OVERWORLD },
        { id: 2, label: 'Marsh', dimension: SpawnDimension.OVERWORLD },
        { id: 3, label: 'Ash fields', dimension: SpawnDimension.NETHER },
      ],
      flatNether: false,
      enableGameVersionOverride: false,
      gameVersionOverride: '',
      defaultSpawnBiome: true,
      spawnDimensionId: SpawnDimension.OVERWORLD,
      spawnBiomeId: 1,
      isBiomeOverrideActive: false,
      biomeOverrideId: 1,
    },
    'zodired.flatWorldPresets': {
      presets: Object.fromEntries(
        Object.entries(flatWorlds).map(([id, layers]) => [
          id,
          { layers: Object.entries(layers).map(([material, height]) => ({ material, height })) },
        ]),
      ),
    },
    'zodired.blockInformation': { blockDisplayName: blockNames },
    'zodired.simulationDistanceOptions': { simulationDistanceOptions: [4, 6, 8, 10] },
    'zodired.seedTemplates': {
      templates: [
        { seedValue: '4281', title: 'Two rivers', image: '' },
        { seedValue: '-90210', title: 'Lonely island', image: '' },
      ],
      failedToFetch: false,
    },
  } satisfies Partial<FacetValues>;
}
