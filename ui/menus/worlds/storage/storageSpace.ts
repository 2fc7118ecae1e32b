import type { DeviceInformationData } from '#runtime/catalogue/runtimeServices';

/** Whether no other world fits on the device. */
export const isStorageFull = ({
  supportsSizeQuery,
  isStorageFull: isReportedFull,
  storageSize,
  storageUsed,
}: DeviceInformationData): boolean =>
  isReportedFull || (supportsSizeQuery && (storageSize <= 0 || storageUsed >= storageSize));

/** Keys of the amounts, each 1024 times the last. */
const units = ['.bytes', '.kilobytes', '.megabytes', '.gigabytes', '.terabytes', '.petabytes'] as const;
const POWER_OF_UNIT = 10;

/** An amount in the largest unit of which there is one: the key of its text, and the number in it. */
export function describeSize(bytes: number): readonly [unit: (typeof units)[number], amount: string] {
  if (bytes <= 0) return [units[0], '0'];
  const index = Math.min(Math.max(Math.floor(Math.log2(bytes) / POWER_OF_UNIT), 0), units.length - 1);
  const amount = bytes / 2 ** (POWER_OF_UNIT * index);
  return [units[index] ?? units[0], String(Number(amount.toFixed(2)))];
}
