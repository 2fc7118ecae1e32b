/*
 * Derives narrower values from the shared facets, so that readers need not repeat the lookups and
 * filters. Each selector names its sources in an array, and their values arrive as arguments in
 * the same order. The selectors by id also take a loaded selector as a source and return its
 * answer beside the match.
 */
import { sharedDynamicSelector, sharedSelector } from '../facets/sharedFacets';
import { buildSettingsFacet } from './gameOptions';
import { MessagingStatus, playermessagingserviceFacet } from './messages';
import { AchievementsStatus, achievementsFacet, playerAchievementsFacet } from './progress';
import {
  unpairedVelkorsListFacet,
  type VelkorListEntry,
  type VelkorWorld,
  velkorsListFacet,
} from './velkors';
import { velkorsCommitQueriesFacet } from './velkorWorlds';

export const achievementsLoadedSelector = sharedSelector(
  ({ status }) => status === AchievementsStatus.LOADED,
  [achievementsFacet],
);

/**
 * An undefined achievement means an unknown id only when `isLoaded` is true; before that, the list
 * may still be incomplete.
 */
export const achievementByIdSelector = sharedDynamicSelector((id: string) => [
  ({ data }, isLoaded) => ({
    isLoaded,
    achievement: data.achievements.find((achievement) => achievement.id === id),
  }),
  [achievementsFacet, achievementsLoadedSelector],
]);

export const playerAchievementsLoadedSelector = sharedSelector(
  ({ status }) => status === AchievementsStatus.LOADED,
  [playerAchievementsFacet],
);

/**
 * Binding keeps the service as `this` when a reader calls the function on its own; the bare method
 * would lose it.
 */
export const reportDismissSelector = sharedSelector(
  (service) => service.reportDismiss.bind(service),
  [playermessagingserviceFacet],
);

/**
 * Any status other than LOADING counts as loaded, so this does not by itself promise that messages
 * exist.
 */
export const messagesLoadedSelector = sharedSelector(
  ({ status }) => status !== MessagingStatus.LOADING,
  [playermessagingserviceFacet],
);

export const messageByIdSelector = sharedDynamicSelector((id: string) => [
  ({ data }, isLoaded) => ({
    isLoaded,
    message: data.messages.find((message) => message.id === id),
  }),
  [playermessagingserviceFacet, messagesLoadedSelector],
]);

export const isDevBuildSelector = sharedSelector(({ isDevBuild }) => isDevBuild, [buildSettingsFacet]);
export const isAnyBetaSelector = sharedSelector(({ isAnyBeta }) => isAnyBeta, [buildSettingsFacet]);

/**
 * A null or absent list gives an empty array, so readers can iterate without a check.
 */
const ownedWorlds = ({ velkors }: { velkors?: readonly VelkorListEntry[] | null }): VelkorWorld[] =>
  (velkors ?? [])
    .filter(({ isOwner, world }) => isOwner && world.isInitialized && !world.expired)
    .map(({ world }) => world);

/** The worlds of the Velkors that the player owns and can still use. */
export const ownedVelkorWorldsSelector = sharedSelector(ownedWorlds, [velkorsListFacet]);
export const ownedUnpairedVelkorWorldsSelector = sharedSelector(ownedWorlds, [unpairedVelkorsListFacet]);

/**
 * Rounds up so that a partly filled last page counts: 21 commits at 10 a page give 3, and no
 * commits give 0. The page length has to be above zero.
 */
export const velkorCommitPageCount = sharedSelector(
  ({ totalNumberCommits, commitsPageLength }) => Math.ceil(totalNumberCommits / commitsPageLength),
  [velkorsCommitQueriesFacet],
);
