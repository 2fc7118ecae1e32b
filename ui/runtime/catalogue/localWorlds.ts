/*
 * Types the data and commands for the player's own worlds and creates the shared facets through
 * which they are reached. The list facet supplies world ids, and the commands that start, sync,
 * copy, export or delete a world take such an id. These commands return nothing; where an
 * operation reports progress or an outcome, it does so in state and result fields of the same
 * record, next to a method that clears them. Apart from enum values and facet names there is no
 * logic here, so the work itself happens behind the facets.
 */
import { sharedFacet } from '../facets/sharedFacets';
import type { GameMode, OperationState, TaskState } from './enums';
import type { GameVersion } from './gameOptions';

/** A long operation that is a record of its own: `run` starts it, `clear` makes it idle again. */
export interface RunAndClear<Result, Arguments extends readonly unknown[] = []> {
  readonly state: OperationState;
  readonly progress?: number | null;
  /**
   * Test for null or undefined, not for a falsy value: a result may be an enum whose success
   * member is 0, such as ImportWorldResult.Success.
   */
  readonly result?: Result | null;
  /**
   * The tuple becomes the parameter list: with the default, importWorld.run() takes nothing, while
   * [worldId: string] makes it backupThenStartLocalWorld.run(worldId). It returns nothing, so the
   * outcome has to be read from the fields above.
   */
  run(...args: Arguments): void;
  clear(): void;
}

export interface LocalWorld {
  readonly id: string;
  readonly name: string;
  readonly gameMode: GameMode;
  readonly isHardcore: boolean;
  readonly isExperimental: boolean;
  readonly playerHasDied: boolean;
  readonly isMultiplayerEnabled: boolean;
  readonly previewImgPath: string;
  /** The world has to be fetched from cloud storage before it is edited or played. */
  readonly requiresCloudSync: boolean;
  /** Display text. */
  readonly fileSize?: string | null;
  /** Seconds since 1970; below 1 when unknown. */
  readonly lastSaved: number;
  /** The version that saved the world last. */
  readonly gameVersion: GameVersion;
  readonly templateVersion: GameVersion;
  readonly isTemplateCompatibleWithAnyVersion: boolean;
}

export interface LocalWorldListData {
  readonly localWorlds: readonly LocalWorld[];
  readonly otherStorageTypeHasWorlds: boolean;
}
export const localWorldListFacet = sharedFacet<LocalWorldListData>('zodired.localWorldList');

export enum DuplicateWorldError {
  Ok = 0,
  IncorrectWorldId = 1,
  InsufficientDiskSpace = 2,
  UnknownError = 3,
}

/** Bit flags of an export. */
export enum ClearPlayerDataFlags {
  /**
   * In binary, -1 has all bits set, so it contains the other flags: -1 & 4 gives 4. Single flags
   * are joined with |, for example 2 | 4 is 6.
   */
  All = -1,
  None = 0,
  ClearPlayerData = 2,
  ForceHardcoreMode = 4,
}

/**
 * Not interchangeable with ImportWorldResult although the two look alike: 7 is ZipDepthError here
 * but UnsupportedPlatform there. The numbers also skip 4, so they can't serve as positions in a
 * list.
 */
export enum ExportWorldResult {
  Ok = 0,
  IncorrectWorldId = 1,
  NoFile = 2,
  ZipError = 3,
  EditionMismatch = 5,
  EditorMismatch = 6,
  ZipDepthError = 7,
  UnknownError = 8,
  Cancelled = 9,
}

export enum LocalUserInclusion {
  SkipLocalUser = 0,
  IncludeLocalUser = 1,
}

export enum ExportWorldStatus {
  Idle = 0,
  Setup = 1,
  SelectingFileDestination = 2,
  Exporting = 3,
}

/** Last segment of the export route. */
export enum ExportWorldType {
  Template = 'template',
  Regular = 'regular',
}

/**
 * The only member is 0, which is falsy, so a plain truth test can't tell this error from an absent
 * one.
 */
export enum WorldDatabaseError {
  FailedToOpenDatabase = 0,
}

export enum LevelCheckResult {
  Ok = 0,
  InvalidLevel = 1,
}

/**
 * State is kept for each kind of operation, not for each world, and no field names the world
 * concerned. A caller that shows progress or an error must remember which id it passed.
 */
export interface WorldOperationsData {
  readonly duplicateWorldTaskState: TaskState;
  readonly duplicateWorldError?: DuplicateWorldError | null;
  readonly exportWorldStatus: ExportWorldStatus;
  readonly exportWorldResult?: ExportWorldResult | null;
  /**
   * No result field goes with this state or with clearPlayerDataTaskState, so the TaskState is all
   * that tells how those two operations went.
   */
  readonly makeWorldInfiniteState: TaskState;
  /** From 0 to 1. */
  readonly makeWorldInfiniteProgress: number;
  readonly clearPlayerDataTaskState: TaskState;
  startDuplicateWorld(worldId: string): void;
  clearDuplicateWorldTaskState(): void;
  deleteWorld(worldId: string): void;
  exportWorld(worldId: string, flags: ClearPlayerDataFlags): void;
  /**
   * Shares exportWorldStatus and exportWorldResult with exportWorld; neither field tells which of
   * the two was started.
   */
  exportWorldAsTemplate(worldId: string, flags: ClearPlayerDataFlags): void;
  clearExportWorldResult(): void;
  makeWorldInfinite(worldId: string): void;
  clearMakeWorldInfiniteState(): void;
  clearPlayerData(localUser: LocalUserInclusion, worldId: string): void;
  resetClearPlayerData(): void;
  resetWorldIconToDefault(worldId: string): void;
  saveScreenshotAsWorldIcon(worldId: string, filePath: string, screenshotId: string): void;
}
export const worldOperationsFacet = sharedFacet<WorldOperationsData>('zodired.worldOperations');

export enum StartWorldResult {
  Ok = 0,
  WorldNotInLevelList = 1,
  StartupAlreadyInProgress = 2,
  GameServerStarterNotReady = 3,
  MissingDependencies = 4,
  DlcPendingImports = 6,
  UnknownError = 8,
  WorldSavedInNewerVersion = 9,
}

export enum BackupResult {
  Ok = 0,
  IncorrectWorldId = 1,
  InsufficientDiskSpace = 2,
  UnknownError = 3,
}

export interface WorldStartupData {
  readonly startLocalWorldTaskState: TaskState;
  readonly startLocalWorldResult?: StartWorldResult | null;
  /** What has to be downloaded before the world can start. */
  readonly missingPacksToStart: readonly { readonly id: string; readonly name: string }[];
  /** Empty when no template is missing. */
  readonly missingTemplateToStart: string;
  /**
   * The result is an object around an optional code, so either level can be empty and both need a
   * check before the code is read. BackupResult describes only the copying; reasons why a start
   * fails are in StartWorldResult.
   */
  readonly backupThenStartLocalWorld: RunAndClear<
    { readonly backupResult?: BackupResult | null },
    [worldId: string]
  >;
  startLocalWorld(worldId: string): void;
  clearStartLocalWorldResult(): void;
}
export const worldStartupFacet = sharedFacet<WorldStartupData>('zodired.worldStartup');

export enum CloudSyncResult {
  Ok = 0,
  Unsupported = 1,
  WorldNotCloudStored = 2,
  UnableToGetManifest = 3,
  UnableToSyncWorld = 4,
}

export interface WorldCloudSyncData {
  readonly syncWorldTaskState: TaskState;
  syncWorld(worldId: string): void;
  clearSyncWorldTaskState(): void;
}
export const worldCloudSyncFacet = sharedFacet<WorldCloudSyncData>('zodired.worldCloudSyncFacet');

export enum ImportWorldResult {
  Success = 0,
  FailureUnknown = 1,
  FailureNoFile = 2,
  FailureZipError = 3,
  FailureEditionMismatch = 5,
  FailureEditorMismatch = 6,
  UnsupportedPlatform = 7,
  AlreadyInProgress = 8,
  InterruptedByUser = 9,
}

export interface WorldTransferData {
  readonly importWorld: RunAndClear<ImportWorldResult>;
}
export const worldTransferFacet = sharedFacet<WorldTransferData>('zodired.worldTransfer');

/** The developer tool that imports every world of a folder. */
export interface DebugWorldTransferData {
  readonly importIsSupported: boolean;
  readonly importPath: string;
  readonly importInProgress: boolean;
  readonly importProgress?: number | null;
  readonly importResult?: ImportWorldResult | null;
  debugImportWorlds(): void;
  clearResult(): void;
}
