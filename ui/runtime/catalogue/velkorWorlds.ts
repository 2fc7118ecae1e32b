/*
 * Types the state and calls through which the interface works on a Velkor's worlds: picking a
 * slot, uploading, editing, downloading a copy, creating a preview Velkor and pinning a server
 * build. No logic runs here beyond binding record types to names with `sharedFacet`. Requests go
 * out through void methods, and their outcome is read back from state fields, either in the same
 * record or, where an area is split, in the queries record beside the commands record.
 */
import { sharedFacet } from '../facets/sharedFacets';
import type { TaskState } from './enums';
import type { WorldData, WorldSummary } from './worldCreation';

export enum VelkorWorldFetchState {
  IDLE = 0,
  FETCHING_WORLD = 1,
  FAILED = 2,
  WORLD_AVAILABLE = 3,
}

/** The Velkor that the Velkor screens work on. */
export interface VelkorsWorldContextQueriesData {
  readonly state: VelkorWorldFetchState;
  readonly velkorId: string;
  readonly velkorName: string;
  readonly activeSlotIndex: number;
  readonly expired: boolean;
  readonly closed: boolean;
}
export const velkorsWorldContextQueriesFacet = sharedFacet<VelkorsWorldContextQueriesData>(
  'zodired.velkorsWorldContextQueries',
);

export interface VelkorsWorldContextCommandsData {
  fetchVelkorsWorld(velkorId: string): void;
  reset(): void;
}
export const velkorsWorldContextCommandsFacet = sharedFacet<VelkorsWorldContextCommandsData>(
  'zodired.velkorsWorldContextCommands',
);

/**
 * An empty slot is still an entry, so the length of the list does not count worlds. With ids 12,
 * -1 and -1 there are three slots and one world, and the id cannot tell the two empty ones apart.
 */
export interface VelkorSlot {
  /** -1 for an empty slot. */
  readonly id: number;
  readonly worldName: string;
  /** Empty for the default picture. */
  readonly slotImage: string;
}

/**
 * `getSelectedVelkorDetails` fills in the slots, with `isLoading` and
 * `didFailToQuerySelectedVelkorDetails` for its course. `selectSlot` can then raise the
 * confirmation modal, and `confirm` leads to `isSlotSelected` or `didFailToActivateSlot`.
 */
export interface VelkorSlotsData {
  readonly velkorSlots: readonly VelkorSlot[];
  readonly selectedVelkorName: string;
  readonly isLoading: boolean;
  readonly didFailToQuerySelectedVelkorDetails: boolean;
  /** The game asks before it switches slots. */
  readonly isShowingConfirmationModal: boolean;
  readonly isSlotSelected: boolean;
  readonly didFailToActivateSlot: boolean;
  getSelectedVelkorDetails(velkorId: string): void;
  selectSlot(index: number): void;
  /**
   * Has no parameter, so it can only concern the slot already given to `selectSlot`.
   */
  confirm(): void;
  reset(): void;
}
export const velkorSlotsFacet = sharedFacet<VelkorSlotsData>('zodired.velkorSlots');

/**
 * The numbers do not rank progress: success is 1, while retrieving is 2 and failure is 3. Compare
 * with single members, since `result >= 1` would also accept a failure.
 */
export enum PreviewVelkorCreationResult {
  CreatingPreviewVelkor = 0,
  SuccessfullyCreatedPreviewVelkor = 1,
  RetrievingCreatedPreviewVelkor = 2,
  FailedToCreatePreviewVelkor = 3,
}

/** Making a Velkor of a pre-release version from a subscription. */
export interface CreatePreviewVelkorData {
  /**
   * Read this before the result: the result enum has no idle member, and its 0 already means that
   * creation is under way.
   */
  readonly createPreviewVelkorFromSubscriptionTaskState: TaskState;
  /** The current step while the creation runs. */
  readonly createPreviewVelkorFromSubscriptionResult: PreviewVelkorCreationResult;
  createPreviewVelkorFromSubscriptionId(subscriptionId: string): void;
  /** Still answers after `reset`. */
  getCreatedPreviewVelkorId(): string;
  activateNewPreviewVelkor(worldFollows: boolean): void;
  reset(): void;
}
export const createPreviewVelkorFacet = sharedFacet<CreatePreviewVelkorData>(
  'zodired.createPreviewVelkorFacet',
);

/**
 * Here 0 is a real error. `if (error)` would take ActionAlreadyInProgress for success, so test
 * against null and undefined instead.
 */
export enum UploadWorldError {
  ActionAlreadyInProgress = 0,
  CannotSaveWorld = 1,
  InvalidWorldId = 2,
  Generic = 3,
  TooManyVelkors = 4,
  InvalidVelkorName = 5,
  InvalidResponse = 6,
  CrossPlatformRestricted = 7,
  UnknownError = 8,
}

/**
 * After `uploadWorldToVelkor` the upload may pause with `choosePreviewVelkor` true and go on once
 * `setPreviewVelkorForUpload` has named one. The resulting id is a number, whereas the methods
 * here that take a Velkor id want strings, so 42 has to become '42' first.
 */
export interface VelkorWorldUploaderData {
  readonly uploadWorldToVelkorTaskState: TaskState;
  readonly uploadWorldToVelkorError?: UploadWorldError | null;
  /** The Velkor that received the world. */
  readonly uploadedVelkorWorldId: number;
  /** The upload waits until the player has chosen a preview Velkor. */
  readonly choosePreviewVelkor: boolean;
  uploadWorldToVelkor(worldId: string): void;
  setPreviewVelkorForUpload(velkorId: string): void;
  clearUploadWorldToVelkorTaskState(): void;
}
export const velkorWorldUploaderFacet = sharedFacet<VelkorWorldUploaderData>(
  'zodired.VelkorWorldUploaderFacet',
);

/**
 * Meaningful only together with the status: Posting (3) with Done (2) is a finished save, Fetching
 * (2) with Done (2) a finished load. A screen that closes on Done alone would also close after
 * loading.
 */
export enum VelkorWorldEditorState {
  Unknown = 0,
  Idle = 1,
  Fetching = 2,
  Posting = 3,
  Resetting = 4,
  Replacing = 5,
}

/** How far the work that `VelkorWorldEditorState` names has come. */
export enum VelkorWorldEditorStateStatus {
  NoAction = 0,
  InProgress = 1,
  Done = 2,
  GenericError = 3,
}

export interface WorldVelkorEditorQueriesData {
  readonly velkorWorldData: WorldData;
  readonly velkorWorldHasBeenModified: boolean;
  readonly velkorWorldEditorState: VelkorWorldEditorState;
  readonly velkorWorldEditorStateStatus: VelkorWorldEditorStateStatus;
  /** World details and game rules come from their own facets, not from `velkorWorldData`. */
  readonly useVelkorsWorldBackend: boolean;
}
export const worldVelkorEditorQueriesFacet = sharedFacet<WorldVelkorEditorQueriesData>(
  'zodired.worldVelkorEditorQueries',
);

/** What the game does after a successful save. */
export enum SaveVelkorWorldExitAction {
  None = 0,
  ExitToMenu = 1,
  ExitToJoinGame = 2,
  DownloadWorld = 3,
  ReOpenWorld = 4,
}

export interface WorldVelkorEditorCommandsData {
  /**
   * Passes no world data, only the Velkor and what follows, so edits must have reached the game
   * before this call.
   */
  saveVelkorWorld(velkorId: string, exitAction: SaveVelkorWorldExitAction): void;
  resetVelkorWorld(velkorId: string): void;
  clearVelkorWorldEditorState(): void;
  setUseVelkorWorldBackend(isUsed: boolean): void;
}
export const worldVelkorEditorCommandsFacet = sharedFacet<WorldVelkorEditorCommandsData>(
  'zodired.worldVelkorEditorCommands',
);

/**
 * Readable half of the game rules; the setters sit in the commands record. Two pairs differ in
 * more than the prefix, `tntExplodes` with `setTNTExplodes` and `mobLoot` with `setMobsDropLoot`,
 * so setter names cannot be built from field names.
 */
export interface VelkorsWorldEditorGameRulesQueriesData {
  readonly showCoordinates: boolean;
  readonly showDaysPlayed: boolean;
  readonly recipesUnlock: boolean;
  readonly fireSpreads: boolean;
  readonly tntExplodes: boolean;
  readonly mobLoot: boolean;
  readonly naturalRegeneration: boolean;
  readonly tileDrops: boolean;
  readonly respawnBlocksExplode: boolean;
  readonly immediateRespawn: boolean;
  readonly respawnRadius: number;
  readonly sleepSkipNight: boolean;
  readonly sleepSkipNightPercent: number;
}
export const velkorsWorldEditorGameRulesQueriesFacet = sharedFacet<VelkorsWorldEditorGameRulesQueriesData>(
  'zodired.velkorsWorldEditorGameRulesQueries',
);

export interface VelkorsWorldEditorGameRulesCommandsData {
  setShowCoordinates(value: boolean): void;
  setShowDaysPlayed(value: boolean): void;
  setRecipesUnlock(value: boolean): void;
  setFireSpreads(value: boolean): void;
  setTNTExplodes(value: boolean): void;
  setMobsDropLoot(value: boolean): void;
  setNaturalRegeneration(value: boolean): void;
  setTileDrops(value: boolean): void;
  setRespawnBlocksExplode(value: boolean): void;
  setImmediateRespawn(value: boolean): void;
  setRespawnRadius(value: number): void;
  setSleepSkipNight(value: boolean): void;
  setSleepSkipNightPercent(value: number): void;
}
export const velkorsWorldEditorGameRulesCommandsFacet = sharedFacet<VelkorsWorldEditorGameRulesCommandsData>(
  'zodired.velkorsWorldEditorGameRulesCommands',
);

export interface VelkorsWorldEditorWorldDetailsQueriesData {
  readonly useFlatWorld: boolean;
  /**
   * Not narrowed by `useFlatWorld`: even when that is true, the type still allows null or a
   * missing value here.
   */
  readonly flatWorldPreset?: string | null;
  readonly startWithMap: boolean;
  readonly bonusChest: boolean;
}
export const velkorsWorldEditorWorldDetailsQueriesFacet =
  sharedFacet<VelkorsWorldEditorWorldDetailsQueriesData>('zodired.velkorsWorldEditorWorldDetailsQueries');

export enum VelkorBackupsState {
  Unknown = 0,
  Idle = 1,
  Fetching = 2,
  DownloadChecking = 3,
  DownloadError = 4,
}

export interface VelkorBackupsQueriesData {
  readonly velkorBackupsState: VelkorBackupsState;
  readonly velkorWorldSummary?: WorldSummary | null;
}
export const velkorBackupsQueriesFacet = sharedFacet<VelkorBackupsQueriesData>(
  'zodired.velkorBackupsQueries',
);

export interface VelkorBackupsCommandsData {
  fetchBackups(velkorId: string): void;
  /** Makes a local copy of the world. */
  downloadVelkorWorld(velkorId: string, velkorName: string, slotIndex: number): void;
  clearVelkorBackupsState(): void;
}
export const velkorBackupsCommandsFacet = sharedFacet<VelkorBackupsCommandsData>(
  'zodired.velkorBackupsCommands',
);

/**
 * The zero value is Protocol, not All. A fallback such as `option || CommitFilterOption.All` would
 * turn Protocol (0) into All (1); use `??` for a missing option.
 */
export enum CommitFilterOption {
  Protocol = 0,
  All = 1,
  Main = 2,
}

export enum CommitPickerState {
  Idle = 0,
  FetchingVelkorsConfig = 1,
  FetchError = 2,
  SelectingCommit = 3,
  SelectError = 4,
}

/** A build of the server. */
export interface VelkorCommit {
  /** Empty for no build. */
  readonly reference: string;
  readonly branch: string;
  readonly protocol: string;
  readonly releaseDateString: string;
}

/** The developer tool that pins a Velkor to a server build. */
export interface VelkorsCommitQueriesData {
  readonly state: CommitPickerState;
  /** The current page of the commits that match search and filter. */
  readonly loadedCommits: readonly VelkorCommit[];
  readonly commitsPageLength: number;
  /**
   * Needed to page through the commits. With 45 commits and a page length of 20 the slices are 0
   * to 20, 20 to 40 and 40 to 45, the end excluded.
   */
  readonly totalNumberCommits: number;
  /**
   * Present even when there is no build; an empty `reference` then marks it, so a null check does
   * not find that case.
   */
  readonly selectedCommit: VelkorCommit;
  /** The build of this game. */
  readonly clientCommit: VelkorCommit;
  /** The server build that matches this game. */
  readonly matchingCommit: VelkorCommit;
}
export const velkorsCommitQueriesFacet = sharedFacet<VelkorsCommitQueriesData>(
  'dev.velkorsCommitQueriesFacet',
);

export interface VelkorsCommitCommandsData {
  loadVelkorsConfigInfo(velkorId: string): void;
  /** The end is excluded. */
  loadCommitsSlice(start: number, end: number): void;
  /**
   * Changes which commits match, so slice bounds worked out for the previous text may no longer
   * fit.
   */
  searchCommits(text: string): void;
  setFilterOption(option: CommitFilterOption): void;
  selectCommit(reference: string): void;
  clearSelectError(): void;
}
export const velkorsCommitCommandsFacet = sharedFacet<VelkorsCommitCommandsData>(
  'dev.velkorsCommitCommandsFacet',
);
