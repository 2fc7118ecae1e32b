/*
 * Makes the settings of a world, either fresh with defaults or from JSON text. Reading text starts
 * from a fresh object and lays the stored groups over it, so the computed achievementsDisabled
 * works the same in both cases. That property looks at the current values of the other groups
 * through `this`, and thus follows later changes to them.
 */
import { GameMode } from '#runtime/catalogue/enums';
import {
  type BetaFeature,
  DaylightCycle,
  Difficulty,
  ExperimentCategory,
  GeneratorType,
  MultiplayerWarning,
  PlayerAccess,
  PlayerPermissionLevel,
  type WorldData,
} from '#runtime/catalogue/worldCreation';
import type { State } from '../world';

const { GAMEPLAY, GRAPHICS, ADD_ON_CREATORS } = ExperimentCategory;

/** Title and description are keys that tell all they mean. */
const experiment = (
  id: string,
  description: string,
  category: ExperimentCategory,
  isTogglePermanentlyDisabled = false,
) =>
  ({
    id,
    title: `experiments.${id}`,
    description: `experiments.${description}`,
    category,
    isEnabled: false,
    isTogglePermanentlyDisabled,
  }) satisfies BetaFeature;

/** The settings that a new world begins with. */
export const newWorldData = (worldName: string, hasBehaviorPacks = () => false): State<WorldData> => ({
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
    respawnRadius: 10,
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
    experiment('floatingGardens', 'islandsThatDriftWithTheWind', GAMEPLAY),
    experiment('longWinter', 'snowThatStaysUntilSpring', GAMEPLAY),
    experiment('softerLight', 'shadowsWithoutHardEdges', GRAPHICS),
    experiment('scriptsForPacks', 'packsMayRunScripts', ADD_ON_CREATORS),
    experiment('oldCameras', 'theCamerasOfEarlierVersions', ADD_ON_CREATORS, true),
  ],
  // One reason is enough: fresh settings give false, and switching to creative mode or enabling a
  // single experiment gives true. hasBehaviorPacks is a function so that packs are asked about at
  // each read, not once at creation.
  get achievementsDisabled() {
    return (
      this.general.gameMode === GameMode.CREATIVE ||
      this.advanced.useFlatWorld ||
      this.cheats.cheatsEnabled ||
      this.multiplayer.playerPermissions === PlayerPermissionLevel.OPERATOR ||
      this.betaFeatures.some(({ isEnabled }) => isEnabled) ||
      hasBehaviorPacks() ||
      this.isUsingTemplate ||
      this.achievementsPermanentlyDisabled
    );
  },
  achievementsPermanentlyDisabled: false,
  isUsingTemplate: false,
  isLockedTemplate: false,
});

/** Settings as they were written down, with the rules of new ones. */
export function readWorldData(text: string): State<WorldData> {
  // JSON.stringify writes the getter's result as a plain value. It must be taken out here, since
  // assigning to a property that has a getter but no setter throws.
  const { achievementsDisabled, ...stored } = JSON.parse(text) as WorldData;
  // The copy is shallow: a group missing from the text keeps its defaults, but a stored group
  // replaces the fresh one whole, so a single setting missing inside it stays undefined. Keys keep
  // the order of the fresh object, whatever their order in the text, and comparisons of the JSON
  // text count on that.
  return Object.assign(newWorldData(''), stored);
}
