/*
 * Builds the choices by which a tester puts the player in another situation, such as offline,
 * banned or without worlds. A table maps each circumstance to its choices, and each choice to the
 * records and members it changes; small helpers write the entries that recur. When the controls
 * are made, the present values of those members are read from the world and kept. Choosing then
 * writes the kept values and the changes of the choice over them. Circumstances that share a
 * member, such as `userPermissions` or the list of `velkors`, don't know of each other: the latest
 * choice decides its value.
 */
import { DenyReason, VelkorsListState } from '#runtime/catalogue/enums';
import type { FacetName, FacetValues } from '#runtime/catalogue/facetValues';
import type { LocalWorld } from '#runtime/catalogue/localWorlds';
import type { InboxMessage } from '#runtime/catalogue/messages';
import { ThirdPartyServersStatus } from '#runtime/catalogue/networkWorlds';
import { FriendsLoadingState } from '#runtime/catalogue/players';
import { AchievementsStatus, GalleryLoadError } from '#runtime/catalogue/progress';
import { MultiplayerService, StorageType } from '#runtime/catalogue/runtimeServices';
import { StoriesOptIn, type StoryPlayer } from '#runtime/catalogue/velkorStories';
import { VelkorCompatibility, VelkorsListError } from '#runtime/catalogue/velkors';
import type { Control } from './controls';
import { sampleWorlds } from './world/localWorlds/samples';
import { messageSamples } from './world/messages/samples';
import { friends } from './world/people';
import { members } from './world/velkorStories/samples';
import { velkorsWithoutWorld } from './world/velkors/samples';
import type { World } from './world/world';

/** What is different, by record. */
type Changes = { readonly [N in FacetName]?: Partial<FacetValues[N]> };

/**
 * This helper and its siblings wrap a partial record under its name, so that the compiler checks
 * the members against that record. Members that are left out keep the value they have in the
 * world.
 */
const device = (changes: Partial<FacetValues['core.deviceInformation']>): Changes => ({
  'core.deviceInformation': changes,
});
const account = (changes: Partial<FacetValues['zodired.userAccount']>): Changes => ({
  'zodired.userAccount': changes,
});
/**
 * Both loading states follow `zntLoadingState`, unless the caller names `platformLoadingState`,
 * which the later spread lets win. Use it only with a loading state: without one,
 * `platformLoadingState` would be written as undefined. That is why the choice with a thousand
 * friends names its record directly.
 */
const friendsList = (changes: Partial<FacetValues['zodired.friendsListFacet']>): Changes => ({
  'zodired.friendsListFacet': { platformLoadingState: changes.zntLoadingState, ...changes },
});
/**
 * The reasons are gathered into the list that a permission holds, so one denial can carry several.
 */
const denied = (...denyReasons: DenyReason[]) => ({ allowed: false, denyReasons });
/**
 * One object shared by the choices that grant a permission; an edit to it in place would reach
 * them all.
 */
const allowed = { allowed: true, denyReasons: [] };
/**
 * Names all three permissions although only one is denied, because a choice replaces
 * `userPermissions` as a whole: one left out here would be missing from the record. It gives the
 * bare members, not a finished change, so that a ban can put them in the same account record as
 * its own.
 */
const withoutMultiplayer = (reason: DenyReason) => ({
  userPermissions: { multiplayer: denied(reason), addFriends: allowed, viewProfiles: allowed },
});
const multiplayerDenied = (reason: DenyReason) => account(withoutMultiplayer(reason));
/**
 * A ban also denies multiplayer, so that the flag and the permissions of the account agree.
 */
const banned = (banExpiration: string) =>
  account({ isBanned: true, banExpiration, ...withoutMultiplayer(DenyReason.Brickmoor_Ban) });
/**
 * Counts from the moment this module loads, because the table below is built then, not from the
 * moment of the choice. 90 minutes add 5,400,000 ms; two days are 2 * 24 * 60 = 2880 minutes, or
 * 172,800,000 ms. The result is an ISO text in UTC.
 */
const inMinutes = (count: number) => new Date(Date.now() + count * 60_000).toISOString();
const store = (changes: Partial<FacetValues['zodired.offerRepository']>): Changes => ({
  'zodired.offerRepository': changes,
});
/**
 * The three flags are independent and are given together, so that none keeps its starting value:
 * the preview sets just `isAnyBeta`, the beta sets `isBetaBuild` as well, and the release clears
 * all three.
 */
const build = (isDevBuild: boolean, isBetaBuild: boolean, isAnyBeta: boolean): Changes => ({
  'zodired.buildSettings': { isDevBuild, isBetaBuild, isAnyBeta },
});
/**
 * The error is set along with the state that announces it. Compatibility stays good unless the
 * caller says otherwise, as the choice for testers does.
 */
const velkorsList = (error: VelkorsListError, compatibility = VelkorCompatibility.Compatible): Changes => ({
  'zodired.velkorsListFacet': { state: VelkorsListState.Error, error, compatibility },
});
const stories = (changes: Partial<FacetValues['zodired.velkorsStories.settings']>): Changes => ({
  'zodired.velkorsStories.settings': changes,
});
/**
 * Host and guest are both in a multiplayer session and differ only in `isHosting`.
 */
const inWorld = (isHosting: boolean): Changes => ({
  'zodired.inGame': { isInGame: true, isInMultiplayerSession: true, isHosting },
});

/**
 * Takes the place of the whole `data` member, so the totals have to be here beside the empty list.
 * The loading status lies outside `data` and stays as it is.
 */
const noAchievements = {
  achievements: [],
  achievementsUnlocked: 0,
  maxAchievements: 0,
  currentRenown: 0,
  maxRenown: 0,
};

/**
 * Made once, with a callback that does nothing, to fill the long inbox. Its entry 299 is the
 * sample at 299 % length under the instanceId `many299`, so that repeated samples still differ by
 * id. There must be at least one sample, or the entries would hold nothing but their id.
 */
const sampleMessages = messageSamples(() => {}).inboxMessages;

/** What can surround a player. The first of each list is how the stand-in begins. */
const circumstances: Readonly<Record<string, Readonly<Record<string, Changes>>>> = {
  Network: {
    online: {},
    offline: device({ isOnline: false }),
    'mobile data, which costs': device({ onlyCellularAvailable: true, showCellularDataFee: true }),
    'consoles side by side': device({ activeMultiplayerServiceIds: [MultiplayerService.AdHoc] }),
  },
  Storage: {
    enough: {},
    low: device({ isStorageLow: true, storageUsed: 60_800_000_000, storageAvailableSize: '3.2 GB' }),
    full: device({
      isStorageLow: true,
      isStorageFull: true,
      storageUsed: 64_000_000_000,
      storageAvailableSize: '0 B',
    }),
    'full, sizes unknown': device({ isStorageFull: true, supportsSizeQuery: false }),
    external: device({ storageType: StorageType.EXTERNAL }),
    'worlds in another place, too': {
      'zodired.localWorldList': { otherStorageTypeHasWorlds: true },
    },
  },
  Account: {
    complete: {},
    'without a subscription': account({ hasPremiumNetworkAccess: false }),
    'not signed in to the console': account({ isSignedInPlatformNetwork: false }),
    'only that of the console': account({ isLoggedInWithOrvantaAccount: false }),
    'signed out': account({ isLoggedInWithOrvantaAccount: false, isSignedInPlatformNetwork: false }),
    'signing in': account({ isLoggedInWithOrvantaAccount: false, isSignInInProgress: true }),
    banned: banned(''),
    'suspended for 90 minutes': banned(inMinutes(90)),
    'suspended for two days': banned(inMinutes(2 * 24 * 60)),
    'with a character that others can’t see': account({ hasValidCrossPlatformSkin: false }),
    'with the Trovecard': account({ isTrovecardSubscriptionActive: true }),
    'with a Velkor subscription': account({ isVelkorsPlusSubscriptionActive: true }),
  },
  'Playing with others': {
    allowed: {},
    'denied by the service': multiplayerDenied(DenyReason.ZellLive),
    'denied by parents': multiplayerDenied(DenyReason.ZellLive_Parental),
    'denied by PlayStation': multiplayerDenied(DenyReason.Platform_PlayStation),
    'denied by Nintendo': multiplayerDenied(DenyReason.Platform_NintendoSwitch),
    'allowed, but not to add friends': account({
      userPermissions: {
        multiplayer: allowed,
        addFriends: denied(DenyReason.ZellLive_Parental),
        viewProfiles: denied(DenyReason.ZellLive_Parental),
      },
    }),
    'allowed, but no stories': { 'zodired.privacyAndOnlineSafetyFacet': { getClubCheckResult: false } },
    'allowed, but not to share captures': {
      'zodired.privacyAndOnlineSafetyFacet': { getAllowCapturesResult: false },
    },
    'allowed, but others hide their profiles': {
      'zodired.playerPrivacy': { data: { viewTargetProfile: false } },
    },
    'allowed, but all that is written is profane': {
      'zodired.profanityFilter': { isProfanityInString: (text) => text !== '' },
    },
  },
  'Sharing with other apps': { possible: {}, impossible: { 'zodired.share': { isShareSupported: false } } },
  'In a world': { no: {}, 'as its host': inWorld(true), 'as a guest': inWorld(false) },
  Build: {
    development: {},
    release: build(false, false, false),
    preview: build(false, false, true),
    beta: build(false, true, true),
    'without templates': { 'zodired.worldTemplateOperations': { isTemplateScreenAvailable: false } },
    'without featured servers': {
      'zodired.thirdPartyWorldList': {
        thirdPartyWorlds: [],
        thirdPartyServersStatus: ThirdPartyServersStatus.Dov32DevBuildWarning,
      },
    },
  },
  Store: {
    'has all offers': {},
    'does not answer': store({
      isFinishedQueryingProductsAndPurchases: false,
      coreSubscriptionPrice: '',
      plusSubscriptionPrice: '',
    }),
    'has no prices': store({ coreSubscriptionPrice: '', plusSubscriptionPrice: '' }),
    'has no trial': store({ isVelkorsTrialOfferAvailable: false }),
    'has no Core left': { 'zodired.velkorsSubscriptionsData': { canBuyCoreVelkor: false } },
    'has no Plus left': { 'zodired.velkorsSubscriptionsData': { canBuyPlusVelkor: false } },
    'has no plan left': {
      'zodired.velkorsSubscriptionsData': { canBuyCoreVelkor: false, canBuyPlusVelkor: false },
    },
    'needs a newer game': { 'zodired.velkorsPurchaseQueries': { purchaseDisabledDueToStoreVersion: true } },
  },
  Velkors: {
    'are there': {},
    'are still loading': { 'zodired.velkorsListFacet': { state: VelkorsListState.Loading } },
    'have no world yet': { 'zodired.velkorsListFacet': { velkors: [] } },
    'are only one, without a world': {
      'zodired.velkorsListFacet': { velkors: [] },
      'zodired.unpairedVelkorsListFacet': { velkors: velkorsWithoutWorld.slice(0, 1) },
    },
    'are none': {
      'zodired.velkorsListFacet': { velkors: [] },
      'zodired.unpairedVelkorsListFacet': { velkors: [] },
    },
    'don’t answer': velkorsList(VelkorsListError.ServiceError),
    'were asked for too often': velkorsList(VelkorsListError.RateLimit),
    'are for others to test': {
      ...velkorsList(VelkorsListError.Compatibility, VelkorCompatibility.UserNotAllowed),
      'zodired.developerOptionsFacet': { isVelkorsPreproductionEnvironment: true },
    },
    'keep the player out': velkorsList(VelkorsListError.VelkorsBan),
    'keep the player out for a time': velkorsList(VelkorsListError.VelkorsSuspension),
  },
  Stories: {
    'with all that belongs to them': {},
    'without notifications': stories({ velkorNotificationsStatus: false }),
    'without a timeline': stories({ velkorTimelineStatus: false }),
    'with a timeline for everybody': stories({ timelineRequiredStatus: true }),
  },
  'Own part in the timeline': {
    shown: {},
    hidden: stories({ playerOptIn: StoriesOptIn.OptedOut }),
    'not chosen yet': stories({ playerOptIn: StoriesOptIn.None }),
  },
  Content: {
    'of every kind': {},
    'nothing yet': {
      'zodired.localWorldList': { localWorlds: [] },
      'zodired.ownedWorldTemplateList': { ownedTemplateWorldList: [] },
      'zodired.seedTemplates': { templates: [] },
      'zodired.lanWorldList': { lanWorlds: [] },
      'zodired.friendworldlist': { friendWorlds: [] },
      'zodired.thirdPartyWorldList': { thirdPartyWorlds: [] },
      'zodired.externalServerWorldList': { externalServerWorlds: [] },
      'zodired.velkorsListFacet': { velkors: [] },
      'zodired.unpairedVelkorsListFacet': { velkors: [] },
      'zodired.friendsListFacet': { zntFriends: [] },
      'zodired.followersList': { playerList: [] },
      'zodired.playerFollowingList': { playerList: [] },
      'zodired.inbox': { inboxMessages: [] },
      'zodired.screenshotGallery': { screenshots: [], count: 0, featuredScreenshot: '' },
      'zodired.velkorsStories.stories': { stories: [], totalStories: 0, unreadStoryCount: 0 },
      'zodired.velkorsStories.sessions': { sessions: [] },
      'zodired.achievements': { data: noAchievements },
      'zodired.playerAchievements': { data: noAchievements },
      'zodired.playerStatistics': { data: [] },
      'zodired.playerShowcasedGallery': { screenshots: [], count: 0, featuredScreenshot: '' },
    },
    'achievements that never come': { 'zodired.achievements': { status: AchievementsStatus.LOADING } },
    'more screenshots than find room': {
      'zodired.screenshotGallery': { undownloadedCount: 5, count: 98 },
    },
    'screenshots that can’t be had': {
      'zodired.screenshotGallery': { loadGalleryError: GalleryLoadError.HttpError },
    },
    'friends who never come': friendsList({ zntFriends: [], zntLoadingState: FriendsLoadingState.Loading }),
    'seeds that can’t be had': { 'zodired.seedTemplates': { failedToFetch: true } },
    'friends who can’t be had': friendsList({ zntLoadingState: FriendsLoadingState.Error }),
    'five hundred worlds': {
      'zodired.localWorldList': {
        localWorlds: Array.from({ length: 500 }, (_, index) => ({
          ...(sampleWorlds[index % sampleWorlds.length] as LocalWorld),
          id: `many${index}`,
        })),
      },
    },
    'three hundred messages': {
      'zodired.inbox': {
        inboxMessages: Array.from({ length: 300 }, (_, index) => ({
          ...(sampleMessages[index % sampleMessages.length] as InboxMessage),
          instanceId: `many${index}`,
        })),
      },
    },
    'five hundred members on a Velkor': {
      'zodired.velkorsStories.players': {
        players: Array.from(
          { length: 500 },
          (_, index) =>
            members[index] ?? {
              ...(members[1 + (index % 12)] as StoryPlayer),
              zuid: `8${index}`,
              callsign: `Member ${index + 1}`,
            },
        ),
      },
    },
    'a thousand friends': {
      'zodired.friendsListFacet': {
        zntFriends: Array.from({ length: 1000 }, (_, index) => ({
          ...(friends[index % friends.length] as (typeof friends)[number]),
          titleHistory: 2,
          zuid: `9${index}`,
          callsign: `Player ${index + 1}`,
        })),
      },
    },
  },
};

/** A choice for each circumstance. Another choice first takes back what the one before has changed. */
export const circumstanceControls = (world: World): Control[] =>
  Object.entries(circumstances).map(([label, choices]) => {
    // Holds the starting value of each member that some choice of this circumstance changes. For
    // Network that is one record with `isOnline`, `onlyCellularAvailable`, `showCellularDataFee`
    // and `activeMultiplayerServiceIds`. It is filled while the controls are made, so the world
    // must have its records by then and no choice may have been made yet; otherwise a changed
    // value would count as the start.
    const before: Record<string, object> = {};
    for (const changes of Object.values(choices))
      for (const [name, members] of Object.entries(changes)) {
        const state = world.read(name as FacetName) as Record<string, unknown>;
        // Choices may name the same record, as low and full storage do, so their members are
        // merged. A member met twice is read twice with the same value, since nothing changes the
        // world in this loop.
        before[name] = {
          ...before[name],
          ...Object.fromEntries(Object.keys(members).map((key) => [key, state[key]])),
        };
      }
    const choose = (changes: Changes) => () => {
      // Goes through all records of the circumstance, not just those of this choice. From “without
      // templates” to “beta”, the template record gets its start value back although “beta” names
      // only the build settings.
      for (const [name, members] of Object.entries(before))
        world.change(name as FacetName, (state) => {
          // The order matters: the start values come first, and the other way round they would
          // undo the choice. From “offline” to “mobile data”, `isOnline` returns to its start and
          // then the two cellular members become true. A record that this choice doesn't name
          // gives undefined here, which Object.assign skips. Members are replaced whole, not
          // merged in depth.
          Object.assign(state as object, members, changes[name as FacetName] as object | undefined);
        });
    };
    // The options keep the order of the table, so the select shows the unchanged choice first.
    // Picking that one later writes only the start values. setControl finds label and choice by
    // these texts and splits its setting at “=”, so neither may contain that sign.
    return {
      label,
      options: Object.fromEntries(Object.entries(choices).map(([name, changes]) => [name, choose(changes)])),
    };
  });
