/*
 * Tells the console families apart by comparing enum values; a platform outside the family gives
 * false.
 */
import { Platform } from '../../focus/enums';

export const isPlayStationPlatform = (platform: Platform): boolean =>
  platform === Platform.PS4 || platform === Platform.PS5;

export const isNintendoPlatform = (platform: Platform): boolean =>
  platform === Platform.NX_HANDHELD || platform === Platform.NX_TV;

export const isZellPlatform = (platform: Platform): boolean => platform === Platform.ZELL;
