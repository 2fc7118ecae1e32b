/*
 * Holds the table of notices about worlds that the player may not see, and the function that picks
 * from it. Each entry pairs a condition with its texts, a role and the option that closes it; the
 * function drops closed entries first and then asks the condition. The four storage conditions
 * exclude one another, as do the three about older worlds, so at most two notices come out. They
 * keep the order of the table.
 */
import { isConsolePlatform } from '#kit/permissions/platforms';
import { Platform } from '#runtime/catalogue/deviceEnums';
import type { NotificationOptionsData } from '#runtime/catalogue/messages';
import { StorageType } from '#runtime/catalogue/runtimeServices';
import type { RoleName } from '#theme/tokens/vocabulary';

/** What decides where the player's worlds may be. */
export interface Whereabouts {
  platform: Platform;
  isAnyBeta: boolean;
  storageType: StorageType;
  /** In the storage that is used now. */
  hasWorlds: boolean;
  hasWorldsElsewhere: boolean;
}

interface MissingWorldsNotice {
  /**
   * Gets the options as well, for a notice that also depends on whether another one was closed.
   */
  applies(whereabouts: Whereabouts, options: NotificationOptionsData): boolean;
  /** Set for good when the player closes the notice. */
  option: keyof NotificationOptionsData;
  role: RoleName;
  /** Keys of its texts. */
  text: string;
  /**
   * Like the text, a key below the 'PlayScreen' scope; the banner puts the leading dot before it.
   */
  link: string;
  testId: string;
}

/**
 * Kept as a literal so that the role still fits RoleName when it is spread into the entries.
 */
const storage = { role: 'neutral100' } as const;
const changeStorage = { ...storage, link: 'storageBanner.changeStorageLink' };
const hasBoth = ({ hasWorlds, hasWorldsElsewhere }: Whereabouts) => hasWorlds && hasWorldsElsewhere;

/**
 * The three variants share one option, so closing one of them silences the other two as well.
 */
const olderWorlds = (variant: string): Omit<MissingWorldsNotice, 'applies' | 'testId'> => ({
  option: 'doNotShowOldWorldsWarning',
  role: 'informative',
  text: `outdatedOrRetailWorldsBanner.${variant}.text`,
  link: 'outdatedOrRetailWorldsBanner.link',
});

/** For worlds that a player might miss, since they are not where the game looks for them now. */
export const missingWorldsNotices: readonly MissingWorldsNotice[] = [
  {
    ...storage,
    // Doesn't look at hasWorlds: external storage in use and nothing elsewhere is enough, even for
    // a player without a world.
    applies: ({ storageType, hasWorldsElsewhere }) =>
      storageType === StorageType.EXTERNAL && !hasWorldsElsewhere,
    option: 'doNotShowUsingExternalStorageWarning',
    text: 'storageBanner.externalStorageWarningText',
    link: 'storageBanner.manageStorageLink',
    testId: 'worlds-using-alternative-storage',
  },
  {
    ...changeStorage,
    // Holds whichever storage is in use, as it just asks whether the worlds are in the other one.
    applies: ({ hasWorlds, hasWorldsElsewhere }) => !hasWorlds && hasWorldsElsewhere,
    option: 'doNotShowAlternativeStorageHasWorlds',
    text: 'storageBanner.changeStorageText',
    testId: 'worlds-only-on-alternative-storage-when-on-regular',
  },
  {
    ...changeStorage,
    applies: (whereabouts) => whereabouts.storageType === StorageType.APPDATA && hasBoth(whereabouts),
    option: 'doNotShowHiddenAlternativeStorageWorldsWarning',
    text: 'storageBanner.alternativeStorageWorldsHiddenText',
    testId: 'worlds-on-both-storages-using-regular-storage',
  },
  {
    ...changeStorage,
    // The entry above with the storages reversed, plus one more condition: if the player closed
    // that entry while on the regular storage, a change to external storage doesn't bring this one
    // up.
    applies: (whereabouts, { doNotShowHiddenAlternativeStorageWorldsWarning }) =>
      whereabouts.storageType === StorageType.EXTERNAL &&
      hasBoth(whereabouts) &&
      !doNotShowHiddenAlternativeStorageWorldsWarning,
    option: 'doNotShowHiddenLocalWorldsWarning',
    text: 'storageBanner.localWorldsHiddenText',
    testId: 'worlds-on-both-storages-using-alternative-storage',
  },
  {
    ...olderWorlds('retail'),
    applies: ({ platform, isAnyBeta }) => !isAnyBeta && isConsolePlatform(platform),
    testId: 'possibly-old-worlds-available-retail',
  },
  {
    ...olderWorlds('preview'),
    // PS5 counts as a console too, so without the last check a preview there would show this
    // notice together with the next one.
    applies: ({ platform, isAnyBeta }) =>
      isAnyBeta && isConsolePlatform(platform) && platform !== Platform.PS5,
    testId: 'possibly-retail-worlds-available-preview',
  },
  {
    ...olderWorlds('previewPS5'),
    applies: ({ platform, isAnyBeta }) => isAnyBeta && platform === Platform.PS5,
    testId: 'possibly-retail-and-old-worlds-available-preview',
  },
];

/** The notices that the player should see and hasn't closed. */
export const findMissingWorldsNotices = (whereabouts: Whereabouts, options: NotificationOptionsData) =>
  missingWorldsNotices.filter(({ applies, option }) => !options[option] && applies(whereabouts, options));
