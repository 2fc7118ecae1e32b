/*
 * Checks how achievements are parted, tracked, counted and grouped, on plain data and without a
 * screen. A small builder makes achievements from defaults, one list serves both the parting and
 * the grouping test, and results are compared as strings of ids so that the order counts too.
 */
import { expect, test } from 'vitest';
import { type Achievement, AchievementTracking } from '#runtime/catalogue/progress';
import {
  countEarnedRewards,
  groupAchievementsByCategory,
  indexAchievementsById,
  isAchievementTracked,
  partitionAchievements,
} from './achievements';

/**
 * Without fields this is a locked achievement that was not started, has no reward and was neither
 * tracked nor untracked by hand. Both ids are the same, which lets the categories below name
 * achievements by the short id.
 */
const achievement = (id: string, fields: Partial<Achievement> = {}): Achievement => ({
  id,
  platformIndependentId: id,
  name: id,
  description: '',
  isLocked: true,
  progress: 0,
  progressTarget: 10,
  renown: 5,
  dateUnlocked: 0,
  trackedByUser: AchievementTracking.None,
  suggestedOrder: 0,
  hasReward: false,
  isRewardOwned: false,
  ...fields,
});
const ids = (list: readonly Achievement[]) => list.map(({ id }) => id).join(' ');

/**
 * The order matters: 'new' stands before 'promise', and 'gift' and 'promise' share the suggested
 * order 1, so the results show whether ties keep their place.
 */
const list = [
  achievement('new', { suggestedOrder: 3 }),
  achievement('old', { isLocked: false, progress: 1, dateUnlocked: 10 }),
  achievement('half', { progress: 0.5, suggestedOrder: 2 }),
  achievement('recent', { isLocked: false, progress: 1, dateUnlocked: 20, hasReward: true }),
  achievement('gift', { progress: 0.1, suggestedOrder: 1, hasReward: true, isRewardOwned: true }),
  achievement('promise', { suggestedOrder: 1, hasReward: true }),
];

// 'gift' has 0.1 and 'half' 0.5, yet 'gift' leads because it has a reward. The two rewards earned
// are that of 'recent', which is unlocked, and that of 'gift', which is owned though still locked;
// 'promise' does not count.
test('achievements are parted by progress, each part in its own order', () => {
  const { inProgress, locked, completed, suggested } = partitionAchievements(list);
  expect([inProgress, locked, completed, suggested].map(ids)).toEqual([
    'gift half',
    'new promise',
    'recent old',
    'gift promise half new',
  ]);
  expect(countEarnedRewards(list)).toBe(2);
});

// Without a choice by the player, progress decides. A choice beats progress, and being unlocked
// beats both.
test.each([
  [{}, false],
  [{ trackedByUser: AchievementTracking.Tracked }, true],
  [{ progress: 0.5 }, true],
  [{ progress: 0.5, trackedByUser: AchievementTracking.Untracked }, false],
  [{ isLocked: false, progress: 1, trackedByUser: AchievementTracking.Tracked }, false],
])('tracked: %o is %s', (fields, isTracked) => {
  expect(isAchievementTracked(achievement('a', fields))).toBe(isTracked);
});

// 'new' is listed twice and appears in both groups. 'empty' finds nothing and uses up no spare
// colour, nor does the 'release.' category, so 'second' gets the second one. 'promise' is in no
// category and ends up in 'other'.
test('groups follow the categories; unknown ones take the spare colours in turn', () => {
  const groups = groupAchievementsByCategory(indexAchievementsById(list), [
    { id: 'mining', achievements: ['old', 'new', 'missing', 'half'] },
    { id: 'empty', achievements: ['missing'] },
    { id: 'first', achievements: ['new'] },
    { id: 'release.2015', achievements: ['recent'] },
    { id: 'second', achievements: ['gift'] },
  ]);
  expect(groups.map((group) => [group.categoryId, group.headerLook, ids(group.achievements)])).toEqual([
    ['mining', 'secondary', 'half new old'],
    ['first', 'dataViz01', 'new'],
    ['release.2015', 'secondary', 'recent'],
    ['second', 'dataViz02', 'gift'],
    ['other', 'secondary', 'promise'],
  ]);
});
