import { sharedFacet } from '../facets/sharedFacets';
import type { GameMode, TaskState } from './enums';

export enum Difficulty {
  PEACEFUL = 0,
  EASY = 1,
  NORMAL = 2,
  HARD = 3,
}

/** Who may join. */
export enum PlayerAccess {
  INVITED = 1,
  FRIENDS = 2,
  FRIENDS_OF_FRIENDS = 3,
}

/** What players who join may do. */
export enum PlayerPermissionLevel {
  VISITOR = 0,
  MEMBER = 1,
  OPERATOR = 2,
}

/** Why multiplayer is limited. */
export enum MultiplayerWarning {
  NONE = 0,
  CHECK_INTERNET_CONNECTION = 1,
  DISCONNECTED_THIRD_PARTY_WITH_SUBSCRIPTION = 2,
  DISCONNECTED_THIRD_PARTY = 3,
  LOCAL_MULTIPLAYER_PRIVILEGES_BLOCKED_THIRD_PARTY = 4,
  MULTIPLAYER_PRIVILEGES_BLOCKED_THIRD_PARTY = 5,
  MULTIPLAYER_PRIVILEGES_BLOCKED = 6,
  MULTIPLAYER_PRIVILEGES_BLOCKED_ON_CONSOLE = 7,
  CROSS_PLATFORM_DISABLED = 8,
  NON_MULTIPLAYER_SKIN_EQUIPPED = 9,
}

export enum DaylightCycle {
  NORMAL = 0,
  ALWAYS_DAY = 1,
  LOCK_TIME = 2,
}

export enum GeneratorType {
  Legacy = 0,
  Overworld = 1,
  Flat = 2,
  Nether = 3,
  TheEnd = 4,
  Void = 5,
  Undefined = 6,
}

export enum ExperimentCategory {
  GAMEPLAY = 0,
  GRAPHICS = 1,
  ADD_ON_CREATORS = 2,
  INTERNAL_TESTS = 3,
}

/** An experimental feature. */
export interface BetaFeature {
  readonly id: string;
  /** Full translation keys. */
  readonly title: string;
  readonly description: string;
  readonly category: ExperimentCategory;
  isEnabled: boolean;
  readonly isTogglePermanentlyDisabled: boolean;
}

/** The settings of one world; the game keeps the edited world, so a changed setting is written in place. */
export interface WorldData {
  readonly general: {
    worldName: string;
    gameMode: GameMode;
    difficulty: Difficulty;
    isHardcore: boolean;
    readonly playerHasDied: boolean;
  };
  readonly advanced: {
    worldSeed: string;
    generatorType: GeneratorType;
    useFlatWorld: boolean;
    /** Id of a preset; empty for the classic one. */
    flatWorldPreset?: string | null;
    showCoordinates: boolean;
    showDaysPlayed: boolean;
    recipesUnlock: boolean;
    firesSpreads: boolean;
    tntExplodes: boolean;
    respawnBlocksExplode: boolean;
    mobLoot: boolean;
    naturalRegeneration: boolean;
    tileDrops: boolean;
    bonusChest: boolean;
    startWithMap: boolean;
    immediateRespawn: boolean;
    /** Written as the digits that the player typed. */
    get respawnRadius(): number;
    set respawnRadius(digits: string);
    /** In chunks. */
    simulationDistance: number;
    sleepSkipNight: boolean;
    /** Share of the players that must sleep. */
    sleepSkipNightPercent: number;
  };
  readonly cheats: {
    cheatsEnabled: boolean;
    commandBlocks: boolean;
    entitiesDropLoot: boolean;
    keepInventory: boolean;
    mobGriefing: boolean;
    mobSpawning: boolean;
    weather: boolean;
    /** The features of the school edition. */
    lyceumEdition: boolean;
    daylightCycle: DaylightCycle;
    /** Written as digits. */
    get tickSpeed(): number;
    set tickSpeed(digits: string);
  };
  readonly multiplayer: {
    multiplayerGame: boolean;
    readonly multiplayerSupported: boolean;
    readonly generalWarningState: MultiplayerWarning;
    playerAccess: PlayerAccess;
    /** Who may join through the network of the console platform. */
    platformPlayerAccess: PlayerAccess;
    readonly platformPlayerAccessSupported: boolean;
    readonly platformPlayerAccessEnabled: boolean;
    readonly platformPlayerInviteAccessSupported: boolean;
    playerPermissions: PlayerPermissionLevel;
    visibleToLanPlayers: boolean;
    friendlyFire: boolean;
    locatorBarEnabled: boolean;
  };
  readonly resourcePacks: {
    /** The world uses shared packs, and the global ones are off. */
    sharedPacksEnabled: boolean;
  };
  readonly betaFeatures: readonly BetaFeature[];
  readonly achievementsDisabled: boolean;
  readonly achievementsPermanentlyDisabled: boolean;
  readonly isUsingTemplate: boolean;
  /** The template locks its settings; written false to unlock them. */
  isLockedTemplate: boolean;
}

export enum CreateWorldError {
  NOT_ENOUGH_STORAGE = 0,
  MISSING_CONTENT_KEY = 1,
}

export enum CreateOnVelkorsError {
  UNASSIGNED_DEV_VERSION = 0,
  MEMBER_OF_TOO_MANY_VELKORS = 1,
  CANNOT_CONNECT_TO_VELKOR = 2,
  CROSS_PLATFORM_RESTRICTED = 3,
  UNKNOWN = 4,
}

export interface CreateNewWorldData {
  readonly worldData: WorldData;
  /** Written true while a sub-screen is to finish the creation. */
  inWorldCreation: boolean;
  /** The world is made for the world editor. */
  readonly isEditorWorld: boolean;
  readonly isCreatingWorld: boolean;
  readonly isRandomSeedAllowed: boolean;
  /** The settings are shown only while this is false. */
  readonly consumeResetFlag: boolean;
  /** Picture of the chosen seed template. */
  worldPreviewImagePath?: string | null;
  readonly createWorldError?: CreateWorldError | null;
  readonly createOnVelkorsError?: CreateOnVelkorsError | null;
  readonly applyTemplateTaskState: TaskState;
  createWorld(): void;
  createOnVelkors(): void;
  selectVelkorToCreateOn(velkorId: string): void;
  createWorldOnPreviewVelkor(velkorId: string): void;
  applyTemplate(templateId: string): void;
  unlockTemplateSettings(): void;
  checkIfUserHasChangedSettings(): boolean;
  clearErrors(): void;
}
export const createNewWorldFacet = sharedFacet<CreateNewWorldData>('zodired.createNewWorld');

export enum LoadWorldError {
  IncorrectWorldId = 0,
  UnexpectedError = 1,
}

export enum SaveWorldError {
  IncorrectWorldId = 0,
  UnableToCreateWorldDirectoryPath = 1,
  UnableToCreateResourcePackDirectoryPath = 2,
  UnableToCreateBehaviorDirectoryPath = 3,
  InsufficientDiskSpace = 4,
  UnknownError = 5,
}

export interface WorldSummary {
  /** Empty for the default picture. */
  readonly worldIconPath: string;
  /** Display texts, empty when unknown. */
  readonly fileSize?: string | null;
  readonly lastSaved?: string | null;
}

export interface WorldEditorData {
  /** "uninitialized" while no world is open. */
  readonly currentWorldId: string;
  readonly worldData: WorldData;
  readonly worldSummary?: WorldSummary | null;
  readonly worldIsInitialized: boolean;
  readonly worldHasBeenModified: boolean;
  readonly isEditorWorld: boolean;
  readonly loadWorldTaskState: TaskState;
  readonly loadWorldError?: LoadWorldError | null;
  readonly saveLocalWorldTaskState: TaskState;
  readonly saveLocalWorldError?: SaveWorldError | null;
  loadWorld(worldId: string): void;
  closeWorld(worldId: string): void;
  /** Discards the changes. */
  reloadWorld(worldId: string): void;
  saveLocalWorld(worldId: string): void;
  clearSaveLocalWorldTaskState(): void;
  /** Makes a world with default settings and opens it. */
  addWorld(): void;
}
export const worldEditorFacet = sharedFacet<WorldEditorData>('zodired.worldEditor');

export enum SpawnDimension {
  OVERWORLD = 0,
  NETHER = 1,
}

export interface Biome {
  readonly id: number;
  readonly label: string;
  readonly dimension: SpawnDimension;
}

/** Developer options of the world being created. */
export interface DebugSettingsData {
  readonly allBiomes: readonly Biome[];
  flatNether: boolean;
  enableGameVersionOverride: boolean;
  gameVersionOverride: string;
  /** A random spawn in the overworld. */
  defaultSpawnBiome: boolean;
  spawnDimensionId: SpawnDimension;
  spawnBiomeId: Biome['id'];
  isBiomeOverrideActive: boolean;
  /** The biome that the whole world uses. */
  biomeOverrideId: Biome['id'];
}
export const debugSettingsFacet = sharedFacet<DebugSettingsData>('zodired.debugSettings');

export interface FlatWorldPreset {
  readonly layers: readonly {
    /** Block id. */
    readonly material: string;
    readonly height: number;
  }[];
}

export interface FlatWorldPresetsData {
  readonly presets: Readonly<Record<string, FlatWorldPreset>>;
}
export const flatWorldPresetsFacet = sharedFacet<FlatWorldPresetsData>('zodired.flatWorldPresets');

export interface BlockInformationData {
  /** Translated names by block id. */
  readonly blockDisplayName: Readonly<Record<string, string>>;
}
export const blockInformationFacet = sharedFacet<BlockInformationData>('zodired.blockInformation');

export interface SimulationDistanceOptionsData {
  readonly simulationDistanceOptions: readonly number[];
}
export const simulationDistanceOptionsFacet = sharedFacet<SimulationDistanceOptionsData>(
  'zodired.simulationDistanceOptions',
);

export interface SeedTemplate {
  readonly seedValue: string;
  readonly title: string;
  readonly image?: string | null;
}

export interface SeedTemplatesData {
  readonly templates: readonly SeedTemplate[];
  readonly failedToFetch: boolean;
}
export const seedTemplatesFacet = sharedFacet<SeedTemplatesData>('zodired.seedTemplates');
