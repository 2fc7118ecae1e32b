/*
 * Declares the records through which the UI sees achievements, statistics, screenshots, new-player
 * choices and loading progress, and binds them to named shared facets. There are only types, enums
 * and facet definitions here, no logic. Record fields are readonly and the methods return nothing,
 * so a caller asks for a load or a change through a method and learns the outcome from the fields
 * of the facet.
 */
import { sharedFacet } from '../facets/sharedFacets';

export enum AchievementsStatus {
  LOADING = 0,
  LOADED = 1,
}

/** Whether the player has put an achievement on or off the list of those in progress. */
export enum AchievementTracking {
  /**
   * The state without a choice by the player, kept apart from Untracked. Untracked is 2 and so
   * truthy: compare with Tracked instead of testing truthiness.
   */
  None = 0,
  Tracked = 1,
  Untracked = 2,
}

export interface Achievement {
  /**
   * The key that `achievementByIdSelector` compares. An id taken from a category list has to be
   * matched against `platformIndependentId` instead.
   */
  readonly id: string;
  /** The id in the lists of the categories. */
  readonly platformIndependentId: string;
  readonly name: string;
  readonly description: string;
  readonly image?: string | null;
  readonly isLocked: boolean;
  /** From 0 to 1. */
  readonly progress: number;
  readonly progressTarget: number;
  /** Points. */
  readonly renown: number;
  /** 0 while locked. */
  readonly dateUnlocked: number;
  readonly trackedByUser: AchievementTracking;
  readonly suggestedOrder: number;
  readonly hasReward: boolean;
  readonly isRewardOwned: boolean;
  readonly rewardId?: string | null;
  readonly rewardName?: string | null;
  readonly rewardImage?: string | null;
}

interface AchievementProgress {
  /**
   * Check this before using `data`: that field is not optional, so its type looks the same while
   * the status is still LOADING.
   */
  readonly status: AchievementsStatus;
  readonly data: {
    readonly achievements: readonly Achievement[];
    readonly achievementsUnlocked: number;
    readonly maxAchievements: number;
    readonly currentRenown: number;
    readonly maxRenown: number;
  };
}

export interface AchievementsData extends AchievementProgress {
  /**
   * The boolean has no value for `AchievementTracking.None`, so this call cannot ask for a return
   * to the state without a choice.
   */
  setTrackedStatus(achievementId: string, isTracked: boolean): void;
}
export const achievementsFacet = sharedFacet<AchievementsData>('zodired.achievements');

/** The achievements of another player. */
export interface PlayerAchievementsData extends AchievementProgress {
  /**
   * The record has room for one player and no field that tells whose data it holds, so a caller
   * has to remember the id it asked for.
   */
  load(zuid: string): void;
}
export const playerAchievementsFacet = sharedFacet<PlayerAchievementsData>('zodired.playerAchievements');

export interface AchievementCategory {
  readonly id: string;
  /** Platform-independent ids. */
  readonly achievements: readonly string[];
}

export interface AchievementCategoriesData {
  readonly standardCategoryData: readonly AchievementCategory[];
  /** One category for each content release. */
  readonly releaseCategoryData: readonly AchievementCategory[];
}
export const achievementCategoriesFacet = sharedFacet<AchievementCategoriesData>(
  'zodired.achievementCategories',
);

/**
 * `PlayerStatistic.name` holds the string values at runtime, and these differ from the member
 * names: HoursPlayed is 'MinutesPlayed'. Compare with the enum member, not with a string made from
 * its name.
 */
export enum StatisticName {
  HoursPlayed = 'MinutesPlayed',
  BlocksBroken = 'BlocksBrokenTotal',
  MonstersKilled = 'MobKilled.IsMonster.1',
  DistanceTraveled = 'DistanceTravelled',
}

export enum StatisticIcon {
  Clock = 0,
  Boots = 1,
  Pickaxe = 2,
  Sword = 3,
}

/** A statistic of the loaded player beside the same one of the signed-in user. */
export interface PlayerStatistic {
  readonly name: StatisticName;
  readonly label: string;
  readonly icon: StatisticIcon;
  /**
   * Compare this with `currentUserValueRaw`. The display and narration fields are strings, and as
   * strings '9' sorts after '10'.
   */
  readonly valueRaw: number;
  readonly valueDisplay: string;
  readonly valueNarration: string;
  readonly currentUserValueRaw: number;
  readonly currentUserValueDisplay: string;
  readonly currentUserValueNarration: string;
}

export interface PlayerStatisticsData {
  readonly loaded: boolean;
  readonly data: readonly PlayerStatistic[];
  load(zuid: string): void;
}
export const playerStatisticsFacet = sharedFacet<PlayerStatisticsData>('zodired.playerStatistics');

export enum GalleryLoadError {
  None = 0,
  HttpError = 1,
}

export interface Screenshot {
  readonly id: string;
  readonly filePath: string;
  readonly thumbnail: string;
  /** The full picture; may be empty until it has loaded. */
  readonly image: string;
  /** The full picture is loading. */
  readonly loadingImage: boolean;
  /** Later captures have larger numbers. */
  readonly captureTime: number;
  readonly captureTimeLabel: string;
  readonly lastModifiedTime: number;
  readonly featured: boolean;
  readonly showcased: boolean;
}

interface Gallery {
  readonly screenshots: readonly Screenshot[];
  /**
   * Has a loading flag of its own, apart from the list, so do not rely on it being equal to
   * `screenshots.length` at every moment.
   */
  readonly count: number;
  readonly isLoadingCount: boolean;
  readonly maxScreenshots: number;
  /** Picture address; empty when no screenshot is featured. */
  readonly featuredScreenshot: string;
  readonly isLoadingFeaturedScreenshot: boolean;
}

export interface ScreenshotGalleryData extends Gallery {
  readonly undownloadedCount: number;
  readonly isLoadGalleryInProgress: boolean;
  /**
   * Loading, changing the showcase and deleting each keep their own error with their own call to
   * clear it, so clearing one leaves the others to be handled. None is 0, so a truthiness test
   * tells whether there is an error.
   */
  readonly loadGalleryError: GalleryLoadError;
  retryLoadGallery(): void;
  clearLoadGalleryError(): void;

  readonly isAddFeaturedImageInProgress: boolean;
  readonly isAddShowcasedImageInProgress: boolean;
  readonly modifyShowcaseGalleryError: GalleryLoadError;
  addScreenshotToShowcase(screenshotId: string, isFeatured: boolean): void;
  removeShowcasedScreenshot(screenshotId: string): void;
  clearModifyShowcaseGalleryError(): void;

  readonly deleteScreenshotsError: GalleryLoadError;
  deleteScreenshots(screenshotIds: readonly string[]): void;
  clearDeleteScreenshotsError(): void;
}
export const screenshotGalleryFacet = sharedFacet<ScreenshotGalleryData>('zodired.screenshotGallery');

/** What the player whose profile is open shows of their screenshots. */
export interface PlayerShowcasedGalleryData extends Gallery {
  readonly isLoadingScreenshots: boolean;
  /**
   * The count, the featured picture and the list are requested by separate calls for a player.
   * `loadShowcasedScreenshot` takes the id of a screenshot instead of a `zuid`.
   */
  loadCount(zuid: string): void;
  loadFeaturedScreenshot(zuid: string): void;
  loadGallery(zuid: string): void;
  loadShowcasedScreenshot(screenshotId: string): void;
}
export const playerShowcasedGalleryFacet = sharedFacet<PlayerShowcasedGalleryData>(
  'zodired.playerShowcasedGallery',
);

export interface SelectableCharacter {
  readonly id: string;
  readonly name: string;
}

/** What a new player chooses before the first world. */
export interface NewPlayerChoicesData {
  readonly selectableCharacters: readonly SelectableCharacter[];
  readonly selectedCharacterId: string;
  setSelectedCharacter(id: string): void;
  /**
   * Takes no id, so the choice has to be made with `setSelectedCharacter` first.
   */
  applySelectedCharacterSkin(): void;
  setIsCreative(isCreative: boolean): void;
}
export const newPlayerChoicesFacet = sharedFacet<NewPlayerChoicesData>('zodired.newPlayerChoices');

export interface ProgressTrackerData {
  /** From 0 to 1. */
  readonly progressPercentage: number;
  readonly progressMessage: string;
}
/**
 * `progressPercentage` is a fraction: 0.25 stands for 25 percent, so multiply by 100 before
 * showing it as a percentage.
 */
export const progressTrackerFacet = sharedFacet<ProgressTrackerData>('zodired.progressTracker');
