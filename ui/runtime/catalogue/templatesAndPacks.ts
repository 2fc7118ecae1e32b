import { sharedFacet } from '../facets/sharedFacets';
import type { TaskState } from './enums';

export enum PackType {
  None = 0,
  World = 1,
  WorldTemplate = 2,
  Resource = 3,
  Behavior = 4,
  Skin = 5,
  ItemCollection = 6,
}

/** What is wrong with a pack, and the answer of its activation or deactivation. */
export enum PackErrorCode {
  InvalidContentType = 0,
  InvalidPackId = 1,
  InvalidWorldId = 2,
  ContentTierIncompatible = 3,
  ContentTierIncompatibleMemory = 4,
  ContentTierIncompatibleRayTracing = 5,
  PackDataWarning = 6,
  PackDependencyWarning = 7,
  PackSelectErrorNoStore = 8,
  PackSelectErrorRequiredDependency = 9,
  NoPackAccess = 10,
  NeedToDownloadPack = 12,
  UnsupportedFileFormat = 13,
  IncompletePack = 14,
  // From here to UnsupportedFormatVersion the manifest of the pack cannot be read.
  NoManifest = 15,
  MissingProperty = 16,
  WrongTypeProperty = 17,
  EmptyProperty = 18,
  InvalidProperty = 19,
  MalformedPropertyUUID = 20,
  MalformedPropertyVERSION = 21,
  DuplicateUUID = 22,
  InvalidJSON = 23,
  MissingModules = 24,
  MultipleModules = 25,
  UnsupportedFormatVersion = 26,
  VersionTooHigh = 27,
  VersionTooLow = 28,
  InitializationTimeout = 29,
  UnexpectedError = 30,
}

export interface Pack {
  readonly id: string;
  readonly contentId: string;
  readonly name: string;
  readonly creator: string;
  readonly description: string;
  /** Display text. */
  readonly size: string;
  readonly image?: string | null;
  readonly isMarketplaceItem: boolean;
  readonly isPlatformLocked: boolean;
  readonly hasSettings: boolean;
  readonly error?: PackErrorCode | null;
  readonly deactivated?: boolean | null;
}

/** The packs of one world; active packs in order of priority. */
export interface WorldPacks {
  /** The stored world; a world that is being created has no id yet. */
  readonly id?: string;
  readonly activeTexturePacks: readonly Pack[];
  readonly availableTexturePacks: readonly Pack[];
  readonly activeBehaviorPacks: readonly Pack[];
  readonly availableBehaviorPacks: readonly Pack[];
  /** Packs that come with a subscription. */
  readonly velkorsTexturePacks: readonly Pack[];
  /** Packs that the player set for every world. */
  readonly globalTexturePacks: readonly Pack[];
  readonly velkorsPlusSupported: boolean;
}

export enum PackDownloadStatus {
  Idle = 0,
  Downloading = 1,
  Importing = 2,
  Completed = 3,
}

export enum PackDownloadError {
  HasPendingOrActiveImports = 0,
  VelkorsPlusEnded = 2,
  MissingDlcDependencies = 3,
  MissingDlcWorldTemplate = 4,
  NoInternet = 5,
  HasPerformanceIssues = 6,
  NotEnoughDiskSpace = 7,
  WifiRequiredYetNotAccessible = 8,
  MissingRequiredWorldTemplateRequestUserApproval = 9,
  InvalidPack = 10,
  InvalidWorld = 11,
  InitializationTimeout = 12,
  UnexpectedError = 13,
}

/** No error means success. */
type PackAnswer = PackErrorCode | null | undefined;

/** The packs of the stored world that is open for editing. */
export interface WorldPackagesData {
  readonly worldPacksData: WorldPacks;
  readonly isInitialized: boolean;
  readonly isReadyForDownload: boolean;
  readonly packDownloadTaskState: TaskState;
  readonly packDownloadStatus: PackDownloadStatus;
  /** From 0 to 1. */
  readonly packDownloadProgress: number;
  readonly packDownloadName: string;
  readonly packDownloadError?: PackDownloadError | null;
  readonly packDownloadErrorData: {
    readonly packTitles: readonly string[];
    /** Display text. */
    readonly storageSpaceNeeded: string;
  };
  readonly lastConsultedPackSizesTaskState: TaskState;
  /** Display text of the total size. */
  readonly lastConsultedPackSizes: string;
  /** Present when the sizes could not be found out. */
  readonly lastConsultedPackSizesError?: unknown;
  loadPacksData(worldId: string): void;
  downloadPacks(worldId: string, packIds: readonly string[]): void;
  /** Stops a download, or dismisses a finished one. */
  cancelPackDownload(): void;
  getPackSizes(packIds: readonly string[], worldId: string): void;
  getPackSizesReset(): void;
  activatePack(worldId: string, packId: string, type: PackType, flag: boolean): PackAnswer;
  deactivatePack(worldId: string, packId: string, type: PackType, flag: boolean): PackAnswer;
  /** Goes on after the player has confirmed the warning that an activation answered. */
  continuePackActivation(worldId: string): PackAnswer;
  continuePackDeactivation(worldId: string): PackAnswer;
  changePackPriority(
    worldId: string,
    packId: string,
    type: PackType,
    draggedIndex: number,
    targetIndex: number,
  ): void;
}
export const worldPackagesFacet = sharedFacet<WorldPackagesData>('zodired.worldPackages');

export enum ResourcePacksStatus {
  Idle = 0,
  CheckingResourcePacks = 1,
  StartDownload = 2,
  DownloadingResourcePacks = 3,
  ActivateDownloadedPack = 4,
  WaitingForPrompt = 5,
}

export enum PromptButtonVariant {
  Primary = 0,
  Secondary = 1,
}

export interface PromptAction {
  readonly id: string;
  readonly label: string;
  readonly variant: PromptButtonVariant;
}

/** The packs of the world that is being created. */
export interface ResourcePacksData extends WorldPacks {
  readonly status: ResourcePacksStatus;
  readonly resourcePackToDownload?: { readonly title: string } | null;
  /** Both from 0 to 1. */
  readonly downloadProgress: number;
  readonly importProgress: number;
  /** The pack that the game activated last, until the page has told the player. */
  readonly lastActivatedPackId?: string | null;
  readonly worldTemplateId: string;
  /** A question from the game. */
  readonly prompt: {
    readonly active: boolean;
    readonly title: string;
    readonly body: string;
    readonly actions: readonly PromptAction[];
    handleAction(id: string): void;
  };
  activate(packId: string, flag: boolean): void;
  deactivate(packId: string): void;
  changePackPriority(packId: string, draggedIndex: number, targetIndex: number): void;
  showSettings(packId: string): void;
  cancelDownload(): void;
  clearLastActivatedPackId(): void;
}
export const resourcePacksFacet = sharedFacet<ResourcePacksData>('zodired.resourcePacks');

export enum StoreCatalogCategory {
  SkinPack = 0,
  ResourcePack = 1,
  MashUp = 2,
  Velkors = 3,
  WorldTemplate = 4,
  ServerConsumable = 5,
  ServerDurable = 6,
  OfferCollection = 7,
  Bundle = 8,
  Persona = 9,
  CoinOffer = 10,
  CoinBundle = 11,
  Addon = 12,
  _Count = 13,
  _Unknown = 14,
}

export interface StoreWorldTemplate {
  /** The store item. */
  readonly id: string;
  readonly packId: string;
  readonly name: string;
  readonly creator: string;
  readonly thumbnailPath: string;
  readonly ratingData: {
    readonly averageRating?: number | null;
    readonly totalRatingsCount?: number | null;
  };
  readonly storeCatalogCategory: StoreCatalogCategory;
  readonly isInstalled: boolean;
  readonly isUpdateAvailable: boolean;
}

export interface StorePage {
  readonly title: string;
  readonly pageId: string;
}

export interface TemplateOffersData {
  readonly refreshTaskState: TaskState;
  refreshOffers(): void;
  clearRefreshTaskState(): void;
}

export interface TrovecardWorldTemplateListData extends TemplateOffersData {
  readonly trovecardWorldTemplates: readonly StoreWorldTemplate[];
  readonly seeMoreTrovecardRouteData: StorePage;
}
export const trovecardWorldTemplateListFacet = sharedFacet<TrovecardWorldTemplateListData>(
  'zodired.trovecardWorldTemplateList',
);

export interface FeaturedWorldTemplateListData extends TemplateOffersData {
  readonly featuredWorldTemplates: readonly StoreWorldTemplate[];
  readonly seeMoreFeaturedRouteData: StorePage;
}
export const featuredWorldTemplateListFacet = sharedFacet<FeaturedWorldTemplateListData>(
  'zodired.featuredWorldTemplateList',
);

export interface OwnedWorldTemplate {
  readonly thumbnailPath: string;
  readonly canBeRated: boolean;
  readonly ownedWorldTemplateData: {
    readonly name: string;
    readonly creator: string;
    /** The pack of the template. */
    readonly localId: string;
    /** The store item. */
    readonly marketplaceId: string;
    readonly isInstalled: boolean;
    /** Bought, not imported. */
    readonly isPremium: boolean;
    readonly isLocked: boolean;
  };
}

export interface OwnedWorldTemplateListData {
  readonly ownedTemplateWorldList: readonly OwnedWorldTemplate[];
}
export const ownedWorldTemplateListFacet = sharedFacet<OwnedWorldTemplateListData>(
  'zodired.ownedWorldTemplateList',
);

export enum TemplateDownloadStatus {
  Initialising = 0,
  Downloading = 1,
  Importing = 2,
  Success = 3,
  Fail = 4,
}

export enum TemplateImportFailure {
  UnknownFileType = 0,
  Duplicate = 1,
  MalformedZip = 2,
  Default = 3,
  Incompatible = 4,
  Cancelled = 5,
}

export enum TemplateDownloadFailure {
  AlreadyDownloaded = 0,
  DownloadAlreadyInProgress = 1,
  DownloadFailed = 2,
  CancelledByUser = 4,
  InsufficientStorage = 5,
}

export interface WorldTemplateOperationsData {
  readonly isTemplateScreenAvailable: boolean;
  readonly downloadingTaskState: TaskState;
  readonly downloadingStatus: TemplateDownloadStatus;
  /** From 0 to 1. */
  readonly downloadingProgressPercent: number;
  readonly downloadingProgressBytes: number;
  readonly downloadTotalBytes: number;
  readonly downloadingTaskResult?: TemplateDownloadFailure | null;
  readonly canDownloadBeCancelled: boolean;
  readonly importingTaskState: TaskState;
  readonly importingTaskResult?: TemplateImportFailure | null;
  downloadWorldTemplate(templateId: string): void;
  cancelDownload(): void;
  resetDownloadTask(): void;
  /** Imports a file that the player picks. */
  importWorldTemplate(): void;
  resetImportTask(): void;
}
export const worldTemplateOperationsFacet = sharedFacet<WorldTemplateOperationsData>(
  'zodired.worldTemplateOperations',
);

export interface MarketplaceSuggestionsData {
  /** The store page behind the button for more packs. */
  readonly getMorePacks?: StorePage | null;
}
export const marketplaceSuggestionsFacet = sharedFacet<MarketplaceSuggestionsData>(
  'zodired.marketplaceSuggestions',
);
