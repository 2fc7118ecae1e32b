/*
 * Pins down where describeSize changes units and how it rounds, and when isStorageFull goes by
 * sizes.
 */
import { expect, test } from 'vitest';
import type { DeviceInformationData } from '#runtime/catalogue/runtimeServices';
import { describeSize, isStorageFull } from './storageSpace';

// The unit is chosen before rounding, so one byte short of a megabyte reads 1024 kilobytes. Past
// petabytes there is no larger unit, and the number just grows.
test.each([
  [-5, '0 .bytes'],
  [0.5, '0.5 .bytes'],
  [1023, '1023 .bytes'],
  [1536, '1.5 .kilobytes'],
  [1024 ** 2 - 1, '1024 .kilobytes'],
  [1024 ** 2 * 512.25, '512.25 .megabytes'],
  [1024 ** 3, '1 .gigabytes'],
  [1024 ** 5 * 3000, '3000 .petabytes'],
])('%d bytes are %s', (bytes, text) => {
  const [unit, amount] = describeSize(bytes);
  expect(`${amount} ${unit}`).toBe(text);
});

test('a device is full by its sizes only if it can tell them', () => {
  const device = (supportsSizeQuery: boolean, storageUsed: number, storageSize: number, isReported = false) =>
    isStorageFull({
      supportsSizeQuery,
      storageUsed,
      storageSize,
      isStorageFull: isReported,
    } as DeviceInformationData);
  // A size of 0 counts as full although nothing is used.
  expect([device(true, 9, 10), device(true, 10, 10), device(true, 0, 0)]).toEqual([false, true, true]);
  // Without size queries 10 of 10 is not full, yet the device's own report still counts.
  expect([device(false, 10, 10), device(false, 0, 10, true)]).toEqual([false, true]);
});
