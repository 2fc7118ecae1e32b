import { sharedFacet } from '../facets/sharedFacets';

export interface ActiveLevelHardcoreModeData {
  readonly isHardcoreMode: boolean;
}
export const activeLevelHardcoreModeFacet = sharedFacet<ActiveLevelHardcoreModeData>(
  'zodired.gameplay.activeLevelHardcoreMode',
);

export interface ImmediateRespawnData {
  /** The rule of the world that skips the death screen. */
  readonly immediateRespawn: boolean;
}
export const immediateRespawnFacet = sharedFacet<ImmediateRespawnData>('zodired.gameplay.immediateRespawn');

export interface PlayerRespawnData {
  readonly isAlive: boolean;
  respawn(): void;
}
export const playerRespawnFacet = sharedFacet<PlayerRespawnData>('zodired.gameplay.playerRespawn');

export interface PlayerDeathInfoData {
  /** May hold formatting codes. */
  readonly deathInfo: string;
}
export const playerDeathInfoFacet = sharedFacet<PlayerDeathInfoData>('zodired.gameplay.playerDeathInfo');

export interface LeaveGameData {
  leaveGame(): void;
  leaveGameThenJoinFriendsWorld(serverId: string): void;
}
export const leaveGameFacet = sharedFacet<LeaveGameData>('zodired.gameplay.leaveGame');

export enum ChatAvailability {
  ChatScreenDisabled = 0,
  ChattingDisabled = 1,
  Normal = 2,
}

export interface BedtimeData {
  readonly sleepingPlayerCount: number;
  /** How many must sleep to skip the night. */
  readonly requiredSleepingPlayerCount: number;
  readonly remotePlayersCount: number;
  readonly isAbleToSleep: boolean;
  readonly canChangeSleepSettings: boolean;
  readonly chatAvailability: ChatAvailability;
  wakeUp(): void;
}
export const bedtimeFacet = sharedFacet<BedtimeData>('zodired.gameplay.bedtime');

export interface LocalPlayerWeatherLightningData {
  readonly isLightning: boolean;
}
export const localPlayerWeatherLightningFacet = sharedFacet<LocalPlayerWeatherLightningData>(
  'zodired.gameplay.localPlayerWeatherLightningFacet',
);

/** Value of the query "zodired.gameplay.furnace", which takes no parameters. */
export interface FurnaceProgressData {
  /** How much of the current fuel is left. */
  readonly litProgress: number;
  /** How far the current item is cooked. */
  readonly burnProgress: number;
}

export interface InGameData {
  /** A world is open behind the menus. */
  readonly isInGame: boolean;
  readonly isInMultiplayerSession: boolean;
  readonly isHosting: boolean;
}
export const inGameFacet = sharedFacet<InGameData>('zodired.inGame');

export interface LevelInfoData {
  readonly worldName: string;
  readonly isInitialized: boolean;
}
export const levelInfoFacet = sharedFacet<LevelInfoData>('zodired.levelInfo');
