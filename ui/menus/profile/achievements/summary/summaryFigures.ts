/*
 * Turns the raw progress data into the figures of the summary, and the share unlocked into a
 * percentage, its shown form and a book picture. An empty total counts as 0 percent, which avoids
 * a division of zero by zero. The exact percentage belongs in bookImageForProgress, since rounding
 * first could move it into another range: 0.4 must stay above 0, and 99.6 below 100.
 */
import book0 from '#assets/achievements-book-0.png';
import book25 from '#assets/achievements-book-25.png';
import book50 from '#assets/achievements-book-50.png';
import book75 from '#assets/achievements-book-75.png';
import book100 from '#assets/achievements-book-100.png';
import { type AchievementsData, type PlayerStatisticsData, StatisticName } from '#runtime/catalogue/progress';
import { countEarnedRewards, countRewards, isAchievementInProgress } from '../achievements';

/** Multiplied first: 0.07 * 100 is a little more than 7. */
export const completionPercentage = (unlocked: number, total: number): number =>
  total === 0 ? 0 : (unlocked * 100) / total;

/** 100 only when everything is done, and at least 1 as soon as anything is. */
export const shownPercentage = (percentage: number): number =>
  percentage > 98 ? Math.floor(percentage) : Math.ceil(percentage);

/**
 * The ranges meet without gaps for values from 0 to 100: 75 itself still gives the picture for 50,
 * and 75.5 gives the one for 75. Only 0 reaches the last line within that range.
 */
export function bookImageForProgress(percentage: number): string {
  if (percentage === 100) return book100;
  if (percentage > 75 && percentage < 100) return book75;
  if (percentage >= 50 && percentage <= 75) return book50;
  if (percentage > 0 && percentage < 50) return book25;
  return book0;
}

export function summaryFigures({ data }: AchievementsData, statistics: PlayerStatisticsData) {
  // Undefined when the statistics hold no such entry, and hoursPlayed then stays undefined too.
  // Otherwise the raw value is divided and rounded down, so 150 becomes 2 and 59 becomes 0.
  const played = statistics.data.find(({ name }) => name === StatisticName.HoursPlayed);
  return {
    inProgress: data.achievements.filter(isAchievementInProgress).length,
    unlocked: data.achievementsUnlocked,
    total: data.maxAchievements,
    rewards: countRewards(data.achievements),
    rewardsUnlocked: countEarnedRewards(data.achievements),
    renown: data.currentRenown,
    renownTotal: data.maxRenown,
    /** Not before the game has counted. */
    hoursPlayed: played && Math.floor(played.currentUserValueRaw / 60),
  };
}

/**
 * Derived from the function, so a field added there reaches the props of the summary component by
 * itself.
 */
export type SummaryFigures = ReturnType<typeof summaryFigures>;
