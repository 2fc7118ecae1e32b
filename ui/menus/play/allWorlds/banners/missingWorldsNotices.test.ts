/*
 * Checks which notices about worlds kept elsewhere come out for a given storage, platform and
 * build. The first table varies the storage and where the worlds are, the second the platform and
 * the preview flag; each holds the other side at values that yield no notice. Notices are compared
 * by their test ids.
 */
import { expect, test } from 'vitest';
import { Platform } from '#runtime/catalogue/deviceEnums';
import type { NotificationOptionsData } from '#runtime/catalogue/messages';
import { StorageType } from '#runtime/catalogue/runtimeServices';
import { findMissingWorldsNotices } from './missingWorldsNotices';

const { EXTERNAL, APPDATA } = StorageType;

test.each([
  [EXTERNAL, 'here', 'using-alternative-storage'],
  [EXTERNAL, 'nowhere', 'using-alternative-storage'],
  [EXTERNAL, 'elsewhere', 'only-on-alternative-storage-when-on-regular'],
  [EXTERNAL, 'in both', 'on-both-storages-using-alternative-storage'],
  [APPDATA, 'here', undefined],
  [APPDATA, 'elsewhere', 'only-on-alternative-storage-when-on-regular'],
  [APPDATA, 'in both', 'on-both-storages-using-regular-storage'],
])('storage %i, with worlds %s: %s, until it is closed', (storageType, place, testId) => {
  // 'nowhere' makes both world flags false, and 'in both' makes both true.
  const whereabouts = {
    platform: Platform.DOV32,
    isAnyBeta: false,
    storageType,
    hasWorlds: place === 'here' || place === 'in both',
    hasWorldsElsewhere: place === 'elsewhere' || place === 'in both',
  };
  // No flag is set, which counts as not closed.
  const options = {} as NotificationOptionsData;
  const notices = findMissingWorldsNotices(whereabouts, options);
  expect(notices.map((notice) => notice.testId)).toEqual(testId ? [`worlds-${testId}`] : []);
  for (const { option } of notices) options[option] = true;
  // Once the flag of the notice found is set, no other notice takes its place.
  expect(findMissingWorldsNotices(whereabouts, options)).toEqual([]);
});

test.each([
  [Platform.DOV32, false, []],
  [Platform.PS5, false, ['possibly-old-worlds-available-retail']],
  [Platform.PS5, true, ['possibly-retail-and-old-worlds-available-preview']],
  [Platform.ZELL, true, ['possibly-retail-worlds-available-preview']],
])('on platform %i, in a preview: %s, older worlds may be elsewhere: %o', (platform, isAnyBeta, testIds) => {
  const whereabouts = {
    platform,
    isAnyBeta,
    storageType: APPDATA,
    hasWorlds: true,
    hasWorldsElsewhere: false,
  };
  const notices = findMissingWorldsNotices(whereabouts, {} as NotificationOptionsData);
  expect(notices.map((notice) => notice.testId)).toEqual(testIds);
});
